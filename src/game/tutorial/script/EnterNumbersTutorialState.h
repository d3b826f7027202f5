/*
 * Declares the level state that guides the player through a series of steps, each described by one
 * StepData record. The analytics and the input block are borrowed by reference, so both must
 * outlive the state. The context and step pointers start as null, so nothing is current before the
 * state is entered.
 */
#pragma once

#include <vector>

#include "engine/async/Task.h"
#include "engine/ui/PointerHandlers.h"
#include "game/level/LevelStates.h"

namespace ui {
class IInputBlock;
}

namespace game {

class InputItemView;
class ITutorialAnalytics;
class TutorialMessageView;

// Leads the player to three digits: one found by its row, one by its box and one by its column.
class EnterNumbersTutorialState final : public core::IEnterStateT<GameContext&>, public engine::Owner {
public:
    struct StepData {
        int StageNumber;
        const char* StageName;
        int TargetCellIndex;
        int TargetCellValue;
        std::vector<int> CellsToActivate;
        // A plain function pointer cannot carry captures, so a step's own action has to reach all
        // it needs through the context.
        void (*OnEnter)(GameContext& context);
    };

    EnterNumbersTutorialState(ITutorialAnalytics& analytics, ui::IInputBlock& inputBlock)
        : _analytics(analytics), _inputBlock(inputBlock) {}

    void Enter(GameContext& context) override;
    void Exit() override;

private:
    engine::Task<> NextStage(double delay);
    void StartStep(const StepData& step);
    void DropStep();
    void ShowNumberMessage(InputItemView& key);
    void OnPointerEvent(engine::PointerEvent kind, InputItemView& key);
    void OnRightDigit();
    InputItemView& KeyOf(const StepData& step) const;

    ITutorialAnalytics& _analytics;
    ui::IInputBlock& _inputBlock;
    GameContext* _context = nullptr;
    // Points at a step kept elsewhere, so that record must stay in place while it is current.
    const StepData* _step = nullptr;
    engine::Ref<TutorialMessageView> _message;
};

}  // namespace game
