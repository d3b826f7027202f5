/*
 * Lists the header's lives, time and booster views as screen elements, without passing on
 * ownership.
 */
#include "game/header/GridHeaderView.h"

#include "game/booster/BoosterAppbarButton.h"
#include "game/header/LivesView.h"
#include "game/header/TimeView.h"

namespace game {

std::vector<IGameScreenElement*> GridHeaderView::SubElements() const {
    return {_livesView.Get(), _timeView.Get(), _booster.Get()};
}

}  // namespace game
