#include "game/panel/GridHeaderView.h"

#include "game/panel/LivesView.h"
#include "game/panel/TimeView.h"

namespace game {

std::vector<IGameScreenElement*> GridHeaderView::SubElements() const {
    return {_livesView.Get(), _timeView.Get()};
}

}  // namespace game
