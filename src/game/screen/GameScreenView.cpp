/*
 * Decides which level to play, runs it while the screen is up and carries the player's setup over
 * when he leaves and comes back. `OnNewData` settles the level, `OnWillShow` builds and enters its
 * context, `OnWillHide` saves it and `OnHidden` takes it down. Every way out of a level goes
 * through `DisableCurrentLevel`, which notes the setup of an unfinished level in `_setup`; the
 * next `StartLevel` uses that up.
 */
#include "game/screen/GameScreenView.h"

#include "data/levels/IDailyManager.h"
#include "data/levels/ILevelInfosManager.h"
#include "engine/async/FrameLoop.h"
#include "engine/scene/Node.h"
#include "game/board/zoom/ZoomHandler.h"
#include "game/level/DailyLevelComponent.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "game/level/LevelSetLevelComponent.h"
#include "game/level/LevelsHistoryComponent.h"
#include "game/panel/InputPanelView.h"
#include "game/screen/GameContextBuilder.h"
#include "game/screen/GameScreenData.h"
#include "game/tools/LevelPerks.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/kit/pages/PagesView.h"

namespace game {

using namespace engine;
using model::LevelPrice;

void GameScreenView::Construct(IGameContextBuilder& contextBuilder, data::IDailyManager& dailyManager,
                               data::ILevelInfosManager& levelInfosManager,
                               analytics::AnalyticEvents& analytics) {
    _contextBuilder = &contextBuilder;
    _dailyManager = &dailyManager;
    _levelInfosManager = &levelInfosManager;
    _analytics = &analytics;
    _container.SetElements(GetNode().FindAllDown<IGameScreenElement>());
}

bool GameScreenView::CanOpen(const ui::ActivityDataPtr& data) {
    const auto request = ui::DataAs<GameScreenData>(data);
    if (_levelInfo || (request && request->Level)) return true;
    // Without a request the day of the last level shown counts. A negative day stands for the
    // current classic level.
    const std::int64_t day = request ? request->Day : _globalDay;
    if (day < 0 || _dailyManager->IsCompleted(day)) return _levelInfosManager->CurrentLevelInfo() != nullptr;
    return _dailyManager->GetLevelInfoForDay(day) != nullptr;
}

void GameScreenView::OnNewData(const ui::ActivityDataPtr& data) {
    const auto request = ui::DataAs<GameScreenData>(data);
    // The data may be plain `ScreenData` with no request in it, so the returning flag is read
    // apart from the request.
    const auto* screenData = dynamic_cast<const ui::ScreenData*>(data.get());
    SettleLevel(request.get(), screenData && screenData->IsReturning);
    if (!_levelInfo) return;
    if (_levelInfo->price == LevelPrice::None)
        _levelInfo->price = request ? request->Price : LevelPrice::Free;
    // Taken from the level itself, since a request may hand over a level without naming its day.
    _globalDay = GetDay(*_levelInfo);
}

// A player who returns goes on with the level that was on the screen, unless another one is asked for.
void GameScreenView::SettleLevel(const GameScreenData* request, bool isReturning) {
    const std::int64_t day = request ? request->Day : -1;
    // For example, a request for day 5 drops the old level and loads that of day 5. A return
    // without a request has day -1: it keeps `_globalDay`, so a daily puzzle dropped from memory
    // is found again by its day.
    if (!isReturning || day >= 0) {
        _globalDay = day;
        _levelInfo = nullptr;
    } else if (!CanContinueFromCache()) {
        _levelInfo = nullptr;
    }
    if (request && request->Level) {
        _levelInfo = request->Level;
    } else if (!_levelInfo) {
        _levelInfo = _globalDay < 0 ? _levelInfosManager->CurrentLevelInfo()
                                    : _dailyManager->GetLevelInfoForDay(_globalDay);
    }
}

// A level that cannot be continued from memory is read from its storage again.
bool GameScreenView::CanContinueFromCache() const {
    return _levelInfo && (IsFromLevelSet(*_levelInfo) || IsLevelHistory(*_levelInfo));
}

void GameScreenView::OnWillShow() {
    if (_levelInfo) StartLevel(_levelInfo);
    _backButton->OnClickEvent.Subscribe(Showing(), [this] { Back(); });
}

// Takes the pointer by value, because callers pass `_levelInfo` itself and `DisableCurrentLevel`
// may reset that.
void GameScreenView::StartLevel(std::shared_ptr<model::LevelInfo> level) {
    DisableCurrentLevel();
    _levelInfo = std::move(level);
    _context = _contextBuilder->Build(_levelInfo, *this);
    // Read only after the old level is down, since that is what fills it. It is emptied even if
    // another level starts, so an old setup cannot turn up later.
    const Setup setup = std::exchange(_setup, {});
    // Compares the objects and not their contents: an equal level loaded as a new object starts
    // without the setup.
    const bool isBack = setup.level == _levelInfo;
    // The parts of the level ask for these when they begin.
    if (isBack) {
        _context->GameState.IsNote.SetValue(setup.isNote);
        _context->GetService<FastInputHandler>()->BeginWith(setup.fastInput);
    }
    _context->ScreenBuilder.Build(*_context);
    _context->Enter();
    TryEnablePerks(*_context, *_analytics);
    if (isBack) Restore(setup);
}

// Needs a context that has not been left yet. The shared level in the result keeps alive what the
// raw pointer to the selected cell belongs to.
GameScreenView::Setup GameScreenView::GetSetup() {
    const GameState& state = _context->GameState;
    return {.level = state.SharedLevelInfo(),
            .isNote = state.IsNote,
            .fastInput = _context->GetService<FastInputHandler>()->GetChoice(),
            .selected = state.LevelInfo().Selected(),
            .page = GetElement<InputPanelView>()->PagesView().PageIndex(),
            .zoom = _context->GetService<ZoomHandler>()->Place()};
}

void GameScreenView::Restore(const Setup& setup) {
    // A selected cell goes before the fast input digit, and digit 0 means that none was chosen.
    if (setup.selected) {
        _context->GameState.Select(setup.selected, false, true);
    } else if (setup.fastInput.digit != 0) {
        _context->GameState.Select(setup.fastInput.digit);
    }
    GetElement<InputPanelView>()->PagesView().ChangePage(setup.page, 0);
    // Where there are several grids, the player first chooses one again.
    const bool hasOneGrid = setup.level->AllGrids().size() == 1;
    if (setup.zoom && hasOneGrid) _context->GetService<ZoomHandler>()->ZoomInAt(*setup.zoom);
}

void GameScreenView::OnWillHide() {
    _isVisible = false;
    // Must happen here, since `OnHidden` lets go of the context.
    if (_context && !_context->IsCompleted()) _context->Save();
}

void GameScreenView::OnHidden() {
    DisableCurrentLevel();
    if (!CanContinueFromCache()) _levelInfo = nullptr;
}

void GameScreenView::Dispose() {
    // Comes first, since it may fill `_setup` again, which is then cleared with the level.
    DisableCurrentLevel();
    _levelInfo = nullptr;
    _setup = {};
}

void GameScreenView::DisableCurrentLevel() {
    // Makes a second call harmless, as when `Dispose` follows `OnHidden`.
    if (!_context) return;
    if (!_context->IsCompleted()) _setup = GetSetup();
    _context->Exit();
    _context->ScreenBuilder.Clear(*_context);
    // A finished level is forgotten, so that a return does not start it again from memory.
    if (_context->IsCompleted()) _levelInfo = nullptr;
    // The context is deleted later, since the caller may be one of its states or a callback of its dialogs.
    FrameLoop::Current().DeleteAtEndOfFrame(std::exchange(_context, nullptr));
}

bool GameScreenView::Back() {
    auto* exitHandler = _context ? _context->GetService<IExitHandler>() : nullptr;
    return exitHandler && exitHandler->Back();
}

}  // namespace game
