/*
 * Adds a cheat button that records a won postcard without an event being played. A press builds a
 * PostcardsEvent on the spot, numbers it from the storage, and passes it to the history and the
 * statistics directly, without an event runner or a dialog.
 */
#pragma once

#include "core/time/TimeProvider.h"
#include "data/storage/CountUp.h"
#include "features/collections/postcards/PostcardsEvent.h"
#include "features/collections/postcards/record/PostcardsEventsHistory.h"
#include "features/collections/postcards/record/PostcardsStatistics.h"
#include "ui/cheats/CheatsBuilder.h"

namespace postcards {

// Lets a tester collect a postcard at once.
class PostcardsCheats final : public cheats::CheatsBuilder {
public:
    PostcardsCheats(PostcardsEventsHistory& history, PostcardsStatistics& statistics,
                    core::ITimeProvider& timeProvider, data::IDatabase& database)
        : _history(history),
          _statistics(statistics),
          _timeProvider(timeProvider),
          _storage(database.Get<PostcardsStorage>()) {}

    int Order() const override { return 7; }
    std::string Tab() const override { return cheats::CheatTabsConstants::Events; }

    void Build(cheats::ICheatsGroupBuilder& builder) override {
        const cheats::GroupScope row = Row(builder);
        // The button's callback holds `this`, so this object must live for as long as the button
        // can be pressed.
        AddButton(builder, "Собрать", "Открытки", [this] { Complete(); });
    }

private:
    // Mirrors the bookkeeping of PostcardsEventListener::RewardClaimed, but calls no analytics and
    // does not count a start.
    void Complete() {
        const engine::DateTime now = _timeProvider.Now();
        PostcardsEvent event(now, now);  // The event asks for no points, so it counts as won.
        // The index has to be set before SaveEvent, or the history would be given the default 0.
        event.PostcardIndex = CountUp(_storage.PostcardIndex);
        _history.SaveEvent(event);
        _statistics.Complete(true);
    }

    PostcardsEventsHistory& _history;
    PostcardsStatistics& _statistics;
    core::ITimeProvider& _timeProvider;
    PostcardsStorage& _storage;
};

}  // namespace postcards
