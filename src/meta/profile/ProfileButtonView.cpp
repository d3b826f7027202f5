/*
 * Keeps the dot on the profile button current and schedules the bubble about new achievements.
 * While enabled, the view recomputes the dot when the visit flag or one of the two histories
 * changes; ReInit recomputes it too and then decides on the bubble. The bubble stays in _message
 * from its scheduling until its hide callback runs.
 */
#include "meta/profile/ProfileButtonView.h"

#include <algorithm>

#include "core/session/ISessionInfo.h"
#include "data/storage/GenericStorage.h"
#include "engine/base/Guarded.h"
#include "features/collections/achievements/AchievementEvents.h"
#include "features/collections/achievements/IAchievementsManager.h"
#include "features/collections/achievements/saving/AchievementsStorage.h"
#include "features/collections/postcards/record/PostcardsEventsHistory.h"
#include "features/events/competitions/record/CompetitionsHistory.h"
#include "ui/messages/DialogsPrioritySettings.h"
#include "ui/messages/MessagesScheduler.h"

namespace meta {

// Named only to form an activity type below, so a declaration is enough.
class MainScreenView;

void ProfileButtonView::Construct(ui::IToastsManager& toastsManager, ui::MessagesScheduler& messagesScheduler,
                                  data::IConfigProvider<ui::DialogsPrioritySettings>& dialogPriorities,
                                  core::ISessionInfo& sessionInfo, data::IDatabase& database,
                                  postcards::PostcardsEventsHistory& postcardsEventsHistory,
                                  events::CompetitionsHistory& competitionsHistory,
                                  analytics::AnalyticEvents& analyticEvents,
                                  achievements::IAchievementsManager& achievementsManager) {
    _toastsManager = &toastsManager;
    _messagesScheduler = &messagesScheduler;
    _dialogPriorities = &dialogPriorities;
    _sessionInfo = &sessionInfo;
    // This and the next field point at the stored values themselves, so a write goes straight to
    // the storage object and changes made by others can be observed.
    _profileVisited = &database.Get<data::GenericStorage>().ProfileVisited;
    _showNewAchievements = &database.Get<achievements::AchievementsStorage>().ShowNewAchievements;
    _postcardsEventsHistory = &postcardsEventsHistory;
    _competitionsHistory = &competitionsHistory;
    _analyticEvents = &analyticEvents;
    _achievementsManager = &achievementsManager;
}

void ProfileButtonView::ReInit(ui::BottomPanelView& panel, ui::ActivityType currentScreenType) {
    ui::ItemBottomView::ReInit(panel, currentScreenType);
    UpdateNotification();
    ShowMessageNewAchievements(currentScreenType);
}

void ProfileButtonView::WhenEnabled() {
    ui::ItemBottomView::WhenEnabled();
    _competitionsHistory->Changed.Subscribe(this, &ProfileButtonView::UpdateNotification);
    _postcardsEventsHistory->Changed.Subscribe(this, &ProfileButtonView::UpdateNotification);
    // Changed passes two bools that the recount does not need, so a lambda drops them.
    _profileVisited->Changed.Subscribe(this, [this](bool, bool) { UpdateNotification(); });
    UpdateNotification();
}

void ProfileButtonView::WhenDisabled() {
    _profileVisited->Changed.Unsubscribe(this);
    // A bubble that still waits or is shown must not outlast the button it belongs to.
    if (_message) _message->Hide();
    _competitionsHistory->Changed.Unsubscribe(this);
    _postcardsEventsHistory->Changed.Unsubscribe(this);
}

void ProfileButtonView::UpdateNotification() {
    // Before the first visit the dot is on whatever the achievements say; afterwards a single
    // dirty achievement is enough to keep it on.
    _notification->SetActive(!*_profileVisited || IsAchievementNeedNotification());
}

bool ProfileButtonView::IsAchievementNeedNotification() const {
    return std::ranges::any_of(_achievementsManager->GetAchievements(), &achievements::Achievement::IsDirty);
}

void ProfileButtonView::ShowMessageNewAchievements(ui::ActivityType currentScreenType) {
    // All three must hold for a bubble: the stored flag is still set, the current screen is the
    // main one, and this is the first session after an update.
    if (!*_showNewAchievements || currentScreenType != ui::ActivityType::Of<MainScreenView>() ||
        !_sessionInfo->IsFirstSessionAfterUpdate()) {
        return;
    }
    _message = CreateMessage("achievements", _achievementBubbleSettings);
    // The flag is cleared on showing, not on scheduling, so a bubble that never got its turn does
    // not use up the announcement.
    _message->SetShowCallback(engine::Guarded(this, [this] {
        _analyticEvents->GetEvent<achievements::NewAchievementsEvent>().Send();
        _showNewAchievements->SetValue(false);
    }));
    // Empties the field, so that WhenDisabled does not try to hide a bubble that has already gone.
    _message->SetHideCallback(engine::Guarded(this, [this] { _message = nullptr; }));
    _messagesScheduler->Schedule(_message);
}

std::shared_ptr<ui::BubbleMessage> ProfileButtonView::CreateMessage(const char* name,
                                                                    const ui::BubbleSettings& settings) {
    // The priority is configured per screen and message name, so name must match an entry meant
    // for the main screen.
    const int priority = _dialogPriorities->Get().GetPriority("main_screen", name);
    return std::make_shared<ui::BubbleMessage>(*_toastsManager, GetNode(), settings, priority);
}

}  // namespace meta
