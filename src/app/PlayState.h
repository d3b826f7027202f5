#pragma once

#include <memory>
#include <optional>
#include <string>

#include "core/states/StateMachine.h"
#include "data/snapshot/IRemoteStorageSyncListener.h"
#include "data/storage/ValueContainers.h"
#include "engine/async/Task.h"
#include "ui/activities/ActivityData.h"
#include "ui/activities/ActivityType.h"

namespace data {
class GenericStorage;
class IDatabase;
class ILevelInfosManager;
class IOnlineRequirement;
enum class SkillLevel;
}  // namespace data
namespace game {
class FinalDataSaveSource;
class GameContext;
class ITutorialAnalytics;
class ITutorialService;
class TutorialStorage;
}  // namespace game
namespace meta {
class ISkillCheck;
}
namespace social {
class AddFriendDeepLinkHandler;
class IAuthenticationManager;
class IRemoteStorageSyncEvent;
class ISocialManager;
}  // namespace social
namespace statistics {
class IStatisticsManager;
}
namespace ui {
class IDialogsManager;
class IInputBlock;
class IScreensManager;
class IToastsManager;
}  // namespace ui

namespace app {

// Chooses the first screen: by their skill for new players, by what they left for those who return, or the
// friend who invited them. From then on it shows each new friend, and leads out of the progress that the
// cloud has replaced. Whatever fails, some screen opens.
class PlayState final : public engine::Owner,
                        public core::IEnterState,
                        public data::IRemoteStorageSyncListener {
public:
    PlayState(ui::IScreensManager& screensManager, ui::IDialogsManager& dialogsManager,
              ui::IToastsManager& toastsManager, ui::IInputBlock& inputBlock,
              data::ILevelInfosManager& levelInfosManager, data::IOnlineRequirement& onlineRequirement,
              data::IDatabase& database, meta::ISkillCheck& skillCheck,
              statistics::IStatisticsManager& statistics, game::ITutorialService& tutorialService,
              game::ITutorialAnalytics& tutorialAnalytics, game::FinalDataSaveSource& finalScreenCache,
              social::ISocialManager& socialManager, social::IAuthenticationManager& authentication,
              social::AddFriendDeepLinkHandler& addFriendDeepLinkHandler,
              social::IRemoteStorageSyncEvent& syncEvent);
    ~PlayState() override { PlayState::Exit(); }  // the end of the game exits no state

    void Enter() override { Start(EnterAsync()); }
    void Exit() override;

    void OnRemoteStorageSynced() override;
    // The events were made anew, and a part of the progress may have come.
    void OnSyncFailed() override { OnRemoteStorageSynced(); }

private:
    engine::Task<> EnterAsync();
    // Returns true if the skill check opened the first screen.
    engine::Task<bool> TryPerformSkillCheck();
    bool OpenFirstScreen(data::SkillLevel skill);
    void OpenFirstScreen();
    void OpenNewLevel();
    void OpenScreen(ui::ActivityType type, std::shared_ptr<ui::ScreenData> data = {});
    // This is the fallback after something has failed.
    void OpenMainScreenIfNone();

    void OnFriendAdded(const std::string& socialID) { Start(ShowFriendProfile(socialID)); }
    engine::Task<> ShowFriendProfile(std::string socialID);
    engine::Task<> FindAndShowFriend(std::string socialID);
    // Returns nothing if the cloud fails, and null if no player has this code.
    engine::Task<std::optional<std::shared_ptr<ui::ScreenData>>> FindProfile(std::string socialID);
    engine::Task<> AwaitRest(engine::Ref<game::GameContext> invitedIn);
    bool IsAtRest() const;

    engine::Task<> LeaveOldProgress();
    // Returns true in a level, and on the screens that take up new progress by themselves.
    bool FollowsProgress() const;
    game::GameContext* LevelInPlay() const;

    ui::IScreensManager& _screensManager;
    ui::IDialogsManager& _dialogsManager;
    ui::IToastsManager& _toastsManager;
    ui::IInputBlock& _inputBlock;
    data::ILevelInfosManager& _levelInfosManager;
    data::IOnlineRequirement& _onlineRequirement;
    data::GenericStorage& _storage;
    game::TutorialStorage& _tutorialStorage;
    meta::ISkillCheck& _skillCheck;
    statistics::IStatisticsManager& _statistics;
    game::ITutorialService& _tutorialService;
    game::ITutorialAnalytics& _tutorialAnalytics;
    game::FinalDataSaveSource& _finalScreenCache;
    social::ISocialManager& _socialManager;
    social::IAuthenticationManager& _authentication;
    social::AddFriendDeepLinkHandler& _addFriendDeepLinkHandler;
    social::IRemoteStorageSyncEvent& _syncEvent;
    bool _isOldProgressShown = false;  // until the player is led out of it
};

}  // namespace app
