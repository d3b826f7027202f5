/*
 * Fills the dialog for a completed set: its analytics get the set's ID, and a fresh card from the
 * set's template takes the place of earlier ones.
 */
#include "meta/levelsets/list/LevelSetDialogs.h"

#include "engine/scene/Node.h"
#include "meta/levelsets/ILevelSetsManager.h"
#include "meta/levelsets/LevelSetAnalytics.h"
#include "meta/levelsets/LevelSetsConfig.h"
#include "meta/levelsets/list/LevelSetWidget.h"

namespace levelsets {

void LevelSetCompletedDialog::OnData() {
    _analytics->LevelSetID = Data().LevelSet.ID();
}

void LevelSetCompletedDialog::OnWillShow() {
    for (engine::Node* earlier : _widgetParent->Children()) earlier->Destroy();
    // SetCompleted is called without Init, so this card has no click handler.
    _config->GetFor(Data().LevelSet.ID()).View.Widget.Create(*_container, _widgetParent.Get()).SetCompleted();
}

}  // namespace levelsets
