#pragma once

#include <vector>

#include "engine/tween/Sequence.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace core {
class IAudioManager;
class IVibrationService;
class SoundsCounter;
}  // namespace core
namespace engine {
class Image;
class Label;
class Sprite;
}  // namespace engine
namespace game {
class BoosterView;
class IBoosterController;
}  // namespace game
namespace statistics {
class IStatisticsManager;
}
namespace ui {
class ILocalization;
}

namespace ranks {

class RankConfig;
class RankView;
struct RankItem;

// The bar towards the next rank with its texts, and the icon of that rank. It counts points that were won.
// The last rank has a layout of its own, since nothing follows it.
class RankProgressView final : public ui::BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_progress", &RankProgressView::_progress);
        f("_foregroundProgressImage", &RankProgressView::_foregroundProgressImage);
        f("_gain", &RankProgressView::_gain);
        f("_progressObject", &RankProgressView::_progressObject);
        f("_masterObject", &RankProgressView::_masterObject);
        f("_minProgress", &RankProgressView::_minProgress);
        f("_rollbackAmount", &RankProgressView::_rollbackAmount);
        f("_rollbackThreshold", &RankProgressView::_rollbackThreshold);
        f("_rollbackMinProgress", &RankProgressView::_rollbackMinProgress);
        f("_titleTexts", &RankProgressView::_titleTexts);
        f("_bodyTexts", &RankProgressView::_bodyTexts);
        f("_rankView", &RankProgressView::_rankView);
        f("_booster", &RankProgressView::_booster);
        f("_hideBoosterWhenExpired", &RankProgressView::_hideBoosterWhenExpired);
        f("_isAutoInit", &RankProgressView::_isAutoInit);
        f.Inject(&RankProgressView::Construct);
    }
    void Construct(const RankConfig& rankConfig, ui::ILocalization& localization,
                   core::IAudioManager& audioManager, core::IVibrationService& vibrationService,
                   statistics::IStatisticsManager& statistics, game::IBoosterController& boosterController);

    // Shows the player's own points.
    void UpdateState();
    void UpdateState(std::int64_t points, bool hasBooster);
    // Gives the bar the picture that it has in this rank.
    void UpdateProgressBackground(const RankItem& rank);
    // Lets the booster's mark show the booster that runs now.
    void UpdateBooster();
    // Removes the countdown from the booster's mark.
    void DisableBooster();
    // Shows the name of the rank in the layout that the rank needs.
    void UpdateTitleText(const RankItem& rank);
    void UpdateBodyText(const RankItem& rank, std::int64_t points, bool hasBooster);
    // Returns the share of the bar for points within the rank. With a booster it stays a little short, which
    // leaves room for what the booster adds.
    float CalculateProgressFill(const RankItem& rank, std::int64_t points, bool isBoosterAnimation,
                                bool hasBooster) const;

    // Draws the bar back when it would hardly move on its way to `points`.
    void TryRollbackProgress(const RankItem& rank, std::int64_t currentPoints, std::int64_t points,
                             bool hasBooster);
    // Animates the count of points. The tween is over at once if there is nothing to count.
    engine::Tween AnimateProgress(const RankItem& rank, std::int64_t currentPoints, std::int64_t points,
                                  bool isBooster, bool hasBooster, double duration);

    // Lets the icon of the next rank fly to a place in the world, and back to its own, where it appears as
    // the icon of the rank after the given one.
    engine::Tween AnimateRank(engine::Vector2 position, float scale);
    engine::Tween RankToDefaultWithShowAnimation(const RankItem& rank, std::int64_t startPoints,
                                                 bool hasBooster);

private:
    void WhenCreated() override;
    void WhenEnabled() override;
    void WhenDisabled() override;
    void SetFill(float fill);
    void SetGain(float fill);
    void ShowPoints(const RankItem& rank, std::int64_t points);
    void TickAndVibrate();

    engine::Ref<engine::Node> _progress;
    engine::Ref<engine::Image> _foregroundProgressImage;
    engine::Ref<engine::Node> _gain;  // lies behind the progress and looks out where points were just won
    engine::Ref<engine::Node> _progressObject;
    engine::Ref<engine::Node> _masterObject;
    // These are shares of the whole bar.
    float _minProgress = 0;
    float _rollbackAmount = 0;
    float _rollbackThreshold = 0;
    float _rollbackMinProgress = 0;
    // Each list has the label of the usual layout and that of the last rank's layout.
    std::vector<engine::Ref<engine::Label>> _titleTexts;
    std::vector<engine::Ref<engine::Label>> _bodyTexts;
    engine::Ref<RankView> _rankView;
    engine::Ref<game::BoosterView> _booster;  // may be left out
    bool _hideBoosterWhenExpired = true;
    bool _isAutoInit = true;  // the view shows the player's own points whenever it appears

    const RankConfig* _rankConfig = nullptr;
    ui::ILocalization* _localization = nullptr;
    core::IAudioManager* _audioManager = nullptr;
    core::IVibrationService* _vibrationService = nullptr;
    statistics::IStatisticsManager* _statistics = nullptr;
    game::IBoosterController* _boosterController = nullptr;
    std::shared_ptr<const engine::Sprite> _usualForeground;
    engine::Owned<core::SoundsCounter> _clicks;
    engine::Vector2 _rankPosition;
    engine::Vector2 _rankScale;
    double _lastVibration = 0;
};

// Lets a template show a fixed total.
class RankProgressViewInitializer final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_view", &RankProgressViewInitializer::_view);
        f("_points", &RankProgressViewInitializer::_points);
    }

private:
    void WhenEnabled() override { _view->UpdateState(_points, false); }

    engine::Ref<RankProgressView> _view;
    std::int64_t _points = 0;
};

}  // namespace ranks
