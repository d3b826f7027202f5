#pragma once

#include "services/analytics/pipeline/queue/RequestEventsQueueProvider.h"

namespace bi {

// Documents that were taken from the queue to go out together. They are still in its files.
struct EventsBatch {
    std::string text;  // the documents with commas between
    LinesByBucket lines;
    std::int64_t sizeInBytes = 0;
    bool isFull = false;

    bool IsEmpty() const { return lines.empty(); }
};

// All that the collector has not yet confirmed, on the disk: the documents whose own request is under way, in
// the sending cache, and those whose request failed, in the queue. A document is written to its new place
// before it leaves the old one, so a kill may double it but never loses it.
class UndeliveredEvents {
public:
    UndeliveredEvents(const std::string& folder, IInternalLogger& logger);

    void SetLimits(const QueueLimits& limits) { _limits = limits; }
    // Finds what earlier runs have left. What was under way then joins the queue.
    void Initialize();

    void KeepInFlight(const std::string& document) { _sendingCache.StreamAddLineAndSave(document); }
    void ForgetInFlight(const std::string& document) { _sendingCache.StreamDeleteLine(document); }
    void MoveToQueue(const std::string& document);

    // Takes from the queue until the batch is full; its first document may be of any size. For testers each
    // document gets a line of its own.
    EventsBatch AddToBatchNextEvents(EventsBatch batch, bool isTest);
    void Delete(const EventsBatch& batch) { _queue.DeleteLastEvents(batch.lines); }

private:
    std::vector<std::string> ReadSendingCache();

    QueueLimits _limits;
    LineFolders _cacheFolders;
    TextFileStorage _sendingCache;
    RequestEventsQueueProvider _queue;
};

}  // namespace bi
