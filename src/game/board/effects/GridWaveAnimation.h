#pragma once

#include <optional>
#include <vector>

#include "engine/base/Color.h"
#include "engine/tween/Tween.h"
#include "game/board/effects/GridAnimation.h"
#include "model/Point.h"

namespace core {
class IVibrationService;
}

namespace game {

class CellAdapter;
struct WaveAnimationConfig;

// What a wave runs over.
struct GridWave {
    using CellList = std::vector<engine::Ref<CellAdapter>>;

    CellList Cells;
    engine::Ref<CellAdapter> Origin;  // need not be one of the cells
    // A tint for each ripple; without any the wave has those of the theme.
    std::vector<engine::Color> Colors;
    // These say whether digits and notes fade in as the wave comes by.
    bool AnimateNumbers = false;
    bool AnimateNotes = false;
    bool Vibrate = false;
    std::optional<float> FromAlpha;
    // The area to be covered, in cells; that of the origin's grid when it is missing.
    std::optional<model::Point> AnimationSize;
    engine::Color PlainGround;  // of the cells for which the tints are made

    // Makes a wave that reveals hidden cells, beginning with the first one.
    static GridWave Open(CellList cells, std::vector<engine::Color> colors) {
        const auto origin = cells.front();
        return {std::move(cells), origin, std::move(colors), true, true, true, 0.0F, {}};
    }
    // Makes a wave that runs over cells that are all solved.
    static GridWave Finish(CellList cells, engine::Ref<CellAdapter> origin, std::vector<engine::Color> colors,
                           std::optional<model::Point> animationSize = {}) {
        return {std::move(cells), std::move(origin), std::move(colors), false, false, true, {},
                animationSize};
    }
    static GridWave Highlight(CellList cells, engine::Ref<CellAdapter> origin,
                              std::vector<engine::Color> colors) {
        return {std::move(cells), std::move(origin), std::move(colors), true, true, false, {}, {}};
    }
};

// A circular wave over the board: the cells take its colours one after the other as it passes them. It tints
// what their backgrounds show, so a cell may change its colour meanwhile.
class GridWaveAnimation final : public GridAnimation {
public:
    explicit GridWaveAnimation(core::IVibrationService& vibrationService)
        : _vibrationService(vibrationService) {}

    void Init(GridWave data, const WaveAnimationConfig& config);
    void Play() override;
    // Stops the wave. The cells keep the look that they have at that moment.
    void Kill() override { _tween.Kill(); }

private:
    enum class CellAnimationState : std::uint8_t { Waiting, Active, Completed };
    struct CellAnimationData {
        float Distance;  // from the origin, in cells
        engine::Ref<CellAdapter> Cell;
        CellAnimationState State = CellAnimationState::Waiting;
        engine::Color StartColor;
        float StartAlpha = 0;
        float CurrentProgress = 0;  // ripples that have begun
    };

    void UpdateCell(CellAnimationData& data, float wavefront) const;
    void Activate(CellAnimationData& data) const;
    void Complete(CellAnimationData& data) const;
    void SetAlpha(const CellAdapter& cell, float alpha) const;
    void Vibrate(double elapsed);

    core::IVibrationService& _vibrationService;
    GridWave _data;
    engine::Easing _ease;
    float _wavefrontSize = 0;
    float _rippleSize = 0;
    double _duration = 0;
    double _lastPulse = -1;
    std::vector<CellAnimationData> _animatedCells;
    engine::Tween _tween;
};

}  // namespace game
