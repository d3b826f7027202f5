/*
 * Sends facts about the player to AppMetric as user properties. Each final class chooses a name
 * and a value and passes them to the shared Set, which wraps them in a UserPropertyData and
 * reports it. The classes add no state of their own, so their calls depend on no order.
 */
#pragma once

#include <cstdint>

#include "engine/base/EnumExtensions.h"
#include "engine/base/Text.h"
#include "model/ComplexityType.h"
#include "services/analytics/AnalyticEvent.h"

// Facts about the player that change with a win.
namespace meta {

class LevelUserProperty : public analytics::AnalyticEvent {
protected:
    explicit LevelUserProperty(analytics::IAnalyticsManager& analyticsManager)
        : AnalyticEvent(analyticsManager) {}

    void Set(const std::string& name, engine::Json value) const {
        Report(
            analytics::UserPropertyData(name, std::move(value), false, analytics::AnalyticsType::AppMetric));
    }
    // The text of the enumerator ends up in what is reported, so renaming a difficulty also
    // changes property names and values: "Medium" becomes "medium".
    static std::string NameOf(model::ComplexityType difficulty) {
        return engine::ToLowerAscii(engine::EnumExtensions<model::ComplexityType>::ToString(difficulty));
    }
};

class AverageLevelTimeUserProperty final : public LevelUserProperty {
public:
    explicit AverageLevelTimeUserProperty(analytics::IAnalyticsManager& analyticsManager)
        : LevelUserProperty(analyticsManager) {}
    void Send(model::ComplexityType difficulty, std::int64_t time) const { Send(NameOf(difficulty), time); }
    // The name is appended as it stands, without lowering its case: "all" with 90 sets
    // avg_time_all to 90.
    void Send(const std::string& name, std::int64_t time) const { Set("avg_time_" + name, time); }
};

class TotalPointsUserProperty final : public LevelUserProperty {
public:
    explicit TotalPointsUserProperty(analytics::IAnalyticsManager& analyticsManager)
        : LevelUserProperty(analyticsManager) {}
    void Send(std::int64_t points) const { Set("total_points", points); }
};

class FavoriteDifficultyUserProperty final : public LevelUserProperty {
public:
    explicit FavoriteDifficultyUserProperty(analytics::IAnalyticsManager& analyticsManager)
        : LevelUserProperty(analyticsManager) {}
    // Here the difficulty is the value under one fixed name, not a part of the name as for the
    // average time.
    void Send(model::ComplexityType difficulty) const { Set("favorite_difficulty", NameOf(difficulty)); }
};

}  // namespace meta
