/*
 * Plays the rules of a level without a view and records what they send out. Playing makes the
 * level by name, gives it to the game state together with the audio and vibration recorders, and
 * turns the state's events into one string of words. A test acts on the state, then compares that
 * string or looks at the vibrations felt so far.
 */
#pragma once

#include "core/QuietAudio.h"
#include "core/vibration/IVibrationService.h"
#include "game/level/GameState.h"
#include "game/level/GameVibrations.h"
#include "game/level/IGameScreen.h"
#include "model/Levels.h"

// These are the fixtures for the tests of the game screen.
namespace game {

using core::QuietAudio;

struct FeltVibration final : core::IVibrationService, core::IVibrationPlayerT<GameVibrations> {
    // An override hides the other overloads of its name in the base, so the using line below keeps
    // them callable on this type.
    void Vibrate(GameVibrations key) override { felt.push_back(key); }
    using IVibrationService::Vibrate;
    std::vector<GameVibrations> felt;

protected:
    void* GetPlayer(const std::type_info&, Cast cast) override { return cast(this); }
};

struct EmptyScreen : IGameScreen {
    bool IsVisible() const override { return isVisible; }
    void StartLevel(std::shared_ptr<model::LevelInfo>) override {}
    // Code that reaches for a view ends in an exception here or in UnderGrid, to which the getters
    // below forward.
    engine::Node& View() override { throw std::logic_error("there is no view"); }
    HidingElement& UnderGrid() override { throw std::logic_error("there is no view"); }
    HidingElement& ControlButtons() override { return UnderGrid(); }
    engine::Node& HeaderParent() override { return View(); }
    engine::Node& GameNavigationParent() override { return View(); }
    ElementsContainer& Elements() override { return elements; }

    bool isVisible = true;
    ElementsContainer elements;
};

// A level with its rules. `heard` lists the events in their order.
struct Playing {
    explicit Playing(const std::string& name, bool alwaysSelectCell = false)
        : level(model::MakeLevel(name)), state(level, alwaysSelectCell, vibration, audio) {
        Hear("update ", state.UpdateStateEvent);
        Hear("solved ", state.SuccessGameEvent);
        Hear("right ", state.SuccessItemEvent);
        Hear("grid ", state.GridCompleted);
        Hear("wrong ", state.WrongItemEvent);
        Hear("defeat ", state.DefeatEvent);
        Hear("erase ", state.OnErase);
        Hear("undo ", state.OnUndo);
        Hear("hint ", state.OnApplyHint);
        Hear("note ", state.OnSetNote);
        Hear("symbol ", state.OnSetSymbol);
    }

    // Empties the string as it returns it, so a second call tells only of events raised since the
    // first.
    std::string TakeHeard() { return std::exchange(heard, {}); }
    model::PerGridData& Grid() { return level->ActiveGridData(); }

    QuietAudio audio;
    FeltVibration vibration;
    std::shared_ptr<model::LevelInfo> level;
    // Stays below audio, vibration and level, since members are built in the order of declaration
    // and the state receives all three.
    GameState state;
    std::string heard;

private:
    template <class... Args>
    void Hear(const char* name, engine::Event<Args...>& event) {
        // Keeps the bare pointer to the word, which is fine for the string literals passed above,
        // and `this`, so a Playing must stay where it was built.
        event.Subscribe(&_listener, [this, name](Args...) { heard += name; });
    }
    engine::Owner _listener;
};

}  // namespace game
