/*
 * Plays both the manager of the level sets and the one set it knows, so a single object is enough
 * for a test. FindByID hands out the object itself, which the caller must not delete or use after
 * its end. The public answers are fixed except for the unlocked flag, and the private ones throw,
 * so a test fails loudly when the code under it asks for more.
 */
#pragma once

#include <stdexcept>

#include "meta/levelsets/ILevelSetsManager.h"

namespace levelsets {

// The set "samurai" alone, with as much as the game screen asks of it.
struct FakeLevelSets final : ILevelSetsManager, ILevelSet {
    bool isUnlocked = true;

    ILevelSet* FindByID(std::string_view id) override { return id == "samurai" ? this : nullptr; }
    int PointsPerLevel() const override { return 70; }
    std::int64_t StartedCount() const override { return 4; }
    bool IsEnabled() const override { return true; }
    bool IsUnlocked() const override { return isUnlocked; }

private:
    // Being noreturn, it lets the overrides below go without a return value, even where they owe a
    // reference.
    [[noreturn]] static void Unexpected() { throw std::logic_error("the fake level set cannot do that"); }

    bool Enabled() const override { Unexpected(); }
    const std::vector<ILevelSet*>& Sets() const override { Unexpected(); }
    bool HasNewSets() const override { Unexpected(); }
    void ClearNewSets() override { Unexpected(); }
    const std::string& ID() const override { Unexpected(); }
    bool IsCompleted() const override { Unexpected(); }
    bool IsNew() const override { Unexpected(); }
    void SetNew(bool) override { Unexpected(); }
    const LevelSetSettings* Settings() const override { Unexpected(); }
    LevelSetStorage& Storage() const override { Unexpected(); }
    ILevelSetStatistics& Statistics() const override { Unexpected(); }
    LevelSetEvents& Events() const override { Unexpected(); }
    bool HasActiveLevel() const override { Unexpected(); }
    std::shared_ptr<model::LevelInfo> GetCurrentLevel() override { Unexpected(); }
    void SaveLevel(const model::LevelInfo*) override { Unexpected(); }
};

}  // namespace levelsets
