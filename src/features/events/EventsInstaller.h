#pragma once

#include "engine/container/Installer.h"

namespace events {

class EventsInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace events
