/*
 * Gives a bottom-panel item a news dot and a one-time bubble. The dot's node and the bubble's
 * settings are registered in Fields, while the services arrive through Construct, which Fields
 * registers for injection. Events and ReInit drive the private methods, and the two stored flags
 * carry the state that outlives the view.
 */
#pragma once

#include "ui/messages/BubbleMessage.h"
#include "ui/navigation/ItemBottomView.h"

namespace achievements {
// Declarations suffice for these types, as the class holds and passes them only by pointer or
// reference.
class IAchievementsManager;
}
namespace analytics {
class AnalyticEvents;
}
namespace core {
class ISessionInfo;
}
namespace data {
template <class T>
class IConfigProvider;
class IDatabase;
template <class T>
class ValueData;
}  // namespace data
namespace events {
class CompetitionsHistory;
}
namespace postcards {
class PostcardsEventsHistory;
}
namespace ui {
class DialogsPrioritySettings;
class MessagesScheduler;
}  // namespace ui

namespace meta {

// The item that leads to the player's profile, with a dot while there is something new. After an update it
// also says once that there are new achievements.
class ProfileButtonView final : public ui::ItemBottomView {
public:
    static void Fields(auto& f) {
        ui::ItemBottomView::Fields(f);
        f("_notification", &ProfileButtonView::_notification);
        f("_achievementBubbleSettings", &ProfileButtonView::_achievementBubbleSettings);
        f.Inject(&ProfileButtonView::Construct);
    }
    // Keeps the address of each service or of a value inside the database, so all of them must
    // outlive the view.
    void Construct(ui::IToastsManager& toastsManager, ui::MessagesScheduler& messagesScheduler,
                   data::IConfigProvider<ui::DialogsPrioritySettings>& dialogPriorities,
                   core::ISessionInfo& sessionInfo, data::IDatabase& database,
                   postcards::PostcardsEventsHistory& postcardsEventsHistory,
                   events::CompetitionsHistory& competitionsHistory,
                   analytics::AnalyticEvents& analyticEvents,
                   achievements::IAchievementsManager& achievementsManager);

    // Runs the base step first, then refreshes the dot and may schedule the bubble, depending on
    // the screen given.
    void ReInit(ui::BottomPanelView& panel, ui::ActivityType currentScreenType) override;

private:
    void WhenEnabled() override;
    void WhenDisabled() override;
    void UpdateNotification();
    bool IsAchievementNeedNotification() const;
    void ShowMessageNewAchievements(ui::ActivityType currentScreenType);
    std::shared_ptr<ui::BubbleMessage> CreateMessage(const char* name, const ui::BubbleSettings& settings);

    engine::Ref<engine::Node> _notification;
    ui::BubbleSettings _achievementBubbleSettings;

    // These pointers are null until Construct has run, and the methods use them without a check.
    ui::IToastsManager* _toastsManager = nullptr;
    ui::MessagesScheduler* _messagesScheduler = nullptr;
    data::IConfigProvider<ui::DialogsPrioritySettings>* _dialogPriorities = nullptr;
    core::ISessionInfo* _sessionInfo = nullptr;
    // Lies in GenericStorage; ProfileScreenView sets it to true when it is about to show.
    data::ValueData<bool>* _profileVisited = nullptr;
    // Lies in AchievementsStorage; the bubble's show callback sets it to false, which is what
    // makes the message appear once.
    data::ValueData<bool>* _showNewAchievements = nullptr;
    postcards::PostcardsEventsHistory* _postcardsEventsHistory = nullptr;
    events::CompetitionsHistory* _competitionsHistory = nullptr;
    analytics::AnalyticEvents* _analyticEvents = nullptr;
    achievements::IAchievementsManager* _achievementsManager = nullptr;

    std::shared_ptr<ui::BubbleMessage> _message;  // waits or is shown
};

}  // namespace meta
