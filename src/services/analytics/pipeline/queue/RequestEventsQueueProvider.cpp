/*
 * Hands out queued documents in order from a window in memory, which is refilled from the bucket
 * files when enough of it has been used up. The position _firstUnread tells where the files go on
 * behind the window, and _isAllEventsReadFromStorage tells whether the window reaches their end.
 * Only in that case may a new document enter the window directly; otherwise it would overtake
 * older ones that are still on the disk.
 */
#include "services/analytics/pipeline/queue/RequestEventsQueueProvider.h"

namespace bi {

void RequestEventsQueueProvider::Initialize() {
    _buckets.Initialize();
    FillWindow();
}

bool RequestEventsQueueProvider::AddEvent(const std::string& document) {
    const std::optional<int> bucketId = _buckets.StreamSave(document, _limits.EventsBucketSize);
    if (!bucketId) return false;
    if (_buckets.TotalLength() > _limits.EventsStorageTotalSize) _buckets.DeleteOldestBucket();

    // Once the window is over its size, new documents stay on the disk until FillWindow reaches
    // them.
    _isAllEventsReadFromStorage = _isAllEventsReadFromStorage && FreeSpace() >= 0;
    if (_isAllEventsReadFromStorage) AddToWindow(*bucketId, document);
    return true;
}

const RequestEventsQueueEventInfo* RequestEventsQueueProvider::TrySeeNextEvent() const {
    return _window.empty() ? nullptr : &_window.front();
}

std::optional<RequestEventsQueueEventInfo> RequestEventsQueueProvider::GetEventFromQueueCache() {
    if (_window.empty()) return std::nullopt;
    RequestEventsQueueEventInfo oldest = std::move(_window.front());
    _window.pop_front();
    _windowSize -= oldest.SizeInBytes;
    // Waiting for more than a batch of free space lets one refill bring in many lines.
    if (!_isAllEventsReadFromStorage && FreeSpace() > _limits.BatchSize) FillWindow();
    return oldest;
}

void RequestEventsQueueProvider::DeleteLastEvents(const LinesByBucket& taken) {
    for (const auto& [bucketId, count] : taken) {
        const Deletion deletion = _buckets.StreamDelete(bucketId, count);
        if (bucketId != _firstUnread.bucketId) continue;
        if (deletion == Deletion::Done) _firstUnread.line = std::max(0, _firstUnread.line - count);
        // All that is left is unread, and the ids may have begun again at 0.
        if (deletion == Deletion::Emptied) _firstUnread = {};
    }
}

void RequestEventsQueueProvider::FillWindow() {
    do {
        BucketLines read = _buckets.StreamRead(_firstUnread, FreeSpace());
        _firstUnread = read.first;
        for (std::string& line : read.lines) AddToWindow(read.first.bucketId, std::move(line));
        _isAllEventsReadFromStorage = read.isAllDataRead;
        if (read.isAllEventsReadFromBucket && !read.isAllDataRead)
            _firstUnread = {read.first.bucketId + 1, 0};
    } while (!_isAllEventsReadFromStorage && FreeSpace() >= 0);
}

// A line counts as read however it came into the window.
void RequestEventsQueueProvider::AddToWindow(int bucketId, std::string document) {
    _firstUnread = {bucketId, bucketId == _firstUnread.bucketId ? _firstUnread.line + 1 : 1};
    const std::int64_t size = GetSizeInBytes(document);
    _windowSize += size;
    _window.push_back({bucketId, std::move(document), size});
}

}  // namespace bi
