/*
 * Checks the aid that fills a grid with automatic notes: who pays for it, what the notes contain
 * and how "Undo" treats them. The fixture opens a level with a chosen stock and perk, and taps the
 * tool's button. A grid is paid for once, by the perk, from the stock or with a video, and can
 * then be switched freely. A cell keeps the automatic notes apart from the player's own, and
 * NoteSet gives those that are in sight. Settings and stored values take effect when the level is
 * entered, so tests call Begin after changing them.
 */
#include <gtest/gtest.h>

#include "core/features/FeaturesActivationSettings.h"
#include "core/features/IFeaturesActivator.h"
#include "data/FixedConfig.h"
#include "data/levels/LevelPerksComponent.h"
#include "game/level/GameScreenDialogsDispatcher.h"
#include "game/tools/ToolsStage.h"
#include "game/tools/allnotes/AllNotesButton.h"
#include "game/tools/allnotes/AllNotesFeatureActivator.h"
#include "game/tools/allnotes/AllNotesService.h"
#include "game/tools/allnotes/AllNotesSettings.h"
#include "ui/activities/ActivitiesInstaller.h"
#include "ui/messages/DialogsPrioritySettings.h"

namespace game {
namespace {

using core::SoundType;
using model::LevelCell;

struct OpenFeatures final : core::IFeaturesActivator {
    // Gives the same answer for all features, so a test can close them together by changing one
    // flag.
    bool IsActive(engine::TypeKey) override { return isOpen; }
    bool isOpen = true;
};

struct AllNotes : testing::Test {
    static void Bind(engine::Container& scope) {
        ui::LocalizationInstaller().InstallBindings(scope);
        ui::ActivitiesInstaller().InstallBindings(scope);
        scope.Bind<GameScreenDialogsDispatcher>();
        scope.Bind<OpenFeatures>().As<core::IFeaturesActivator>().AsSelf();
        // Also bound as itself, so that a test can reach the settings and change them during a
        // level.
        scope.Bind<data::FixedConfig<AllNotesSettings>>()
            .As<data::IConfigProvider<AllNotesSettings>>()
            .AsSelf();
        scope.Bind<data::FixedConfig<ui::DialogsPrioritySettings>>()
            .As<data::IConfigProvider<ui::DialogsPrioritySettings>>();
        scope.Bind<AllNotesButton>().From(ToolsStage::FromTools<AllNotesButton>("all_notes"));
        ForLevels(scope.Bind<AllNotesService>()).AsSelf();
    }
    // Replaces the stage, so references into the former grid and the former button end here. A
    // test may open several levels in a row.
    void Open(const std::string& level, int own, bool hasPerk = false) {
        stage.emplace(level, &Bind);
        button = &stage->scope.Resolve<AllNotesButton>();
        stage->Storage().AllNotesCount.SetValue(own);
        // A count of 0 means that the perk has not been used yet; 1 means that it is spent.
        data::GetOrAddPerksComponent(*stage->playing.level).UsedAllNotes = hasPerk ? 0 : 1;
        // The button existed before the stock and the perk were set, so the level is entered again
        // to show them.
        Begin();
    }
    // Leaves the level and comes back, then drops the events of doing so. Reports taken afterwards
    // belong to the test's own steps.
    void Begin() {
        stage->Leave();
        stage->Return();
        stage->TakeEvents();
    }
    void Tap() {
        stage->Tap(*button);
        stage->Wait(2);  // it takes no touches while the notes appear
    }
    // Returns what the aid has reported: "free turn_on ".
    std::string TakeReports() {
        std::string reports;
        for (const std::string& event : stage->TakeEvents()) {
            // Within one event the words come out in the order of this list, whatever their order
            // in the JSON. Thus the payment stands before "turn_on".
            for (const char* word : {"free", "rewarded", "perk", "turn_on", "turn_off"}) {
                if (event.starts_with("mechanics") && event.contains(word))
                    reports += word + std::string(" ");
            }
        }
        return reports;
    }
    bool IsOn() { return stage->playing.Grid().allNotesActive; }

    std::optional<ToolsStage> stage;
    AllNotesButton* button = nullptr;
};

TEST_F(AllNotes, AGridIsPaidForOnce) {
    Open("nine", 1, true);
    // Style 2 marks the perk and style 0 the player's own stock, as the second level below shows.
    EXPECT_EQ(BadgeOf(*button), "1 in style 2");
    Tap();
    EXPECT_EQ(TakeReports(), "perk turn_on ");
    EXPECT_EQ(BadgeOf(*button), "");
    stage->playing.audio.sounds.clear();
    Tap();
    EXPECT_FALSE(IsOn());
    Tap();
    EXPECT_TRUE(IsOn());
    EXPECT_EQ(TakeReports(), "turn_off turn_on ");
    EXPECT_EQ(stage->playing.audio.sounds,
              (std::vector{SoundType::SfxAllNotesDisable, SoundType::SfxAllNotesEnable}));
    // The perk paid, and the two later taps were free, so the stock is untouched.
    EXPECT_EQ(stage->Storage().AllNotesCount.Value(), 1);

    Open("nine", 1);
    EXPECT_EQ(BadgeOf(*button), "1 in style 0");
    Tap();
    EXPECT_EQ(TakeReports(), "free turn_on ");
    EXPECT_EQ(stage->Storage().AllNotesCount.Value(), 0);

    Open("nine", 0);
    EXPECT_EQ(BadgeOf(*button), "video");
    Tap();
    // The tap has just started the video. The notes appear when it has been watched to its end.
    EXPECT_FALSE(IsOn());
    stage->Videos().End(true);
    EXPECT_TRUE(IsOn());
    EXPECT_EQ(TakeReports(), "rewarded turn_on ");
}

TEST_F(AllNotes, AVideoThatOutlastsTheLevelPaysForALaterUse) {
    Open("nine", 0);
    Tap();
    stage->Leave();
    stage->Videos().End(true);
    // No grid is there to take the reward, so it goes into the stock, which rises from 0 to 1.
    EXPECT_EQ(stage->Storage().AllNotesCount.Value(), 1);
    EXPECT_FALSE(stage->playing.Grid().allNotesActivated);
}

TEST_F(AllNotes, MistakesTakeNoNotesAway) {
    Open("nine", 2);
    LevelCell& wrong = model::FindOpenCell(stage->playing.Grid());
    // Needs an open cell that sees the wrong one and has another solution. Its digit can then
    // stand in the wrong cell as a clear mistake.
    LevelCell& peer = model::FindCell(stage->playing.Grid(), [&](const LevelCell& cell) {
        return &cell != &wrong && cell.SymbolInfo().IsEmpty() && cell.Intersects(wrong) &&
               cell.SymbolInfo().solution != wrong.SymbolInfo().solution;
    });
    // This cell wrongly holds the digit that belongs in its peer.
    stage->playing.state.UpdateItemGrid(&wrong, peer.SymbolInfo().solution, nullptr, true);
    // The player's own note, digit 1 as a mask. It is set before the aid starts, to be found again
    // at the end.
    peer.SetNotes(1);
    Tap();
    for (const LevelCell& cell : stage->playing.Grid().Cells()) {
        const model::SymbolInfo& info = cell.SymbolInfo();
        if (info.IsWrongSolution()) {
            EXPECT_NE(info.allNotes & info.solution, 0);
        } else {
            EXPECT_EQ(info.allNotes, 0);
        }
    }
    // The player's own notes are kept apart, and a step back does not bring old automatic ones.
    stage->playing.state.Undo();
    // The step back empties the cell while the aid is on. Its notes must contain its own solution,
    // as those of any open cell.
    EXPECT_NE(wrong.SymbolInfo().NoteSet() & wrong.SymbolInfo().solution, 0);
    Tap();
    // The tap has switched the aid off, so the cell shows the player's note again.
    EXPECT_EQ(peer.SymbolInfo().NoteSet(), 1);
}

TEST_F(AllNotes, UndoStrikesOutAgainWhatTwoTapsHaveBroughtBack) {
    Open("nine", 1);
    Tap();
    GameState& state = stage->playing.state;
    const auto open = [](const LevelCell& each) { return each.SymbolInfo().IsEmpty(); };
    LevelCell& cell = model::FindCell(stage->playing.Grid(), open);
    // The two cells don't see each other, so entering a digit in this one cannot strike a note
    // from the first.
    LevelCell& other = model::FindCell(stage->playing.Grid(), [&](const LevelCell& each) {
        return open(each) && !each.Intersects(cell) &&
               each.SymbolInfo().solution != cell.SymbolInfo().solution;
    });
    const int all = cell.SymbolInfo().NoteSet();
    // With the aid on both cells show the note of their solution, so setting it strikes it out.
    // The strike in the other cell is the later step.
    for (LevelCell* each : {&cell, &other}) state.SetNote(*each, each->SymbolInfo().solution);
    const int left = cell.SymbolInfo().NoteSet();

    // Off, on, off, on: the aid ends as it began, but switching it on has filled in the struck
    // note again.
    for (int i = 0; i < 4; ++i) Tap();
    EXPECT_EQ(cell.SymbolInfo().NoteSet(), all);
    state.UpdateItemGrid(&other, other.SymbolInfo().solution, nullptr, true);
    state.Undo();
    // One step goes back behind all four taps at once and leaves the right digit in the other cell
    // standing.
    EXPECT_EQ(cell.SymbolInfo().NoteSet(), left);
    EXPECT_TRUE(other.SymbolInfo().IsRightSolution());

    // After one tap "Undo" brings the notes into sight again, as they were.
    Tap();
    state.Undo();
    EXPECT_TRUE(IsOn());
    EXPECT_EQ(cell.SymbolInfo().NoteSet(), left);
    state.Undo();
    // The strike in the other cell came later, but that cell is solved now. A single step is
    // therefore enough to reach the strike in this one.
    EXPECT_EQ(cell.SymbolInfo().NoteSet(), all);

    // Levels of earlier versions come without the notes that were switched off. "Undo" would show that.
    Tap();
    const auto eraseAll = [&] {
        for (LevelCell& each : stage->playing.Grid().Cells()) each.SetAllNotes(0);
    };
    eraseAll();
    stage->playing.Grid().lacksAllNotes = true;
    Begin();
    // The flag says that the notes are missing because nobody stored them, so entering the level
    // works them out again.
    EXPECT_EQ(cell.SymbolInfo().allNotes, all);
    eraseAll();
    Begin();
    // The flag has been used up by the first Begin. Empty notes now count as the player's own
    // doing and stay empty.
    EXPECT_EQ(cell.SymbolInfo().allNotes, 0) << "what the player has erased came back";
}

// Each "Undo" would otherwise take one of them, and he would see nothing.
TEST_F(AllNotes, UndoFirstShowsThePlayersOwnNotes) {
    Open("two", 1);
    LevelCell& cell = model::FindCell(stage->playing.Grid(), [](const LevelCell& each) {
        // A cell with twins belongs to both overlapping grids, which the second half of the test
        // needs.
        return each.SymbolInfo().IsEmpty() && !each.Twins().empty();
    });
    GameState& state = stage->playing.state;
    // The masks 1, 2 and 4 are the notes 1, 2 and 3, together 0b111.
    for (int note : {1, 2, 4}) state.SetNote(cell, note);
    Tap();
    state.Undo();
    // The first step just switches the aid off. The next one takes the last note, 0b100, and
    // leaves 0b11.
    EXPECT_FALSE(IsOn());
    EXPECT_EQ(TakeReports(), "free turn_on turn_off ");
    EXPECT_EQ(cell.SymbolInfo().NoteSet(), 0b111);
    state.Undo();
    EXPECT_EQ(cell.SymbolInfo().NoteSet(), 0b11);

    // The other grid has not been paid for, but shows these automatic notes where both overlap.
    Tap();
    // The shared cell is now seen from the grid where the aid was not bought. "Undo" must hide the
    // automatic notes there without taking one of the player's.
    state.SetActiveGrid(1);
    state.Undo();
    EXPECT_EQ(cell.SymbolInfo().NoteSet(), 0b11);
    EXPECT_EQ(BadgeOf(*button), "video");
    state.SetActiveGrid(0);
    // Back in the grid that was paid for, the aid is on again, and so it is in the shared cell.
    EXPECT_TRUE(IsOn() && cell.SymbolInfo().allNotesActive);
}

TEST_F(AllNotes, ACellOfTwoGridsKeepsOnlyWhatBothAllow) {
    Open("two", 2);
    // Takes a cell that lies in the second grid alone. Its digit can reach the first grid's notes
    // just through the cells that both share.
    LevelCell& entered = model::FindCell(stage->playing.level->AllGrids().at(1), [](const LevelCell& cell) {
        return cell.SymbolInfo().IsEmpty() && cell.Twins().empty() && cell.Position().y == 0;
    });
    stage->playing.level->SetValue(entered, entered.SymbolInfo().solution);
    Tap();
    for (LevelCell& cell : stage->playing.Grid().Cells()) {
        if (!cell.SymbolInfo().IsEmpty()) continue;
        // Starts with all digits allowed; for a size of 9 this is 0b111111111, or 511.
        int allowed = (1 << cell.GridData().Size()) - 1;
        cell.ForEachTwin([&](const LevelCell& twin) {
            for (const LevelCell& peer : twin.GridData().Cells()) {
                // Strikes each digit that stands in sight of the twin. An empty peer holds 0,
                // whose complement has all bits set and strikes nothing.
                if (peer.Intersects(twin)) allowed &= ~peer.SymbolInfo().currentSolution;
            }
        });
        EXPECT_EQ(cell.SymbolInfo().allNotes, allowed) << cell.Index();
    }
}

TEST_F(AllNotes, OverlappingGridsArePaidForOneByOne) {
    Open("two", 1);
    Tap();
    stage->playing.state.SetActiveGrid(1);
    // The stock of 1 went to the first grid, so the second one asks for a video.
    EXPECT_EQ(BadgeOf(*button), "video");
    Tap();
    stage->playing.state.SetActiveGrid(0);
    EXPECT_EQ(BadgeOf(*button), "");
    EXPECT_TRUE(IsOn());
    // The video was started for the second grid but ends in the first, which is already paid for.
    // Its reward becomes stock, and the second grid offers that instead of a video.
    stage->Videos().End(true);
    stage->playing.state.SetActiveGrid(1);
    EXPECT_EQ(BadgeOf(*button), "1 in style 0") << "the video came where there was nothing to pay for";
}

TEST_F(AllNotes, WhoPaidKeepsTheAidInTheLevel) {
    Open("nine", 1);
    auto& settings = stage->scope.Resolve<data::FixedConfig<AllNotesSettings>>().settings;
    // Shuts the aid out of the level that is being played. Nobody has paid yet, so the button goes
    // away.
    settings.DisabledDifficulties = {stage->playing.level->complexityType};
    Begin();
    EXPECT_FALSE(button->GetNode().IsActiveInItself());
    settings.DisabledDifficulties = {};
    Begin();
    Tap();
    // Closes the feature after the payment. The button and the notes must stay, because the player
    // has already spent his stock on this grid.
    stage->scope.Resolve<OpenFeatures>().isOpen = false;
    Begin();
    EXPECT_TRUE(button->GetNode().IsActiveInItself() && IsOn());
}

TEST_F(AllNotes, WhoHasPlayedEnoughBeforeAnUpdateHasTheAidAtOnce) {
    const struct {
        const char* version;
        int finished;
        bool isOpen;
    } cases[] = {{"1.1", 12, true}, {"1.1", 8, false}, {"", 12, false}};
    Open("nine", 0);
    data::FixedConfig<AllNotesSettings> settings;
    settings.settings.Enabled = true;
    data::FixedConfig<core::FeaturesActivationSettings> activation;
    activation.settings.Parse(R"({"booster_all_notes": 10})");
    data::GenericStorage& storage = stage->Storage();
    for (const auto& each : cases) {
        // The rounds share one storage, so the unlocking of the round before must be taken back.
        storage.AllNotesUnlocked.SetValue(false);
        storage.CurrentVersion.SetValue(each.version);  // no previous version is stored
        FixedRecord record;
        record.levels.finished = each.finished;
        AllNotesFeatureActivator feature(record, settings, activation,
                                         stage->scope.Resolve<data::IDatabase>());
        EXPECT_EQ(feature.IsActive(), each.isOpen) << each.version << ", " << each.finished;
        feature.Activate();
        // Activating opens the feature in all three cases, also where the conditions are not met.
        EXPECT_TRUE(feature.IsActive());
    }
}

TEST(AllNotesSettings, AnUnknownDifficultyRejectsThem) {
    AllNotesSettings settings;
    // A name may begin with a small or a capital letter. A capital further inside, as in "mAster",
    // is refused, and so is an empty name.
    settings.Parse(R"({"enabled": true, "off_if_difficulty": ["master", "Expert"]})");
    EXPECT_TRUE(settings.Enabled && !settings.IsTutorialNeeded);
    EXPECT_EQ(settings.DisabledDifficulties,
              (std::set{model::ComplexityType::Expert, model::ComplexityType::Master}));
    // One bad name makes the whole text fail, rather than being left out of the set.
    EXPECT_ANY_THROW(AllNotesSettings().Parse(R"({"off_if_difficulty": ["mAster"]})"));
    EXPECT_ANY_THROW(AllNotesSettings().Parse(R"({"off_if_difficulty": [""]})"));
}

}  // namespace
}  // namespace game
