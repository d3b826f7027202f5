/*
 * Answers questions about the sets as a whole and turns the unlocking of a single set into news
 * for all listeners. The constructor subscribes to the Unlocked event of each set. An unlock
 * resets the stored message flag and raises NewSetsStateChanged, and ClearNewSets raises the same
 * event once the marks are gone.
 */
#include "meta/levelsets/LevelSetsManager.h"

#include <algorithm>

#include "core/features/IFeaturesActivator.h"
#include "meta/levelsets/LevelSetEvents.h"
#include "meta/levelsets/LevelSetsFeatureActivator.h"
#include "meta/levelsets/LevelSetsStorage.h"

namespace levelsets {

LevelSetsManager::LevelSetsManager(core::IFeaturesActivator& features, const engine::All<ILevelSet>& sets,
                                   data::IDatabase& database)
    : _features(features), _sets(sets), _storage(database.Get<LevelSetsStorage>()) {
    for (const ILevelSet* set : _sets) {
        set->Events().Unlocked.Subscribe(this, [this](const std::string&) { OnSetUnlocked(); });
    }
}

bool LevelSetsManager::Enabled() const {
    return _features.IsActive<LevelSetsFeatureActivator>();
}

// Compares the IDs one after another and returns null when no set matches, so callers have to
// check the result.
ILevelSet* LevelSetsManager::FindByID(std::string_view id) {
    const auto found = std::ranges::find(_sets, id, &ILevelSet::ID);
    return found == _sets.end() ? nullptr : *found;
}

bool LevelSetsManager::HasNewSets() const {
    return std::ranges::any_of(_sets, &ILevelSet::IsNew);
}

void LevelSetsManager::ClearNewSets() {
    // Without this check the event would be raised even when nothing had changed.
    if (!HasNewSets()) return;
    for (ILevelSet* set : _sets) {
        if (set->IsNew()) set->SetNew(false);
    }
    NewSetsStateChanged.Raise();
}

void LevelSetsManager::OnSetUnlocked() {
    // The flag is reset before the event is raised, so that a listener that reads it already finds
    // the new value.
    _storage.NewSetsMessageShown.SetValue(false);
    NewSetsStateChanged.Raise();
}

}  // namespace levelsets
