/*
 * Collects the parameters of an event in a tree of groups and turns that tree into one level,
 * texts or JSON. The adding methods write to the place that CurrentContext finds from the names of
 * the open groups, so their order decides where a parameter lands. The flattening methods leave
 * the event unchanged and take in all groups, open or closed.
 */
#include "services/analytics/EventData.h"

#include <stdexcept>

#include "engine/base/Numbers.h"

namespace analytics {

using namespace engine;

namespace {

// Goes depth first, so a group's entries land where the group stood. An empty group leaves no
// trace. If two paths give the same name, such as a plain "a_b" and b in group a, the later value
// replaces the earlier.
void FlattenInto(EventData::Dictionary& flat, const EventData::Dictionary& parameters,
                 const std::string& prefix, const EventData::PrefixGenerator& prefixGenerator) {
    for (const auto& [key, value] : parameters) {
        if (value.IsObject()) {
            FlattenInto(flat, value.Members(), prefixGenerator(prefix, key), prefixGenerator);
        } else {
            flat[prefix + key] = value;
        }
    }
}

}  // namespace

EventData& EventData::Add(std::string_view key, Json value) {
    CurrentContext()[key] = std::move(value);
    ++_parametersCount;
    return *this;
}

// The value is evaluated by the caller even when the condition is false, so its expression must be
// valid in both cases.
EventData& EventData::AddIf(bool condition, std::string_view key, Json value) {
    return condition ? Add(key, std::move(value)) : *this;
}

EventData& EventData::StartGroup(std::string_view groupName) {
    Json& group = CurrentContext()[groupName];
    // This comes before the name is pushed, so if it throws, the open groups stay as they were.
    group.Members();  // becomes a group if it is new
    _openGroups.emplace_back(groupName);
    return *this;
}

EventData& EventData::EndGroup() {
    if (!_openGroups.empty()) _openGroups.pop_back();
    return *this;
}

EventData& EventData::EndAllGroups() {
    _openGroups.clear();
    return *this;
}

// Walks down by name on each call instead of keeping a pointer, which in a copied event would
// still lead into the original's parameters.
EventData::Dictionary& EventData::CurrentContext() {
    Dictionary* context = &Parameters;
    for (const std::string& group : _openGroups) context = &(*context)[group].Members();
    return *context;
}

EventData::Dictionary EventData::Flatten(const PrefixGenerator& prefixGenerator) const {
    Dictionary flat;
    FlattenInto(flat, Parameters, "", prefixGenerator);
    return flat;
}

OrderedMap<std::string, std::string> EventData::FlattenToStrings(
    const PrefixGenerator& prefixGenerator) const {
    OrderedMap<std::string, std::string> texts;
    for (const auto& [key, value] : Flatten(prefixGenerator)) texts.Append(key, analytics::ToText(value));
    return texts;
}

// The prefix grows by one name per level: "" and "g" give "g_", then "g_" and "h" give "g_h_", to
// which FlattenInto adds the plain key.
std::string EventData::DefaultPrefixGenerator(const std::string& currentPrefix, const std::string& key) {
    return currentPrefix + key + "_";
}

std::string EventData::ToJson() const {
    return Json(Parameters).ToText();
}

std::string UserPropertyData::ToJson() const {
    return analytics::ToText(Value);
}

std::string ToText(const Json& value) {
    if (value.IsNull()) throw std::invalid_argument("a parameter of the analytics has no value");
    // The qualifier matters: a plain ToText would find this function for Json and not the
    // engine's.
    if (value.IsBoolean()) return engine::ToText(value.As<bool>());
    return value.As<std::string>();
}

}  // namespace analytics
