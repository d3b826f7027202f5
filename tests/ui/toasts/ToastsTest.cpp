/*
 * Tests the toast queue with real views and a clock moved by hand. Toasts made by the fixture
 * write "+name" when they show and "-name" when they hide, so one string gives the order of
 * events. Insertion policies decide where a new toast goes, and a player view then runs it until
 * time, a touch, a removal or the loss of its parent ends it.
 */
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "engine/base/Log.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Label.h"
#include "ui/activities/UILayer.h"
#include "ui/toasts/BannerToastPlayer.h"
#include "ui/toasts/BubbleToastView.h"
#include "ui/toasts/InfoToasts.h"

namespace ui {
namespace {

using namespace engine;

struct ToastsTest : testing::Test {
    core::ProjectStage stage;
    IToastsManager& toasts = stage.Get<IToastsManager>();
    std::string log;

    ToastPtr Text(const std::string& text) {
        return TextToastData::CreateToast(
            text, [this, text] { log += "+" + text; }, [this, text] { log += "-" + text; });
    }
    ToastPtr Info(InfoType type, const std::string& name) {
        return InfoToastData::CreateToast(
            type, [this, name] { log += "+" + name; }, [this, name] { log += "-" + name; });
    }
    // Empties the log as well, so each check sees only what happened since the one before.
    std::string LogAfter(double seconds) {
        stage.Wait(seconds);
        return std::exchange(log, {});
    }
    // Takes the first child of the toast root, so it may be called only while a banner is there.
    Node& View() { return stage.Get<IUIRootProvider>().ToastRoot().Child(0); }
};

// A short text stays for 2.5 seconds and moves for 0.3 before and after.
constexpr double WholeToast = 3.3;

TEST_F(ToastsTest, AreShownOneByOne) {
    auto& policies = stage.Get<IToastInsertionPolicyProvider>();
    // The policy puts "D" at the front of the queue. It comes before B, which was there earlier,
    // but does not interrupt A. The cast to a reference throws for other data, so only text toasts
    // may be queued here.
    policies.Add([&](const Toast& toast,
                     IToastsManager&) { return dynamic_cast<const TextToastData&>(*toast.Data).Text == "D"; },
                 InsertFirstToastInsertionPolicy::Instance());
    const ToastPtr taken = Text("C");
    toasts.Enqueue(Text("A"));
    toasts.Enqueue(Text("B"));
    toasts.Enqueue(taken);
    toasts.Enqueue(Text("D"));
    toasts.Enqueue(nullptr);
    // C is taken out while it waits, so it logs neither a show nor a hide.
    toasts.Remove(taken);
    EXPECT_EQ(View().FindDown<Label>()->GetText(), "A");
    EXPECT_EQ(LogAfter(WholeToast), "+A-A+D");
    toasts.Remove(toasts.CurrentToast());
    EXPECT_EQ(LogAfter(0.5), "-D+B") << "one that is shown goes early";
    toasts.Enqueue(Text("E"));
    // Clear hides B, which is shown, and drops E, which never appears in the log.
    toasts.Clear();
    EXPECT_EQ(LogAfter(10), "-B");
    EXPECT_EQ(toasts.CurrentToast(), nullptr);
}

TEST_F(ToastsTest, AFailingOneDoesNotStopTheOthers) {
    const LogCapture errors;
    toasts.Enqueue(Toast::Of<ToastsTest>(nullptr));
    // The bubble view gets the data of a plain text toast. It is refused with an error, and the
    // queue moves on to A.
    toasts.Enqueue(Toast::Of<TextBubbleToastView>(std::make_shared<TextToastData>()));
    toasts.Enqueue(Text("A"));
    EXPECT_EQ(LogAfter(1), "+A");
    EXPECT_TRUE(errors.Has("Invalid toast data"));
}

TEST_F(ToastsTest, TheNewestReasonReplacesOlderOnes) {
    // The result is not used. Asking for the policy is enough to have it created and take part.
    stage.Get<InfoToastInsertionPolicy>();
    toasts.Enqueue(Info(InfoType::UnavailableInternet, "offline"));
    toasts.Enqueue(Info(InfoType::UnavailableInternet, "again"));
    toasts.Enqueue(Text("A"));
    // "again" has the same reason as the toast on show and is dropped. A different reason, as with
    // the ads below, ends the current one and goes ahead of A.
    EXPECT_EQ(LogAfter(1), "+offline");
    toasts.Enqueue(Info(InfoType::UnavailableAds, "ads"));
    EXPECT_EQ(LogAfter(1), "-offline+ads");
    EXPECT_EQ(LogAfter(6), "-ads+A") << "the longer sentence also stays longer";
}

TEST_F(ToastsTest, ABannerCanBeFlickedAway) {
    toasts.Enqueue(Text("A"));
    stage.Wait(1);
    auto& player = *View().Find<BannerToastPlayer>();
    // Drag distances are given in canvas units, but the events carry screen pixels.
    const float pixels = stage.application.GetScreen().CanvasScale();
    const auto drag = [&](float distance) {
        player.OnBeginDrag({});
        player.OnDrag({.delta = {0, distance * pixels}});
        player.OnEndDrag({});
    };
    // 30 units are too few to dismiss it. After 1 + 2.6 seconds the usual 3.1 are over, yet A
    // still stands because letting go restarts its wait. 60 units are enough.
    drag(30);
    EXPECT_EQ(LogAfter(2.6), "+A") << "it waits anew";
    drag(60);
    EXPECT_EQ(LogAfter(0.5), "-A");
}

TEST_F(ToastsTest, ABubbleGoesWithATouchOrWithWhatItHangsOn) {
    Node& screen = Node::Create("screen");
    screen.Add<Canvas>();
    const auto show = [&] {
        auto data = std::make_shared<TextBubbleToastData>();
        data->Text = "Look here";
        data->Parent = &screen;
        data->OnHide = [this] { log += "gone"; };
        toasts.Enqueue(Toast::Of<TextBubbleToastView>(data));
    };
    const auto touch = [&] {
        // The first finger rests at the edge of the screen.
        stage.application.GetInput().Add(TouchEvent{.kind = TouchEvent::Kind::Down, .finger = 1});
        stage.application.GetInput().Add(TouchEvent{.kind = TouchEvent::Kind::Up, .finger = 1});
    };
    show();
    touch();
    EXPECT_EQ(LogAfter(1), "") << "while it appears it cannot be skipped";
    EXPECT_EQ(screen.FindDown<Label>()->GetText(), "Look here");
    touch();
    EXPECT_EQ(LogAfter(0.5), "gone");
    // The bubble's view was a child of the screen and has to be gone from it too.
    EXPECT_EQ(screen.ChildCount(), 0);
    show();
    stage.Wait(1);
    screen.Destroy();
    EXPECT_EQ(LogAfter(0.1), "gone");
}

TEST_F(ToastsTest, ABubbleCanBeHiddenInTheFrameInWhichItsScreenHasGone) {
    auto data = std::make_shared<TextBubbleToastData>();
    data->Parent = &Node::Create("screen");
    data->OnHide = [this] { log += "gone"; };
    toasts.Enqueue(Toast::Of<TextBubbleToastView>(data));
    LogAfter(1);
    data->Parent->Destroy();
    // No frame passes between the two calls, so the view has lost its parent before it could
    // notice. OnHide must still run exactly once.
    toasts.Clear();
    EXPECT_EQ(LogAfter(0.1), "gone");
}

}  // namespace
}  // namespace ui
