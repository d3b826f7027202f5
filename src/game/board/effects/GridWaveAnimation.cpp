/*
 * Moves a wavefront outwards from an origin cell and lets each cell react once the front has
 * covered its distance. Init turns the configured times into distances and has to run before Play,
 * which measures the cells and starts one tween. On each step the tween passes the front's radius
 * to every cell, which goes from waiting to active to completed. Waiters are released when the
 * tween is killed, so a stopped wave does not hold them up.
 */
#include "game/board/effects/GridWaveAnimation.h"

#include <numbers>

#include "core/vibration/IVibrationService.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "game/board/CellAdapter.h"
#include "game/board/CellView.h"
#include "game/board/effects/GridAnimationsConfig.h"
#include "game/level/GameVibrations.h"
#include "model/PerGridData.h"

namespace game {

using namespace engine;

namespace {

constexpr double PulseInterval = 0.1;

// Returns the cell's position on the whole board, in cells.
Vector2 PlaceOf(const CellAdapter& cell) {
    // The grid's offset makes distances comparable between cells of different grids.
    const model::Point offset = cell.Data.GridData().Offset();
    const auto [column, row, quad] = cell.Data.Position();
    return {static_cast<float>(column + offset.x), static_cast<float>(row + offset.y)};
}

// A tint that lights up a dark cell would make a brighter one glare: no cell gets brighter than a plain one
// does.
Color Subdued(const Color& tint, const Color& ground, const Color& plain) {
    const auto limit = [&](float Color::* channel) {
        if (ground.*channel <= plain.*channel) return tint.*channel;
        // The tint multiplies the ground. With ground 0.5, plain 0.4 and tint 2 the limit is 2 *
        // 0.4 / 0.5 = 1.6, so both grounds end at 0.8. The lower bound of 1 keeps the limit from
        // darkening a cell, and tints up to 1 pass unchanged.
        return std::min(tint.*channel, std::max(1.0F, tint.*channel * plain.*channel / ground.*channel));
    };
    return {limit(&Color::r), limit(&Color::g), limit(&Color::b), tint.a};
}

}  // namespace

// The wave needs the configured time to the far side, and goes on until the cells there had all ripples.
void GridWaveAnimation::Init(GridWave data, const WaveAnimationConfig& config) {
    _data = std::move(data);
    const float size =
        _data.AnimationSize
            ? Vector2{static_cast<float>(_data.AnimationSize->x), static_cast<float>(_data.AnimationSize->y)}
                  .Length()
            : static_cast<float>(_data.Origin->Data.GridData().Size()) * std::numbers::sqrt2_v<float>;
    const float time = config.GetAnimationDuration(size);
    const float rippleTime = config._rippleDuration * static_cast<float>(_data.Colors.size());
    // For size 12, time 0.6, ripples of 0.1 and two colours the speed is 20 cells a second. A
    // ripple is then 2 cells wide, and the front runs to 12 + 20 * 0.2 = 16 in 0.8 s.
    const float speed = time > 0 ? size / time : 0;
    _ease = config._ease;
    _rippleSize = speed * config._rippleDuration;
    _wavefrontSize = size + speed * rippleTime;
    _duration = speed > 0 ? time + rippleTime : 0;
}

void GridWaveAnimation::Play() {
    const Vector2 origin = PlaceOf(*_data.Origin);
    _animatedCells.clear();
    _animatedCells.reserve(_data.Cells.size());
    for (const Ref<CellAdapter>& cell : _data.Cells) {
        _animatedCells.push_back({.Distance = (PlaceOf(*cell) - origin).Length(), .Cell = cell});
        // Set before the wave starts, so that cells far from the origin do not show their content
        // until it reaches them.
        if (_data.FromAlpha) SetAlpha(*cell, *_data.FromAlpha);
    }
    SetCompleted(false);
    _tween = Animate(this, 0.0F, _wavefrontSize, _duration,
                     [this](float wavefront) {
                         for (CellAnimationData& data : _animatedCells) UpdateCell(data, wavefront);
                     })
                 .SetEase(_ease)
                 .OnUpdate(this, [this](double elapsed) { Vibrate(elapsed); })
                 // The last cells may still be in their last ripple.
                 .OnComplete(this,
                             [this] {
                                 for (CellAnimationData& data : _animatedCells) Complete(data);
                             })
                 .OnKill(this, [this] { SetCompleted(true); });
}

void GridWaveAnimation::Vibrate(double elapsed) {
    // Pulses keep at least the interval between them, and none comes within one interval of the
    // end.
    if (!_data.Vibrate || elapsed - _lastPulse < PulseInterval || _duration - elapsed < PulseInterval) return;
    _vibrationService.Vibrate(GameVibrations::WaveAnimation);
    _lastPulse = elapsed;
}

void GridWaveAnimation::UpdateCell(CellAnimationData& data, float wavefront) const {
    if (data.State == CellAnimationState::Completed || wavefront < data.Distance || !data.Cell) return;
    if (data.State == CellAnimationState::Waiting) Activate(data);

    const int colors = static_cast<int>(_data.Colors.size());
    const float progress = (wavefront - data.Distance) / _rippleSize;
    const int ripple = static_cast<int>(progress);
    // One more ripple follows the colours and leads back to the default tint. With two colours,
    // ripples 2 wide and distance 3, the colours take the front from 3 to 7, the way back lasts
    // until 9, and then the cell is completed.
    if (ripple > colors) return Complete(data);

    const float share = Easing(Ease::OutQuad)(progress - static_cast<float>(ripple));
    const int lastRipple = static_cast<int>(data.CurrentProgress);
    if (ripple == 0) {
        SetAlpha(*data.Cell, data.StartAlpha + share * (1 - data.StartAlpha));
    } else if (lastRipple == 0) {
        // Content fades in during the first ripple only. The first step after it sets full alpha,
        // as the last step within it may have stopped short.
        SetAlpha(*data.Cell, 1);
    }
    const auto colorOf = [&](int number) { return _data.Colors[static_cast<std::size_t>(number)]; };
    // A new ripple starts from the colour of the one drawn last. Without colours this is not
    // reached, because ripple 1 already completes the cell.
    if (ripple != lastRipple) data.StartColor = colorOf(std::min(lastRipple, colors - 1));
    const Color target = ripple < colors ? colorOf(ripple) : Color();
    Graphic& ground = data.Cell->View.BackgroundImage();
    // The ground is read anew on each step, so the limit follows a cell that changes its colour
    // during the wave.
    ground.FadeTint(Subdued(Lerp(data.StartColor, target, share), ground.GetColor(), _data.PlainGround), 0);
    data.CurrentProgress = progress;
}

void GridWaveAnimation::Activate(CellAnimationData& data) const {
    const CellView& view = data.Cell->View;
    if (_data.AnimateNumbers) data.StartAlpha = view.BodyTextCanvasGroup().Alpha();
    // When both are animated, the alpha of the notes is the one kept, and digits and notes fade
    // from it together.
    if (_data.AnimateNotes) data.StartAlpha = view.NoteContainerCanvasGroup().Alpha();
    // Starting from the present tint avoids a jump when an earlier wave was stopped halfway.
    data.StartColor = view.BackgroundImage().Tint();
    data.State = CellAnimationState::Active;
}

void GridWaveAnimation::Complete(CellAnimationData& data) const {
    // The sweep at the end of the tween visits all cells, and those completed earlier must not be
    // touched again.
    if (data.State == CellAnimationState::Completed || !data.Cell) return;
    SetAlpha(*data.Cell, 1);
    data.Cell->View.BackgroundImage().FadeTint({}, 0);
    data.State = CellAnimationState::Completed;
}

void GridWaveAnimation::SetAlpha(const CellAdapter& cell, float alpha) const {
    if (_data.AnimateNumbers) cell.View.BodyTextCanvasGroup().SetAlpha(alpha);
    if (_data.AnimateNotes) cell.View.NoteContainerCanvasGroup().SetAlpha(alpha);
}

}  // namespace game
