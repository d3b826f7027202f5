#pragma once

#include <deque>

#include "engine/base/OrderedMap.h"
#include "services/analytics/pipeline/queue/BucketFiles.h"
#include "services/analytics/pipeline/settings/BiConfig.h"

namespace bi {

struct RequestEventsQueueEventInfo {
    int BucketId;
    std::string EventData;
    std::int64_t SizeInBytes;
};

// How many lines come from each bucket, oldest first.
using LinesByBucket = engine::OrderedMap<int, int>;

// The documents that wait for a batch. All of them are in the bucket files; only a window of the oldest is in
// memory, too. When the files outgrow their limit, the oldest bucket is given up.
class RequestEventsQueueProvider {
public:
    RequestEventsQueueProvider(LineFolders folders, const QueueLimits& limits, IInternalLogger& logger)
        : _limits(limits), _buckets(std::move(folders), logger) {}

    void Initialize();
    // Returns false if the document could not be written to the disk.
    bool AddEvent(const std::string& document);
    // Returns the oldest document that was not taken yet, or null.
    const RequestEventsQueueEventInfo* TrySeeNextEvent() const;
    // Takes the oldest document. It stays in the files until `DeleteLastEvents`.
    std::optional<RequestEventsQueueEventInfo> GetEventFromQueueCache();
    void DeleteLastEvents(const LinesByBucket& taken);

private:
    void FillWindow();
    void AddToWindow(int bucketId, std::string document);
    std::int64_t FreeSpace() const { return _limits.EventsCacheSize - _windowSize; }

    const QueueLimits& _limits;
    BucketFiles _buckets;
    std::deque<RequestEventsQueueEventInfo> _window;
    std::int64_t _windowSize = 0;
    LinePosition _firstUnread;  // the first line that has never been in the window
    bool _isAllEventsReadFromStorage = false;
};

}  // namespace bi
