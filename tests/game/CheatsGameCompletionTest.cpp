/*
 * Checks that, with the last-step setting on, a started game has one wrong cell left on each of
 * three boards, and that filling it solves the level.
 */
#include <gtest/gtest.h>
#include <set>

#include "core/ProjectStage.h"
#include "data/storage/GenericStorage.h"
#include "game/Playing.h"
#include "game/play/CheatsGameCompletion.h"

namespace game {
namespace {

TEST(CheatsGameCompletion, OneCellIsLeftOnEveryKindOfBoardAndItWins) {
    core::ProjectStage stage;
    auto& database = stage.Get<data::IDatabase>();
    // Set before OnGameStarted, which is expected to act on it.
    database.Get<data::GenericStorage>().IsOnlyLastStepForGame.SetValue(true);
    for (const char* name : {"nine", "two", "five"}) {
        Playing playing(name);
        CheatsGameCompletion(database).OnGameStarted(playing.state);
        // A set of addresses, so a symbol shared by cells of two grids counts once.
        std::set<model::SymbolInfo*> open;
        for (model::PerGridData& grid : playing.level->AllGrids()) {
            for (model::LevelCell& cell : grid.Cells()) {
                if (cell.SymbolInfo().IsWrongSolution()) open.insert(&cell.SymbolInfo());
                EXPECT_FALSE(cell.SymbolInfo().succeededLastTime);
            }
        }
        ASSERT_EQ(open.size(), 1U) << name;
        model::LevelCell& last = *playing.level->AllGrids()[0].FindWrongCell();
        playing.level->SetValue(last, last.SymbolInfo().solution);
        EXPECT_TRUE(playing.level->IsSolved()) << name;
    }
}

}  // namespace
}  // namespace game
