/*
 * Tests the queue that decides which message a screen shows, and the bubble that can be one of
 * those messages. A lower number is tried earlier; a message that declines or throws is dropped
 * and the next one gets its chance, until one is shown. The fixture's messages write their names
 * into tried, so its text gives the order of the attempts. Trying happens through TryShow or,
 * while AllowMessages is set, whenever a message is scheduled.
 */
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "engine/base/Log.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Label.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/UILayer.h"
#include "ui/kit/bubbles/TextBubble.h"
#include "ui/localization/ILocalization.h"
#include "ui/messages/BubbleMessage.h"
#include "ui/messages/DialogsPrioritySettings.h"
#include "ui/messages/Messages.h"
#include "ui/messages/MessagesScheduler.h"
#include "ui/toasts/IToastsManager.h"

namespace ui {
namespace {

using namespace engine;

struct MessagesTest : testing::Test {
    core::ProjectStage stage;
    MessagesScheduler& messages = stage.Get<MessagesScheduler>();
    std::string tried;

    void Schedule(int priority, const std::string& name, bool isWilling) {
        messages.Schedule(std::make_shared<CallbackMessage>(priority, [this, name, isWilling] {
            tried += name;
            return isWilling;
        }));
    }
    std::string Try() {
        const bool isShown = messages.TryShow();
        // Reading the names also empties them, so that the next result starts afresh. The sign at
        // the end tells whether something was shown.
        return std::exchange(tried, {}) + (isShown ? "+" : "-");
    }
};

TEST_F(MessagesTest, EachTryShowsTheMostImportantWillingOne) {
    EXPECT_EQ(Try(), "-");
    Schedule(2, "C", true);
    Schedule(0, "A", false);
    Schedule(1, "B", true);
    EXPECT_EQ(tried, "") << "nothing may be shown yet";
    // A declines with priority 0, B is shown with 1, and C is not asked before the next try.
    EXPECT_EQ(Try(), "AB+") << "the one that declined is forgotten";
    EXPECT_EQ(Try(), "C+");
    Schedule(0, "D", false);
    Schedule(1, "E", false);
    EXPECT_EQ(Try(), "DE-");
    EXPECT_FALSE(messages.HasMessages());

    Schedule(1, "F", true);
    // Allowing messages does not start a try by itself; F waits until G is scheduled and then goes
    // first with its lower number.
    messages.AllowMessages = true;
    EXPECT_EQ(tried, "");
    Schedule(2, "G", true);
    EXPECT_EQ(tried, "F") << "a new message lets the whole queue try";
}

TEST_F(MessagesTest, OnesThatAreScheduledMeanwhileWaitForTheirTurn) {
    const LogCapture errors;
    messages.AllowMessages = true;
    messages.Schedule(std::make_shared<CallbackMessage>(0, [this] {
        // B has the lower number but arrives while A is being shown, so it must wait. This
        // callback returns nothing, which counts as shown.
        Schedule(-1, "B", true);
        tried += "A";
    }));
    EXPECT_EQ(tried, "A");
    // The A is left over from the check above, which did not empty tried; this try adds just B.
    EXPECT_EQ(Try(), "AB+");

    messages.Schedule(std::make_shared<CallbackMessage>(0, [this]() -> bool {
        Schedule(0, "C", true);
        // The exception must not leave the queue or stop it: it is logged, and C is tried in its
        // place.
        throw std::runtime_error("no such view");
    }));
    EXPECT_EQ(tried, "C") << "one that fails has declined";
    EXPECT_TRUE(errors.Has("no such view"));
}

TEST_F(MessagesTest, NoneComesOnTopOfTheDialogOfAnother) {
    messages.AllowMessages = true;
    messages.Schedule(std::make_shared<CallbackMessage>(0, [this] {
        // The message shows itself by opening a dialog, which holds back the automatic try for A.
        // A direct call of TryShow below is not held back.
        stage.Get<IDialogsManager>().Open(ActivityType::Named("HowToPlayDailyDialog"), {}, {});
    }));
    Schedule(0, "A", true);
    EXPECT_EQ(tried, "");
    EXPECT_EQ(Try(), "A+") << "the next visit shows it";
}

TEST(Messages, TheirOrderComesFromTheSettings) {
    core::ProjectStage stage;
    const DialogsPrioritySettings& settings =
        stage.Get<data::IConfigProvider<DialogsPrioritySettings>>().Get();
    EXPECT_EQ(settings.GetPriority("main_screen", "daily"), 1);
    EXPECT_EQ(settings.GetPriority("main_screen", "rate_us"), std::numeric_limits<int>::max());
    EXPECT_EQ(settings.GetPriority("somewhere", "daily"), std::numeric_limits<int>::max());

    DialogsPrioritySettings other;
    other.Parse(R"({"main_screen": ["offers"]})");
    // As one part is malformed, the priorities read before stay in force.
    EXPECT_THROW(other.Parse(R"({"final_screen": ["rate_us"], "main_screen": 3})"), std::exception);
    EXPECT_EQ(other.GetPriority("main_screen", "offers"), 0);
}

TEST(Messages, ABubbleStandsAboveItsElement) {
    core::ProjectStage stage;
    // The result is not used: the call makes sure that the localization exists before the bubble
    // looks up its text by key.
    stage.Get<ILocalization>();
    Node& target = Node::Create("target", &stage.Get<IUIRootProvider>().ScreenRoot());
    target.SetSizeDelta({100, 40});
    std::string log;
    const auto bubble = [&] {
        const BubbleSettings settings{.Text = LocalizedString("main.new_game")};
        auto message = std::make_shared<BubbleMessage>(stage.Get<IToastsManager>(), target, settings, 0);
        message->SetShowCallback([&] { log += "+"; });
        message->SetHideCallback([&] { log += "-"; });
        return message;
    };
    const auto shown = bubble();
    EXPECT_TRUE(shown->Show());
    stage.Wait(0.5);
    EXPECT_EQ(log, "+");
    auto* view = target.FindDown<TextBubble>();
    ASSERT_TRUE(view);
    EXPECT_EQ(view->GetNode().FindDown<Label>()->GetText(), "New game");
    // The target is 40 high, so 20 is half its height, and the bubble has to lie above that.
    EXPECT_GT(view->Background().Position().y, 20);
    shown->Hide();
    stage.Wait(0.5);
    EXPECT_EQ(std::exchange(log, {}), "+-");

    const auto late = bubble();
    // The condition is asked when the bubble is about to be shown, and a refusal makes Show return
    // false.
    late->SetValidationFunc([] { return false; });
    EXPECT_FALSE(late->Show());
    const auto withdrawn = bubble();
    EXPECT_TRUE(withdrawn->Show());
    // Show has accepted the bubble, but no time has passed since. Neither callback may run then,
    // not even the one for hiding.
    withdrawn->Hide();
    stage.Wait(0.5);
    EXPECT_EQ(log, "") << "it goes before it has come";
    target.SetActive(false);
    EXPECT_FALSE(bubble()->Show()) << "nobody would see it";
}

}  // namespace
}  // namespace ui
