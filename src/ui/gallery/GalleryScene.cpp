/*
 * Creates the gallery from its template and destroys it again with the scene object. The
 * constructor first enters the component classes, then builds the node tree with the given
 * container, and the root is kept for the destructor.
 */
#include "ui/gallery/GalleryScene.h"

#include "engine/scene/EnterClass.h"
#include "engine/scene/Library.h"
#include "engine/scene/Node.h"
#include "ui/gallery/Gallery.h"
#include "ui/gallery/GalleryBubble.h"
#include "ui/gallery/GalleryChoice.h"
#include "ui/gallery/GalleryEffects.h"
#include "ui/gallery/GalleryEvents.h"
#include "ui/gallery/GalleryLanguages.h"
#include "ui/gallery/GalleryLevel.h"
#include "ui/gallery/GalleryList.h"
#include "ui/gallery/GalleryNextTheme.h"
#include "ui/gallery/GalleryPages.h"
#include "ui/gallery/GalleryPressed.h"
#include "ui/gallery/GalleryReward.h"
#include "ui/gallery/GalleryValue.h"

using namespace engine;

namespace ui {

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
    EnterClass<GalleryReward>();
    EnterClass<GalleryValue>();
}

GalleryScene::GalleryScene(Container& game) {
    // This must come before Create, since the template can only name classes that have been
    // entered.
    EnterGalleryClasses();
    _root = &game.Resolve<Library>().GetTemplate("scenes/Gallery").Create(game);
}

GalleryScene::~GalleryScene() {
    // The root is tested first because the reference can be empty, and then there is nothing to
    // destroy.
    if (_root) _root->Destroy();
}

}  // namespace ui
