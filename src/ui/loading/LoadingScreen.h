#pragma once

#include <optional>
#include <vector>

#include "engine/async/Completion.h"
#include "engine/scene/Component.h"
#include "engine/ui/CanvasGroup.h"
#include "ui/loading/GameBrand.h"
#include "ui/loading/LoadingScreenCell.h"

namespace ui {

// A small grid that fills with numbers and empties again for as long as the player has to wait.
class LoadingScreen final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_items", &LoadingScreen::_items);
        f("_canvasGroup", &LoadingScreen::_canvasGroup);
        f("_brandView", &LoadingScreen::_brandView);
    }

    bool IsActive() const { return _playing && !_playing->IsCancelled(); }
    // The task ends when the grid is visible. The animation then goes on by itself.
    engine::Task<> PlayAnimation(bool animateIn);
    // Stops the animation once the grid has filled up.
    engine::Task<> StopAnimation();
    void StopAnimationImmediate();

private:
    void WhenCreated() override { _canvasGroup->SetAlpha(0); }
    void WhenDisabled() override;
    engine::Task<> PlayGridAnimation(engine::CancellationToken token);
    engine::Task<> HideItems(engine::CancellationToken token);
    engine::Task<> PlayItemsAnimation(engine::CancellationToken token);

    std::vector<engine::Ref<LoadingScreenCell>> _items;
    engine::Ref<engine::CanvasGroup> _canvasGroup;
    engine::Ref<GameBrandView> _brandView;
    std::optional<engine::CancellationSource> _playing;
    std::optional<engine::Completion<>> _fill;  // the one in progress
    bool _isLastFill = false;
};

}  // namespace ui
