/*
 * Checks how documents travel from the queue on disk to the collector: which answers cause a
 * repeat, how batches are cut and paced, and what survives outages, kills, damaged files and a
 * full queue. Moves are numbered, so a test can compare what arrived with what was sent. The usual
 * path is to queue moves with the network off, perhaps kill or restart the pipeline, then switch
 * the network on and let time pass. Most of this uses the stage's simulated collector; one test
 * talks to a local HTTP server instead.
 */
#include <gmock/gmock.h>
#include <numeric>
#include <set>
#include <thread>

#include "LocalServer.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/data/http/Address.h"
#include "services/analytics/pipeline/PipelineStage.h"

namespace bi {
namespace {

using namespace engine;
using testing::ElementsAre;
using testing::IsEmpty;

struct Delivery : testing::Test, PipelineStage {
    Delivery() {
        // Batches are told from single documents by the end of the address, so posts to a
        // single-document address are not noted here.
        http.Sent.Subscribe(&listener, [this](const HttpRequest& request) {
            if (request.address.ends_with("/events/")) batches.push_back({RealTime(), request.body});
        });
    }
    // Leaves so many events in the queue, and the network off.
    void Queue(int count, std::size_t padding = 0) {
        // Goes offline first so that the moves can't leave at once. The network stays off
        // afterwards, and the caller has to switch it on again.
        http.SetOffline(true);
        for (int i = 0; i < count; ++i) Move(padding);
        Wait(0.5);
    }
    std::vector<int> AllMoves() const {
        std::vector<int> numbers(static_cast<std::size_t>(moves));
        std::iota(numbers.begin(), numbers.end(), 0);
        return numbers;
    }

    struct Batch {
        double time;
        std::string body;
    };
    Owner listener;
    std::vector<Batch> batches;
};

// A prepared answer does not count as an arrival, which is why even 200 expects a difference of 0.
// The difference is 1 when the document was sent once more and met the collector's normal answer.
TEST_F(Delivery, TheAnswerDecidesWhetherADocumentIsSentAgain) {
    Init();
    const std::pair<Json, bool> answers[] = {{200, false}, {400, false}, {500, false},   {600, false},
                                             {401, true},  {429, true},  {499, true},    {501, true},
                                             {503, true},  {599, true},  {"never", true}};
    for (const auto& [answer, isKept] : answers) {
        for (const bool isBatch : {false, true}) {
            // The 503 makes the first, single post fail, so the answer under test meets the
            // repeat, which goes out as a batch.
            if (isBatch) simulation.PrepareNext("collector.post", 503);
            simulation.PrepareNext("collector.post", answer);
            const std::size_t before = Arrived().size();
            Move();
            Wait(17);
            EXPECT_EQ(Arrived().size() - before, isKept ? 1 : 0) << answer.ToText() << " batch " << isBatch;
            EXPECT_EQ(QueueLength(), 0);
        }
    }
    EXPECT_EQ(ReadFile(folder.Data() + "/BI/CacheBucket/Events/-1"), "");
}

TEST_F(Delivery, WhatWaitedThroughAKillArrivesInOrderInBatchesOfLimitedSizeAndPace) {
    Init();
    Queue(100, 900);
    Kill();
    // Forgets what was noted before the kill, so that batches[0] is the first of the new run.
    batches.clear();
    http.SetOffline(false);
    const double start = RealTime();
    Init();
    Wait(20);

    EXPECT_EQ(ArrivedMoves(), AllMoves());
    ASSERT_GE(batches.size(), 6);
    EXPECT_LT(batches[0].time - start, 0.5) << "a full batch has no countdown";
    for (std::size_t i = 0; i < batches.size(); ++i) {
        // A body with n documents has n - 1 commas and two brackets, n + 1 characters that don't
        // count towards the limit: 20 documents have 21. The rest counts double, so a limit of
        // 51,200 allows 25,600 bytes of documents.
        const std::size_t separators = Json::Parse(batches[i].body).Items().size() + 1;
        const std::size_t counted = 2 * (batches[i].body.size() - separators);
        EXPECT_LE(counted, 51'200);
        // A batch may stop short because the next document didn't fit, but not by much. The last
        // one holds the remainder and may be any size.
        if (i + 1 < batches.size()) EXPECT_GT(counted, 47'000);
        if (i > 0) EXPECT_GE(batches[i].time - batches[i - 1].time, 1.999);
    }
    EXPECT_THAT(ListFiles(QueueFolder()), ElementsAre("0"));
    EXPECT_EQ(QueueLength(), 0);
}

TEST_F(Delivery, ASmallBatchWaitsTwoSecondsForMoreAndAnOversizedDocumentGoesAlone) {
    pipeline->SetIsTest(true);
    Init();
    Queue(1);
    Queue(1);
    http.SetOffline(false);
    // The first move is now about 1.9 seconds old, and 2.5 after the next wait. The batch leaves
    // within 1.5 seconds of being online, so the two-second countdown began before the network
    // came back.
    Wait(0.9);
    EXPECT_THAT(batches, IsEmpty());
    Wait(0.6);
    ASSERT_EQ(batches.size(), 1);
    EXPECT_TRUE(batches[0].body.contains("}}},\n{")) << "testers get a line for each document";

    // Counted double, the padding alone makes 60,000 and exceeds the limit of 51,200. The document
    // must still be sent, and the small one after it needs a batch of its own, which makes 3 with
    // the earlier one.
    Queue(1, 30'000);
    Queue(1);
    http.SetOffline(false);
    Wait(10);
    EXPECT_EQ(batches.size(), 3);
    EXPECT_EQ(ArrivedMoves(), AllMoves());
}

TEST_F(Delivery, NothingIsLostUnderRandomOutagesAndKillsAndOnlyWhatWasUnderWayComesTwice) {
    // Small limits make buckets and batches fill up often within the run, and the fixed seed below
    // repeats the same course of outages and kills.
    settings.DefaultConfig = R"({"EventList": ["move"], "EventsBucketSize": 3000, "BatchSize": 5000,
                                 "EventsCacheSize": 10000})";
    Restart();
    Random random(7);
    std::set<int> mayComeTwice;
    for (int turn = 0; turn < 1500; ++turn) {
        const std::size_t before = ArrivedMoves().size();
        if (random.Range(0, 40) == 0) http.SetOffline(!http.IsOffline());
        if (random.Range(0, 8) == 0) Move(static_cast<std::size_t>(random.Range(0, 900)));
        Step(0.3);
        Step(0.3);
        if (random.Range(0, 60) > 0) continue;
        if (random.Range(0, 2) == 0) Move();
        // Moves that arrived during this turn may not have been struck off the queue when the
        // restart cuts in, so these are the ones allowed to come again.
        const std::vector<int> arrived = ArrivedMoves();
        mayComeTwice.insert(arrived.begin() + static_cast<std::ptrdiff_t>(before), arrived.end());
        Restart();
    }
    http.SetOffline(false);
    Wait(120);

    std::map<int, std::string> idOf;
    for (const Json& document : Arrived()) {
        const int number = document["event_data"]["event_data"]["n"].As<int>();
        const auto id = document["main_data"]["event_id"].As<std::string>();
        // The first arrival of a number stores its id. A later one must be a permitted repeat and
        // carry the same id, by which a receiver can recognise it.
        if (idOf.emplace(number, id).second) continue;
        EXPECT_TRUE(mayComeTwice.contains(number)) << number;
        EXPECT_EQ(id, idOf[number]);
    }
    // One entry for each number sent means that no move was lost.
    EXPECT_EQ(std::ssize(idOf), moves);
    EXPECT_EQ(QueueLength(), 0);
    EXPECT_EQ(faults, 0);
}

TEST_F(Delivery, NoiseAmongTheFilesCostsNoSoundLine) {
    Init();
    Queue(2);
    Kill();
    // The two sound lines now sit in bucket 4, behind an empty file and one of pure noise, so
    // reading must get past both.
    ReplaceFile(QueueFolder() + "/0", QueueFolder() + "/4");
    WriteFile(QueueFolder() + "/2", "");
    WriteFile(QueueFolder() + "/3", "only\nnoise\n");
    WriteFile(QueueFolder() + "/notes.txt", "no bucket");
    // The noise follows the sound lines in the same file: invalid bytes, JSON that is no document,
    // and a document cut off in the middle.
    AppendFile(QueueFolder() + "/4", "\n\xff\xfe{\n[1]\n{\"main_data\":{\"event_");
    preferences.SetString(InternalDataContainer::Key, "{\"Data\":[\xff");
    const LogCapture log;
    Restart();
    EXPECT_TRUE(log.Has("bi_analytics_user_data"));
    Queue(1);
    http.SetOffline(false);
    Wait(10);
    // Moves 0 and 1 come from the damaged folder; 2 was queued after the restart and shows that
    // the queue still takes new lines.
    EXPECT_THAT(ArrivedMoves(), ElementsAre(0, 1, 2));
    EXPECT_THAT(ListFiles(QueueFolder()), ElementsAre("0"));
    EXPECT_EQ(QueueLength(), 0);
}

TEST_F(Delivery, AQueueThatOutgrowsItsLimitKeepsTheNewest) {
    pipeline->SetConfig(R"({"EventList": ["move"], "EventsBucketSize": 2000, "EventsStorageTotalSize": 10000,
                            "BatchSize": 3000, "EventsCacheSize": 4000})");
    Init();
    Queue(60);
    EXPECT_LE(QueueLength(), 10'000);
    http.SetOffline(false);
    Wait(40);
    const std::vector<int> arrived = ArrivedMoves();
    ASSERT_GT(arrived.size(), 10);
    EXPECT_LT(arrived.size(), 25);
    EXPECT_EQ(arrived.front(), 0) << "what was in memory is still sent";
    // Together with the strictly rising order checked next, this means the last ten are exactly 50
    // to 59. The gap lies between the old moves from memory and these.
    EXPECT_EQ(arrived[arrived.size() - 10], 50);
    EXPECT_EQ(std::ranges::adjacent_find(arrived, std::greater_equal()), arrived.end());
    EXPECT_EQ(QueueLength(), 0);
}

TEST_F(Delivery, SpeaksTheCollectorsProtocolOverRealHttp) {
    std::mutex guard;
    std::vector<std::string> requests;
    const LocalServer server([&](const std::string& request, const LocalServer::Send& send) {
        const std::lock_guard lock(guard);
        requests.push_back(request);
        // The first request is turned down, so the same document has to come back as a batch.
        const std::string status = requests.size() == 1 ? "503 Busy" : "201 Created";
        send("HTTP/1.1 " + status + "\r\nContent-Length: 0\r\nConnection: close\r\n\r\n");
    });
    pipeline->SetConfig(Json(Json::Object{{"SingleRequestUrl", server.Address("/event")},
                                          {"BatchRequestUrl", server.Address("/events/")},
                                          {"EventList", Json::Array{"move"}}})
                            .ToText());
    Init();
    // These characters have a meaning in form encoding or lie outside ASCII, so a missing escape
    // would change the document.
    pipeline->SendEvent("move", Json::Object{{"text", "a&b=ü +"}});
    // The server runs in real time while the pipeline moves by Step, so both need their turn. The
    // bound ends the loop after some 20 seconds if the requests don't come.
    for (int i = 0; i < 10'000 && (server.Requests() < 2 || QueueLength() > 0); ++i) {
        Step();
        std::this_thread::sleep_for(std::chrono::milliseconds(2));
    }

    const std::lock_guard lock(guard);
    ASSERT_EQ(requests.size(), 2);
    const auto bodyOf = [](const std::string& request) {
        return request.substr(request.find("\r\n\r\n") + 4);
    };
    EXPECT_TRUE(requests[0].starts_with("POST /event HTTP/1.1"));
    EXPECT_TRUE(requests[0].contains("Content-Type: application/x-www-form-urlencoded\r\n"));
    ASSERT_TRUE(bodyOf(requests[0]).starts_with("event=%7B"));
    // Skips the six characters of "event=" before decoding.
    const std::string document = UrlDecode(bodyOf(requests[0]).substr(6));
    EXPECT_TRUE(document.ends_with(R"({"text":"a&b=\u00fc +"}}})"));
    EXPECT_TRUE(requests[1].starts_with("POST /events/ HTTP/1.1"));
    EXPECT_TRUE(requests[1].contains("Content-Type: application/json\r\n"));
    // The repeat is the same text in brackets, and so keeps its event id.
    EXPECT_EQ(bodyOf(requests[1]), "[" + document + "]");
    EXPECT_EQ(QueueLength(), 0);
}

TEST_F(Delivery, TheValidatorTellsWhatWaitsAndWhatCameTwice) {
    // The function is fetched before Init and still works after it, with the answer changing from
    // the refusal to a real report.
    auto report = pipeline->ActivateEventValidationFunc(true);
    EXPECT_EQ(report(), "Cannot get events validation info: BI not initialized.");
    Init();
    Queue(1);
    const std::string waiting = report();
    http.SetOffline(false);
    Wait(5);
    const auto idAt = [&](std::size_t i) {
        return Arrived().at(i)["main_data"]["event_id"].As<std::string>();
    };
    EXPECT_EQ(waiting, "Events validation info:\n\n1. Waits for sending: " + idAt(0) + "\n");
    EXPECT_EQ(
        report(),
        "Events validation info:\n\nAfter the last check, 1 events were successfully sent from the events "
        "waiting to be sent.\n\n");
    // A report compares with the one before it. The first call after the delivery tells of 1 event
    // sent; this one finds nothing new.
    EXPECT_TRUE(report().contains("Currently, all events accepted into BI have been sent to the server."));

    Kill();
    // Puts a document that was already delivered back into the queue, so that its id is sent a
    // second time. The received count of 2 is planted directly in the saved data.
    WriteFile(QueueFolder() + "/0", Arrived()[0].ToText() + "\n");
    InternalDataContainer(preferences)
        .SetString(BiSavedKeys::TestValidatorReceivedEventsIdMap, R"({"twice": 2})");
    Restart();
    Wait(5);
    EXPECT_EQ(pipeline->ActivateEventValidationFunc(true)(),
              "Events validation info:\n\n!! Received 2 duplicates for sending: twice\n"
              "!! Has sent to server 2 duplicates: " +
                  idAt(0) + "\n");

    InternalDataContainer(preferences)
        .SetString(BiSavedKeys::TestValidatorReceivedEventsIdMap, R"({"cut": )");
    // One saved map is cut off and the other is an array instead of an object. They account for
    // the two faults at the end, and the validator has to carry on without them.
    InternalDataContainer(preferences).SetString(BiSavedKeys::TestValidatorSentEventsIdMap, "[]");
    Restart();
    report = pipeline->ActivateEventValidationFunc(false);
    Queue(1);
    EXPECT_EQ(report(), "Cannot get events validation info: BI events validator is disabled.");
    // The move is queued while the network is off, yet it isn't listed as waiting: what came in
    // while the validator was disabled is not followed.
    EXPECT_TRUE(pipeline->ActivateEventValidationFunc(true)().contains("Currently, all events"));
    EXPECT_EQ(faults, 2);
}

}  // namespace
}  // namespace bi
