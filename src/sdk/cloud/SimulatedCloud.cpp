/*
 * Serves cloud requests from a file. A request first waits in Travel for its simulated answer,
 * which may fail it, and then does its work in Visit, which queues the access to the file on
 * _visits. The user's id is taken before that wait, so signing in or out meanwhile does not change
 * a request. Commits and transactions are also kept in _writes, which HasPendingWrites looks
 * through. Listeners are loops that poll the file and run under their subscriber.
 */
#include "sdk/cloud/SimulatedCloud.h"

#include <algorithm>
#include <utility>

#include "engine/async/Combine.h"
#include "sdk/cloud/CloudJson.h"
#include "sdk/cloud/CloudOperations.h"
#include "sdk/cloud/CloudTransaction.h"
#include "sdk/firebase/FirebaseAuth.h"
#include "sdk/simulation/Simulation.h"

namespace sdk {

using namespace engine;
using Access = CloudFile::Access;

namespace {

constexpr double SecondsBetweenLooks = 0.25;  // of a listener at the file
constexpr int MostAttempts = 25;              // of a transaction

// Documents that are there already stay as they are.
void PopulateOnce(const std::string& path, const Json& documents) {
    constexpr const char* Mark = "simulation/populated";
    if (CloudFile(path, Access::Read).Read(Mark).document) return;
    CloudFile file(path, Access::Write);
    for (const auto& [name, fields] : documents.Members()) {
        // Another game may have filled the file since the look above, so each name is checked
        // again under write access.
        if (file.Read(name).number == 0) file.Write({name, FromCloudJson(fields)});
    }
    // The mark goes into the same commit as the documents, so it is not stored without them.
    file.Write({Mark, {}});
    file.Commit();
}

}  // namespace

SimulatedCloud::SimulatedCloud(std::string file, Simulation& simulation, const IFirebaseAuth& auth)
    : _file(std::move(file)), _simulation(simulation), _auth(auth) {}

std::string SimulatedCloud::UserId() const {
    return _auth.CurrentUser() ? _auth.CurrentUser()->UserId : "";
}

Task<> SimulatedCloud::Travel(std::string call, std::string about) {
    const Answer answer = co_await _simulation.Ask(std::move(call), Json::Object{{"about", about}});
    // This is checked after the wait, so a connection lost on the way fails the request too, and
    // it takes precedence over a prepared error.
    if (_simulation.IsOffline())
        throw FirestoreError(FirestoreErrorCode::Unavailable, "The cloud cannot be reached");
    if (answer.Error() == 0) co_return;
    // Codes from 1 (Cancelled) to 16 (Unauthenticated) are passed on. Others, such as 17 or -1,
    // become Unknown.
    const bool isKnown =
        answer.Error() > 0 && answer.Error() <= static_cast<int>(FirestoreErrorCode::Unauthenticated);
    throw FirestoreError(
        isKnown ? static_cast<FirestoreErrorCode>(answer.Error()) : FirestoreErrorCode::Unknown,
        answer.Get<std::string>("message", "The cloud refused the request"));
}

template <class Work>
Completion<std::invoke_result_t<Work&, CloudFile&>> SimulatedCloud::Visit(Access access, Work work) {
    // The exchange clears the flag, so one visit carries the settings and later ones get a null
    // Json, which skips the population. The lambda holds copies and does not touch this object.
    const Json population = std::exchange(_shouldPopulate, false) ? _simulation.Settings("cloud") : Json();
    return _visits.Run([path = _file, population, access, work = std::move(work)] {
        if (population.IsObject()) PopulateOnce(path, population);
        CloudFile file(path, access);
        return work(file);
    });
}

template <class Work>
Task<std::invoke_result_t<Work&, CloudFile&>> SimulatedCloud::Request(std::string call, std::string about,
                                                                      Access access, Work work) {
    // The file is opened only after the answer, so the work sees the state of that moment, and a
    // refused request leaves the file alone.
    co_await Travel(std::move(call), std::move(about));
    co_return co_await Visit(access, std::move(work)).Wait();
}

Completion<std::optional<CloudDocument>> SimulatedCloud::Get(std::string path) {
    const auto read = [path, rules = CloudRules(UserId())](CloudFile& file) {
        rules.CheckRead(path);
        return file.Read(path).document;
    };
    return Share(*this, Request("firestore.get", path, Access::Read, read));
}

Completion<> SimulatedCloud::Commit(std::vector<CloudWrite> writes) {
    // This must be read before the writes are moved into the lambda.
    std::string about = writes.empty() ? "" : writes[0].path;
    auto store = [writes = std::move(writes), rules = CloudRules(UserId())](CloudFile& file) {
        for (const CloudWrite& write : writes) {
            // A refusal throws before file.Commit is reached, so one forbidden write keeps the
            // earlier ones of the list from being committed as well.
            rules.CheckWrite(write);
            // Merging into a document that does not exist starts from empty fields, just as
            // replacing does.
            const auto old = write.merges ? file.Read(write.path).document : std::nullopt;
            file.Write({write.path, AfterWrite(old ? old->fields : CloudValue::Map(), write)});
        }
        file.Commit();
    };
    return AddPending(Request("firestore.commit", std::move(about), Access::Write, std::move(store)));
}

Completion<std::vector<CloudDocument>> SimulatedCloud::Run(CloudQuery query) {
    const auto select = [query, rules = CloudRules(UserId())](CloudFile& file) {
        rules.CheckQuery(query.collection);
        return Select(file.ReadCollection(query.collection), query);
    };
    return Share(*this, Request("firestore.query", query.collection, Access::Read, select));
}

Completion<> SimulatedCloud::RunTransaction(std::function<void(ICloudTransaction&)> function) {
    return AddPending(Transact(std::move(function), CloudRules(UserId())));
}

Task<> SimulatedCloud::Transact(std::function<void(ICloudTransaction&)> function, CloudRules rules) {
    co_await Travel("firestore.transaction", "");
    for (int attempt = 0; attempt < MostAttempts; ++attempt) {
        // Each attempt begins without fetched documents, because the outdated versions would fail
        // the commit again.
        CloudTransaction transaction(rules);
        // A function that gets two documents runs three times: it is broken off at the first, then
        // at the second, and then reaches its end. It must therefore bear being repeated even when
        // nobody else changes anything.
        while (const auto path = transaction.Run(function)) {
            const auto fetch = [path](CloudFile& file) { return file.Read(*path); };
            transaction.AddFetched(*path, co_await Visit(Access::Read, fetch).Wait());
        }
        const auto commit = [transaction](CloudFile& file) { return transaction.Commit(file); };
        if (co_await Visit(Access::Write, commit).Wait()) co_return;
    }
    throw FirestoreError(FirestoreErrorCode::Aborted, "Others kept changing what the transaction had read");
}

Completion<> SimulatedCloud::AddPending(Task<> write) {
    // Finished writes are cleared out only when a new one comes, so HasPendingWrites still has to
    // test each entry.
    std::erase_if(_writes, [](const Completion<>& earlier) { return earlier.IsDone(); });
    return _writes.emplace_back(Share(*this, std::move(write)));
}

bool SimulatedCloud::HasPendingWrites() const {
    return !std::ranges::all_of(_writes, &Completion<>::IsDone);
}

void SimulatedCloud::Listen(Owner* subscriber, std::string path, Listener listener) {
    std::erase_if(_subscriptions, [](const Subscription& old) { return !old.subscriber; });
    _subscriptions.push_back({subscriber, path, {}});
    // The loop is started on the subscriber but uses members of this cloud, so the cloud has to
    // outlive it.
    subscriber->Start(Watch(std::move(path), std::move(listener), _subscriptions.back().stop.Token()));
}

void SimulatedCloud::StopListening(const Owner* subscriber, std::string_view path) {
    _simulation.Record("firestore.stopListening", Json::Object{{"path", path}});
    std::erase_if(_subscriptions, [&](Subscription& subscription) {
        // A subscriber may have listened to one path several times. All of those entries are
        // stopped.
        if (subscription.subscriber.Get() != subscriber || subscription.path != path) return false;
        subscription.stop.Cancel();
        return true;
    });
}

// A listener outlasts times without a connection and hears of their changes afterwards. A refusal ends it.
Task<> SimulatedCloud::Watch(std::string path, Listener listener, CancellationToken stop) {
    const CloudRules rules(UserId());
    ServiceError::ThrowIf(co_await _simulation.Ask("firestore.listen", Json::Object{{"path", path}}));
    rules.CheckRead(path);
    std::optional<std::string> seen;
    // The delay is the loop's step, so the first look comes at once, and every continue still
    // waits before the next.
    for (std::optional<std::int64_t> heard;;
         co_await Delay(SecondsBetweenLooks, {.clock = Clock::Real, .token = stop})) {
        // Here seen stays untouched, so the first look after reconnecting notices what has changed
        // meanwhile.
        if (_simulation.IsOffline()) continue;
        const std::string state = CloudFile::StateOf(_file);
        // At first seen is empty and equals no state, so the present document is delivered. The
        // state is taken before the file is read, so a change between the two shows up at the next
        // look.
        if (std::exchange(seen, state) == state) continue;
        const auto look = [path, heard](CloudFile& file) {
            return heard ? file.ReadSince(path, *heard) : std::vector{file.Read(path)};
        };
        for (const CloudVersion& version : co_await Visit(Access::Read, look).Wait()) {
            // The subscriber may have stopped listening during the visit or inside the previous
            // callback. No further version may reach it then.
            stop.ThrowIfCancelled();
            heard = version.number;
            Simulation::CallBack({}, Simulation::Thread::Main, [&] { listener(version.document); });
        }
    }
}

Completion<> SimulatedCloud::Call(std::string /*region*/, std::string name) {
    const auto run = [name, userId = UserId()](CloudFile& file) {
        if (name != "deleteUserData")
            throw FirestoreError(FirestoreErrorCode::NotFound, "There is no function " + name);
        // Without this check an empty id would make the path below "users/", which names no single
        // user.
        if (userId.empty()) throw FirestoreError(FirestoreErrorCode::PermissionDenied, "Nobody is signed in");
        file.DeleteTree("users/" + userId);
        file.Commit();
    };
    return Share(*this, Request("functions.call", name, Access::Write, run));
}

}  // namespace sdk
