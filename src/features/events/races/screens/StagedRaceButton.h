/*
 * Ties a tile on the main screen to the race whose event name it is given. ConstructRace must run
 * before OnWillShow, since the pointers it stores are used without a test. Between OnWillShow and
 * OnWillHide the tile follows one runner at a time, and _runner and _following are replaced
 * together. The filter holds an event name of its own and matches events by name and type.
 */
#pragma once

#include "core/features/IMainScreenPart.h"
#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/async/Task.h"
#include "engine/base/SubOwner.h"
#include "features/events/EventTileButton.h"
#include "features/events/MainScreenButton.h"
#include "ui/localization/LocalizedString.h"

namespace core {
class IEventMachine;
}
namespace data {
class IDatabase;
class IInternetManager;
}  // namespace data
namespace engine {
class Image;
}
namespace events {
class EventsStorage;
}
namespace ui {
class DialogsPrioritySettings;
class IDialogsManager;
class IScreensManager;
class IToastsManager;
class LocalizedLabel;
class MessagesScheduler;
}  // namespace ui

namespace races {

class StagedRaceEventRunner;
class StagedRacesViewSettings;

// The tile of one race on the main screen. It also shows the race's messages there: it points at itself for a
// player's first event, announces a new stage, and opens the race when there is a result.
class StagedRaceButton final : public events::EventTileButton, public core::IMainScreenPart {
public:
    static void Fields(auto& f) {
        EventTileButton::Fields(f);
        f("_eventName", &StagedRaceButton::_eventName);
        f("_icon", &StagedRaceButton::_icon);
        f("_stageLabel", &StagedRaceButton::_stageLabel);
        f("_tutorialMessage", &StagedRaceButton::_tutorialMessage);
        f.Inject(&StagedRaceButton::ConstructRace);
    }
    // Stores only the addresses of its arguments, so they must all outlive the button.
    void ConstructRace(core::IEventMachine& machine, ui::IScreensManager& screens,
                       ui::IDialogsManager& dialogs, ui::IToastsManager& toasts,
                       data::IInternetManager& internet, ui::MessagesScheduler& messages,
                       data::IConfigProvider<ui::DialogsPrioritySettings>& priorities,
                       const StagedRacesViewSettings& viewSettings, data::IDatabase& database);

    void OnWillShow() override;
    void OnWillHide() override;
    void OnClick() override;

private:
    StagedRaceEventRunner* FindRunner() const;
    void OnEventsChanged();
    // Accepts null, which hides the tile and leaves nothing to watch.
    void Follow(StagedRaceEventRunner* runner);
    // Ends once the race has begun or the runner is gone.
    engine::Task<> FollowWhenStarted();
    // Needs both _runner and _following to be set. It may run several times for one runner, once
    // for each change of state before the race begins.
    void Enable();

    void ScheduleDialogs();
    // Asked twice for a message: when it is queued and when it is due.
    bool HasResultToShow() const;
    bool HasNewStage() const;
    // This and ShowStageStarted return whether they opened something; false means that the moment
    // has passed or does not suit.
    bool ShowResult();
    bool ShowStageStarted();
    void ScheduleTutorial(int priority);
    void OpenScreen();

    // The key to the runner, to the look of the race and to the priority of its messages.
    std::string _eventName;
    engine::Ref<engine::Image> _icon;
    engine::Ref<ui::LocalizedLabel> _stageLabel;
    ui::LocalizedString _tutorialMessage;

    core::IEventMachine* _machine = nullptr;
    ui::IScreensManager* _screens = nullptr;
    ui::IDialogsManager* _dialogs = nullptr;
    ui::IToastsManager* _toasts = nullptr;
    data::IInternetManager* _internet = nullptr;
    ui::MessagesScheduler* _messages = nullptr;
    data::IConfigProvider<ui::DialogsPrioritySettings>* _priorities = nullptr;
    const StagedRacesViewSettings* _viewSettings = nullptr;
    events::EventsStorage* _eventsStorage = nullptr;

    // Null while the tile is hidden or has no race, and possibly after any wait, so test it again
    // there.
    engine::Ref<StagedRaceEventRunner> _runner;
    std::optional<engine::SubOwner> _following;  // owns all that watches this runner
};

// Lets the strip of events find the tile of a race.
class MainScreenStagedRaceEventFilter final : public events::MainScreenButton {
public:
    static void Fields(auto& f) {
        MainScreenButton::Fields(f);
        f("_eventName", &MainScreenStagedRaceEventFilter::_eventName);
    }

    bool IsSuitableEvent(const core::ITimedEvent& event) const override;

private:
    std::string _eventName;
};

}  // namespace races
