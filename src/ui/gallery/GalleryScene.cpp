#include "ui/gallery/GalleryScene.h"

#include "engine/scene/EnterClass.h"
#include "engine/scene/Library.h"
#include "game/board/BoardInstaller.h"
#include "game/board/GridsBuilder.h"
#include "game/panel/PanelClasses.h"
#include "ui/gallery/Gallery.h"
#include "ui/gallery/GalleryBoard.h"
#include "ui/gallery/GalleryBubble.h"
#include "ui/gallery/GalleryChoice.h"
#include "ui/gallery/GalleryEffects.h"
#include "ui/gallery/GalleryLanguages.h"
#include "ui/gallery/GalleryList.h"
#include "ui/gallery/GalleryNextTheme.h"
#include "ui/gallery/GalleryPages.h"
#include "ui/gallery/GalleryPressed.h"
#include "ui/gallery/GalleryRanks.h"
#include "ui/gallery/GalleryReward.h"
#include "ui/gallery/GalleryValue.h"
#include "ui/themes/ThemesManager.h"

using namespace engine;

namespace ui {
namespace {

// The gallery always begins in the default theme.
class GalleryTheme final : public IThemeSettings {
public:
    std::string Theme() const override { return _theme; }
    void SetTheme(const std::string& theme) override { _theme = theme; }

private:
    std::string _theme;
};

}  // namespace

void EnterGalleryClasses() {
    game::EnterBoardClasses();
    game::EnterPanelClasses();
    EnterClass<Gallery>();
    EnterClass<GalleryBoard>();
    EnterClass<GalleryBubble>();
    EnterClass<GalleryChoice>();
    EnterClass<GalleryEffects>();
    EnterClass<GalleryLanguages>();
    EnterClass<GalleryList>();
    EnterClass<GalleryNextTheme>();
    EnterClass<GalleryPages>();
    EnterClass<GalleryPressed>();
    EnterClass<GalleryRankRow>();
    EnterClass<GalleryRanks>();
    EnterClass<GalleryReward>();
    EnterClass<GalleryValue>();
}

GalleryScene::GalleryScene(Container& game) : _services(&game) {
    EnterGalleryClasses();
    _services.Bind<GalleryTheme>().As<IThemeSettings>();
    _services.Bind<ThemesManager>().As<IThemesManager>();
    _services.Start();
    _root = &_services.Resolve<Library>().GetTemplate("scenes/Gallery").Create(_services);
}

GalleryScene::~GalleryScene() {
    if (_root) _root->Destroy();
}

}  // namespace ui
