/*
 * Drives a hidden Application frame by frame and checks what it tells its listeners. Calls such as
 * SetVisible or Quit take effect for listeners at the next frame, so the tests change the state,
 * run a frame and then take the log. Stopped clocks stand in for real time where a limit is
 * measured, and SDL events pushed by hand stand in for fingers and a mouse. The two short tests at
 * the end use Rest and StartOptions without an application.
 */
#include <SDL.h>
#include <gtest/gtest.h>
#include <thread>

#include "TempFolder.h"
#include "engine/app/Application.h"
#include "engine/app/SingleInstance.h"
#include "engine/app/WindowEvents.h"
#include "engine/async/Background.h"
#include "engine/async/Within.h"
#include "engine/base/Clock.h"
#include "engine/render/Window.h"

namespace engine {
namespace {

// Writes the application's events into one string in the order of their arrival, each followed by
// a space. It is an Owner because the subscriptions are made in its name.
struct LifecycleListener : Owner {
    explicit LifecycleListener(Application& application) {
        application.Paused.Subscribe(this, [this](bool is) { log += is ? "pause " : "resume "; });
        application.FocusChanged.Subscribe(this, [this](bool is) { log += is ? "focus " : "blur "; });
        application.Quitting.Subscribe(this, [this] { log += "quit "; });
        application.LinkOpened.Subscribe(this, [this](const std::string& link) { log += link + " "; });
    }
    // Empties the log as it reads it, so each check sees just what has happened since the one
    // before.
    std::string TakeLog() { return std::exchange(log, {}); }
    std::string log;
};

// The order of the members counts: the application takes the instance, and the listener subscribes
// to the application.
class ApplicationTest : public testing::Test {
protected:
    TempFolder folder;
    SingleInstance instance{folder / "."};
    Application application{{.isHidden = true}, RunFolder(folder / "."), instance};
    LifecycleListener listener{application};
};

TEST_F(ApplicationTest, TellsWhatHappensInOrderAtTheBeginningOfAFrame) {
    application.RunFrame(0);
    EXPECT_EQ(listener.TakeLog(), "");
    application.SetVisible(false);
    application.SetFocused(false);
    EXPECT_EQ(listener.TakeLog(), "");
    application.RunFrame(0);
    // Leaving is told from the inside out, focus before visibility, whatever the order of the
    // calls; coming back goes the other way.
    EXPECT_EQ(listener.TakeLog(), "blur pause ");
    application.SetVisible(true);
    application.RunFrame(0);
    EXPECT_EQ(listener.TakeLog(), "resume ");
    application.SetFocused(true);
    application.OpenLink("game://friend");
    application.RunFrame(0);
    EXPECT_EQ(listener.TakeLog(), "focus game://friend ");
    application.Quit();
    // Quitting is a request at first. The exit token is cancelled in the next frame, when the
    // listeners hear of it as well.
    EXPECT_FALSE(application.Frames().Exit().IsCancelled());
    application.RunFrame(0);
    EXPECT_EQ(listener.TakeLog(), "blur pause quit ");
    EXPECT_TRUE(application.Frames().Exit().IsCancelled());
}

TEST_F(ApplicationTest, UnderACoverTheGameIsPausedWhileFramesGoOn) {
    application.SetCovered(true);
    application.RunFrame(0.25);
    EXPECT_EQ(listener.TakeLog(), "blur pause ");
    EXPECT_FALSE(application.IsAsleep());
    // The frame of 0.25 seconds ran, but the game clock did not move; after the cover is gone, the
    // same step counts in full.
    EXPECT_EQ(application.Frames().Now(Clock::Game), 0);
    application.SetCovered(false);
    application.RunFrame(0.25);
    EXPECT_EQ(listener.TakeLog(), "resume focus ");
    EXPECT_EQ(application.Frames().Now(Clock::Game), 0.25);
}

TEST_F(ApplicationTest, ALimitStandsStillWhileThePlayerIsAway) {
    StopClocks(0);
    const CancellationToken limit = Within(10);
    // Moves the clock first and then runs a frame, in which the application and the limit can
    // notice the change.
    const auto wait = [&](double seconds) {
        AdvanceStoppedClocks(seconds);
        application.RunFrame(0);
        return limit.IsCancelled();
    };
    EXPECT_FALSE(wait(9));
    application.SetVisible(false);
    // `wait(0)` runs the frame that makes the absence known, and only then do the 40 seconds pass.
    // The operands of || are evaluated from left to right, so the order holds.
    EXPECT_FALSE(wait(0) || wait(40));
    {
        const PlayerAway elsewhere;
        application.SetVisible(true);
        EXPECT_FALSE(wait(0) || wait(40)) << "he has left for two reasons, and only one is over";
    }
    // Counted so far are 9 seconds, as both stretches of 40 fell into an absence. This makes 9.9,
    // and the next 0.2 go past the limit of 10.
    EXPECT_FALSE(wait(0) || wait(0.9));
    EXPECT_TRUE(wait(0.2));
    ReleaseClocks();
}

TEST_F(ApplicationTest, RunsNoFramesWhileItIsAway) {
    application.SetFrameRate(1000);
    // The coroutine gets its objects as parameters because the lambda is a temporary that is gone
    // after `Start`; captures would dangle at the first wait.
    listener.Start([](Application& app, const SingleInstance& first) -> Task<> {
        // A second instance on the same folder plays the second start of the program: it is not
        // the first, so it can send to the one that is.
        const SingleInstance second(app.Folder().Root());
        EXPECT_TRUE(first.IsFirst());
        EXPECT_FALSE(second.IsFirst());
        co_await NextFrame();
        app.SetVisible(false);
        co_await NextFrame();
        const double start = app.Frames().Now(Clock::Real);
        // Only the message from a second start of the program wakes the application.
        co_await InBackground([&] {
            // The pause is long enough to be measured: if frames went on meanwhile, the time check
            // below could not tell sleeping from running, but the short delta would still have to
            // hold.
            std::this_thread::sleep_for(std::chrono::milliseconds(150));
            EXPECT_TRUE(second.Send("game://friend"));
        });
        EXPECT_GE(app.Frames().Now(Clock::Real) - start, 0.1);
        // The time asleep is not handed to the game as one long frame.
        EXPECT_LT(app.Frames().Delta(), 0.1);
        app.Quit();
    }(application, instance));
    application.Run();
    EXPECT_EQ(listener.TakeLog(), "blur pause resume focus game://friend blur pause quit ");
}

TEST_F(ApplicationTest, EachFingerHasTheLowestFreeNumberUntilThePlayerLeaves) {
    Window window({.width = 640, .height = 1136, .isHidden = true}, application.GetScreen());
    WindowEvents events(application, window);
    SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "1");  // with this hint SDL knows a touch screen
    const auto finger = [](Uint32 type, SDL_FingerID id) {
        SDL_Event event{};
        event.tfinger = {.type = type, .touchId = SDL_MOUSE_TOUCHID, .fingerId = id, .x = 0.25F, .y = 0.25F};
        SDL_PushEvent(&event);
    };
    const auto mouse = [](Uint32 type, Uint32 which) {
        SDL_Event event{};
        event.button = {.type = type, .which = which, .button = SDL_BUTTON_LEFT};
        SDL_PushEvent(&event);
    };
    // Passes on the waiting SDL events, runs one frame and writes down its touches as kind and
    // finger number.
    const auto heard = [&] {
        events.Read();
        application.RunFrame(0);
        std::string touches;
        for (const TouchEvent& touch : application.GetInput().Touches()) {
            // Indexed by the value of the touch kind, so the order must match that enumeration.
            static const char* const Kinds[] = {"down", "move", "up", "lost", "scroll"};
            touches += Kinds[static_cast<int>(touch.kind)] + std::to_string(touch.finger) + " ";
        }
        return touches;
    };
    finger(SDL_FINGERDOWN, 70);
    finger(SDL_FINGERDOWN, 71);
    finger(SDL_FINGERUP, 70);
    finger(SDL_FINGERDOWN, 72);
    // Finger 70 gets 0 and 71 gets 1. When 70 is lifted its number is free again, so 72 becomes 0
    // and not 2.
    EXPECT_EQ(heard(), "down0 down1 up0 down0 ");
    // SDL measures from the top and the game from the bottom: x is 640 * 0.25 = 160, y is 1136 *
    // 0.75 = 852.
    EXPECT_EQ(application.GetInput().Touches().front().position, (Vector2{160, 852}));
    mouse(SDL_MOUSEBUTTONDOWN, SDL_TOUCH_MOUSEID);  // SDL makes a mouse of the first finger
    finger(SDL_FINGERMOTION, 71);
    EXPECT_EQ(heard(), "move1 ");

    SDL_Event event{};
    event.window = {.type = SDL_WINDOWEVENT, .event = SDL_WINDOWEVENT_FOCUS_LOST};
    SDL_PushEvent(&event);
    finger(SDL_FINGERUP, 71);
    // Losing the focus ends both touches, so lifting finger 71 afterwards is no longer reported.
    EXPECT_EQ(heard(), "lost0 lost1 ");
    finger(SDL_FINGERDOWN, 73);
    mouse(SDL_MOUSEBUTTONDOWN, 0);
    finger(SDL_FINGERDOWN, 74);
    mouse(SDL_MOUSEBUTTONUP, 0);
    // The press of a real mouse ends the touch that has number 0 and takes the number itself;
    // finger 74 then gets 1.
    EXPECT_EQ(heard(), "down0 lost0 down0 down1 up0 ");
    // Hints hold for the whole process, so this one is switched off again for the tests that
    // follow.
    SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
}

TEST(RestTest, BeginsASecondAfterTheLastMovementAndOutlivesATickingClock) {
    Rest rest;
    const auto rests = [&](double now, bool isDrawn) {
        rest.EndFrame(now, isDrawn);
        return rest.HasBegun(now);
    };
    rest.Disturb(0);
    EXPECT_FALSE(rests(0.9, false));
    EXPECT_TRUE(rests(1.1, false));
    EXPECT_FALSE(rests(2, true)) << "the next picture may have to be sharper";
    // One drawn frame interrupts the rest just for itself; no new second has to pass.
    EXPECT_TRUE(rests(2.1, false));
    // Four drawn frames in a row do count as movement. The second starts anew at 3.06, so 4 is too
    // early and 4.1 is late enough.
    for (const double now : {3.00, 3.02, 3.04, 3.06}) rests(now, true);
    EXPECT_FALSE(rests(4, false));
    EXPECT_TRUE(rests(4.1, false));
}

TEST(StartOptionsTest, ReadsTheCommandLine) {
    const auto options = StartOptions::Parse({"--root", "/tmp/x", "--size", "300x500", "--gallery"});
    EXPECT_EQ(options.root, "/tmp/x");
    EXPECT_EQ(options.height, 500);
    EXPECT_TRUE(options.Has("--gallery"));
    EXPECT_THROW(StartOptions::Parse({"--link"}), std::invalid_argument);
    // In turn: no height, no width, a height of zero, a letter after the number, and a width that
    // is too large.
    for (const char* size : {"300", "x500", "300x0", "300x5y", "99999x1"}) {
        EXPECT_THROW(StartOptions::Parse({"--size", size}), std::invalid_argument) << size;
    }
}

}  // namespace
}  // namespace engine
