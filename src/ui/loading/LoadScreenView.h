#pragma once

#include <optional>

#include "engine/async/Completion.h"
#include "engine/scene/Node.h"
#include "engine/ui/CanvasGroup.h"
#include "ui/loading/ILoadScreen.h"
#include "ui/loading/LoadingScreen.h"
#include "ui/loading/SplashScreen.h"

namespace ui {

class IUIRootProvider;

// Plays the splash and then the loading animation over everything, and stays until the first screen is there.
class LoadScreenView final : public engine::Component, public ILoadScreen {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_splashScreen", &LoadScreenView::_splashScreen);
        f("_loadingScreen", &LoadScreenView::_loadingScreen);
        f("_canvasGroup", &LoadScreenView::_canvasGroup);
        f.Inject(&LoadScreenView::_roots);
    }

    engine::Task<> StopAnimation() override;
    void HideAndDestroy() override;

private:
    void WhenStarted() override;
    engine::Task<> Run();

    IUIRootProvider* _roots = nullptr;
    engine::Ref<SplashScreen> _splashScreen;
    engine::Ref<LoadingScreen> _loadingScreen;
    engine::Ref<engine::CanvasGroup> _canvasGroup;
    std::optional<engine::Completion<>> _start;  // until the splash is over
};

}  // namespace ui
