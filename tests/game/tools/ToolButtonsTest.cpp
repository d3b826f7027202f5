/*
 * Taps the undo, erase and notes buttons on a panel made from its template, and checks the badge
 * of the hint button. The fixture hands the game state to the buttons itself and sends taps as
 * touches at a button's place, so they have to find the button as a finger would. What they do is
 * read from the cells, the events and the sounds.
 */
#include <gtest/gtest.h>

#include "game/tools/EraseButton.h"
#include "game/tools/NoteButton.h"
#include "game/tools/ToolsStage.h"
#include "game/tools/UndoButton.h"
#include "ui/kit/KitClasses.h"
#include "ui/localization/LocalizationInstaller.h"

namespace game {
namespace {

using core::SoundType;
using model::LevelCell;

struct Tools : testing::Test {
    Tools() {
        ui::EnterKitClasses();
        ui::EnterLocalizationClasses();
        tools = &stage.library.GetTemplate("game/tools/Tools").Create(stage.scope, &stage.root);
        tools->SetAnchoredPosition({0, 400});
        stage.Frame();
        for (IGameInitializedListener* button : tools->FindAllDown<IGameInitializedListener>()) {
            button->OnGameInitialized(state);
        }
        // Sounds from the setting up are dropped, so the tests compare just their own.
        stage.playing.audio.sounds.clear();
    }
    template <class Button>
    void Tap() {
        const engine::Vector2 place = tools->FindDown<Button>()->GetNode().Position();
        stage.Touch(engine::TouchEvent::Kind::Down, place);
        stage.Touch(engine::TouchEvent::Kind::Up, place);
    }
    std::vector<std::string> TakeEvents() {
        return std::exchange(stage.scope.Resolve<HeardAnalytics>().events, {});
    }

    PanelStage stage{"nine"};
    // Null until the body of the constructor runs; the members around it are set before that.
    engine::Node* tools = nullptr;
    GameState& state = stage.playing.state;
    LevelCell& open = model::FindOpenCell(stage.playing.Grid());
};

TEST_F(Tools, UndoNeedsAStepAndEraseACellThatMayBeEmptied) {
    // Nothing to undo, no cell selected, then a selected cell that is empty: three taps that leave
    // neither event nor sound.
    Tap<UndoButton>();
    Tap<EraseButton>();
    state.Select(&open, false, true);
    Tap<EraseButton>();
    EXPECT_TRUE(TakeEvents().empty());
    EXPECT_TRUE(stage.playing.audio.sounds.empty());

    state.UpdateItemGrid(&open, model::WrongValue(open), nullptr, true);
    Tap<EraseButton>();
    EXPECT_TRUE(open.SymbolInfo().IsEmpty());
    // Undo takes back the erasure, not the entry before it, so the wrong digit returns.
    Tap<UndoButton>();
    EXPECT_EQ(open.SymbolInfo().currentSolution, model::WrongValue(open));
    const std::vector<std::string> events = TakeEvents();
    ASSERT_EQ(events.size(), 2);
    EXPECT_TRUE(events[0].contains("clear_cell") && events[0].contains("common")) << events[0];
    EXPECT_TRUE(events[1].contains("cancel_action"));

    // A right digit may not be erased, and the tap on it is not reported.
    state.UpdateItemGrid(&open, open.SymbolInfo().solution, nullptr, true);
    Tap<EraseButton>();
    EXPECT_TRUE(TakeEvents().empty());
}

TEST_F(Tools, TheNotesButtonStaysPressedWhileNotesAreWritten) {
    const auto& button = *tools->FindDown<NoteButton>();
    const engine::Node& mark = *tools->FindNode("notes_mark");
    const auto color = [&] { return tools->FindNode("notes/tool_label")->Find<engine::Label>()->GetColor(); };
    const engine::Color atRest = color();
    Tap<NoteButton>();
    stage.Wait(0.3);
    EXPECT_TRUE(state.IsNote && button.IsUsed() && mark.IsActiveInItself());
    EXPECT_NE(color(), atRest);
    Tap<NoteButton>();
    stage.Wait(0.3);
    EXPECT_FALSE(state.IsNote || button.IsUsed() || mark.IsActiveInItself());
    EXPECT_EQ(color(), atRest);
    // One sound for each tap, in the order of the taps, and no other.
    EXPECT_EQ(stage.playing.audio.sounds, (std::vector{SoundType::SfxNotesOn, SoundType::SfxNotesOff}));
}

TEST_F(Tools, ABadgeSaysWhatIsLeftAndWhoPays) {
    auto& hint = *tools->FindNode("hint")->Find<ResourceButton>();
    hint.UpdateCount(3, ResourceType::Default);
    EXPECT_EQ(BadgeOf(hint), "3 in style 0");
    hint.UpdateCount(2, ResourceType::Bonus);
    EXPECT_EQ(BadgeOf(hint), "2 in style 1");
    hint.UpdateCount(1, ResourceType::Perk);
    EXPECT_EQ(BadgeOf(hint), "1 in style 2");
    hint.UpdateCount(0, ResourceType::Default);
    EXPECT_EQ(BadgeOf(hint), "video");
    // The video is away for 0.15 seconds and comes back, and the badge must still offer it
    // afterwards; 0.4 seconds without it are enough to show that there is none.
    hint.SetAdAvailable(false);
    stage.Wait(0.15);
    hint.SetAdAvailable(true);
    stage.Wait(0.4);
    EXPECT_EQ(BadgeOf(hint), "video");
    hint.SetAdAvailable(false);
    stage.Wait(0.4);
    EXPECT_EQ(BadgeOf(hint), "no video");
    hint.CanUseAds = false;
    // CanUseAds is set as a plain field, so the count is given again to bring the badge up to
    // date.
    hint.UpdateCount(0, ResourceType::Default);
    EXPECT_EQ(BadgeOf(hint), "0 in style 3");
}

}  // namespace
}  // namespace game
