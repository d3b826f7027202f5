/*
 * Declares the installer that binds what the messages need.
 */
#pragma once

#include "engine/container/Installer.h"

namespace ui {

class MessagesInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace ui
