#pragma once

#include <vector>

#include "engine/base/Geometry.h"
#include "engine/base/Owner.h"
#include "engine/tween/Curve.h"
#include "engine/tween/Ease.h"
#include "ui/themes/ThemePlace.h"

namespace game {

// How check marks show that all cells of a digit are found.
struct CollectNumbersAnimation {
    float _numberScale = 1.1F;
    float _checkMarkScale = 1.25F;
    float _collectNumbersDuration = 0.3F;
    float _delay = 0.2F;
    bool _useTextScaleAnimation = false;
    bool _useMarkScaleAnimation = true;

    static void Fields(auto& f) {
        f("_numberScale", &CollectNumbersAnimation::_numberScale);
        f("_checkMarkScale", &CollectNumbersAnimation::_checkMarkScale);
        f("_collectNumbersDuration", &CollectNumbersAnimation::_collectNumbersDuration);
        f("_delay", &CollectNumbersAnimation::_delay);
        f("_useTextScaleAnimation", &CollectNumbersAnimation::_useTextScaleAnimation);
        f("_useMarkScaleAnimation", &CollectNumbersAnimation::_useMarkScaleAnimation);
    }
};

// How waves run over the board.
struct WaveAnimationConfig {
    // What a plain cell looks like in each ripple.
    std::vector<ui::ThemePlace> _rippleColors;
    engine::Ease _ease = engine::Ease::Linear;
    float _rippleDuration = 0.1F;  // for one cell
    // The duration follows the curve between these two wave sizes, which are given in cells.
    engine::Vector2 _sizeThresholds;
    engine::Curve _durationCurve;

    float GetAnimationDuration(float size) const {
        const auto [min, max] = _sizeThresholds;
        return _durationCurve.Evaluate(min == max ? 0 : std::clamp((size - min) / (max - min), 0.0F, 1.0F));
    }

    static void Fields(auto& f) {
        f("_rippleColors", &WaveAnimationConfig::_rippleColors);
        f("_ease", &WaveAnimationConfig::_ease);
        f("_rippleDuration", &WaveAnimationConfig::_rippleDuration);
        f("_sizeThresholds", &WaveAnimationConfig::_sizeThresholds);
        f("_durationCurve", &WaveAnimationConfig::_durationCurve);
    }
};

// The effects of the board: assets/settings/GridAnimations.xml.
class GridAnimationsConfig final : public engine::Owner {
public:
    static void Fields(auto& f) {
        f("_collectNumbersAnimation", &GridAnimationsConfig::_collectNumbersAnimation);
        f("_waveAnimation", &GridAnimationsConfig::_waveAnimation);
    }

    const game::CollectNumbersAnimation& CollectNumbersAnimation() const { return _collectNumbersAnimation; }
    const WaveAnimationConfig& WaveAnimation() const { return _waveAnimation; }

private:
    game::CollectNumbersAnimation _collectNumbersAnimation;
    WaveAnimationConfig _waveAnimation;
};

}  // namespace game
