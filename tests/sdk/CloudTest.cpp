/*
 * Lets two signed-in players work on one cloud file and checks values, merging, access rights,
 * queries, transactions and listeners. Both clouds get the same path, so what one commits the
 * other can read, and they differ only in their user. Requests are answered by frames and worker
 * threads together, so the tests go through Pass or Await and never expect a result inside the
 * call. Failures arrive as exceptions of the completion, which CodeOf turns into codes that can be
 * compared.
 */
#include <gmock/gmock.h>

#include "engine/async/WorkerPool.h"
#include "engine/data/Files.h"
#include "sdk/FixedUser.h"
#include "sdk/ServiceTest.h"
#include "sdk/cloud/SimulatedCloud.h"

namespace sdk {
namespace {

using Fields = CloudValue::Map;
using Values = CloudValue::List;
using Code = FirestoreErrorCode;

// Two games on one file.
class CloudTest : public ServiceTest {
protected:
    // Waiting for the workers after each frame makes the count of frames, and not the speed of the
    // disk, decide how far a request has come.
    void Pass(int frames) {
        for (int i = 0; i < frames; ++i) {
            Step();
            loop.Workers().WaitUntilDone();
        }
    }
    // Runs at most 500 frames, which are 50 simulated seconds at 0.1 each. The request must be
    // fresh, because one that is already done fails the first check. An error of the request
    // leaves through Get.
    template <class T>
    T Await(const engine::Completion<T>& request) {
        EXPECT_FALSE(request.IsDone()) << "no answer comes inside the call";
        for (int i = 0; i < 500 && !request.IsDone(); ++i) Pass(1);
        return request.Get();
    }
    // Only a FirestoreError becomes a code. Another exception passes through and fails the test.
    template <class T>
    Code CodeOf(const engine::Completion<T>& request) {
        try {
            Await(request);
            return Code::Ok;
        } catch (const FirestoreError& error) {
            return error.ErrorCode();
        }
    }
    // For documents that must exist: value() throws when there is none. It reads with the rights
    // of anna.
    Fields Read(const std::string& path) { return Await(annas.Get(path)).value().fields; }

    FixedUser anna{"anna"};
    FixedUser luis{"luis"};
    SimulatedCloud annas{folder.Cloud(), simulation, anna};
    SimulatedCloud luiss{folder.Cloud(), simulation, luis};
};

TEST_F(CloudTest, GivesBackEveryKindOfValue) {
    // These values are easily damaged on the way: INT64_MAX has no exact double, the text is full
    // of quotes, the date must stay a text, and the inner map has a key named timestamp without
    // being one.
    const Fields fields = {{"flag", true},
                           {"most", INT64_MAX},
                           {"whole", 2.0},
                           {"text", "'); DROP TABLE versions; -- \"ж\"\n"},
                           {"date", "2024-03-05T07:41:02Z"},
                           {"time", CloudTimestamp{638'000'000'000'000'001}},
                           {"nothing", {}},
                           {"map", Fields{{"timestamp", 1}, {"list", Values{1, Fields(), Values()}}}}};
    const std::string path = "users/anna/x'; --/y%";
    EXPECT_FALSE(Await(annas.Get(path)));
    // Both writes of the batch go to one path. The second does not merge, so it replaces the first
    // and the field "old" must be gone.
    Await(annas.Commit({{path, {{"old", 1}}}, {path, fields}}));
    EXPECT_EQ(Read(path), fields);
}

TEST_F(CloudTest, MergesFieldsAndLists) {
    const std::string path = "users/anna/social/friends";
    // Luis may merge into this document although it lies below the user anna.
    Await(luiss.Commit({{.path = path,
                         .fields = {{"m", Fields{{"a", 1}}}},
                         .merges = true,
                         .arrayUnion = {{"In", Values{"A", "B"}}}}}));
    // The list holds A and B. The union with B and C adds only C, and removing A leaves B and C.
    // Removing from the absent list Out leaves an empty list behind.
    Await(annas.Commit({{.path = path,
                         .fields = {{"m", Fields{{"b", 2}}}},
                         .merges = true,
                         .arrayUnion = {{"In", Values{"B", "C"}}},
                         .arrayRemove = {{"In", Values{"A"}}, {"Out", Values{"A"}}}}}));
    EXPECT_EQ(Read(path),
              (Fields{{"m", Fields{{"a", 1}, {"b", 2}}}, {"In", Values{"B", "C"}}, {"Out", Values()}}));
}

TEST_F(CloudTest, KeepsPlayersOutOfEachOthersDocuments) {
    // Each batch pairs a permitted write with a forbidden one, so that the read after the loop can
    // show that the permitted half was dropped too. The id annabel begins with anna, which would
    // fool a check that only compares the start of the path.
    for (const char* path :
         {"users/luis", "users/luis/social/friends", "users/annabel", "counters/playerID"}) {
        EXPECT_EQ(CodeOf(annas.Commit({{"users/anna"}, {path}})), Code::PermissionDenied) << path;
    }
    EXPECT_FALSE(Await(annas.Get("users/anna"))) << "a batch is stored whole or not at all";
    // Merging opens the friends document to other players, but not its neighbour.
    EXPECT_EQ(CodeOf(annas.Commit({{.path = "users/luis/social/id", .merges = true}})),
              Code::PermissionDenied);
    EXPECT_EQ(CodeOf(annas.Get("users/luis")), Code::Ok);
    EXPECT_EQ(CodeOf(annas.Get("users/luis/year_recaps/2024")), Code::PermissionDenied);
    EXPECT_EQ(CodeOf(annas.Run({"users/luis/year_recaps"})), Code::PermissionDenied);
    EXPECT_EQ(CodeOf(annas.Run({"users/anna/year_recaps"})), Code::Ok);
    // A path with a single part names a collection, not a document.
    EXPECT_EQ(CodeOf(annas.Get("users")), Code::InvalidArgument);
    // With an empty id CurrentUser returns null, so even the read that was allowed above is
    // refused.
    anna.user.UserId.clear();
    EXPECT_EQ(CodeOf(annas.Get("users/luis")), Code::PermissionDenied);
    EXPECT_EQ(CodeOf(annas.Call("", "deleteUserData")), Code::PermissionDenied);
}

TEST_F(CloudTest, FailsAsItIsToldAndLeavesForeignFilesAlone) {
    // The prepared error is used up by one commit; the next one fails only because the simulation
    // is offline.
    simulation.PrepareNext("firestore.commit", engine::Json::Object{{"error", 5}});
    EXPECT_EQ(CodeOf(annas.Commit({{"users/anna"}})), Code::NotFound);
    simulation.SetOffline(true);
    EXPECT_EQ(CodeOf(annas.Commit({{"users/anna"}})), Code::Unavailable);
    simulation.SetOffline(false);
    EXPECT_FALSE(Await(annas.Get("users/anna")));

    // These 2000 bytes are no database. The commit must fail and leave them as they are instead of
    // starting a new file in their place.
    const std::string letter(2000, 'x');
    engine::WriteFile(folder.Cloud(), letter);
    EXPECT_EQ(CodeOf(annas.Commit({{"users/anna"}})), Code::Unavailable);
    EXPECT_EQ(engine::ReadFile(folder.Cloud()), letter);
}

TEST_F(CloudTest, AnswersQueriesPageByPage) {
    // The rows go into the file directly, because the cloud of anna would refuse to write
    // documents of other players.
    CloudFile file(folder.Cloud(), CloudFile::Access::Write);
    const auto add = [&](const std::string& id, int points, const char* name) {
        file.Write({"users/" + id, {{"Data", Fields{{"Code", id}, {"Points", points}, {"Name", name}}}}});
    };
    add("a", 99, "Old");
    // This replaces the first document of a. With its old 99 points it would lead the first page.
    add("a", 5, "Zoe");
    add("b", 5, "Ben");
    add("c", 70, "Cem");
    add("d", 5, "Ben");
    add("stranger", 80, "Sam");
    // There is no Name here, and a document without a field of the sort order is left out,
    // although 90 points would put it first.
    file.Write({"users/e", {{"Data", Fields{{"Code", "e"}, {"Points", 90}}}}});
    file.Commit();

    // Points fall and names rise, two documents to a page. So c leads with 70, then b, d and a
    // share 5 points: Ben comes before Zoe, and b before d by id. The stranger has 80 points but
    // is not in the list of codes.
    CloudQuery query{
        "users", {{"Data.Code", {"a", "b", "c", "d", "e"}}}, {{"Data.Points", true}, {"Data.Name"}}, 2};
    std::string ids;
    for (int page = 0; page < 3; ++page, ids += "|") {
        for (const CloudDocument& document : Await(annas.Run(query))) {
            ids += document.Id();
            // The last document of a page is where the next page starts. The third page finds
            // nothing after a.
            query.startAfter = document;
        }
    }
    EXPECT_EQ(ids, "cb|da||");
}

TEST_F(CloudTest, NoTwoTransactionsCountTheSame) {
    // The size is fixed beforehand, because each transaction keeps a reference to its own element.
    std::vector<std::int64_t> counts(4);
    std::vector<engine::Completion<>> all;
    for (std::int64_t& count : counts) {
        // Even sizes go to luiss and odd ones to annas, so transactions of both clouds compete for
        // one counter. They are only started here and run during Pass.
        all.push_back(
            (all.size() % 2 ? annas : luiss).RunTransaction([&count](ICloudTransaction& transaction) {
                // The counter exists in a fresh file and starts at 0, so the first transaction
                // gets 1.
                count = *transaction.Get("counters/playerID").fields.at("Count").As<std::int64_t>() + 1;
                transaction.Update("counters/playerID", {{"Count", count}});
            }));
    }
    EXPECT_TRUE(annas.HasPendingWrites());
    Pass(100);
    EXPECT_FALSE(annas.HasPendingWrites());
    EXPECT_THAT(counts, testing::UnorderedElementsAre(1, 2, 3, 4));
    EXPECT_EQ(Read("counters/playerID"), (Fields{{"Count", 4}}));
    EXPECT_EQ(
        CodeOf(annas.RunTransaction([](auto& transaction) { transaction.Update("counters/other", {}); })),
        Code::NotFound);
}

TEST_F(CloudTest, AListenerHearsEveryChangeAndTheDeletionOfAnAccount) {
    const std::string path = "users/anna/social/friends";
    engine::Owner subscriber;
    std::string heard;
    annas.Listen(&subscriber, path, [&](const std::optional<CloudDocument>& document) {
        heard += document ? *document->fields.at("By").As<std::string>() + " " : "none ";
    });
    // The listener first hears the present state, "none", and needs these frames to do so before
    // luis writes.
    Pass(5);
    luiss.Commit({{path, {{"By", "luis"}}, true}, {"users/luis"}});
    Pass(2);
    Await(annas.Commit({{path, {{"By", "anna"}}}, {"users/anna"}}));
    Pass(10);
    // Deleting the account also removes the friends document below it, hence the last "none". Of
    // the two user documents only that of luis remains.
    Await(annas.Call("", "deleteUserData"));
    Pass(10);
    EXPECT_EQ(heard, "none luis anna none ");
    EXPECT_FALSE(Await(annas.Get("users/anna")));
    EXPECT_EQ(Await(annas.Run({"users"})).size(), 1U);

    annas.StopListening(&subscriber, path);
    Await(annas.Commit({{path, {{"By", "anna"}}}}));
    Pass(10);
    EXPECT_EQ(heard, "none luis anna none ");
}

}  // namespace
}  // namespace sdk
