#include <gtest/gtest.h>
#include <sstream>

#include "ActivityStage.h"
#include "engine/base/Log.h"

namespace ui {
namespace {

using RecordedScreen = Recording<SelfControlledScreen>;

// A script consists of words: "A" opens the screen A as its class says, "A!new", "A!top", "A!pop" in another
// way; "A!now" at once; "<" goes back; "." lets all movements end; "~" lets half a movement pass.
class Screens : public ActivityStage {
public:
    Screens() : ActivityStage({"A", "B", "C", "Home"}) {
        EnterActivity<A>();
        EnterActivity<B>();
        EnterActivity<C>();
        EnterActivity<Home>();
        RecordedScreen::log.clear();
        RecordedScreen::refusing.clear();
        RecordedScreen::inside = nullptr;
    }

    std::string Do(const std::string& words) {
        std::istringstream stream(words);
        for (std::string word; stream >> word;) {
            if (word == "<") {
                screens->Back();
            } else if (word == ".") {
                Wait(0.3);
            } else if (word == "~") {
                Wait(0.05);
            } else {
                Open(word);
            }
        }
        return RecordedScreen::TakeLog();
    }

private:
    void Open(const std::string& word) {
        const std::size_t mark = word.find('!');
        const std::string way = mark == std::string::npos ? "" : word.substr(mark + 1);
        ScreenOpenOptions options{.Immediate = way == "now"};
        if (way == "new") options.LaunchMode = ScreenLaunchMode::PushNew;
        if (way == "top") options.LaunchMode = ScreenLaunchMode::SingleTop;
        if (way == "pop") options.LaunchMode = ScreenLaunchMode::PopTo;
        screens->Open(ActivityType::Named(word.substr(0, mark)), nullptr, options);
    }
};

struct Case {
    const char* what;
    const char* before;
    const char* words;
    const char* hooks;
};

TEST(ScreensManagerTest, CallsTheHooksInOrder) {
    const Case cases[] = {
        {"a new screen covers the old one", "A .", "B .",
         "B.data B.created A.willHide B.willShow A.hidden B.shown"},
        {"one that is on top only takes the data", "A . B .", "B . B!pop . B!top .", "B.data B.data B.data"},
        {"but a second one can be wanted", "A .", "A!new .",
         "A.data A.created A.willHide A.willShow A.hidden A.shown"},
        {"one below is used again", "A . B .", "A .", "A.data B.willHide A.willShow B.hidden A.shown"},
        {"and stays when one comes back from it", "A . B . A .", "< .",
         "B.returning A.willHide B.willShow A.hidden B.shown"},
        {"or is made anew", "A . B .", "A!top .", "A.data A.created B.willHide A.willShow B.hidden A.shown"},
        {"back", "A . B .", "< .", "A.returning B.willHide A.willShow B.hidden A.shown B.dispose"},
        {"back from the last one", "A .", "< .",
         "Home.data Home.created A.willHide Home.willShow A.hidden Home.shown A.dispose"},
        {"the way back to an open screen takes away all above it", "Home . A . B .", "Home .",
         "A.dispose Home.returning B.willHide Home.willShow B.hidden Home.shown B.dispose"},
        {"or everything", "A . B . C .", "Home .",
         "B.dispose A.dispose Home.data Home.created C.willHide Home.willShow C.hidden Home.shown C.dispose"},
        {"at once", "A .", "Home!now",
         "Home.data Home.created A.willHide Home.willShow A.hidden Home.shown A.dispose"},
    };
    for (const Case& test : cases) {
        SCOPED_TRACE(test.what);
        Screens stage;
        stage.screens->SetDefaultScreenType(ActivityType::Of<Home>());
        stage.Do(test.before);
        EXPECT_EQ(stage.Do(test.words), test.hooks);
        EXPECT_FALSE(stage.block->IsEnable());
        EXPECT_TRUE(stage.screens->CurrentScreen());
    }
}

TEST(ScreensManagerTest, TransitionsOverlap) {
    const Case cases[] = {
        {"back while the new screen still comes", "A .", "B ~ < .",
         "B.data B.created A.willHide B.willShow A.returning B.willHide A.willShow B.hidden A.shown "
         "B.dispose"},
        {"forth while the old one still goes", "A . B .", "< ~ B .",
         "A.returning B.willHide A.willShow B.data B.created A.willHide B.willShow B.hidden B.dispose "
         "A.hidden "
         "B.shown"},
        {"three in a row", "A .", "B ~ C .",
         "B.data B.created A.willHide B.willShow C.data C.created B.willHide C.willShow A.hidden B.hidden "
         "C.shown"},
        {"a screen leaves for good while it hides", "A .", "B ~ Home .",
         "B.data B.created A.willHide B.willShow A.hidden A.dispose Home.data Home.created B.willHide "
         "Home.willShow B.hidden Home.shown B.dispose"},
    };
    for (const Case& test : cases) {
        SCOPED_TRACE(test.what);
        Screens stage;
        stage.Do(test.before);
        EXPECT_EQ(stage.Do(test.words), test.hooks);
        EXPECT_FALSE(stage.block->IsEnable());
        const auto* top = dynamic_cast<engine::Component*>(stage.screens->CurrentScreen());
        ASSERT_TRUE(top);
        int visible = 0;
        for (const char* name : {"A", "B", "C", "Home"}) visible += stage.IsVisible(name);
        EXPECT_EQ(visible, 1);
        EXPECT_TRUE(top->IsActive());
    }
}

TEST(ScreensManagerTest, AHookMayOpenTheNextScreen) {
    Screens stage;
    stage.Do("A .");
    RecordedScreen::inside = [&](const std::string& hook) {
        if (hook == "B.shown") stage.screens->Open<A>();
    };
    EXPECT_EQ(stage.Do("B . ."),
              "B.data B.created A.willHide B.willShow A.hidden B.shown A.data B.willHide A.willShow B.hidden "
              "A.shown");
    EXPECT_TRUE(stage.IsVisible("A"));
    EXPECT_FALSE(stage.IsVisible("B"));
}

TEST(ScreensManagerTest, AScreenCanVanishInTheMiddleOfItsMovement) {
    Screens stage;
    stage.Do("A . B ~");
    stage.world.FindNode("B")->Destroy();
    EXPECT_EQ(stage.Do("."), "A.hidden");
    EXPECT_FALSE(stage.block->IsEnable());
    EXPECT_EQ(stage.Do("< ."), "A.returning A.willShow A.shown");
    EXPECT_TRUE(stage.IsVisible("A"));
}

TEST(ScreensManagerTest, ScreensMayRefuse) {
    Screens stage;
    stage.Do("A . B . C .");
    RecordedScreen::refusing = {"B"};
    EXPECT_EQ(stage.Do("B ."), "");
    EXPECT_EQ(stage.Do("< ."), "B.dispose A.returning C.willHide A.willShow C.hidden A.shown C.dispose");
    RecordedScreen::refusing = {"Home"};
    EXPECT_EQ(stage.Do("Home ."), "");
    EXPECT_TRUE(stage.screens->IsInStack<A>());
}

// What was on the screen stays there, and the player can go on.
TEST(ScreensManagerTest, AScreenThatFailsLeavesNothingBehind) {
    Screens stage;
    stage.Do("A .");
    RecordedScreen::inside = [](const std::string& hook) {
        if (hook == "Home.created" || hook == "B.shown") throw std::runtime_error("no");
    };
    const engine::LogCapture log;
    EXPECT_EQ(stage.Do("Home ."), "Home.data Home.created");
    EXPECT_TRUE(log.Has("no"));
    EXPECT_FALSE(stage.IsVisible("Home"));
    EXPECT_TRUE(stage.screens->IsInStack<A>());
    stage.Do("B .");
    EXPECT_FALSE(stage.block->IsEnable());
}

}  // namespace
}  // namespace ui
