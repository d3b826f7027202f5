#include "services/analytics/pipeline/queue/UndeliveredEvents.h"

#include "engine/data/Files.h"
#include "services/analytics/pipeline/document/EventJsonConverter.h"

namespace bi {

namespace {

constexpr int CacheBucketId = -1;

}  // namespace

UndeliveredEvents::UndeliveredEvents(const std::string& folder, IInternalLogger& logger)
    : _cacheFolders(folder + "/CacheBucket"),
      _sendingCache(_cacheFolders.PathsOf(CacheBucketId), logger),
      _queue(LineFolders(folder), _limits, logger) {}

void UndeliveredEvents::Initialize() {
    _queue.Initialize();
    _cacheFolders.TryCreate();
    _sendingCache.TryCreateFiles();
    bool areAllQueued = true;
    for (const std::string& line : ReadSendingCache()) {
        if (!line.empty() && !_queue.AddEvent(line)) areAllQueued = false;
    }
    if (areAllQueued) _sendingCache.StreamDeleteAllLines();
}

// The file has logged its faults itself.
std::vector<std::string> UndeliveredEvents::ReadSendingCache() {
    try {
        return _sendingCache.StreamReadAllLines();
    } catch (const engine::FileError&) {
        try {
            return _sendingCache.StreamReadAllLinesBackup();
        } catch (const engine::FileError&) {
            return {};
        }
    }
}

// If the queue cannot take the document, the document stays in the sending cache until the next start.
void UndeliveredEvents::MoveToQueue(const std::string& document) {
    if (_queue.AddEvent(document)) ForgetInFlight(document);
}

EventsBatch UndeliveredEvents::AddToBatchNextEvents(EventsBatch batch, bool isTest) {
    while (const RequestEventsQueueEventInfo* next = _queue.TrySeeNextEvent()) {
        // One damaged line would make the collector refuse the whole batch. Such a line is not sent, only
        // deleted with its batch.
        if (EventJsonConverter::IsDocument(next->EventData)) {
            batch.isFull = batch.sizeInBytes + next->SizeInBytes > _limits.BatchSize;
            if (batch.isFull && !batch.text.empty()) break;
            if (!batch.text.empty()) batch.text += isTest ? ",\n" : ",";
            batch.text += next->EventData;
            batch.sizeInBytes += next->SizeInBytes;
        }
        ++batch.lines[next->BucketId];
        _queue.GetEventFromQueueCache();
    }
    return batch;
}

}  // namespace bi
