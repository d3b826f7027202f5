/*
 * Shows the progress towards the next tile as a bar with points and a count of tiles, and animates
 * both when the points change. The animation works on a position, a single number whose whole part
 * is the tile and whose fraction is the share of it that is filled. Animate moves that position
 * piece by piece, from one edge of a tile to the next, and AnimatePositive or AnimateNegative
 * plays each piece and returns where it ended. The widget itself adds the timer, which Disable
 * must remove again.
 */
#include "features/collections/postcards/screens/PostcardsWidgetView.h"

#include <algorithm>
#include <cmath>
#include <fmt/format.h>

#include "core/audio/IAudioManager.h"
#include "core/time/TimerView.h"
#include "engine/base/Numbers.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/ui/Label.h"

namespace postcards {

namespace {

// A tile without points counts as empty, which avoids a division by zero. With 30 points of 120
// the share is 0.25.
float ShareOf(std::int64_t points, std::int64_t tile) {
    return tile > 0 ? static_cast<float>(points) / static_cast<float>(tile) : 0;
}

}  // namespace

PostcardsWidgetProgressBar::ProgressBarInfo PostcardsWidgetProgressBar::GetProgressBarInfo(
    const TilePoints& tiles, std::int64_t points) {
    // The rest is clamped to the tile, so surplus points show a full bar and never more. An index
    // outside the list throws in at().
    const auto [index, rest] = LocateInTiles(tiles, points);
    const std::int64_t tile = tiles.at(static_cast<std::size_t>(index));
    const auto inTile = std::clamp<std::int64_t>(rest, 0, tile);
    return {tile, index, ShareOf(inTile, tile), inTile};
}

void PostcardsWidgetProgressBar::SetupView(const TilePoints& tiles, std::int64_t points) {
    const ProgressBarInfo info = GetProgressBarInfo(tiles, points);
    SetProgressBar(info.PointsInTile, info.TilePoints);
    SetAmount(static_cast<int>(info.Position()), tiles.size());
}

// The tiles are taken by value because the task goes on after the caller's list may be gone. The
// pieces below can then refer to this copy.
engine::Task<> PostcardsWidgetProgressBar::Animate(TilePoints tiles, std::int64_t previousPoints,
                                                   std::int64_t currentPoints) {
    float position = GetProgressBarInfo(tiles, previousPoints).Position();
    const float total = GetProgressBarInfo(tiles, currentPoints).Position();
    // The player has no buttons meanwhile, so more than two pieces share two seconds. Each takes three steps:
    // the bar runs, and the count swells and shrinks.
    const double pieces = std::abs(std::floor(total) - std::floor(position));
    // From 0.5 to 4.25 there are 4 pieces, so a step takes 2 / 12, about 0.17 seconds. Up to two
    // pieces keep the usual duration.
    _stepDuration = pieces > 2 ? 2 / (3 * pieces) : _duration;
    // Each step ends exactly on the edge of a tile or on the total.
    for (bool isFirst = true; position != total; isFirst = false) {
        _audio->PlaySound(isFirst ? core::SoundType::SfxEventProgress1 : core::SoundType::SfxEventProgress2);
        position = co_await (position < total ? AnimatePositive(tiles, position, total)
                                              : AnimateNegative(tiles, position, total));
    }
    // Sets the exact final numbers, also when the position did not change and no piece was played.
    SetupView(tiles, currentPoints);
}

engine::Task<float> PostcardsWidgetProgressBar::AnimatePositive(const TilePoints& tiles, float from,
                                                                float total) {
    const float start = std::floor(from);
    // From 1.25 to a total of 2.5, the first piece fills tile 1 from 0.25 to 1 and returns 2. The
    // second runs in tile 2 from 0 to 0.5 and returns the total.
    const float to = std::min(start + 1, total);
    const auto index = static_cast<std::size_t>(start);
    co_await AnimateProgressBar(from - start, to - start, tiles.at(index));
    if (to == start + 1) {
        co_await AnimateAmountView(static_cast<int>(to), tiles.size());
        // After the last tile there is no next one to start, so the bar stays full.
        if (index + 1 < tiles.size()) SetProgressBar(0, tiles[index + 1]);
    }
    co_return to;
}

engine::Task<float> PostcardsWidgetProgressBar::AnimateNegative(const TilePoints& tiles, float from,
                                                                float total) {
    // Rounding up and taking one away moves a whole tile down even from an edge: 2.25 goes to 2,
    // and 2 goes to 1. Plain rounding down would stay at 2 forever.
    const float to = std::max(std::ceil(from) - 1, total);
    const float start = std::floor(to);
    const auto index = static_cast<std::size_t>(start);
    co_await AnimateProgressBar(from - start, to - start, tiles.at(index));
    if (to != total) {
        // The next piece runs in the tile below, so the count drops ahead of it: on reaching 2
        // with more to go, it shows 1.
        co_await AnimateAmountView(static_cast<int>(to) - 1, tiles.size());
        if (index + 1 < tiles.size()) SetProgressBar(tiles[index], tiles[index]);
    }
    co_return to;
}

engine::Tween PostcardsWidgetProgressBar::AnimateProgressBar(float fromShare, float toShare,
                                                             std::int64_t max) {
    // Turns a share back into whole points, so that the text shows no fractions: 0.25 of 200 is
    // 50.
    const auto pointsAt = [max](float share) {
        return static_cast<float>(engine::AddHalfAndTruncate(share * static_cast<float>(max)));
    };
    return engine::Animate(
        this, pointsAt(fromShare), pointsAt(toShare), _stepDuration,
        [this, max](float points) { SetProgressBar(engine::AddHalfAndTruncate(points), max); });
}

engine::Tween PostcardsWidgetProgressBar::AnimateAmountView(int currentPart, std::size_t maxParts) {
    _audio->PlaySound(core::SoundType::SfxCounterPlateHide);
    // The text changes between the swelling and the shrinking, when it is largest. Both take one
    // step each, which with the run of the bar makes the three steps that Animate reckons with.
    return engine::Sequence(this)
        .Append(ScaleTo(*_partsAmount, 1.2F, _stepDuration))
        .AppendCallback(this, [=, this] { SetAmount(currentPart, maxParts); })
        .Append(ScaleTo(*_partsAmount, 1.0F, _stepDuration));
}

void PostcardsWidgetProgressBar::SetProgressBar(std::int64_t value, std::int64_t max) {
    _pointsTextProgress->SetText(engine::ToStringWithDivision(value) + "/" +
                                 engine::ToStringWithDivision(max));
    _pointsProgress->SetProgress(ShareOf(value, max));
}

void PostcardsWidgetProgressBar::SetAmount(int currentPart, std::size_t maxParts) {
    _collectedPartsProgress->SetText(fmt::format("{0}/{1}", currentPart, maxParts));
}

void PostcardsWidgetView::SetupView(std::shared_ptr<core::ITimer> timer, const TilePoints& tiles,
                                    std::int64_t points) {
    _timerView->SetTimer(std::move(timer));
    _progressBar->SetupView(tiles, points);
}

// Lets go of the timer given in SetupView; it is called when the result is taken down and after
// the widget has been hidden.
void PostcardsWidgetView::Disable() {
    _timerView->RemoveTimer();
}

}  // namespace postcards
