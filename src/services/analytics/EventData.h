#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/data/json/Json.h"
#include "services/analytics/IAnalyticsManager.h"

namespace analytics {

// One event with its parameters, some of them in nested groups. Built in one go:
//
//     EventData("settings", AnalyticsType::AppMetric).StartGroup("sound").Add("on", AnalyticEvent::Undefined)
class EventData {
public:
    using Dictionary = engine::Json::Object;
    // Gives the prefix for the entries of a group from the prefix so far and the group's name.
    using PrefixGenerator =
        std::function<std::string(const std::string& currentPrefix, const std::string& key)>;

    EventData(std::string key, AnalyticsType type) : Key(std::move(key)), _analyticsType(type) {}

    // Writes into the innermost open group; an existing entry keeps its place.
    EventData& Add(std::string_view key, engine::Json value);
    EventData& AddIf(bool condition, std::string_view key, engine::Json value);
    // Goes on with the group of this name if there is one. A plain parameter of the same name throws.
    EventData& StartGroup(std::string_view groupName);
    EventData& EndGroup();
    EventData& EndAllGroups();

    // Returns all parameters in one level: c in group h in group g becomes "g_h_c".
    Dictionary Flatten(const PrefixGenerator& prefixGenerator = DefaultPrefixGenerator) const;
    engine::OrderedMap<std::string, std::string> FlattenToStrings(
        const PrefixGenerator& prefixGenerator = DefaultPrefixGenerator) const;
    static std::string DefaultPrefixGenerator(const std::string& currentPrefix, const std::string& key);
    std::string ToJson() const;

    int ParametersCount() const { return _parametersCount; }  // a replaced one counts again, a group does not
    bool IsEmpty() const { return _parametersCount == 0; }
    bool IsAvailableSendType(AnalyticsType type) const { return HasCommon(type, _analyticsType); }

    std::string Key;
    Dictionary Parameters;

private:
    Dictionary& CurrentContext();

    AnalyticsType _analyticsType;
    std::vector<std::string> _openGroups;
    int _parametersCount = 0;
};

// One fact about the player. A delta is added to a counter.
class UserPropertyData {
public:
    UserPropertyData(std::string key, engine::Json value, bool isDelta, AnalyticsType type)
        : Key(std::move(key)), Value(std::move(value)), IsDelta(isDelta), _analyticsType(type) {}

    std::string ToJson() const;
    bool IsAvailableSendType(AnalyticsType type) const { return HasCommon(type, _analyticsType); }

    std::string Key;
    engine::Json Value;
    bool IsDelta;

private:
    AnalyticsType _analyticsType;
};

// Returns the text of a parameter's value: 20, 1.5, True.
std::string ToText(const engine::Json& value);

}  // namespace analytics
