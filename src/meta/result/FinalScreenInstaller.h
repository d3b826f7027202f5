#pragma once

#include "engine/container/Installer.h"
#include "engine/scene/Component.h"
#include "ui/themes/ThemePlace.h"

namespace result {

// Sits on the view of the result screen and binds what serves it alone.
class FinalScreenInstaller final : public engine::Component, public engine::IInstaller {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_levelStatisticsThemePlace", &FinalScreenInstaller::_levelStatisticsThemePlace);
    }

    void InstallBindings(engine::Container& container) override;

private:
    ui::ThemePlace _levelStatisticsThemePlace;
};

}  // namespace result
