#pragma once

#include "engine/scene/EnterClass.h"
#include "ui/activities/ActivityType.h"
#include "ui/activities/IActivity.h"

namespace ui {

// Lets a class of screens or dialogs be opened, and its view name it. Each feature's installer enters its
// own; doing it twice does no harm. Include this header in source files only.
template <std::derived_from<IActivity> T>
void EnterActivity() {
    ActivityClass info{.name = engine::PlainNameOf<T>()};
    info.isView = std::derived_from<T, IActivityView>;
    info.isInstance = [](const IActivity& activity) { return dynamic_cast<const T*>(&activity) != nullptr; };
    if constexpr (std::is_abstract_v<T>) {
        // A base class is registered only so that code can ask for its kind: `IsOpened<OfferDialog>()`.
    } else if constexpr (std::derived_from<T, engine::Component>) {
        engine::EnterClass<T>();
    } else {
        info.create = [](engine::Container& container) -> engine::Owned<engine::Owner> {
            return container.Create<T>();
        };
    }
    if constexpr (requires { T::MetaData; }) {
        if constexpr (std::derived_from<T, IScreen>) {
            info.screen = T::MetaData;
        } else {
            info.dialog = T::MetaData;
        }
    }
    EnterActivity(ActivityType::Of<T>(), std::move(info));
}

}  // namespace ui
