/*
 * Keeps one table of activity classes for the whole program, found by key or by name. Classes have
 * to be entered before they are looked up: an unknown name gives an empty type, while an unknown
 * key throws.
 */
#include "ui/activities/ActivityType.h"

#include <map>
#include <stdexcept>
#include <unordered_map>

namespace ui {

using namespace engine;

namespace {

struct Registry {
    std::unordered_map<TypeKey, ActivityClass> classes;
    // The transparent comparison lets a `string_view` be looked up without making a string.
    std::map<std::string, TypeKey, std::less<>> names;
};

Registry& TheRegistry() {
    static Registry registry;
    return registry;
}

}  // namespace

ActivityType ActivityType::Named(std::string_view name) {
    const auto& names = TheRegistry().names;
    const auto found = names.find(name);
    return found == names.end() ? ActivityType() : ActivityType(found->second);
}

const ActivityClass& ActivityType::Class() const {
    if (!_key) throw std::logic_error("no class of activities was given");
    const auto& classes = TheRegistry().classes;
    const auto found = classes.find(_key);
    if (found != classes.end()) return found->second;
    throw std::logic_error("a screen or dialog is asked for whose installer does not enter it");
}

void EnterActivity(ActivityType type, ActivityClass info) {
    Registry& registry = TheRegistry();
    // The name is copied before `info` is moved away. `emplace` keeps an existing entry, so
    // entering a class again changes nothing.
    registry.names.emplace(info.name, type._key);
    registry.classes.emplace(type._key, std::move(info));
}

}  // namespace ui
