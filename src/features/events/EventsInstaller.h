#pragma once

#include "engine/container/Installer.h"

namespace events {

// Binds the event machine and all that its events share.
class EventsInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace events
