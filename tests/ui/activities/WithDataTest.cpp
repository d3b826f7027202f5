/*
 * Drives dialogs and screens that take typed data through an ActivityStage, and checks when they
 * open and when the things they own end. The fixture enters the four activity types, the tests
 * open them through dialogs and screens, and a Wait lets the stage move on before results are
 * read. ShelfScreen writes its callbacks to a log, so one string shows both their order and their
 * number.
 */
#include <gtest/gtest.h>

#include "ActivityStage.h"
#include "engine/base/Guarded.h"
#include "engine/base/Log.h"
#include "engine/tween/Tween.h"
#include "ui/activities/Ask.h"
#include "ui/activities/WithData.h"

namespace ui {
namespace {

struct QuizData final : DialogData {
    std::function<void(int)> Answered;
    int Number = 0;
};
struct NoteData final : DialogData {
    static constexpr bool IsOptional = true;
};
struct ShelfData final : ScreenData {
    int Number = 0;
};

struct QuizDialog final : DialogWith<QuizData> {
    void Answer() { Data().Answered(Data().Number); }
};
struct NoteDialog final : DialogWith<NoteData> {};

// A screen that starts one of each kind of thing that it can own while it is shown.
struct ShelfScreen final : ScreenWith<ShelfData> {
    void OnData() override { log += "data" + std::to_string(Data().Number) + " "; }
    void OnReturn() override { log += "return" + std::to_string(Data().Number) + " "; }
    // Both are tied to the current showing and nothing here undoes them. Each new showing
    // subscribes again, so an old subscription that survived would log "rung " twice for one
    // Raise.
    void OnWillShow() override {
        rung.Subscribe(Showing(), [this] { log += "rung "; });
        tween = engine::Animate(Showing(), 0.0F, 1.0F, 100, [](float) {});
    }
    engine::Task<> Block(IInputBlock& block) {
        // The scope lives in the coroutine frame. The delay is far longer than the waits in these
        // tests, so the block is lifted only when the owner of the task ends and destroys the
        // frame.
        const InputBlockScope blocked(block);
        co_await engine::Delay(100);
    }

    engine::Event<> rung;
    engine::Tween tween;
    std::string log;
};
struct CoverScreen final : SelfControlledScreen {};

struct TypedActivities : testing::Test, ActivityStage {
    TypedActivities() : ActivityStage({"QuizDialog", "NoteDialog", "ShelfScreen", "CoverScreen"}) {
        EnterActivity<QuizDialog>();
        EnterActivity<NoteDialog>();
        EnterActivity<ShelfScreen>();
        EnterActivity<CoverScreen>();
    }

    ShelfScreen& OpenShelf(int number) {
        const auto data = std::make_shared<ShelfData>();
        data->Number = number;
        screens->Open<ShelfScreen>(data);
        Wait(0.3);
        return dynamic_cast<ShelfScreen&>(*screens->CurrentScreen());
    }
    // The result is written only after Ask is done, so it must outlive the task and stays
    // unchanged while the dialog waits. An empty optional becomes "none".
    engine::Task<> AskQuiz(std::string& result) {
        QuizData data;
        data.Number = 7;
        const std::optional<int> answer = co_await Ask<QuizDialog>(*dialogs, &QuizData::Answered, data);
        result = answer ? std::to_string(*answer) : "none";
    }
};

TEST_F(TypedActivities, WrongOrMissingDataIsLoggedAndOpensNothing) {
    const engine::LogCapture log;
    dialogs->Open<QuizDialog>();
    dialogs->Open<QuizDialog>(NoteData());
    // Optional data may be left out, but data of another type is still an error. This is the third
    // of the four errors counted below.
    dialogs->Open<NoteDialog>(QuizData());
    screens->Open<ShelfScreen>();
    EXPECT_FALSE(dialogs->IsAnyOpened());
    EXPECT_EQ(screens->CurrentScreen(), nullptr);
    EXPECT_TRUE(log.Has("QuizData but was given no data"));

    dialogs->Open<NoteDialog>();
    EXPECT_TRUE(dialogs->IsOpened<NoteDialog>()) << "its data is optional";
    EXPECT_EQ(log.Count(engine::LogKind::Error), 4);
}

TEST_F(TypedActivities, AShowingEndsWithAllItOwnsAndAScreenThatReturnsHasANewOne) {
    ShelfScreen& shelf = OpenShelf(1);
    shelf.Showing()->Start(shelf.Block(*block));
    EXPECT_TRUE(block->IsEnable());
    EXPECT_TRUE(shelf.tween.IsActive());

    screens->Open<CoverScreen>();
    shelf.rung.Raise();
    Wait(0.3);
    // This showing has already ended, so a task started on it must not take the block.
    shelf.Showing()->Start(shelf.Block(*block));
    EXPECT_FALSE(block->IsEnable());
    EXPECT_FALSE(shelf.tween.IsActive());

    screens->Back();
    Wait(0.3);
    shelf.rung.Raise();
    // The same screen object is opened again, which is why "data2 " lands in the log of shelf.
    OpenShelf(2).rung.Raise();
    EXPECT_EQ(shelf.log, "data1 return1 rung data2 rung ");
}

TEST_F(TypedActivities, AShowingAndAGuardedCallbackEndWithTheirActivity) {
    ShelfScreen& shelf = OpenShelf(1);
    shelf.Showing()->Start(shelf.Block(*block));
    const auto twice = engine::Guarded(&shelf, [](int number) { return 2 * number; });
    EXPECT_EQ(twice(4), 8);
    shelf.EndLifetime();
    EXPECT_FALSE(block->IsEnable());
    // Once the lifetime is over the lambda is skipped and the caller gets 0, not 8.
    EXPECT_EQ(twice(4), 0);
}

TEST_F(TypedActivities, AskEndsWithTheAnswerOrWithTheDialog) {
    std::string result;
    engine::Owner asker;
    asker.Start(AskQuiz(result));
    Wait(0.3);
    EXPECT_EQ(result, "");
    dynamic_cast<QuizDialog&>(*dialogs->Current()).Answer();
    Wait(0.1);
    EXPECT_EQ(result, "7");

    dialogs->Clear();
    asker.Start(AskQuiz(result));
    // The dialog goes before anyone can answer. The "7" left from the first round shows that
    // "none" was really written.
    dialogs->Clear();
    Wait(0.3);
    EXPECT_EQ(result, "none");
}

}  // namespace
}  // namespace ui
