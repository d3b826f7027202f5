/*
 * Guides the player through three digits in a fixed order. Enter starts NextStage, which finds the
 * first step whose cell is not yet right and hands it to StartStep; a right digit completes the
 * step and starts NextStage again. When no step is left, DisableTutorialConstraintsState takes
 * over. The current step holds a subscription on its key, which DropStep removes before the next
 * step and on leaving.
 */
#include "game/tutorial/script/EnterNumbersTutorialState.h"

#include <algorithm>
#include <utility>

#include "engine/async/Waits.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "game/panel/InputItemView.h"
#include "game/panel/InputPanelView.h"
#include "game/play/SelectionService.h"
#include "game/tutorial/ITutorialAnalytics.h"
#include "game/tutorial/script/DisableTutorialConstraintsState.h"
#include "game/tutorial/script/TutorialCellsService.h"
#include "game/tutorial/views/TutorialBottomText.h"
#include "game/tutorial/views/TutorialHeaderView.h"
#include "game/tutorial/views/TutorialMessageView.h"
#include "game/tutorial/views/TutorialMessagesView.h"
#include "ui/activities/IInputBlock.h"

namespace game {

using namespace engine;

namespace {

constexpr double BeforeFirstStage = 0.2;
constexpr double BetweenStages = 0.5;
constexpr double PromptDuration = 0.3;

// The last row can be seen from the start; then come the rest of a box and of a column.
const std::vector<EnterNumbersTutorialState::StepData> Steps = {
    {3,
     "select_row_number",
     13,
     2,
     {},
     [](GameContext& context) {
         // Cells are numbered row by row from 0, so 13 = 3 * 4 + 1 is the second cell of the last
         // row.
         context.GameScreen.GetElement<TutorialHeaderView>()->Row(false);
         context.GameScreen.GetElement<TutorialBottomText>()->Row(0);
     }},
    {4,
     "select_block_number",
     10,
     1,
     {10, 11},
     [](GameContext& context) {
         // Cells 10 and 11 complete the lower right box; its other cells, 14 and 15, lie in the
         // last row and are visible already.
         context.GameScreen.GetElement<TutorialHeaderView>()->Quad(true);
         context.GameScreen.GetElement<TutorialBottomText>()->Quad(PromptDuration);
     }},
    {5,
     "select_column_number",
     6,
     4,
     {2, 6},
     [](GameContext& context) {
         // The column holds cells 2, 6, 10 and 14. The last two are visible by now, so only 2 and
         // 6 are added.
         context.GameScreen.GetElement<TutorialHeaderView>()->Column(true);
         context.GameScreen.GetElement<TutorialBottomText>()->Column(PromptDuration);
     }},
};

}  // namespace

void EnterNumbersTutorialState::Enter(GameContext& context) {
    _context = &context;
    context.GameState.SuccessItemEvent.Subscribe(this, [this](model::LevelCell&) { OnRightDigit(); });
    Start(NextStage(BeforeFirstStage));
}

Task<> EnterNumbersTutorialState::NextStage(double delay) {
    // Input stays blocked through the delay and the setup of the next step, and is freed on every
    // return.
    const ui::InputBlockScope blocked(_inputBlock);
    co_await Delay(delay);
    // The state may have been left during the delay.
    if (!_context) co_return;
    model::PerGridData& grid = _context->LevelInfo().AllGrids().at(0);
    // Testing the board instead of counting steps passes over what is already solved: with cell 13
    // right and cell 10 not, the block step comes next.
    const auto next = std::ranges::find_if(Steps, [&](const StepData& step) {
        return !grid[step.TargetCellIndex].SymbolInfo().IsRightSolution();
    });
    if (next != Steps.end()) {
        StartStep(*next);
    } else {
        DropStep();
        _context->Enter<DisableTutorialConstraintsState>();
    }
}

void EnterNumbersTutorialState::StartStep(const StepData& step) {
    DropStep();
    _step = &step;
    _analytics.SetStep(step.StageNumber, step.StageName);
    auto& cells = *_context->GetService<TutorialCellsService>();
    cells.SetTargetCell(step.TargetCellIndex);
    _context->GetService<ISelectionService>()->Select(
        &_context->LevelInfo().AllGrids().at(0)[step.TargetCellIndex]);
    ShowNumberMessage(KeyOf(step));
    step.OnEnter(*_context);
    // The row step reveals no cells and so needs no update of the board.
    if (step.CellsToActivate.empty()) return;
    for (const int cell : step.CellsToActivate) cells.SetCellActive(cell, true);
    _context->GameState.RunUpdateStateEvent();
}

void EnterNumbersTutorialState::DropStep() {
    // The pointer is cleared at once, so a second call does nothing: NextStage drops the step
    // before it changes state, and Exit drops it again.
    if (const StepData* step = std::exchange(_step, nullptr)) KeyOf(*step).PointerEvent.Unsubscribe(this);
}

InputItemView& EnterNumbersTutorialState::KeyOf(const StepData& step) const {
    const auto& keys = _context->GameScreen.GetElement<InputPanelView>()->Inputs();
    // The keys follow the digits from 1, so digit 4 is found at index 3.
    return *keys.at(static_cast<std::size_t>(step.TargetCellValue - 1));
}

// The message lies over the keys, but under a digit that is held or dragged.
void EnterNumbersTutorialState::ShowNumberMessage(InputItemView& key) {
    _message = &_context->GameScreen.GetElement<TutorialMessagesView>()->ClickNumber(key);
    Node& message = _message->GetNode();
    // Keeping the pose leaves the message where ClickNumber put it, although its parent changes.
    message.SetParent(&_context->GameScreen.GetElement<InputPanelView>()->GetNode(), Node::Keep::Pose);
    message.SetSiblingIndex(message.SiblingIndex() - 1);
    key.PointerEvent.Subscribe(this, [this](PointerEvent kind, const PointerData&, InputItemView& touched) {
        OnPointerEvent(kind, touched);
    });
}

// The finger must not hide what it touches.
void EnterNumbersTutorialState::OnPointerEvent(PointerEvent kind, InputItemView& key) {
    if (!_message) {
        key.PointerEvent.Unsubscribe(this);
    } else if (kind == PointerEvent::PointerDown) {
        _message->FadeOut();
    } else if (kind == PointerEvent::PointerUp) {
        _message->FadeIn();
    }
}

void EnterNumbersTutorialState::OnRightDigit() {
    _analytics.CompleteStep();
    if (auto* messages = _context->GameScreen.GetElement<TutorialMessagesView>())
        messages->HideActiveMessage();
    Start(NextStage(BetweenStages));
}

void EnterNumbersTutorialState::Exit() {
    if (!_context) return;
    // Has to run before the context is cleared, because KeyOf finds the key through it.
    DropStep();
    _message = nullptr;
    GameContext& context = *std::exchange(_context, nullptr);
    context.GameState.SuccessItemEvent.Unsubscribe(this);
    context.GameScreen.GetElement<TutorialMessagesView>()->HideActiveMessage();
    context.GetService<TutorialCellsService>()->SetTargetCell(std::nullopt);
}

}  // namespace game
