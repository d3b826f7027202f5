#pragma once

#include "engine/async/SerialWork.h"
#include "services/analytics/pipeline/queue/UndeliveredEvents.h"
#include "services/analytics/pipeline/sending/RequestAdapter.h"

namespace bi {

class EventsReceiveAndSendValidator;

// Posts each document at once, on its own. What does not get through waits in the queue and goes out in
// batches, one at a time, for as long as it takes. The main thread never touches a file for that.
class RequestEventsSendingOrganizer {
public:
    RequestEventsSendingOrganizer(const Surroundings& around, EventsReceiveAndSendValidator& validator);

    void Initialize();
    void SendEvent(std::string document) { _around.owner.Start(SendSingle(std::move(document))); }

private:
    engine::Task<> SendSingle(std::string document);

    // Call this when the queue may have grown.
    void TrySendEventsRequest();
    engine::Task<> SendBatches();
    engine::Task<> ExpandBatch();
    engine::Task<> WaitForTurn();
    engine::Task<> SendRequest();

    // Runs the work in the background, after all that was asked for before.
    template <class Work>
    auto WithFiles(Work work);

    const Surroundings& _around;
    EventsReceiveAndSendValidator& _validator;
    RequestAdapter _requestAdapter;
    EventsBatch _batch;  // stays the same, or grows, until the collector has answered for good
    bool _isSendingBatches = false;
    bool _hasQueueGrown = false;
    double _cooldownEnd = 0;  // by the game's clock
    UndeliveredEvents _files;
    engine::SerialWork _disk;  // comes last, so that its work ends before anything else does
};

}  // namespace bi
