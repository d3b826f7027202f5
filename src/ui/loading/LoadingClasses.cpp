/*
 * Registers the loading display's components and its brand settings; a new class needs its own
 * line here before templates can name it.
 */
#include "ui/loading/LoadingClasses.h"

#include "engine/scene/EnterClass.h"
#include "ui/loading/LoadScreenView.h"

namespace ui {

using namespace engine;

void EnterLoadingClasses() {
    EnterClass<GameBrandConfig>();
    EnterClass<GameBrandView>();
    EnterClass<LoadingScreen>();
    EnterClass<LoadingScreenCell>();
    EnterClass<LoadScreenView>();
    EnterClass<SplashScreen>();
}

}  // namespace ui
