#include "game/panel/PanelClasses.h"

#include "engine/scene/EnterClass.h"
#include "meta/settings/FontSizeConfig.h"

namespace game {

using namespace engine;

void EnterPanelClasses() {
    EnterClass<meta::FontSizeConfig>();
}

}  // namespace game
