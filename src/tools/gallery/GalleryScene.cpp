/*
 * Builds the gallery from its template and removes it again with the scene. The classes are
 * entered first, then the node tree is created, and the reference to its root is kept for the
 * destructor.
 */
#include "tools/gallery/GalleryScene.h"

#include "engine/scene/EnterClass.h"
#include "engine/scene/Library.h"
#include "engine/scene/Node.h"
#include "tools/gallery/Gallery.h"
#include "tools/gallery/GalleryBubble.h"
#include "tools/gallery/GalleryChoice.h"
#include "tools/gallery/GalleryEffects.h"
#include "tools/gallery/GalleryEvents.h"
#include "tools/gallery/GalleryLanguages.h"
#include "tools/gallery/GalleryLevel.h"
#include "tools/gallery/GalleryList.h"
#include "tools/gallery/GalleryNextTheme.h"
#include "tools/gallery/GalleryPages.h"
#include "tools/gallery/GalleryPressed.h"
#include "tools/gallery/GalleryPrizes.h"
#include "tools/gallery/GalleryReward.h"
#include "tools/gallery/GalleryValue.h"

namespace ui {

using namespace engine;

// A template can name a gallery component only if it is entered here, so a new one needs its own
// line.
void EnterGalleryClasses() {
    EnterClass<Gallery>();
    EnterClass<GalleryLevel>();
    EnterClass<GalleryBubble>();
    EnterClass<GalleryChoice>();
    EnterClass<GalleryEffects>();
    EnterClass<GalleryEvent>();
    EnterClass<GalleryEvents>();
    EnterClass<GalleryLanguages>();
    EnterClass<GalleryList>();
    EnterClass<GalleryNextTheme>();
    EnterClass<GalleryPages>();
    EnterClass<GalleryPressed>();
    EnterClass<GalleryPrizes>();
    EnterClass<GalleryReward>();
    EnterClass<GalleryValue>();
}

GalleryScene::GalleryScene(Container& game) {
    // Has to come before the template is built, because the template names these classes.
    EnterGalleryClasses();
    _root = &game.Resolve<Library>().GetTemplate("scenes/Gallery").Create(game);
}

GalleryScene::~GalleryScene() {
    // The reference may hold no node, and then there is nothing to destroy.
    if (_root) _root->Destroy();
}

}  // namespace ui
