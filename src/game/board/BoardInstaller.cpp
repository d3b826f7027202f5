/*
 * Makes the board's classes known to the engine and its views available from the container.
 * EnterBoardClasses has to run first, because BindBoardViews loads an asset of one of these
 * classes. Each pool is built by a factory that finds the template and the parent for idle views
 * in the scope it is given.
 */
#include "game/board/BoardInstaller.h"

#include <limits>

#include "engine/scene/EnterClass.h"
#include "engine/scene/Library.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/RectMask.h"
#include "game/board/CellAdapter.h"
#include "game/board/GridConfig.h"
#include "game/board/GridEffectsView.h"
#include "game/board/GridGround.h"
#include "game/board/GridNoteItemView.h"
#include "game/board/GridsBuilder.h"
#include "game/board/effects/GridAnimationsConfig.h"
#include "game/board/effects/ItemCheckMark.h"
#include "game/board/effects/ItemOutline.h"
#include "game/board/map/GridSelectionView.h"
#include "game/board/map/MapButton.h"
#include "game/board/map/SelectGridDialog.h"
#include "game/board/zoom/StickyValueView.h"
#include "game/board/zoom/ZoomToggle.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/base/RectTransformFollower.h"
#include "ui/themes/ThemeComponents.h"

namespace game {

using namespace engine;

namespace {

// Idle views wait under a node of the board.
template <class T>
void BindPool(Container& container, std::string_view name, int mostIdle = std::numeric_limits<int>::max()) {
    // The lambda copies `name`, but a string view does not own its text. Pass a literal or another
    // string that outlives the binding.
    container.Bind<ViewPool<T>>().From([=](Container& scope) {
        const TemplateOf<T> view{scope.Resolve<Library>().GetTemplate(name)};
        return new ViewPool<T>(view, &scope.Resolve<GridsBuilder>().SpareViews(), mostIdle, scope);
    });
}

}  // namespace

// The view types pooled in BindBoardViews are all listed here as well, so a new pooled view needs
// a line in both functions.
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
    EnterClass<GridSelectionView>();
    EnterClass<MapButton>();
    EnterClass<StickyValueView>();
    EnterClass<ZoomToggle>();
    ui::EnterActivity<SelectGridDialog>();
}

void BindBoardViews(Container& container) {
    constexpr int MostIdleEffects = 16;
    // This asset is fetched at once and not in a factory, so the `Library` must already be bound
    // when the function runs.
    container.BindInstance(
        container.Resolve<Library>().GetAsset<GridAnimationsConfig>("settings/GridAnimations"));
    // Only outlines and check marks have a limit on idle views. The other pools use the default,
    // the largest int, and so in effect have none.
    BindPool<ItemOutline>(container, "game/board/Outline", MostIdleEffects);
    BindPool<CellView>(container, "game/board/Cell");
    BindPool<GridLine>(container, "game/board/Line");
    BindPool<GridNoteItemView>(container, "game/board/Note");
    BindPool<StickyValueView>(container, "game/board/StickyValue");
    BindPool<ItemCheckMark>(container, "game/board/CheckMark", MostIdleEffects);
}

}  // namespace game
