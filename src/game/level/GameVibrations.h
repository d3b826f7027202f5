/*
 * Maps moments of play to taptic patterns, so that callers name the moment and not the pattern.
 */
#pragma once

#include "core/vibration/IVibrationService.h"
#include "engine/audio/Taptic.h"

namespace game {

// The moments of play at which the phone vibrates.
enum class GameVibrations { WrongInput, SuccessInput, RightSolution, Note, WaveAnimation };

class GameVibrationPlayer final : public core::IVibrationPlayerT<GameVibrations> {
public:
    void Vibrate(GameVibrations key) override {
        switch (key) {
            case GameVibrations::WrongInput:
                return engine::Taptic::Failure();
            case GameVibrations::RightSolution:
                return engine::Taptic::Success();
            // SuccessInput, Note and WaveAnimation share the light tap, as does any value added
            // without a case of its own.
            default:
                return engine::Taptic::Light();
        }
    }
};

}  // namespace game
