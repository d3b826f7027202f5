/*
 * Switches a line between its bold and thin theme places.
 */
#include "game/board/GridLine.h"

#include "ui/themes/ThemeComponents.h"

namespace game {

void GridLine::SetBold(bool isBold) {
    _theme->UpdatePlace(isBold ? _boldPlace : _thinPlace);
}

}  // namespace game
