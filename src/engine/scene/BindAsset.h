#pragma once

#include "engine/scene/EnterClass.h"
#include "engine/scene/Library.h"

namespace engine {

// Offers the settings in `assets/PATH.xml` to all services: `BindAsset<TimeConfig>(container,
// "settings/TimeConfig")`. Needs a `Library`. Include this header in source files only.
template <class T>
void BindAsset(Container& container, std::string_view path) {
    EnterClass<T>();
    container.BindInstance(container.Resolve<Library>().GetAsset<T>(path));
}

}  // namespace engine
