/*
 * Declares the component that starts the loading scene, with its load screen as a listed field.
 */
#pragma once

#include "engine/container/Container.h"
#include "engine/container/Installer.h"
#include "engine/scene/Component.h"
#include "ui/loading/ILoadScreen.h"

namespace app {

// The first scene: begins the start-up work behind the loading screen.
class LoadingSceneInstaller final : public engine::Component,
                                    public engine::IInstaller,
                                    public engine::IInitializable {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_loadScreen", &LoadingSceneInstaller::_loadScreen);
    }

    void InstallBindings(engine::Container& container) override;
    void Initialize() override;

private:
    // Initialize dereferences this without a check, so it has to be filled before then.
    engine::Ref<ui::ILoadScreen> _loadScreen;
    // Not owned; null until InstallBindings has run.
    engine::Container* _container = nullptr;
};

}  // namespace app
