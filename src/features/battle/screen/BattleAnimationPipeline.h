#pragma once

#include <memory>

#include "engine/async/Task.h"
#include "engine/scene/Component.h"

namespace ui {
class IDialogsManager;
}

namespace battle {

class BattleEvent;
class BattlePlayerCounterView;
class BattleProgressBarView;
class BattleProgressTextView;
class BattleTrophyView;
class IBattleStatistics;

struct BattleViewContext {
    int WinsCount = 0;
    int LoseCount = 0;
};

// The counts that the player saw last, and those that there are now.
struct BattleContext {
    BattleViewContext Previous;
    BattleViewContext Current;
};

// Moves the views of the battle screen from the counts that the player saw last to the present ones.
class BattleAnimationPipeline final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_particles", &BattleAnimationPipeline::_particles);
        f("_wins", &BattleAnimationPipeline::_wins);
        f("_losses", &BattleAnimationPipeline::_losses);
        f("_progressBar", &BattleAnimationPipeline::_progressBar);
        f("_progressText", &BattleAnimationPipeline::_progressText);
        f("_trophy", &BattleAnimationPipeline::_trophy);
        f("_newRecordPanel", &BattleAnimationPipeline::_newRecordPanel);
        f.Inject(&BattleAnimationPipeline::_statistics, &BattleAnimationPipeline::_dialogs);
    }

    void Prepare(const BattleContext& context, std::shared_ptr<const BattleEvent> event);
    engine::Task<> PlayAnimation();

private:
    void UpdateView(BattleViewContext counts);
    bool HadGold() const;
    bool WillUpgrade() const;
    engine::Task<> Upgrade();

    engine::Ref<engine::Node> _particles;  // around a trophy that is won
    engine::Ref<BattlePlayerCounterView> _wins;
    engine::Ref<BattlePlayerCounterView> _losses;
    engine::Ref<BattleProgressBarView> _progressBar;
    engine::Ref<BattleProgressTextView> _progressText;
    engine::Ref<BattleTrophyView> _trophy;
    engine::Ref<engine::Node> _newRecordPanel;
    IBattleStatistics* _statistics = nullptr;
    ui::IDialogsManager* _dialogs = nullptr;
    BattleContext _context;
    std::shared_ptr<const BattleEvent> _event;
};

}  // namespace battle
