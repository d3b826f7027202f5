#pragma once

#include "core/vibration/IVibrationService.h"
#include "engine/audio/Taptic.h"

namespace game {

// The moments of the result screen at which the phone vibrates.
enum class FinalScreenVibrations { ProgressAnimate, RankUp };

class FinalScreenVibrationPlayer final : public core::IVibrationPlayerT<FinalScreenVibrations> {
public:
    void Vibrate(FinalScreenVibrations key) override {
        key == FinalScreenVibrations::RankUp ? engine::Taptic::Medium() : engine::Taptic::Light();
    }
};

}  // namespace game
