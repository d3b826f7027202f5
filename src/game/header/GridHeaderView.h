#pragma once

#include "engine/scene/Component.h"
#include "game/header/IGameHeader.h"

namespace ui {
class BaseButton;
class LocalizedLabel;
}  // namespace ui

namespace game {

class BoosterAppbarButton;
class LivesView;
class TimeView;

// The header of most levels: clock with the pause button, name, booster and lives. The routines of the level
// fill it.
class GridHeaderView final : public engine::Component, public IGameHeader, public ISubElementsContainer {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_difficulty", &GridHeaderView::_difficulty);
        f("_livesView", &GridHeaderView::_livesView);
        f("_timeView", &GridHeaderView::_timeView);
        f("_pauseButton", &GridHeaderView::_pauseButton);
        f("_booster", &GridHeaderView::_booster);
    }

    ui::LocalizedLabel& Difficulty() const { return *_difficulty; }
    game::LivesView& LivesView() const { return *_livesView; }
    ui::BaseButton& PauseButton() const { return *_pauseButton; }
    std::vector<IGameScreenElement*> SubElements() const override;

private:
    engine::Ref<ui::LocalizedLabel> _difficulty;
    engine::Ref<game::LivesView> _livesView;
    engine::Ref<TimeView> _timeView;
    engine::Ref<ui::BaseButton> _pauseButton;
    engine::Ref<BoosterAppbarButton> _booster;
};

}  // namespace game
