#include "game/saving/AutoSaveRoutine.h"

#include "core/lifecycle/LifecycleController.h"
#include "data/storage/GenericStorage.h"
#include "engine/async/Waits.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "services/ads/IAdsManager.h"

namespace game {

using namespace engine;

namespace {

constexpr double ClockInterval = 10;
constexpr double ShortestInterval = 1;

}  // namespace

AutoSaveRoutine::~AutoSaveRoutine() {
    _lifecycle.RemovePauseListener(this);
    _lifecycle.RemoveQuitListener(this);
}

void AutoSaveRoutine::Enable(GameContext& context) {
    _gameContext = &context;
    _isChanged = false;
    _lifecycle.AddPauseListener(this);
    _lifecycle.AddQuitListener(this);
    _stay = MakeOwned<Owner>();
    _adsManager.AdEvent.Subscribe(
        _stay.get(), [this](const std::string&, ads::AdTypes type, ads::AdEvents event, const std::string&) {
            if (type != ads::AdTypes::Banner && event == ads::AdEvents::StartShow) Save();
        });
    context.GameState.LevelChanges.Subscribe(_stay.get(), [this] {
        if (!std::exchange(_isChanged, true)) _stay->Start(SaveChange());
    });
    // A change that the player has paid for is saved in the same frame as the payment.
    auto& owned = _database.Get<data::GenericStorage>();
    for (data::Currency* currency : {&owned.Hints, &owned.AllNotesCount}) {
        currency->Changed.Subscribe(_stay.get(), [this](int, int) { _stay->Start(SaveWithFrame()); });
    }
    Save();
    _stay->Start(SaveClock());
}

void AutoSaveRoutine::Disable(GameContext&) {
    _gameContext = nullptr;
    _stay.reset();
    _lifecycle.RemovePauseListener(this);
    _lifecycle.RemoveQuitListener(this);
}

// A level with a result is over: saving it would bring it back.
void AutoSaveRoutine::Save() {
    _savedAt = FrameLoop::Current().Now(Clock::Game);
    if (_gameContext && !_gameContext->IsCompleted()) _gameContext->Save();
}

double AutoSaveRoutine::SinceSave() const {
    return FrameLoop::Current().Now(Clock::Game) - _savedAt;
}

// The clock is saved now and then, since the player may think for long without a change.
Task<> AutoSaveRoutine::SaveClock() {
    while (true) {
        while (SinceSave() < ClockInterval) co_await Delay(ClockInterval - SinceSave());
        Save();
    }
}

Task<> AutoSaveRoutine::SaveChange() {
    if (SinceSave() < ShortestInterval) co_await Delay(ShortestInterval - SinceSave());
    co_await SaveWithFrame();
}

// Saves at the end of the frame, after drawing, so that the picture is not delayed.
Task<> AutoSaveRoutine::SaveWithFrame() {
    co_await AtPoint(FramePoint::EndOfFrame);
    _isChanged = false;
    Save();
}

void AutoSaveRoutine::OnAppPause(bool isPaused) {
    if (isPaused) Save();
}

void AutoSaveRoutine::OnAppQuit() {
    if (_gameContext) _gameContext->Stopped();
    Save();
}

}  // namespace game
