/*
 * Hands out the header's lives, time and booster views as screen elements, in plain pointers that
 * carry no ownership.
 */
#include "game/panel/GridHeaderView.h"

#include "game/panel/LivesView.h"
#include "game/panel/TimeView.h"
#include "meta/booster/BoosterAppbarButton.h"

namespace game {

std::vector<IGameScreenElement*> GridHeaderView::SubElements() const {
    return {_livesView.Get(), _timeView.Get(), _booster.Get()};
}

}  // namespace game
