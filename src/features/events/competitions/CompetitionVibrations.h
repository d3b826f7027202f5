#pragma once

#include "core/vibration/IVibrationService.h"
#include "engine/audio/Taptic.h"

namespace events {

// The moments of a competition at which the phone vibrates.
enum class CompetitionVibrations { CompetitorPoints, CompetitorFly, Reward };

class CompetitionVibrationPlayer final : public core::IVibrationPlayerT<CompetitionVibrations> {
public:
    void Vibrate(CompetitionVibrations key) override {
        key == CompetitionVibrations::CompetitorPoints ? engine::Taptic::Light() : engine::Taptic::Medium();
    }
};

}  // namespace events
