/*
 * Binds the row builder of the history screen and the pools from which its small boards take
 * cells, lines and notes. Each pool gets its own template, and all three share one node for spare
 * views.
 */
#include "meta/history/screen/LevelsHistoryScreenInstaller.h"

#include "engine/container/Container.h"
#include "engine/scene/ViewPool.h"
#include "game/board/CellView.h"
#include "game/board/GridLine.h"
#include "game/board/GridNoteItemView.h"
#include "meta/history/screen/LevelsHistoryRows.h"

namespace meta {

void LevelsHistoryScreenInstaller::InstallBindings(engine::Container& container) {
    using engine::TemplateOf;
    using engine::ViewPool;
    // The pools keep what one board needs.
    constexpr int Cells = 81;
    constexpr int Lines = 20;
    container.Bind<LevelsHistoryDataModelBuilder>();
    container.Bind<ViewPool<game::CellView>>().With(TemplateOf<game::CellView>{_cell}, _spareViews, Cells);
    container.Bind<ViewPool<game::GridLine>>().With(TemplateOf<game::GridLine>{_line}, _spareViews, Lines);
    // Unlike the cells and lines, the notes are given no count here.
    container.Bind<ViewPool<game::GridNoteItemView>>().With(TemplateOf<game::GridNoteItemView>{_note},
                                                            _spareViews);
}

}  // namespace meta
