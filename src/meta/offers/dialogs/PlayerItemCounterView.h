#pragma once

#include <memory>

#include "core/audio/SoundsCounter.h"
#include "engine/async/Task.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace engine {
class Image;
class Label;
class Sprite;
}  // namespace engine

namespace meta {

// The plate at the right edge that says how much of something the player has. It hangs on that edge with its
// right side.
class PlayerItemCounterView final : public ui::BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_playerItemIcon", &PlayerItemCounterView::_playerItemIcon);
        f("_amountText", &PlayerItemCounterView::_amountText);
        f("_scaledRect", &PlayerItemCounterView::_scaledRect);
        f.Inject(&PlayerItemCounterView::Construct);
    }
    void Construct(core::IAudioManager& audioManager);

    // The plate starts out of sight.
    void SetupView(std::shared_ptr<const engine::Sprite> sprite, int amount);
    void PlayShowAnimation();
    void PlayHideAnimation();
    // Counts up to the new amount.
    engine::Task<> PlayChangeAmountAnimation(int currentAmount);

private:
    void ChangeTextAmount(int amount);
    float HiddenPosition() const;

    engine::Ref<engine::Image> _playerItemIcon;
    engine::Ref<engine::Label> _amountText;
    engine::Ref<engine::Node> _scaledRect;
    core::IAudioManager* _audioManager = nullptr;
    engine::Owned<core::SoundsCounter> _soundsCounter;
};

}  // namespace meta
