#include <gtest/gtest.h>
#include <sstream>

#include "ActivityStage.h"
#include "engine/base/Log.h"

namespace ui {
namespace {

using Recorded = Recording<SelfControlledDialog>;
class D final : public Recorded {};
class E final : public Recorded {};
class F final : public Recorded {
public:
    bool Back() override { return true; }
};

// A script consists of words: "D" opens the dialog D, "D+" also a second time, "D50" with this sorting order;
// "-" closes the topmost one, "-D" that of the class, "--" all; "<" goes back; "." lets all movements end,
// "~" half a movement.
class Dialogs : public ActivityStage {
public:
    Dialogs() : ActivityStage({"D", "E", "F"}) {
        EnterActivity<D>();
        EnterActivity<E>();
        EnterActivity<F>();
        Recorded::log.clear();
        Recorded::refusing.clear();
        Recorded::inside = nullptr;
    }

    std::string Do(const std::string& words) {
        std::istringstream stream(words);
        for (std::string word; stream >> word;) Do1(word);
        return Recorded::TakeLog();
    }
    std::string Orders() {
        std::string orders;
        for (engine::Node* root : world.Roots()) {
            for (const auto* view : root->FindAllDown<Recorded>(engine::Node::Among::Active)) {
                orders += view->Name() + std::to_string(view->GetSortingOrder()) + " ";
            }
        }
        return orders;
    }

private:
    void Do1(const std::string& word) {
        if (word == "-") {
            dialogs->CloseCurrent();
        } else if (word == "--") {
            dialogs->Clear();
        } else if (word == "<") {
            dialogs->Back();
        } else if (word == ".") {
            Wait(0.3);
        } else if (word == "~") {
            Wait(0.05);
        } else if (word[0] == '-') {
            dialogs->Close(ActivityType::Named(word.substr(1)));
        } else {
            DialogOpenOptions options{.AllowDuplicates = word.ends_with("+")};
            if (word.size() > 1 && word != "D+") options.SortingOrder = std::stoi(word.substr(1));
            dialogs->Open(ActivityType::Named(word.substr(0, 1)), nullptr, options);
        }
    }
};

TEST(DialogsManagerTest, CallsTheHooksInOrder) {
    const struct {
        const char* what;
        const char* before;
        const char* words;
        const char* hooks;
        int open;
    } cases[] = {
        {"open", "", "D .", "D.data D.created D.willShow D.shown", 1},
        {"close", "D .", "- .", "D.willHide D.hidden D.dispose", 0},
        {"no second one of a class", "D .", "D .", "", 1},
        {"unless it is wanted", "D .", "D+ .", "D.data D.created D.willShow D.shown", 2},
        {"one that closes is no hindrance", "D .", "- D .",
         "D.willHide D.data D.created D.willShow D.hidden D.dispose D.shown", 1},
        {"one that closes while it comes was never shown", "", "D ~ - .",
         "D.data D.created D.willShow D.willHide D.hidden D.dispose", 0},
        {"back closes the topmost", "D . E .", "< .", "E.willHide E.hidden E.dispose", 1},
        {"unless that has an answer of its own", "D . F .", "< .", "", 2},
        {"all at once", "D . E .", "-- .", "D.willHide E.willHide D.hidden D.dispose E.hidden E.dispose", 0},
        {"of a class", "D . E .", "-D -F .", "D.willHide D.hidden D.dispose", 1},
    };
    for (const auto& test : cases) {
        SCOPED_TRACE(test.what);
        Dialogs stage;
        stage.Do(test.before);
        EXPECT_EQ(stage.Do(test.words), test.hooks);
        EXPECT_EQ(stage.dialogs->OpenedCount(), test.open);
        EXPECT_FALSE(stage.block->IsEnable());
    }
}

TEST(DialogsManagerTest, EachIsDrawnAboveThoseBefore) {
    Dialogs stage;
    stage.Do("D E F50 D+");
    EXPECT_EQ(stage.Orders(), "D0 E1 F50 D2 ");
    stage.Do("-- . D7 E7 F");
    EXPECT_EQ(stage.Orders(), "D7 E7 F2 ");
}

TEST(DialogsManagerTest, OneThatFailsIsTakenAway) {
    Dialogs stage;
    Recorded::inside = [](const std::string& hook) {
        if (hook == "D.shown" || hook == "E.willHide") throw std::runtime_error("no");
    };
    const engine::LogCapture log;
    EXPECT_EQ(stage.Do("D . E . - ."),
              "D.data D.created D.willShow D.shown D.dispose E.data E.created E.willShow E.shown E.willHide "
              "E.dispose");
    EXPECT_EQ(log.Count(engine::LogKind::Exception), 2);
    EXPECT_FALSE(stage.block->IsEnable());
    EXPECT_EQ(stage.Orders(), "");
}

// The waiting task belongs to the test, not to the dialog.
TEST(DialogsManagerTest, TasksWaitForDialogs) {
    Dialogs stage;
    engine::Owner owner;
    std::string said;
    owner.Start([](IDialogsManager& dialogs, std::string& said) -> engine::Task<> {
        co_await dialogs.OpenAsync<D>();
        said += "shown ";
        co_await dialogs.WaitUntilClosed<D>();
        said += "closing";
    }(*stage.dialogs, said));
    stage.Do("~");
    EXPECT_EQ(said, "");
    stage.Do(".");
    EXPECT_EQ(said, "shown ");
    stage.dialogs->CloseCurrent();
    stage.Frame();
    EXPECT_EQ(said, "shown closing");
}

}  // namespace
}  // namespace ui
