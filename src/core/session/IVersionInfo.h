#pragma once

#include "engine/container/ComponentsContainer.h"

namespace core {

// Something that a feature notes about this version of the game.
class IVersionInfoComponent {
public:
    virtual ~IVersionInfoComponent() = default;
};

using IVersionInfo = engine::IComponentsContainer<IVersionInfoComponent>;

// A feature binds one to write its notes at the start.
class IVersionInfoProvider {
public:
    virtual ~IVersionInfoProvider() = default;
    virtual void WriteVersionInfo(IVersionInfo& container) = 0;
};

}  // namespace core
