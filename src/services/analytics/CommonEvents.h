#pragma once

#include <string>

#include "engine/base/DateTime.h"
#include "engine/base/Text.h"
#include "services/analytics/AnalyticEvent.h"

// Small reports that belong to no single feature.
namespace analytics {

// Base of the facts about a player that both Firebase and AppMetrica keep.
class CommonUserProperty : public AnalyticEvent {
public:
    explicit CommonUserProperty(IAnalyticsManager& analyticsManager) : AnalyticEvent(analyticsManager) {}

protected:
    void Set(std::string key, engine::Json value) const {
        Report(UserPropertyData(std::move(key), std::move(value), false,
                                AnalyticsType::Firebase | AnalyticsType::AppMetric));
    }
};

// The test group that the remote settings have put the player in.
class KeywordUserProperty final : public CommonUserProperty {
public:
    using CommonUserProperty::CommonUserProperty;
    void Send(const std::string& keyword) const { Set("keyword", keyword); }
};

// Reports the test group to the attribution service, which knows only events.
class SegmentEvent final : public AnalyticEvent {
public:
    explicit SegmentEvent(IAnalyticsManager& analyticsManager) : AnalyticEvent(analyticsManager) {}
    void Send(const std::string& keyword) const {
        Report(EventData("ab_seg_" + keyword, AnalyticsType::AppsFlyer));
    }
};

// The ad unit from which the player's videos come.
class AdUnitIdUserProperty final : public CommonUserProperty {
public:
    using CommonUserProperty::CommonUserProperty;
    void Send(const std::string& unitIdName, const std::string& id) const { Set(unitIdName, id); }
};

// Reports that the player has solved all daily puzzles of a month.
class GetTrophyEvent final : public AnalyticEvent {
public:
    explicit GetTrophyEvent(IAnalyticsManager& analyticsManager) : AnalyticEvent(analyticsManager) {}
    void Send(int year, int month) const {
        const std::string name = engine::ToLowerAscii(engine::DateTime(year, month, 1).ToText("MMMM"));
        Report(EventData("dialogs", AnalyticsType::AppMetric)
                   .Add("get_trophy", name + "_" + std::to_string(year)));
    }
};

}  // namespace analytics
