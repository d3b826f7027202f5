/*
 * Checks the number panel by what can be seen on it and by what its keys report. Most tests build
 * a PanelStage for a level, touch or complete digits, let time pass for the animations and compare
 * short texts: the visible keys, or the key events in their order. Taking the key events empties
 * the record, so a test drops what it does not care about before the step it wants to check. The
 * last test needs no level and fades a single element on a plain kit stage.
 */
#include <gtest/gtest.h>

#include "engine/ui/CanvasGroup.h"
#include "game/level/HidingElement.h"
#include "game/panel/PanelStage.h"
#include "game/panel/SelectItemView.h"
#include "model/BitOperations.h"
#include "ui/kit/KitStage.h"

namespace game {
namespace {

using engine::TouchEvent;
using engine::Vector2;

// Returns the keys that can be seen, by page; "." for an empty place.
std::string Shown(const PanelStage& stage) {
    std::string text;
    for (const engine::Ref<InputItemView>& key : stage.panel->Inputs()) {
        // A key's parent is its page, so keys on a page that is switched off are left out
        // altogether and give no dot.
        const bool isPageShown = key->GetNode().Parent()->IsActiveInItself();
        // Asks for full opacity, so a key in the middle of its fading already counts as an empty
        // place.
        const bool isThere = key->GetNode().FindNode("key")->Find<engine::CanvasGroup>()->Alpha() == 1;
        if (isPageShown) text += isThere ? model::SaveHelper::BitsToString(key->Symbol) : ".";
    }
    return text;
}

std::string CountOf(PanelStage& stage, int value) {
    return stage.Key(value).GetNode().FindNode("count")->Find<engine::Label>()->GetText();
}

void Complete(PanelStage& stage, int value) {
    // Enters the right digit into every cell that needs it, also into those that show it already.
    // Afterwards the whole digit is done.
    for (model::LevelCell& cell : stage.playing.Grid().Cells()) {
        if (cell.SymbolInfo().solution == model::BitOperations::ToBits(value)) {
            stage.playing.state.UpdateItemGrid(&cell, cell.SymbolInfo().solution, nullptr, true);
        }
    }
}

TEST(NumberPanel, HasAKeyForEachValueOfTheLargestGrid) {
    struct {
        const char* level;
        int pages;
        // The keys of the first page. A sixteen level has 16 values, but 9 of them fill that page
        // and the other 7 go to the second.
        const char* keys;
    } const cases[] = {{"six", 1, "123456"}, {"nine", 1, "123456789"}, {"sixteen", 2, "123456789"}};
    for (const auto& [level, pages, keys] : cases) {
        PanelStage stage(level);
        EXPECT_EQ(stage.panel->PagesCount(), pages) << level;
        EXPECT_EQ(Shown(stage), keys);
        EXPECT_EQ(stage.panel->PagesView().IsEnabled(), pages > 1);
    }
}

TEST(NumberPanel, ACompleteDigitSaysFarewellAndLeavesItsPlaceEmpty) {
    PanelStage stage("nine");
    stage.playing.state.Activity = true;
    // Key 6 is the neighbour of the digit that disappears. It would be the first to move if the
    // keys closed the gap.
    const float place = stage.PlaceOf(6).x;
    Complete(stage, 5);
    stage.playing.state.Select(&stage.Data(0), false, true);
    EXPECT_EQ(Shown(stage), "123456789");  // it still shows its mark
    EXPECT_EQ(stage.playing.audio.sounds.back(), core::SoundType::SfxNumberComplete);
    stage.Wait(0.7);
    EXPECT_EQ(Shown(stage), "1234.6789");
    EXPECT_EQ(stage.PlaceOf(6).x, place);
    stage.TakeHeardOfKeys();
    stage.TapKey(5);
    // The place of the completed digit stays, but a touch on it is reported by no key.
    EXPECT_EQ(stage.TakeHeardOfKeys(), "");
}

TEST(NumberPanel, CountsWhatIsLeftWhenThePlayerOrTheModeWantsIt) {
    PanelStage stage("nine");
    EXPECT_FALSE(stage.Key(1).GetNode().FindNode("count")->IsActiveInHierarchy());
    stage.scope.Resolve<data::IDatabase>().Get<data::SettingsStorage>().ShowNumbersCount.SetValue(true);
    // The stage was initialized before the setting changed, so this step is repeated to let the
    // panel take it up.
    stage.context->Initialized();
    const int left = stage.playing.Grid().CountRemaining(1);
    EXPECT_EQ(CountOf(stage, 1), std::to_string(left));
    // For digit 1 the mask and the value are both 1, which is why the plain number serves as the
    // solution here and below. Other digits need ToBits.
    model::LevelCell& open = model::FindCell(stage.playing.Grid(), [](const model::LevelCell& cell) {
        return cell.SymbolInfo().IsEmpty() && cell.SymbolInfo().solution == 1;
    });
    stage.playing.state.UpdateItemGrid(&open, 1, nullptr, true);
    EXPECT_EQ(CountOf(stage, 1), std::to_string(left - 1));
}

TEST(NumberPanel, TurnsToThePageOfTheSelectedDigitAndOfOpenOnes) {
    PanelStage stage("sixteen");
    const auto select = [&](int value) {
        stage.playing.state.Select(&model::FindCell(stage.playing.Grid(),
                                                    [&](const model::LevelCell& cell) {
                                                        // Looks for a cell that already shows the digit,
                                                        // because selecting an empty cell would name no
                                                        // digit to turn to.
                                                        return cell.SymbolInfo().currentSolution ==
                                                               model::BitOperations::ToBits(value);
                                                    }),
                                   false, true);
        stage.Wait(0.5);
    };
    select(12);
    // Digit 12 is the letter C, which stands on the second page.
    EXPECT_EQ(Shown(stage), "ABCDEFG");
    select(3);
    EXPECT_EQ(Shown(stage), "123456789");

    // With its nine digits complete the first page has no open key left, so the panel moves on by
    // itself and counts one active page.
    for (int value = 1; value <= 9; ++value) Complete(stage, value);
    stage.Wait(1.2);
    EXPECT_EQ(Shown(stage), "ABCDEFG");
    EXPECT_EQ(stage.panel->ActivePagesCount(), 1);
    // Nothing leads back.
    EXPECT_FALSE(stage.panel->PagesView().IsEnabled());
    select(3);
    // The selected 3 belongs to the finished page, and the panel stays where open digits are.
    EXPECT_EQ(Shown(stage), "ABCDEFG");

    stage.context->Stopped();
    // The restart happens while the level is stopped. Initializing afterwards makes the panel
    // count its pages from the emptied grid.
    stage.playing.level->Restart();
    stage.context->Initialized();
    EXPECT_TRUE(stage.panel->PagesView().IsEnabled()) << "but for a restart";
    select(3);
    EXPECT_EQ(Shown(stage), "123456789");
}

TEST(NumberPanel, ATapReachesTheKeyUnderIt) {
    PanelStage stage("nine");
    stage.TapKey(4);
    EXPECT_EQ(stage.TakeHeardOfKeys(), "4down 4up 4click 4exit ");
    // A finger may slip, but a player who slides to another key has changed his mind.
    stage.Press(4);
    stage.ReleaseAt(stage.PlaceOf(4) + Vector2{0, 20});
    EXPECT_EQ(stage.TakeHeardOfKeys(), "4down 4up 4click 4exit ");
    stage.Press(4);
    stage.MoveTo(stage.PlaceOf(5));
    stage.ReleaseAt(stage.PlaceOf(5));
    // The finger went down on 4, so 4 gets the drag, the up and the end, though the finger is over
    // 5 by then. There is no click, hence no digit, and 5 hears just the exit.
    EXPECT_EQ(stage.TakeHeardOfKeys(), "4down 4exit 4begin 4drag 4up 4end 5exit ");
}

TEST(NumberPanel, TwoThumbsTypeAtOnce) {
    PanelStage stage("sixteen");
    using Kind = TouchEvent::Kind;
    // The last argument is the number of the finger. Finger 0 types 5 and then 6 while finger 1
    // rests on 7, and 7 gets its click when its own finger goes up.
    stage.Touch(Kind::Down, stage.PlaceOf(5), 0);
    stage.Touch(Kind::Down, stage.PlaceOf(7), 1);
    stage.Touch(Kind::Up, stage.PlaceOf(5), 0);
    stage.Touch(Kind::Down, stage.PlaceOf(6), 0);
    stage.Touch(Kind::Up, stage.PlaceOf(6), 0);
    stage.Touch(Kind::Up, stage.PlaceOf(7), 1);
    EXPECT_EQ(stage.TakeHeardOfKeys(),
              "5down 7down 5up 5click 5exit 6down 6up 6click 6exit 7up 7click 7exit ");

    stage.Touch(Kind::Down, stage.PlaceOf(5), 0);
    stage.Touch(Kind::Down, stage.PlaceOf(5), 1);
    stage.Touch(Kind::Up, stage.PlaceOf(5), 1);
    stage.Touch(Kind::Up, stage.PlaceOf(5), 0);
    // Both fingers report a down and an exit, but there is a single up and a single click, so the
    // digit is entered once.
    EXPECT_EQ(stage.TakeHeardOfKeys(), "5down 5down 5up 5click 5exit 5exit ")
        << "two fingertips on one key are one tap";

    // One turns the page while the other rests on a key.
    stage.Touch(Kind::Down, stage.PlaceOf(5), 0);
    stage.Touch(Kind::Down, stage.PlaceOf(9), 1);
    // From 9 to 6 the finger goes sideways, which turns the page instead of taking the digit 9.
    stage.Touch(Kind::Move, stage.PlaceOf(6), 1);
    stage.Touch(Kind::Up, stage.PlaceOf(6), 1);
    stage.TakeHeardOfKeys();
    stage.Wait(0.5);
    EXPECT_EQ(Shown(stage), "ABCDEFG");
    // The key under the resting finger gets its up when the page goes away. No click comes with
    // it, so the turn types nothing.
    EXPECT_EQ(stage.TakeHeardOfKeys(), "5up ");
    stage.Touch(Kind::Up, stage.PlaceOf(14), 0);
    // The key E now lies where 5 was. It was not pressed, so lifting the finger there gives an
    // exit and no click.
    EXPECT_EQ(stage.TakeHeardOfKeys(), "Eexit ");
}

TEST(NumberPanel, ADragSidewaysTurnsThePageAndAnyOtherTakesTheDigit) {
    PanelStage stage("sixteen");
    // Goes a fifth of the way first, so that the state of the panel can be read in the middle of
    // the drag. The result says whether the panel had stopped its automatic updates, which it does
    // while a digit is carried.
    const auto drag = [&](Vector2 way) {
        stage.Press(5);
        stage.MoveTo(stage.PlaceOf(5) + way * 0.2F);
        const bool isFrozen = !stage.panel->IsAutoUpdateEnabled();
        stage.MoveTo(stage.PlaceOf(5) + way);
        stage.ReleaseAt(stage.PlaceOf(5) + way);
        stage.Wait(0.5);
        return isFrozen;
    };
    // The angle decides: 150 up over 260 sideways is about 30 degrees and turns the page, while
    // 104 over 60 is about 60 degrees and takes the digit.
    EXPECT_FALSE(drag({-260, 150}));  // 30 degrees
    EXPECT_EQ(stage.TakeHeardOfKeys(), "5down 5exit 5up 4exit ");
    EXPECT_EQ(Shown(stage), "ABCDEFG");
    // The drag before has left the second page open, and key 5 is on the first.
    stage.panel->PagesView().SetPage(0);
    EXPECT_TRUE(drag({-60, 104}));  // 60 degrees
    EXPECT_EQ(stage.TakeHeardOfKeys(), "5down 5begin 5drag 5exit 5drag 5up 5end ");
    EXPECT_EQ(Shown(stage), "123456789");
    EXPECT_TRUE(stage.panel->IsAutoUpdateEnabled());
    stage.TapKey(5);
    EXPECT_EQ(stage.TakeHeardOfKeys(), "5down 5up 5click 5exit ");

    // Completes the second page, which leaves one page with open digits. A level drag then has
    // nowhere to turn to and takes the digit, as the begin event shows.
    for (int value = 10; value <= 16; ++value) Complete(stage, value);
    stage.Wait(1);
    drag({-260, 0});
    EXPECT_TRUE(stage.TakeHeardOfKeys().contains("5begin"));
}

TEST(NumberPanel, ADragThatWasCutOffDoesNotSpoilTheNextTaps) {
    PanelStage stage("nine");
    stage.Press(4);
    stage.MoveTo(stage.PlaceOf(4) + Vector2{0, 300});
    stage.panel->GetNode().SetActive(false);
    // The finger goes up while the panel is hidden, so the key cannot count on hearing the end of
    // its drag.
    stage.ReleaseAt(stage.PlaceOf(4) + Vector2{0, 300});
    stage.panel->GetNode().SetActive(true);
    stage.playing.state.Select(&model::FindOpenCell(stage.playing.Grid()), false, true);
    stage.Frame();
    stage.TakeHeardOfKeys();
    stage.TapKey(4);
    EXPECT_EQ(stage.TakeHeardOfKeys(), "4down 4up 4click 4exit ");
    // Digit 4 is stored as bit 8, that is 1 << 3.
    EXPECT_EQ(stage.playing.level->Selected()->SymbolInfo().currentSolution, 8);
    EXPECT_TRUE(stage.panel->IsAutoUpdateEnabled());
}

TEST(NumberPanel, HasAStripOnlyWhenSomethingStandsInIt) {
    PanelStage stage("nine");
    engine::Node& panel = stage.panel->GetNode();
    const engine::Node& strip = *panel.FindNode("strip");
    EXPECT_FALSE(strip.IsActiveInItself());
    panel.FindNode("fast_input")->SetActive(true);
    stage.Frame();
    EXPECT_FALSE(strip.IsActiveInItself());  // the strip checks only when the panel appears
    // Switching the panel off and on makes it appear anew, which is when the strip looks for
    // something standing in it.
    panel.SetActive(false);
    panel.SetActive(true);
    stage.Frame();
    EXPECT_TRUE(strip.IsActiveInItself());
}

TEST(HidingElement, FadesBackFromWhereItIsAndTakesTouchesAtOnce) {
    ui::KitStage stage;
    EnterGameClasses();
    engine::Node& block =
        stage.Make("<node id='block'><CanvasGroup/><HidingElement _canvasGroup='#block'/></node>");
    auto& element = *block.Find<HidingElement>();
    const auto& group = *block.Find<engine::CanvasGroup>();
    element.Hide(0.4);
    stage.Wait(0.1);
    // Despite the name this is whatever is left after 0.1 of the 0.4 seconds. The test needs it
    // just as a lower bound for the way back.
    const float half = group.Alpha();
    EXPECT_LT(half, 1);
    EXPECT_FALSE(group.BlocksHits());
    element.Show(0.4);
    stage.Frame();
    EXPECT_GE(group.Alpha(), half);
    EXPECT_LT(group.Alpha(), 1);
    // Touches return with the start of the fade, long before the element is opaque. Hiding takes
    // them away just as early.
    EXPECT_TRUE(group.BlocksHits());
    // Interrupts the show that is still running. The wait is longer than its 0.4 seconds, so a
    // show that went on would bring the alpha back up.
    element.Hide(0);
    stage.Wait(0.5);
    EXPECT_EQ(group.Alpha(), 0);
}

}  // namespace
}  // namespace game
