/*
 * Sets up an achievements manager for tests with a clock that moves only when told, a storage that
 * keeps its text in memory and counts writes, and a counter that is set by hand. Setting the
 * counter raises its event, which makes the handler recount, and completions reported by the
 * manager are added up. Init is left to the test, so that it can first prepare the stored text or
 * the count.
 */
#pragma once

#include "core/time/TimeProvider.h"
#include "engine/async/FrameLoop.h"
#include "features/collections/achievements/AchievementsManager.h"
#include "features/collections/achievements/CountingAchievementHandler.h"
#include "features/collections/achievements/saving/AchievementsSerializer.h"

namespace achievements {

// A registry with one counted achievement, whose text is kept in memory.
struct AchievementsStage {
    struct Clock final : core::ITimeProvider {
        engine::DateTime Now() const override { return now; }
        engine::DateTime now{2025, 3, 5, 12};
    };

    struct Storage final : IAchievementsStorage {
        bool HasValue() const override { return !text.empty(); }
        AchievementsSaveState Load() override {
            // Text without a state, such as null, loads as an empty state.
            return serializer.Deserialize(text).value_or(AchievementsSaveState());
        }
        void Save(const std::optional<AchievementsSaveState>& state) override {
            text = serializer.Serialize(state.value());
            ++writes;
        }
        AchievementsSerializer serializer;
        std::string text;
        int writes = 0;
    };

    struct Counter final : CountingAchievementHandler {
        Counter(AchievementGoal goal, const Clock& clock)
            : CountingAchievementHandler(std::move(goal), clock) {}
        std::int64_t Count() const override { return value; }
        void Listen(engine::Owner* listener) override {
            changed.Subscribe(listener, [this] { Recount(); });
        }
        void Set(std::int64_t newValue) {
            // The value is set before the event is raised, so that listeners already count the new
            // one.
            value = newValue;
            changed.Raise();
        }
        std::int64_t value = 0;
        engine::Event<> changed;
    };

    AchievementsStage() {
        manager.AddHandler(counter);
        manager.Completed.Subscribe(&manager, [this](const AchievementPtr&) { ++reports; });
    }
    Achievement& Collector() const { return *manager.GetAchievement("collector"); }

    // Members are initialized in this order, and the manager needs the storage as the counter
    // needs the clock.
    engine::FrameLoop loop;
    Clock clock;
    Storage storage;
    AchievementsManager manager{storage};
    Counter counter{{"collector", {5, 10, 25, 50, 100}}, clock};
    int reports = 0;
};

}  // namespace achievements
