#pragma once

#include <memory>
#include <vector>

#include "engine/scene/Component.h"
#include "engine/scene/Rectangle.h"
#include "game/header/IGameHeader.h"

namespace engine {
class Label;
}
namespace game {
class BoosterAppbarButton;
class LivesView;
class TimeView;
}  // namespace game

namespace battle {

class BattleProfileView;
class IBattleOpponent;

// The card of one side above the board: who it is, its lives, and how many cells it has filled.
class BattleOpponentView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_profile", &BattleOpponentView::_profile);
        f("_lives", &BattleOpponentView::_lives);
        f("_progressBar", &BattleOpponentView::_progressBar);
        f("progressEdge", &BattleOpponentView::_progressEdge);
        f("_progressText", &BattleOpponentView::_progressText);
    }

    void SetOpponent(std::shared_ptr<IBattleOpponent> side, bool isPlayer);
    void RemoveOpponent();

    bool AllowUpdates() const { return _allowUpdates; }
    void SetAllowUpdates(bool allow);

private:
    void ShowLives(bool animate);
    void ShowProgress();
    void SetProgress(float fraction, int number);

    engine::Ref<BattleProfileView> _profile;
    engine::Ref<game::LivesView> _lives;
    engine::Ref<engine::Node> _progressBar;
    engine::Edge _progressEdge = engine::Edge::Left;  // from which the bar grows
    engine::Ref<engine::Label> _progressText;
    std::shared_ptr<IBattleOpponent> _side;
    bool _allowUpdates = false;
};

// The header of a battle: both cards, and between them the clock and the booster.
class BattleHeaderView final : public engine::Component,
                               public game::IGameHeader,
                               public game::ISubElementsContainer {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("Player", &BattleHeaderView::_player);
        f("Opponent", &BattleHeaderView::_opponent);
        f("_timeView", &BattleHeaderView::_timeView);
        f("_booster", &BattleHeaderView::_booster);
        f("_backPlace", &BattleHeaderView::_backPlace);
        f("_themePlace", &BattleHeaderView::_themePlace);
    }

    BattleOpponentView& Player() const { return *_player; }
    BattleOpponentView& Opponent() const { return *_opponent; }
    // The cards leave these places to the buttons of the game screen.
    engine::Node& BackPlace() const { return *_backPlace; }
    engine::Node& ThemePlace() const { return *_themePlace; }

    std::vector<IGameScreenElement*> SubElements() const override;

private:
    engine::Ref<BattleOpponentView> _player;
    engine::Ref<BattleOpponentView> _opponent;
    engine::Ref<game::TimeView> _timeView;
    engine::Ref<game::BoosterAppbarButton> _booster;
    engine::Ref<engine::Node> _backPlace;
    engine::Ref<engine::Node> _themePlace;
};

}  // namespace battle
