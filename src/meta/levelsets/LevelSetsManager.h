/*
 * Declares the manager that other code reaches through ILevelSetsManager. It keeps no "new" state
 * of its own: that mark belongs to each set, and HasNewSets asks the sets every time.
 */
#pragma once

#include "engine/container/Container.h"
#include "meta/levelsets/ILevelSetsManager.h"

namespace core {
class IFeaturesActivator;
}
namespace data {
class IDatabase;
}

namespace levelsets {

class LevelSetsStorage;

// Knows all sets, and whether any of them is news to the player.
class LevelSetsManager final : public ILevelSetsManager, public engine::Owner {
public:
    LevelSetsManager(core::IFeaturesActivator& features, const engine::All<ILevelSet>& sets,
                     data::IDatabase& database);

    bool Enabled() const override;
    const std::vector<ILevelSet*>& Sets() const override { return _sets; }
    ILevelSet* FindByID(std::string_view id) override;
    bool HasNewSets() const override;
    void ClearNewSets() override;

private:
    void OnSetUnlocked();

    core::IFeaturesActivator& _features;
    // The list is filled once in the constructor and cannot change afterwards. The pointers are
    // not owned, so the sets must outlive the manager.
    const std::vector<ILevelSet*> _sets;
    LevelSetsStorage& _storage;
};

}  // namespace levelsets
