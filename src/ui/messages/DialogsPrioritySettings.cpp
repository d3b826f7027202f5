/*
 * Reads ordered lists of view names, one for each parent view, from JSON and turns a name's place
 * in its list into a priority.
 */
#include "ui/messages/DialogsPrioritySettings.h"

#include <algorithm>
#include <limits>
#include <stdexcept>

#include "engine/data/json/JsonNode.h"

namespace ui {

using namespace engine;

void DialogsPrioritySettings::Parse(std::string_view json) {
    // The lists are built aside and moved in at the end, so input that throws leaves the earlier
    // priorities in force.
    StringMap<std::vector<std::string>> priorities;
    for (const auto& [parentView, views] : JsonNode::Parse(json).Members()) {
        if (!views.AsArray()) throw std::invalid_argument("'" + parentView + "' is no list");
        for (const JsonNode& view : views.Children()) priorities[parentView].push_back(view.Value());
    }
    _priorities = std::move(priorities);
}

const std::vector<std::string>& DialogsPrioritySettings::GetPriorities(std::string_view parentView) const {
    // This is static so that the returned reference stays valid for a parent view without an
    // entry.
    static const std::vector<std::string> None;
    const auto found = _priorities.find(parentView);
    return found == _priorities.end() ? None : found->second;
}

int DialogsPrioritySettings::GetPriority(std::string_view parentView, std::string_view view) const {
    const std::vector<std::string>& views = GetPriorities(parentView);
    const auto found = std::ranges::find(views, view);
    // In the list "a", "b" the name "b" gets 1. A name listed twice gets its first place.
    return found == views.end() ? std::numeric_limits<int>::max() : static_cast<int>(found - views.begin());
}

}  // namespace ui
