/*
 * Fills the list with a card for each enabled set that has a config, ordered by the index that the
 * settings give it for the selected skill. The cards are built before the screen appears and
 * destroyed once it is hidden. A click opens the path of the set, and a set flagged with a
 * completed level opens its path without a click.
 */
#include "meta/levelsets/list/LevelSetsScreenView.h"

#include <algorithm>

#include "engine/scene/Node.h"
#include "meta/levelsets/ILevelSetsManager.h"
#include "meta/levelsets/LevelSetScreenData.h"
#include "meta/levelsets/LevelSetsConfig.h"
#include "meta/levelsets/LevelSetsStorage.h"
#include "meta/levelsets/list/LevelSetWidget.h"
#include "meta/skill/ISkillCheck.h"

namespace levelsets {

void LevelSetsScreenView::OnWillShow() {
    RemoveWidgets();
    for (ILevelSet* set : SortedSets()) {
        const LevelSetConfigData* config = _config->TryGetFor(set->ID());
        if (!set->IsEnabled() || !config) continue;
        LevelSetWidget& widget = config->View.Widget.Create(*_container, _levelSetsParent.Get());
        widget.Init(*set);
        widget.Clicked.Subscribe(Showing(), [this](const ILevelSet& clicked) { OnWidgetClicked(clicked); });
    }
    // Comes last, so each card is initialised while its set can still count as new.
    _sets->ClearNewSets();
}

std::vector<ILevelSet*> LevelSetsScreenView::SortedSets() const {
    std::vector<ILevelSet*> sets = _sets->Sets();
    const data::SkillLevel skill = _skillCheck->SelectedSkill();
    // Stable, so sets with the same index keep the order of the manager.
    std::ranges::stable_sort(
        sets, {}, [&](const ILevelSet* set) { return _settings->Get().GetIndex(skill, set->ID()); });
    return sets;
}

// A player who has not gone from his result to the path sees the advance to the next level now.
void LevelSetsScreenView::OnShown() {
    for (const ILevelSet* set : _sets->Sets()) {
        if (!set->IsEnabled() || !set->Storage().HasCompletedLevel.Value()) continue;
        // Cleared before the path opens, or coming back here would open it again. One set is
        // handled per showing; others keep their flag for a later one.
        set->Storage().HasCompletedLevel.SetValue(false);
        return _screens->Open<LevelSetScreenView>(LevelSetScreenData(set->ID(), true));
    }
}

void LevelSetsScreenView::OnHidden() {
    RemoveWidgets();
}

void LevelSetsScreenView::OnWidgetClicked(const ILevelSet& set) const {
    _screens->Open<LevelSetScreenView>(LevelSetScreenData(set.ID()));
}

void LevelSetsScreenView::RemoveWidgets() const {
    for (engine::Node* widget : _levelSetsParent->Children()) widget->Destroy();
}

}  // namespace levelsets
