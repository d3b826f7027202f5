#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "engine/container/Container.h"
#include "ui/activities/UILayer.h"

namespace ui {

class IActivity;

enum class ScreenLaunchMode {
    PushReference = 0,  // goes on top; one that is open already is used again, wherever it stands
    PopTo = 1,          // takes away all above the open one, or everything
    SingleTop = 2,      // goes on top, unless it is there
    PushNew = 4         // goes on top in any case
};

// How a class of screens is opened where the caller does not say it:
//
//     static constexpr ui::ScreenMetaData MetaData{.LaunchMode = ui::ScreenLaunchMode::PopTo};
struct ScreenMetaData {
    ScreenLaunchMode LaunchMode = ScreenLaunchMode::PushReference;
    UILayer Layer = UILayer::Screen;
};
struct DialogMetaData {
    std::optional<bool> AllowDuplicates;
    std::optional<int> SortingOrder;
    std::optional<UILayer> Layer;
};

// What can be done with a class of activities without knowing it.
struct ActivityClass {
    std::string name;
    // This is true if the activity is a component of its own view. Other activities are made by `create` and
    // get a separate view.
    bool isView = false;
    bool (*isInstance)(const IActivity& activity) = nullptr;
    engine::Owned<engine::Owner> (*create)(engine::Container& container) = nullptr;
    std::optional<ScreenMetaData> screen;
    std::optional<DialogMetaData> dialog;
};

// Names a class of screens or dialogs at run time.
class ActivityType {
public:
    // The default value names no class.
    ActivityType() = default;
    // Works for any class, also one that is only forward-declared.
    template <class T>
    static ActivityType Of() {
        return ActivityType(engine::KeyOf<T>());
    }
    // Returns an empty type if no such class was registered with `EnterActivity`.
    static ActivityType Named(std::string_view name);

    // Throws if the class was not registered with `EnterActivity`.
    const ActivityClass& Class() const;
    bool IsInstance(const IActivity& activity) const { return Class().isInstance(activity); }

    explicit operator bool() const { return _key; }
    bool operator==(const ActivityType&) const = default;

private:
    friend void EnterActivity(ActivityType type, ActivityClass info);
    explicit ActivityType(engine::TypeKey key) : _key(key) {}

    engine::TypeKey _key = nullptr;
};

void EnterActivity(ActivityType type, ActivityClass info);

// A class that a view or an asset names.
class ActivityKey {
public:
    ActivityKey() = default;
    explicit ActivityKey(std::string typeName) : _type(std::move(typeName)) {}
    explicit ActivityKey(ActivityType type) : _type(type ? type.Class().name : "") {}

    const std::string& TypeName() const { return _type; }
    ActivityType Type() const {
        if (!_typeCache) _typeCache = ActivityType::Named(_type);
        return _typeCache;
    }
    bool Equals(ActivityType type) const { return Type() == type; }

private:
    std::string _type;
    mutable ActivityType _typeCache;
};

inline bool FromText(std::string_view text, ActivityKey& key) {
    key = ActivityKey(std::string(text));
    return true;
}

}  // namespace ui
