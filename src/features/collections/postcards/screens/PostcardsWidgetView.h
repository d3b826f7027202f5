#pragma once

#include "engine/tween/Tween.h"
#include "features/collections/postcards/PostcardsEvent.h"
#include "ui/kit/effects/ProgressBarView.h"
#include "ui/kit/widgets/BaseScreenWidget.h"

namespace core {
class IAudioManager;
class TimerView;
}  // namespace core
namespace engine {
class Label;
}

namespace postcards {

// Shows the points within the current tile, and how many tiles are full.
class PostcardsWidgetProgressBar final : public engine::Component {
public:
    // The tile in which some points end. When they fill all, it is the last one.
    struct ProgressBarInfo {
        std::int64_t TilePoints = 0;
        int TileIndex = 0;
        float ProgressInTile = 0;
        std::int64_t PointsInTile = 0;

        // Counts in tiles: 2.5 is the middle of the third.
        float Position() const { return static_cast<float>(TileIndex) + ProgressInTile; }
    };

    static void Fields(auto& f) {
        Component::Fields(f);
        f("_pointsProgress", &PostcardsWidgetProgressBar::_pointsProgress);
        f("_pointsTextProgress", &PostcardsWidgetProgressBar::_pointsTextProgress);
        f("_collectedPartsProgress", &PostcardsWidgetProgressBar::_collectedPartsProgress);
        f("_partsAmount", &PostcardsWidgetProgressBar::_partsAmount);
        f("_duration", &PostcardsWidgetProgressBar::_duration);
        f.Inject(&PostcardsWidgetProgressBar::_audio);
    }

    static ProgressBarInfo GetProgressBarInfo(const TilePoints& tiles, std::int64_t points);
    void SetupView(const TilePoints& tiles, std::int64_t points);
    // Runs tile by tile; backwards if the player has lost points.
    engine::Task<> Animate(TilePoints tiles, std::int64_t previousPoints, std::int64_t currentPoints);

private:
    // These move within one tile towards `total`, and return how far they came.
    engine::Task<float> AnimatePositive(const TilePoints& tiles, float from, float total);
    engine::Task<float> AnimateNegative(const TilePoints& tiles, float from, float total);
    engine::Tween AnimateProgressBar(float fromShare, float toShare, std::int64_t max);
    engine::Tween AnimateAmountView(int currentPart, std::size_t maxParts);
    void SetProgressBar(std::int64_t value, std::int64_t max);
    void SetAmount(int currentPart, std::size_t maxParts);

    engine::Ref<ui::ProgressBarView> _pointsProgress;
    engine::Ref<engine::Label> _pointsTextProgress;
    engine::Ref<engine::Label> _collectedPartsProgress;
    engine::Ref<engine::Node> _partsAmount;
    double _duration = 0;      // of the run through one tile, and of each half of the count's pulse
    double _stepDuration = 0;  // the same, shorter while many tiles fill at once
    core::IAudioManager* _audio = nullptr;
};

// The postcard's card on the result screen.
class PostcardsWidgetView final : public ui::BaseScreenWidget {
public:
    static void Fields(auto& f) {
        BaseScreenWidget::Fields(f);
        f("_progressBar", &PostcardsWidgetView::_progressBar);
        f("_timerView", &PostcardsWidgetView::_timerView);
    }

    void SetupView(std::shared_ptr<core::ITimer> timer, const TilePoints& tiles, std::int64_t points);
    engine::Task<> PlayProgressAnimation(const TilePoints& tiles, std::int64_t currentPoints,
                                         std::int64_t previousPoints) {
        return _progressBar->Animate(tiles, previousPoints, currentPoints);
    }
    void Disable() override;

private:
    engine::Ref<PostcardsWidgetProgressBar> _progressBar;
    engine::Ref<core::TimerView> _timerView;
};

}  // namespace postcards
