/*
 * Runs the real PlayState against fakes and checks which screen it opens. The fixture starts the
 * project's services and binds the fakes in a child container, from which Begin creates the state,
 * enters it and lets time pass. The fake screens manager turns the openings into a line of words,
 * such as "profile friends", and keeps the data of the last one. A test sets the fakes' flags and
 * the storage before Begin and reads that line, the data and the flags afterwards.
 */
#include <gtest/gtest.h>

#include "app/PlayState.h"
#include "core/ProjectStage.h"
#include "data/internet/IOnlineRequirement.h"
#include "data/levels/ILevelInfosManager.h"
#include "data/storage/GenericStorage.h"
#include "engine/async/Waits.h"
#include "engine/base/Log.h"
#include "game/screen/GameScreenData.h"
#include "game/tutorial/ITutorialService.h"
#include "meta/skill/ISkillCheck.h"
#include "social/account/FakeAccount.h"
#include "social/friends/AddFriendDeepLinkHandler.h"
#include "social/friends/ISocialManager.h"
#include "social/friends/RemoteUser.h"
#include "social/profile/ProfileScreenData.h"
#include "ui/activities/IActivity.h"
#include "ui/activities/IScreensManager.h"

namespace game {
class GameScreenView;
}
namespace meta {
class MainScreenView;
}
namespace social {
class SocialScreen;
}

namespace core {
namespace {

using namespace engine;
using data::SkillLevel;
using ui::ActivityType;

struct SomeScreen final : ui::IScreen {
    void Init(ui::IActivityView*, const ui::ActivityDataPtr&) override {}
    void OnNewData(const ui::ActivityDataPtr&) override {}
};

// Records the names of the screens that are opened.
struct OpenedScreens final : ui::IScreensManager {
    // There is no current screen until something has been opened, and clearing the log brings that
    // state back.
    ui::IScreen* CurrentScreen() const override { return log.empty() ? nullptr : &screen; }
    ActivityType PreviousScreenType() const override { return {}; }
    ActivityType DefaultScreenType() const override { return {}; }
    void SetDefaultScreenType(ActivityType) override {}
    bool IsInStack(ActivityType) const override { return false; }
    void Open(ActivityType type, std::shared_ptr<ui::ScreenData> newData,
              const ui::ScreenOpenOptions& options) override {
        const std::vector<std::pair<ActivityType, std::string>> names{
            {ActivityType::Of<game::GameScreenView>(), "game"},
            {ActivityType::Of<meta::MainScreenView>(), "main"},
            {ActivityType::Of<social::SocialScreen>(), "friends"},
            {ActivityType::Of<meta::ProfileScreenView>(), "profile"}};
        const auto name = std::ranges::find(names, type, &std::pair<ActivityType, std::string>::first);
        ASSERT_NE(name, names.end());
        // The first screen has to open at once and later ones must not. This has to be checked
        // before the log grows, as the empty log is what marks the first.
        EXPECT_EQ(options.Immediate, log.empty());
        log += (log.empty() ? "" : " ") + name->second;
        data = std::move(newData);
    }
    Task<> OpenAsync(ActivityType, std::shared_ptr<ui::ScreenData>, ui::ScreenOpenOptions) override {
        co_return;
    }
    bool Back() override { return false; }

    mutable SomeScreen screen;
    std::string log;
    std::shared_ptr<ui::ScreenData> data;
};

struct Question final : meta::ISkillCheck {
    bool Needed() const override { return isNeeded; }
    SkillLevel SelectedSkill() const override { return answer; }
    Task<SkillLevel> Perform() override {
        // The answer or the error comes a frame later, so PlayState has to wait for it, and an
        // error reaches it through the task.
        co_await NextFrame();
        if (isBroken) throw std::runtime_error("no question");
        co_return answer;
    }
    bool isNeeded = true;
    bool isBroken = false;
    SkillLevel answer = SkillLevel::None;
};

struct Lessons final : game::ITutorialService {
    game::TutorialState TutorialState() const override { return game::TutorialState::None; }
    // One flag serves these three methods, so a test can't tell whether the tutorial was marked as
    // skipped or only made skippable.
    bool CanSkip() const override { return isSkipped; }
    void SetCanSkip(bool canSkip) override { isSkipped = canSkip; }
    void MarkTutorialSkipped() override { isSkipped = true; }
    std::shared_ptr<model::LevelInfo> GetLevel(int) override { return level; }
    bool isSkipped = false;
    std::shared_ptr<model::LevelInfo> level = std::make_shared<model::LevelInfo>();
};

struct Network final : data::IOnlineRequirement {
    bool IsRequired() const override { return isEnabled; }
    bool IsEnabled() const override { return isEnabled; }
    void Enable() override { isEnabled = true; }
    void Disable() override { isEnabled = false; }
    bool isEnabled = true;
};

struct Friends final : social::ISocialManager, social::FakeAccount {
    Friends() { isSignedIn = true; }
    bool Enabled() const override { return true; }
    std::string SocialID() const override { return "01AAAAME"; }
    Task<> CreateSocialID() override { co_return; }
    // The id chooses the outcome: "02AALOST" fails, "03NOBODY" gives an optional that holds a null
    // pointer, which is not the same as an empty optional, and any other id gives a user whose
    // data is an empty map.
    Task<std::optional<std::shared_ptr<social::RemoteUser>>> FindBySocialID(std::string id) override {
        co_await NextFrame();
        if (id == "02AALOST") throw std::runtime_error("no network");
        if (id == "03NOBODY") co_return nullptr;
        co_return std::make_shared<social::RemoteUser>(
            sdk::CloudDocument{"users/" + id, {{"Data", sdk::CloudValue::Map()}}});
    }
    Task<std::shared_ptr<social::RemoteUser>> AddFriendBySocialID(std::string) override { co_return nullptr; }
    Task<std::shared_ptr<social::RemoteUser>> SendFriendRequestBySocialID(std::string) override {
        co_return nullptr;
    }
    Task<std::shared_ptr<social::FriendsDocumentModel>> GetFriends() override { co_return nullptr; }
    Task<> AddPendingFriends() override { co_return; }
    Task<bool> DeleteFriendBySocialID(std::string) override { co_return true; }
    Task<std::string> GenerateFriendsLink() override { co_return ""; }
    Task<LoadingResult> Load() override { co_return LoadingResult::Succeeded; }
};

class PlayStateTest : public testing::Test {
protected:
    // Members are set up before this body runs, so storage and levels are fetched from the stage
    // before its services start.
    PlayStateTest() {
        stage.services.Start();
        scope.BindInstance(screens).As<ui::IScreensManager>();
        scope.BindInstance(question).As<meta::ISkillCheck>();
        scope.BindInstance(lessons).As<game::ITutorialService>();
        scope.BindInstance(network).As<data::IOnlineRequirement>();
        scope.BindInstance(friends).As<social::ISocialManager, social::IAuthenticationManager>();
        scope.BindInstance(invitations).AsSelf();
    }

    // This may be called again in a test: a new state replaces the old one, while the storage, the
    // fakes and the log stay as they are. The log therefore has to be cleared first if only the
    // new screens count.
    std::string Begin() {
        state = scope.Create<app::PlayState>();
        state->Enter();
        stage.Wait(0.1);
        return screens.log;
    }
    void Invite(const std::string& id) {
        invitations.Handle(DeepLink("game://x?deep_link_value=addFriend&deep_link_sub1=" + id));
    }

    ProjectStage stage;
    OpenedScreens screens;
    Question question;
    Lessons lessons;
    Network network;
    Friends friends;
    social::AddFriendDeepLinkHandler invitations{friends};
    // Declared after the fakes and before the state, so that the state is destroyed first, then
    // the scope, and only then the objects that were bound in it.
    Container scope{&stage.services};
    data::GenericStorage& storage = stage.Get<data::IDatabase>().Get<data::GenericStorage>();
    data::ILevelInfosManager& levels = stage.Get<data::ILevelInfosManager>();
    Owned<app::PlayState> state;
};

TEST_F(PlayStateTest, ANoviceIsTaughtWithoutANetwork) {
    question.answer = SkillLevel::Novice;
    EXPECT_EQ(Begin(), "game");
    EXPECT_EQ(dynamic_cast<game::GameScreenData&>(*screens.data).Level, lessons.level);
    EXPECT_FALSE(network.isEnabled);
    EXPECT_TRUE(storage.ShowHowToPlayDialog);
}

TEST_F(PlayStateTest, WhoKnowsTheGameGetsAnEasyLevelOnce) {
    question.answer = SkillLevel::Intermediate;
    EXPECT_EQ(Begin(), "game");
    EXPECT_TRUE(levels.CurrentLevelInfo());
    EXPECT_TRUE(network.isEnabled);
    EXPECT_FALSE(storage.ShowHowToPlayDialog);

    // What the first run left behind leads the second start to the main screen. On a fresh stage
    // the same setting opens a level, as WhoWasNotAskedGetsAnEasyLevel shows.
    question.isNeeded = false;
    screens.log.clear();
    EXPECT_EQ(Begin(), "main");
}

TEST_F(PlayStateTest, AnExpertChoosesAlone) {
    question.answer = SkillLevel::Expert;
    EXPECT_EQ(Begin(), "main");
    EXPECT_TRUE(lessons.isSkipped);
    EXPECT_FALSE(levels.CurrentLevelInfo());
}

TEST_F(PlayStateTest, WhoWasNotAskedGetsAnEasyLevel) {
    question.isNeeded = false;
    EXPECT_EQ(Begin(), "game");
    EXPECT_TRUE(storage.ShowHowToPlayDialog);
}

TEST_F(PlayStateTest, AnInvitationLeadsToTheFriend) {
    question.isNeeded = false;
    storage.IsAutoOpenLevel.SetValue(false);
    Invite("04AAANNA");
    EXPECT_EQ(Begin(), "profile");
    EXPECT_EQ(dynamic_cast<social::ProfileScreenData&>(*screens.data).RemoteUser->ID, "04AAANNA");
    // The state has taken the friend out of the handler, so nothing is left there to be followed
    // again.
    EXPECT_FALSE(invitations.TryGetAddedFriend());
    // These links arrive after the state has been entered. The player's own id opens the profile
    // without a remote user, and without a signed-in account the friends screen opens instead.
    Invite("01AAAAME");
    stage.Wait(0.1);
    EXPECT_FALSE(dynamic_cast<social::ProfileScreenData&>(*screens.data).RemoteUser);
    friends.isSignedIn = false;
    Invite("05AAOTTO");
    stage.Wait(0.1);
    EXPECT_EQ(screens.log, "profile profile friends");
}

TEST_F(PlayStateTest, SomeScreenOpensWhateverFails) {
    const LogCapture quiet;
    question.isBroken = true;
    EXPECT_EQ(Begin(), "main");
    question.isNeeded = false;
    storage.IsAutoOpenLevel.SetValue(false);
    // One id makes the search throw, the other finds nobody. Clearing the log makes each start
    // count as the first.
    for (const char* id : {"02AALOST", "03NOBODY"}) {
        screens.log.clear();
        Invite(id);
        EXPECT_EQ(Begin(), "main") << id;
    }
}

}  // namespace
}  // namespace core
