#pragma once

#include "core/vibration/IVibrationService.h"
#include "engine/audio/Taptic.h"

namespace daily {

// The moments of the daily puzzles at which the phone vibrates.
enum class DailyVibrations { CompleteDay, CompleteMonth };

class DailyVibrationPlayer final : public core::IVibrationPlayerT<DailyVibrations> {
public:
    void Vibrate(DailyVibrations) override { engine::Taptic::Medium(); }
};

}  // namespace daily
