/*
 * Decides which screen the player sees on entering play, and later reacts to added friends and
 * synced progress. EnterAsync tries the skill check first, then a friend's link, then what the
 * last session left, with the main screen as the fallback. The later reactions run as tasks that
 * wait until no dialog or input block is in the way. They share _isOldProgressShown, which holds
 * back a friend's profile until LeaveOldProgress is done.
 */
#include "app/PlayState.h"

#include <algorithm>
#include <array>

#include "data/internet/IOnlineRequirement.h"
#include "data/levels/ILevelInfosManager.h"
#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "data/storage/GenericStorage.h"
#include "engine/async/Combine.h"
#include "engine/async/Within.h"
#include "engine/base/Log.h"
#include "engine/scene/World.h"
#include "game/level/BattleLevelComponent.h"
#include "game/level/GameContext.h"
#include "game/result/FinalDataSaveSource.h"
#include "game/result/FinalScreenData.h"
#include "game/screen/GameScreenData.h"
#include "game/screen/GameScreenView.h"
#include "game/tutorial/ITutorialAnalytics.h"
#include "game/tutorial/ITutorialService.h"
#include "game/tutorial/TutorialStorage.h"
#include "meta/skill/ISkillCheck.h"
#include "social/account/IAuthenticationManager.h"
#include "social/cloud/IRemoteStorageSyncEvent.h"
#include "social/friends/AddFriendDeepLinkHandler.h"
#include "social/friends/ISocialManager.h"
#include "social/friends/RemoteUser.h"
#include "social/profile/ProfileScreenData.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IInputBlock.h"
#include "ui/activities/IScreensManager.h"
#include "ui/loading/ILoadScreen.h"
#include "ui/toasts/InfoToasts.h"

namespace meta {
class MainScreenView;
class SettingsScreenView;
}  // namespace meta
namespace social {
class SocialScreen;
}

namespace app {

using namespace core;
using namespace engine;
using data::SkillLevel;
using model::ComplexityType;
using ui::ActivityType;

namespace {

// The player cannot do anything else meanwhile.
constexpr double SecondsToFindAFriend = 10;

}  // namespace

PlayState::PlayState(ui::IScreensManager& screensManager, ui::IDialogsManager& dialogsManager,
                     ui::IToastsManager& toastsManager, ui::IInputBlock& inputBlock,
                     data::ILevelInfosManager& levelInfosManager, data::IOnlineRequirement& onlineRequirement,
                     data::IDatabase& database, meta::ISkillCheck& skillCheck,
                     statistics::IStatisticsManager& statistics, game::ITutorialService& tutorialService,
                     game::ITutorialAnalytics& tutorialAnalytics, game::FinalDataSaveSource& finalScreenCache,
                     social::ISocialManager& socialManager, social::IAuthenticationManager& authentication,
                     social::AddFriendDeepLinkHandler& addFriendDeepLinkHandler,
                     social::IRemoteStorageSyncEvent& syncEvent)
    : _screensManager(screensManager),
      _dialogsManager(dialogsManager),
      _toastsManager(toastsManager),
      _inputBlock(inputBlock),
      _levelInfosManager(levelInfosManager),
      _onlineRequirement(onlineRequirement),
      _storage(database.Get<data::GenericStorage>()),
      _tutorialStorage(database.Get<game::TutorialStorage>()),
      _skillCheck(skillCheck),
      _statistics(statistics),
      _tutorialService(tutorialService),
      _tutorialAnalytics(tutorialAnalytics),
      _finalScreenCache(finalScreenCache),
      _socialManager(socialManager),
      _authentication(authentication),
      _addFriendDeepLinkHandler(addFriendDeepLinkHandler),
      _syncEvent(syncEvent) {}

// Also called by the destructor. Clearing the flag makes a LeaveOldProgress that is still waiting
// end without opening a screen.
void PlayState::Exit() {
    _addFriendDeepLinkHandler.FriendAdded.Unsubscribe(this);
    _syncEvent.RemoveListener(*this);
    _isOldProgressShown = false;
}

Task<> PlayState::EnterAsync() {
    std::optional<std::string> friendId;
    try {
        const bool isOpen = co_await TryPerformSkillCheck();
        _addFriendDeepLinkHandler.FriendAdded.Subscribe(this, &PlayState::OnFriendAdded);
        _syncEvent.AddListener(*this);
        if (!isOpen) {
            // A friend added during the skill check came before the subscription above, so he is
            // asked for here. The first screen is then left to ShowFriendProfile.
            friendId = _addFriendDeepLinkHandler.TryGetAddedFriend();
            if (!friendId) OpenFirstScreen();
        }
    } catch (...) {
        LogException(std::current_exception(), "the first screen could not be chosen");
    }
    if (friendId) {
        Start(ShowFriendProfile(*friendId));
    } else {
        OpenMainScreenIfNone();
    }
    if (auto* loadScreen = World::Current().Find<ui::ILoadScreen>()) loadScreen->HideAndDestroy();
}

Task<bool> PlayState::TryPerformSkillCheck() {
    SkillLevel skill = _skillCheck.SelectedSkill();
    if (_skillCheck.Needed()) {
        // The check itself has to work without a network, so the requirement is lifted until it
        // has an answer.
        _onlineRequirement.Disable();
        skill = co_await _skillCheck.Perform();
        // A novice goes on to the tutorial, which can be played without a network, too.
        if (skill != SkillLevel::Novice) _onlineRequirement.Enable();
        if (skill == SkillLevel::None) co_return false;
    }
    // A novice who may skip the tutorial gets no screen from here: the step he had reached is
    // reported, and EnterAsync goes on as for a returning player.
    if (_tutorialService.CanSkip() && skill == SkillLevel::Novice) {
        const int step = _tutorialStorage.CurrentStepNumber;
        if (step > 0) _tutorialAnalytics.SkipState(step, _tutorialStorage.CurrentStepName);
        co_return false;
    }
    const auto* levels = _statistics.Get<statistics::ILevelStatistics>();
    // OpenFirstScreen runs only if the statistics exist and no level was ever started; otherwise
    // the answer is false and nothing is opened here.
    co_return levels && levels->StartedCount() < 1 && OpenFirstScreen(skill);
}

bool PlayState::OpenFirstScreen(SkillLevel skill) {
    if (_tutorialService.CanSkip()) {
        _tutorialService.MarkTutorialSkipped();
        return false;
    }
    // A novice passes even when the automatic level is switched off; other skills need it. It is
    // cleared below, so that it opens a level only once.
    if (skill != SkillLevel::Novice && !_storage.IsAutoOpenLevel) return false;
    _storage.IsAutoOpenLevel.SetValue(false);
    const bool mayNeedHelp = skill == SkillLevel::None || skill == SkillLevel::Novice;
    // This can switch the dialog off but never on: an expert turns true into false, while a novice
    // keeps whatever was stored.
    _storage.ShowHowToPlayDialog.SetValue(mayNeedHelp && _storage.ShowHowToPlayDialog);

    if (skill == SkillLevel::Novice) {
        const auto data = std::make_shared<game::GameScreenData>();
        data->Level = _tutorialService.GetLevel(0);
        // The automatic level is already cleared here, so without a tutorial level EnterAsync
        // falls through to the cached result or the main screen, unless a friend is waiting.
        if (!data->Level) return false;
        data->Price = data->Level->price;
        OpenScreen(ActivityType::Of<game::GameScreenView>(), data);
    } else if (skill == SkillLevel::Expert) {
        _tutorialService.MarkTutorialSkipped();
        OpenScreen(ActivityType::Of<meta::MainScreenView>());
    } else {
        OpenNewLevel();
    }
    return true;
}

void PlayState::OpenFirstScreen() {
    if (_storage.IsAutoOpenLevel) {
        _storage.IsAutoOpenLevel.SetValue(false);
        OpenNewLevel();
        return;
    }
    // The result is copied before the cache is cleared, and clearing it keeps the same result from
    // opening again at the next entry.
    const game::FinalDataSaveSource::CachedScreen result = _finalScreenCache.GetCachedScreen();
    _finalScreenCache.ClearData();
    if (result.ScreenType) {
        OpenScreen(result.ScreenType, result.Data);
    } else {
        OpenScreen(ActivityType::Of<meta::MainScreenView>());
    }
}

void PlayState::OpenNewLevel() {
    _levelInfosManager.GenerateNewLevelInfoWithSave(ComplexityType::Easy);
    OpenScreen(ActivityType::Of<game::GameScreenView>());
}

void PlayState::OpenScreen(ActivityType type, std::shared_ptr<ui::ScreenData> data) {
    // With no screen open there is nothing to change from, so the first one opens immediately.
    _screensManager.Open(type, std::move(data), {.Immediate = !_screensManager.CurrentScreen()});
}

void PlayState::OpenMainScreenIfNone() {
    if (!_screensManager.CurrentScreen()) OpenScreen(ActivityType::Of<meta::MainScreenView>());
}

Task<> PlayState::ShowFriendProfile(std::string socialID) {
    // Done before the search, so the friend counts as processed even if his profile cannot be
    // found, and before the code is moved away.
    _addFriendDeepLinkHandler.ProcessAddedFriend(socialID);
    try {
        co_await FindAndShowFriend(std::move(socialID));
    } catch (...) {
        LogException(std::current_exception(), "a new friend could not be shown");
    }
    OpenMainScreenIfNone();
}

Task<> PlayState::FindAndShowFriend(std::string socialID) {
    // Remembers the level in which the link arrived, so that AwaitRest can tell it from one begun
    // later.
    const Ref<game::GameContext> invitedIn(LevelInPlay());
    co_await AwaitRest(invitedIn);
    if (!_authentication.IsAuthenticated()) co_return OpenScreen(ActivityType::Of<social::SocialScreen>());

    const auto search = Share(*this, FindProfile(std::move(socialID)));
    // Kept in an optional so that it can end early. AwaitRest below waits for input to be free and
    // would wait for this very block if it were still held. An exception ends it as well.
    std::optional<ui::InputBlockScope> blocked(std::in_place, _inputBlock, true, true);
    const bool hasAnswer = co_await EndsWithin(SecondsToFindAFriend, search) && search.Get();
    blocked.reset();
    if (!hasAnswer) ui::TellOffline(_toastsManager);
    // There are three outcomes: a timeout or failed search only shows the offline toast, a null
    // profile means that nobody has this code, and a profile is opened. Without a profile the
    // first screen, which EnterAsync left out, is opened if none is there.
    if (hasAnswer && *search.Get()) {
        co_await AwaitRest(invitedIn);
        OpenScreen(ActivityType::Of<meta::ProfileScreenView>(), *search.Get());
    } else if (!_screensManager.CurrentScreen()) {
        OpenFirstScreen();
    }
}

Task<std::optional<std::shared_ptr<ui::ScreenData>>> PlayState::FindProfile(std::string socialID) {
    // Profile data without a user stands for the player himself.
    const auto own = std::make_shared<social::ProfileScreenData>(nullptr);
    if (socialID == _socialManager.SocialID()) co_return own;
    // A player without a code gets his meanwhile, which takes several answers of the cloud.
    if (_socialManager.SocialID().empty()) Start(_socialManager.CreateSocialID());
    const auto found = co_await _socialManager.FindBySocialID(std::move(socialID));
    if (!found) co_return std::nullopt;
    const auto& user = *found;
    if (!user || !user->IsValid()) co_return nullptr;
    // The code alone may not reveal the player, for instance while his own is still being created,
    // so the found user is also compared by ID.
    co_return user->ID == _authentication.UserID() ? own : std::make_shared<social::ProfileScreenData>(user);
}

// A link can come at any time. A screen that is left in the middle of a celebration or under its own dialog
// would never show its buttons, or never close that dialog. A battle that is left is lost. And a level that
// the player has begun since he opened the link is not the place where he expects its answer.
Task<> PlayState::AwaitRest(Ref<game::GameContext> invitedIn) {
    // During the start no screen is open yet, so there is nothing to interrupt.
    if (!_screensManager.CurrentScreen()) co_return;
    co_await Until([&] {
        if (!IsAtRest() || _isOldProgressShown) return false;
        const game::GameContext* level = LevelInPlay();
        // A link opened in a normal level may interrupt that same level. If it came outside of a
        // level and one has begun since, the wait lasts until that level is completed or left, and
        // a battle is always waited out.
        return !level || (level == invitedIn.Get() && !game::IsBattle(level->LevelInfo()));
    });
}

bool PlayState::IsAtRest() const {
    return !_inputBlock.IsEnable() && !_dialogsManager.IsAnyOpened();
}

// Most screens go on showing what they were opened with, and their buttons lead to events that are gone.
void PlayState::OnRemoteStorageSynced() {
    // The flag is set only when the screen does not follow progress, and a second sync while it is
    // set starts no second task.
    if (!FollowsProgress() && !std::exchange(_isOldProgressShown, true)) Start(LeaveOldProgress());
}

Task<> PlayState::LeaveOldProgress() {
    co_await Until([this] { return IsAtRest(); });
    // The player may have found the way out by himself.
    if (std::exchange(_isOldProgressShown, false) && !FollowsProgress())
        OpenScreen(ActivityType::Of<meta::MainScreenView>());
}

bool PlayState::FollowsProgress() const {
    const ui::IScreen* screen = _screensManager.CurrentScreen();
    // Without a screen nothing outdated is visible. A completed level does not count as in play,
    // so its game screen is left like other old ones.
    if (!screen || LevelInPlay()) return true;
    const auto isShown = [screen](ActivityType type) { return type.IsInstance(*screen); };
    // A screen that refreshes itself after a sync has to be listed here, or the player is taken
    // from it to the main screen.
    return std::ranges::any_of(
        std::array{ActivityType::Of<meta::MainScreenView>(), ActivityType::Of<meta::SettingsScreenView>(),
                   ActivityType::Of<social::SocialScreen>(), ActivityType::Of<meta::ProfileScreenView>()},
        isShown);
}

game::GameContext* PlayState::LevelInPlay() const {
    // The cast gives null both for no screen and for a different one, so callers get null unless
    // an uncompleted level is on screen.
    const auto* screen = dynamic_cast<game::GameScreenView*>(_screensManager.CurrentScreen());
    game::GameContext* level = screen ? screen->Context() : nullptr;
    return level && !level->IsCompleted() ? level : nullptr;
}

}  // namespace app
