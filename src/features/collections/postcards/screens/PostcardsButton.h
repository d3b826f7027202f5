#pragma once

#include "core/features/IMainScreenPart.h"
#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/async/Task.h"
#include "engine/base/SubOwner.h"
#include "features/collections/postcards/PostcardsEvent.h"
#include "features/events/EventTileButton.h"
#include "features/events/MainScreenButton.h"
#include "ui/localization/LocalizedString.h"

namespace core {
class IReadOnlyEventsContainer;
}
namespace data {
class IDatabase;
class IInternetManager;
}  // namespace data
namespace events {
class EventsStorage;
}
namespace ui {
class DialogsPrioritySettings;
class IDialogsManager;
class IScreensManager;
class IToastsManager;
class MessagesScheduler;
}  // namespace ui

namespace postcards {

class PostcardsCompletionService;
class PostcardsStorage;

// The postcard's tile on the main screen. It also handles the event there: it has a finished one claimed,
// points at itself for a player's first event, and announces each later one.
class PostcardsButton final : public events::EventTileButton, public core::IMainScreenPart {
public:
    static void Fields(auto& f) {
        EventTileButton::Fields(f);
        f("_tutorialMessage", &PostcardsButton::_tutorialMessage);
        f.Inject(&PostcardsButton::ConstructPostcards);
    }
    void ConstructPostcards(core::IReadOnlyEventsContainer& events, ui::IScreensManager& screens,
                            ui::IDialogsManager& dialogs, data::IInternetManager& internet,
                            ui::IToastsManager& toasts, ui::MessagesScheduler& messages,
                            PostcardsCompletionService& completion,
                            data::IConfigProvider<ui::DialogsPrioritySettings>& priorities,
                            data::IDatabase& database);

    void OnWillShow() override;
    void OnWillHide() override;
    void OnClick() override;

private:
    void OnEventsChanged();
    void Enable(std::shared_ptr<PostcardsEvent> event);
    void Disable();
    engine::Task<> Follow();
    engine::Task<> WhileEventIs(core::EventState state);

    void ScheduleDialogs();
    void Schedule(int priority, bool (PostcardsButton::*show)());
    bool ShowResult();
    bool ShowTutorial();
    bool ShowStarted();

    ui::LocalizedString _tutorialMessage;

    core::IReadOnlyEventsContainer* _events = nullptr;
    ui::IScreensManager* _screens = nullptr;
    ui::IDialogsManager* _dialogs = nullptr;
    data::IInternetManager* _internet = nullptr;
    ui::IToastsManager* _toasts = nullptr;
    ui::MessagesScheduler* _messages = nullptr;
    PostcardsCompletionService* _completion = nullptr;
    data::IConfigProvider<ui::DialogsPrioritySettings>* _priorities = nullptr;
    PostcardsStorage* _storage = nullptr;
    events::EventsStorage* _eventsStorage = nullptr;

    std::shared_ptr<PostcardsEvent> _event;      // null while the main screen is hidden
    std::optional<engine::SubOwner> _following;  // owns all that watches this event
};

// Lets the strip of events find the postcard's tile.
class MainScreenPostcardEventFilter final : public events::MainScreenButton {
public:
    bool IsSuitableEvent(const core::ITimedEvent& event) const override {
        return dynamic_cast<const PostcardsEvent*>(&event) != nullptr;
    }
};

}  // namespace postcards
