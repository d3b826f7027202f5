#include "game/board/BoardInstaller.h"

#include "engine/scene/EnterClass.h"
#include "engine/scene/Library.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "game/board/CellAdapter.h"
#include "game/board/GridAnimationsConfig.h"
#include "game/board/GridConfig.h"
#include "game/board/GridEffectsView.h"
#include "game/board/GridGround.h"
#include "game/board/GridNoteItemView.h"
#include "game/board/GridsBuilder.h"
#include "game/board/ItemCheckMark.h"
#include "game/board/ItemOutline.h"
#include "ui/themes/ThemeComponents.h"

using namespace engine;

namespace game {

namespace {

constexpr int MostIdleEffects = 16;

}  // namespace

void EnterBoardClasses() {
    EnterClass<CellView>();
    EnterClass<GridAnimationsConfig>();
    EnterClass<GridConfig>();
    EnterClass<GridEffectsView>();
    EnterClass<GridGround>();
    EnterClass<GridLine>();
    EnterClass<GridNoteItemView>();
    EnterClass<GridView>();
    EnterClass<GridsBuilder>();
    EnterClass<ItemCheckMark>();
    EnterClass<ItemOutline>();
}

void BindBoardViews(Container& container, const GridsBuilder& board) {
    auto& library = container.Resolve<Library>();
    container.BindInstance(library.GetAsset<GridAnimationsConfig>("settings/GridAnimations"));
    const Ref<Node> parent = &board.SpareViews();
    const auto view = [&](const char* name) { return library.GetTemplate(name); };
    container.Bind<CellView::Pool>().With(TemplateOf<CellView>{view("game/board/Cell")}, parent);
    container.Bind<GridView::LinesPool>().With(TemplateOf<GridLine>{view("game/board/Line")}, parent);
    container.Bind<CellView::NotesPool>().With(TemplateOf<GridNoteItemView>{view("game/board/Note")}, parent);
    container.Bind<ItemOutline::Factory>().With(TemplateOf<ItemOutline>{view("game/board/Outline")}, parent,
                                                MostIdleEffects);
    container.Bind<ItemCheckMark::Factory>().With(TemplateOf<ItemCheckMark>{view("game/board/CheckMark")},
                                                  parent, MostIdleEffects);
}

}  // namespace game
