/*
 * Checks the automatic filling of a level's last cells, from the thresholds that allow it to the
 * pace and order of the filling. Open builds a fresh stage with the given settings and begins the
 * level again, SolveAllBut brings the board down to a chosen number of unsolved cells, and the
 * tests then ask the service or tap the button. The last test parses settings without a stage.
 */
#include <gtest/gtest.h>
#include <map>

#include "data/FixedConfig.h"
#include "game/tools/ToolsStage.h"
#include "game/tools/autofinish/AutoFinishButton.h"
#include "game/tools/autofinish/AutoFinishService.h"
#include "game/tools/autofinish/AutoFinishSettings.h"
#include "model/LevelProgressCalculator.h"
#include "ui/activities/ActivitiesInstaller.h"

namespace game {
namespace {

using model::LevelProgressCalculator::RemainingCells;

struct AutoFinish : testing::Test {
    static void Bind(engine::Container& scope) {
        ui::LocalizationInstaller().InstallBindings(scope);
        ui::ActivitiesInstaller().InstallBindings(scope);
        scope.Bind<FixedRecord>().As<statistics::IStatisticsManager>().AsSelf();
        scope.Bind<data::FixedConfig<AutoFinishSettings>>()
            .As<data::IConfigProvider<AutoFinishSettings>>()
            .AsSelf();
        scope.Bind<AutoFinishButton>().From([](engine::Container& container) {
            return container.Resolve<InputPanelView>().GetNode().FindDown<AutoFinishButton>();
        });
        ForLevels(scope.Bind<AutoFinishService>()).AsSelf();
    }
    void Open(const std::string& level, const std::string& settings) {
        stage.emplace(level, &Bind);
        // The config lives in the scope of the stage, so it is filled after the stage is built;
        // leaving and returning then begins the level again with the settings in place.
        stage->scope.Resolve<data::FixedConfig<AutoFinishSettings>>().settings.Parse(settings);
        stage->Leave();
        stage->Return();
    }
    void SolveAllBut(int count) {
        for (model::PerGridData& grid : stage->playing.level->AllGrids()) {
            for (model::LevelCell& cell : grid.Cells()) {
                // The count is taken afresh before each cell and must match exactly, so a number
                // above what is left would match nothing and the whole level would be filled.
                if (RemainingCells(*stage->playing.level) == count) return;
                const int solution = cell.SymbolInfo().solution;
                stage->playing.state.UpdateItemGrid(&cell, solution, nullptr, true);
            }
        }
    }
    AutoFinishService& Service() { return stage->scope.Resolve<AutoFinishService>(); }

    // Empty until Open is called, which has to come before the other helpers. A second Open
    // destroys the old stage.
    std::optional<ToolsStage> stage;
};

TEST_F(AutoFinish, ItFillsOneCellAfterTheOther) {
    Open("nine", R"({"enabled": true, "empty_cells_count": {"9x9": 3}})");
    SolveAllBut(4);
    EXPECT_FALSE(Service().IsAvailable());
    SolveAllBut(3);
    ASSERT_TRUE(Service().IsAvailable());
    model::LevelCell& last = *stage->playing.Grid().FindWrongCell();
    stage->playing.state.UpdateItemGrid(&last, model::WrongValue(last), nullptr, true);
    stage->Wait(0.5);
    stage->playing.TakeHeard();
    stage->Tap(stage->scope.Resolve<AutoFinishButton>());
    EXPECT_TRUE(Service().Used() && !Service().IsAvailable());
    std::vector<int> left;
    for (int i = 0; i < 4; ++i) {
        // The waits add up to 0.1675, 0.355, 0.5425 and 0.73 seconds; by the first three moments
        // one, two and three cells are filled, and the fourth shows that nothing follows.
        stage->Wait(0.1875 - 0.02 * (i == 0));
        left.push_back(RemainingCells(*stage->playing.level));
    }
    EXPECT_EQ(left, (std::vector{2, 1, 0, 0}));
    EXPECT_TRUE(stage->playing.TakeHeard().ends_with("solved "));
}

TEST_F(AutoFinish, SeveralGridsAreFilledInReadingOrder) {
    Open("five", R"({"enabled": true, "empty_cells_count": {"9x9": 5}})");
    model::LevelInfo& level = *stage->playing.level;
    // Pairs compare by their first member, so with y in front the map runs row by row, as the last
    // loop expects.
    std::map<std::pair<int, int>, model::LevelCell*> left;  // one in each grid, by its row and column
    for (model::PerGridData& grid : level.AllGrids()) {
        model::LevelCell& kept = model::FindCell(grid, [](const model::LevelCell& cell) {
            return cell.SymbolInfo().IsEmpty() && cell.Twins().empty();
        });
        left[{grid.Offset().y, grid.Offset().x}] = &kept;
        for (model::LevelCell& cell : grid.Cells()) {
            // The digits go straight into the level, not through the game state as in SolveAllBut,
            // so the reopening has to make the service available.
            if (&cell != &kept && cell.SymbolInfo().IsEmpty())
                level.SetValue(cell, cell.SymbolInfo().solution);
        }
    }
    stage->Leave();
    stage->Return();
    ASSERT_TRUE(Service().IsAvailable()) << "at once, in a level that is opened again";
    stage->Wait(0.5);
    stage->Tap(stage->scope.Resolve<AutoFinishButton>());
    for (int open = 4; const auto& [place, cell] : left) {
        // Each cell gets up to 50 waits of 0.02 seconds, one second in all, while the count goes
        // down from 4 to 0.
        for (int i = 0; i < 50 && RemainingCells(level) > open; ++i) stage->Wait(0.02);
        EXPECT_EQ(RemainingCells(level), open--);
        EXPECT_TRUE(cell->SymbolInfo().IsRightSolution()) << place.first << ", " << place.second;
    }
}

TEST_F(AutoFinish, NotInTheFirstLevelOfAllNorWhereNothingIsSaid) {
    Open("nine", R"({"enabled": true, "empty_cells_count": {"daily": 9, "6x6": 9}})");
    SolveAllBut(2);
    EXPECT_FALSE(Service().IsAvailable());
    for (const bool isOnFirst : {false, true}) {
        Open("six", R"({"enabled": true, "empty_cells_count": {"common": 4, "6x6": 0}})");
        // Both values change after Open has begun the level, so the answer must depend on a later
        // look at them. With four cells left the common threshold of 4 applies, although 6x6 is
        // given as 0.
        stage->scope.Resolve<data::FixedConfig<AutoFinishSettings>>().settings.EnabledOnTutorialLevel =
            isOnFirst;
        stage->scope.Resolve<FixedRecord>().levels.started = 1;
        SolveAllBut(4);
        EXPECT_EQ(Service().IsAvailable(), isOnFirst);
    }
}

TEST(AutoFinishSettings, WrongThresholdsRejectThem) {
    const auto errorOf = [](const char* counts) -> std::string {
        try {
            AutoFinishSettings().Parse(std::string(R"({"enabled": true, "empty_cells_count": )") + counts +
                                       "}");
        } catch (const std::exception& error) {
            return error.what();
        }
        return "";
    };
    EXPECT_EQ(errorOf("{}"), "No thresholds provided for empty_cells_count");
    EXPECT_EQ(errorOf(R"({"9x9": 1, "common": -1})"), "Invalid threshold for common");
    EXPECT_NE(errorOf(R"({"tutorial_4x4": 1})"), "");
    // Spaces and a plus sign in the key do no harm.
    EXPECT_EQ(errorOf(R"({" 9x+9 ": 1})"), "");
}

}  // namespace
}  // namespace game
