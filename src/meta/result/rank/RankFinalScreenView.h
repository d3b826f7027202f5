#pragma once

#include <memory>
#include <vector>

#include "game/result/IFinalScreenElement.h"
#include "ui/kit/animations/BaseAnimation.h"

namespace core {
class IAudioManager;
}
namespace engine {
class CanvasGroup;
class ParticleSystem;
}  // namespace engine
namespace game {
class Booster;
class BoosterView;
}  // namespace game
namespace ranks {
class RankConfig;
struct RankItem;
class RankProgressView;
class RankView;
}  // namespace ranks
namespace statistics {
class IStatisticsManager;
}
namespace ui {
class IDialogsManager;
}

namespace result {

class BoostLineAnimation;

// Counts the points that were won: first those of the level, then what the booster adds to them. Each rank
// that is reached on the way is celebrated.
class RankFinalScreenView final : public ui::BaseAnimation, public game::IFinalScreenElement {
public:
    static void Fields(auto& f) {
        BaseAnimation::Fields(f);
        f("_titleCanvasGroup", &RankFinalScreenView::_titleCanvasGroup);
        f("_effectParticleSystem", &RankFinalScreenView::_effectParticleSystem);
        f("_rankView", &RankFinalScreenView::_rankView);
        f("_progressBar", &RankFinalScreenView::_progressBar);
        f("_rankProgressView", &RankFinalScreenView::_rankProgressView);
        f("_boosterView", &RankFinalScreenView::_boosterView);
        f("_boosterEffects", &RankFinalScreenView::_boosterEffects);
        f("_boosterOutlines", &RankFinalScreenView::_boosterOutlines);
        f("_boostLineAnimation", &RankFinalScreenView::_boostLineAnimation);
        f.Inject(&RankFinalScreenView::_statistics, &RankFinalScreenView::_rankConfig,
                 &RankFinalScreenView::_audioManager, &RankFinalScreenView::_dialogsManager);
    }

    using BaseAnimation::Init;
    void Init(const game::FinalScreenData& data) override;
    engine::Task<> Play() override;
    void Disable() override;

private:
    void InitBooster() const;
    engine::Task<> CountAll();
    // Points that the booster adds come with its badge and its lines.
    engine::Task<> Count(std::int64_t start, std::int64_t finish, bool isBoosted);
    engine::Task<> RankUp(const ranks::RankItem& rank);
    engine::Task<> ShowBooster();
    engine::Task<> HideBooster();

    engine::Ref<engine::CanvasGroup> _titleCanvasGroup;  // of the screen; a new rank takes its place
    engine::Ref<engine::ParticleSystem> _effectParticleSystem;
    engine::Ref<ranks::RankView> _rankView;
    engine::Ref<engine::Node> _progressBar;  // is there when there are points to count
    engine::Ref<ranks::RankProgressView> _rankProgressView;
    engine::Ref<game::BoosterView> _boosterView;  // the badge
    engine::Ref<engine::CanvasGroup> _boosterEffects;
    std::vector<engine::Ref<engine::CanvasGroup>> _boosterOutlines;
    engine::Ref<BoostLineAnimation> _boostLineAnimation;

    statistics::IStatisticsManager* _statistics = nullptr;
    const ranks::RankConfig* _rankConfig = nullptr;
    core::IAudioManager* _audioManager = nullptr;
    ui::IDialogsManager* _dialogsManager = nullptr;

    std::shared_ptr<const game::Booster> _booster;
    std::int64_t _startPoints = 0;
    std::int64_t _finishPoints = 0;
};

}  // namespace result
