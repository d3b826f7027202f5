#pragma once

#include "data/storage/StoredHistory.h"
#include "engine/base/DateTimeExtensions.h"
#include "features/collections/postcards/PostcardsStorage.h"

namespace core {
class ITimeProvider;
}

namespace postcards {

class PostcardsEvent;

// One claimed event. Of its start and end only the days are kept.
class PostcardsEventSave {
public:
    static void Fields(auto& f) {
        f("_startDay", &PostcardsEventSave::_startDay);
        f("_endDay", &PostcardsEventSave::_endDay);
        f("_completionTime", &PostcardsEventSave::_completionTime);
        f("_postcard", &PostcardsEventSave::_postcard);
        f("_result", &PostcardsEventSave::_result);
    }

    PostcardsEventSave() = default;
    PostcardsEventSave(engine::DateTime start, engine::DateTime end, engine::DateTime completionTime,
                       int postcard, bool isWon)
        : _startDay(ToGlobalDay(start)),
          _endDay(ToGlobalDay(end)),
          _completionTime(completionTime.Ticks()),
          _postcard(postcard),
          _result(isWon) {}

    engine::DateTime StartDay() const { return engine::ToDateTimeFromGlobalDay(_startDay); }
    engine::DateTime EndDay() const { return engine::ToDateTimeFromGlobalDay(_endDay); }
    int Postcard() const { return _postcard; }
    bool Result() const { return _result; }
    bool IsSound() const;

private:
    std::int64_t _startDay = 0;
    std::int64_t _endDay = 0;
    std::int64_t _completionTime = 0;  // in ticks
    int _postcard = 0;
    bool _result = false;
};

// All claimed events, the oldest first.
class PostcardsEventsHistory final {
public:
    PostcardsEventsHistory(core::ITimeProvider& timeProvider, data::IDatabase& database);

    engine::Event<> Changed;  // an event was claimed

    std::vector<PostcardsEventSave> GetSaves() const { return _saves.GetSaves(); }
    // Takes the history of a cloud save.
    void SetSaves(std::vector<PostcardsEventSave> saves);
    void SaveEvent(const PostcardsEvent& event);
    // A week that starts before this time, or at it, has been played.
    engine::DateTime PreviousEventEndTime() const { return _storage.PreviousEventEndTime; }

private:
    core::ITimeProvider& _timeProvider;
    PostcardsStorage& _storage;
    data::StoredHistory<PostcardsEventSave> _saves;
};

}  // namespace postcards
