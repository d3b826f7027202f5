/*
 * Checks the board's animations by starting them on a stage, letting a stretch of time pass and
 * reading the cells halfway and at the end. The stage's player owns the running tasks, and nothing
 * moves on until Wait draws frames. Most tests call Reveal first, so that the opening wave is over
 * before the animation they are about begins.
 */
#include <gtest/gtest.h>

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "game/board/BoardStage.h"

namespace game {
namespace {

using core::SoundType;
using engine::Color;

// This is the state of a cell that no animation touches: digit and notes fully opaque, and the
// ground with the default tint. Comparing the tint and not the colour keeps selection and theme
// colours out of it.
bool LooksPlain(const CellView& cell) {
    return cell.BodyTextCanvasGroup().Alpha() == 1 && cell.NoteContainerCanvasGroup().Alpha() == 1 &&
           cell.BackgroundImage().Tint() == Color();
}

TEST(BoardAnimations, AWaveRevealsTheBoardFromItsFirstCell) {
    BoardStage stage("nine");
    stage.player.Start(stage.Controller().StartAnimation());
    // By now the wave must have reached cell 0 but not cell 80, the last of the 81, so both sides
    // of it can be seen at once.
    stage.Wait(0.2);
    const CellView& first = stage.Cell(0);
    const CellView& last = stage.Cell(80);
    EXPECT_EQ(first.BodyTextCanvasGroup().Alpha(), 1);
    EXPECT_NE(first.BackgroundImage().Tint(), Color());
    EXPECT_EQ(last.BodyTextCanvasGroup().Alpha(), 0);
    // The game goes on drawing below the wave.
    const Color tint = first.BackgroundImage().Tint();
    stage.playing.state.RunUpdateStateEvent();
    EXPECT_EQ(first.BackgroundImage().Tint(), tint);

    // The wave must also clean up after itself, so each of the cells is checked once it has
    // passed.
    stage.Wait(1);
    for (int i = 0; i < 81; ++i) EXPECT_TRUE(LooksPlain(stage.Cell(i))) << i;
}

TEST(BoardAnimations, InTheDarkAWaveDoesNotMakeTheChosenCellGlare) {
    BoardStage stage("nine");
    stage.scope.Resolve<ui::IThemesManager>().ChangeTheme("dark");
    stage.playing.state.Select(&stage.Data(0), false, true);
    stage.player.Start(stage.Controller().StartAnimation());
    const engine::Graphic& ground = stage.Cell(0).BackgroundImage();
    for (int i = 0; i < 10; ++i) {
        stage.Wait(0.05);
        // What is seen is the ground's colour multiplied by its tint, so neither alone would tell.
        // Ten samples 0.05 seconds apart follow the first half second of the wave.
        EXPECT_LT((ground.GetColor() * ground.Tint()).g, 0.6F) << i;
    }
}

TEST(BoardAnimations, AWaveLeavesNothingOnTheNextLevel) {
    BoardStage stage("nine");
    stage.player.Start(stage.Controller().StartAnimation());
    stage.Wait(0.2);
    // Builds the board again while the wave is still under way. The first check finds marks left
    // on the cells, the second, after more frames, finds a wave that goes on painting them.
    stage.board->Build(*stage.context);
    for (int i = 0; i < 81; ++i) EXPECT_TRUE(LooksPlain(stage.Cell(i))) << i;
    stage.Wait(0.2);
    for (int i = 0; i < 81; ++i) EXPECT_TRUE(LooksPlain(stage.Cell(i))) << i;
}

TEST(BoardAnimations, OnlyWhatADigitCompletesIsHighlighted) {
    BoardStage stage("nine");
    stage.Reveal();
    stage.playing.audio.sounds.clear();
    // Enters the right digit, plays its animation and returns the indices of the cells that are
    // tinted after 0.15 seconds. The sounds of the entry are dropped first, so that those left
    // belong to the animation, and the last wait lets it finish before the next call.
    const auto enter = [&](int index) {
        stage.EnterRight(index);
        stage.playing.audio.sounds.clear();
        stage.player.Start(stage.Controller().CorrectSolutionAnimation(stage.Data(index)));
        stage.Wait(0.15);
        std::string tinted;
        for (int i = 0; i < 81; ++i) {
            if (!LooksPlain(stage.Cell(i))) tinted += std::to_string(i) + " ";
        }
        stage.Wait(1);
        return tinted;
    };
    // In the last row but one, 3 cells are open: 54 is given, 59 and 62 are not.
    EXPECT_EQ(enter(59), "");
    EXPECT_TRUE(stage.playing.audio.sounds.empty());
    EXPECT_EQ(enter(62), "58 59 60 61 ");  // as far as the ripple has come
    EXPECT_EQ(stage.playing.audio.sounds, std::vector{SoundType::SfxMatchFx});
}

TEST(BoardAnimations, AShakenDigitComesBackToItsPlace) {
    BoardStage stage("nine");
    stage.Reveal();
    const engine::Node& digit = stage.Cell(0).BodyTextCanvasGroup().GetNode();
    // Read before the first shake. Each later shake starts while the one before it still holds the
    // digit aside, so taking the place of that moment for its home would leave the digit off by
    // the end.
    const engine::Vector2 place = digit.AnchoredPosition();
    for (int i = 0; i < 3; ++i) {
        stage.player.Start(stage.Controller().WrongSolutionAnimation(stage.Data(0)));
        stage.Wait(0.1);
        EXPECT_NE(digit.AnchoredPosition().x, place.x);
        EXPECT_EQ(digit.AnchoredPosition().y, place.y);
    }
    stage.Wait(0.5);
    EXPECT_EQ(digit.AnchoredPosition(), place);
}

TEST(BoardAnimations, EffectsGoBackToTheirPools) {
    BoardStage stage("nine");
    stage.Reveal();
    // Counts the active effects of one kind below the board. The argument only carries the type,
    // which is why null pointers are passed.
    const auto shown = [&](auto* kind) {
        return stage.board->GetNode()
            .FindAllDown<std::remove_pointer_t<decltype(kind)>>(engine::Node::Among::Active)
            .size();
    };
    stage.playing.state.Select(&stage.Data(3), true, true);  // a given 5
    const auto fives =
        static_cast<std::size_t>(std::ranges::count_if(stage.playing.Grid().Cells(), [](const auto& cell) {
            // A digit is stored as one bit, digit n as 1 << (n - 1), so 1 << 4 is a 5.
            return cell.SymbolInfo().currentSolution == 1 << 4;
        }));
    // Repeats the round so that effects given back by one round are used again in the next; the
    // counts have to be the same each time.
    for (int i = 0; i < 3; ++i) {
        stage.Controller().Outline(stage.Data(3));
        bool isOver = false;
        // The coroutine takes all it needs as parameters, because these live in its frame.
        // Captures would live in the lambda, a temporary that is gone at the end of this statement
        // while the coroutine is still waiting.
        stage.player.Start(
            [](IGridController& controller, model::LevelCell& cell, bool& over) -> engine::Task<> {
                co_await controller.CollectAnimation(cell);
                over = true;
            }(stage.Controller(), stage.Data(3), isOver));
        stage.Wait(0.1);
        EXPECT_FALSE(isOver);  // the wave of a win waits for the marks
        EXPECT_EQ(shown(static_cast<ItemOutline*>(nullptr)), fives);
        EXPECT_EQ(shown(static_cast<ItemCheckMark*>(nullptr)), 9U);
        stage.Wait(1);
        EXPECT_TRUE(isOver);
        EXPECT_EQ(shown(static_cast<ItemOutline*>(nullptr)) + shown(static_cast<ItemCheckMark*>(nullptr)),
                  0U);
    }
}

TEST(BoardAnimations, TheLevelsEndIsOneWaveOverAllGrids) {
    BoardStage stage("two");
    stage.Reveal();
    bool isOver = false;
    stage.player.Start([](IGridController& controller, model::LevelCell& cell, bool& over) -> engine::Task<> {
        co_await controller.WinAnimation(&cell);
        over = true;
    }(stage.Controller(), stage.Data(0), isOver));
    // The wave starts from cell 0 of the first grid and must not have come to the last cell of the
    // second one yet.
    stage.Wait(0.2);
    EXPECT_FALSE(LooksPlain(stage.Cell(0, 0)));
    EXPECT_TRUE(LooksPlain(stage.Cell(80, 1)));
    EXPECT_FALSE(isOver);
    stage.Wait(2);
    EXPECT_TRUE(isOver);
    EXPECT_TRUE(LooksPlain(stage.Cell(80, 1)));

    // A level that has left the screen has no effects to wait for.
    for (IGameService* service : stage.scope.ResolveAll<IGameService>()) service->Disable(*stage.context);
    isOver = false;
    // No frame is drawn between this start and the check below, so both awaits have to finish at
    // once for the flag to be set.
    stage.player.Start([](IGridController& controller, bool& over) -> engine::Task<> {
        co_await controller.StartAnimation();
        co_await controller.WaitForAnimationsCompletion();
        over = true;
    }(stage.Controller(), isOver));
    EXPECT_TRUE(isOver);
}

}  // namespace
}  // namespace game
