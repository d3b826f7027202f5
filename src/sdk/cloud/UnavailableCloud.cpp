/*
 * Lets every request wait for its simulated answer in Refuse and then fail, whatever that answer
 * says. Share hands the caller a completion for the running task. Listening and its end are only
 * recorded, and the listener itself is dropped without a call.
 */
#include "sdk/cloud/UnavailableCloud.h"

#include "engine/async/Combine.h"

namespace sdk {

using namespace engine;

template <class T>
Task<T> UnavailableCloud::Refuse(std::string call, std::string about) {
    // The answer is awaited but not looked at, so a prepared error with another code still ends as
    // Unavailable. T only gives the task its result type, and no value of it is ever made.
    co_await _simulation.Ask(std::move(call), Json::Object{{"about", about}});
    throw FirestoreError(FirestoreErrorCode::Unavailable, "The cloud cannot be reached");
}

Completion<std::optional<CloudDocument>> UnavailableCloud::Get(std::string path) {
    return Share(*this, Refuse<std::optional<CloudDocument>>("firestore.get", std::move(path)));
}
Completion<> UnavailableCloud::Commit(std::vector<CloudWrite> writes) {
    return Share(*this, Refuse<void>("firestore.commit", writes.empty() ? "" : writes[0].path));
}
Completion<std::vector<CloudDocument>> UnavailableCloud::Run(CloudQuery query) {
    return Share(*this, Refuse<std::vector<CloudDocument>>("firestore.query", std::move(query.collection)));
}
Completion<> UnavailableCloud::RunTransaction(std::function<void(ICloudTransaction&)>) {
    return Share(*this, Refuse<void>("firestore.transaction", ""));
}
Completion<> UnavailableCloud::Call(std::string, std::string name) {
    return Share(*this, Refuse<void>("functions.call", std::move(name)));
}

void UnavailableCloud::Listen(Owner*, std::string path, Listener) {
    _simulation.Record("firestore.listen", Json::Object{{"path", path}});
}
void UnavailableCloud::StopListening(const Owner*, std::string_view path) {
    _simulation.Record("firestore.stopListening", Json::Object{{"path", path}});
}

}  // namespace sdk
