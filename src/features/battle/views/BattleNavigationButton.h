/*
 * Joins an item of the bottom bar to the state of the battle week. Construct receives the services
 * first; afterwards ReInit, Enable and Disable drive the mark, the timer and the bubble.
 * Subscriptions last from Enable to Disable, while a scheduled bubble may outlast them as it waits
 * for its turn.
 */
#pragma once

#include <functional>
#include <memory>
#include <string>

#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/async/Task.h"
#include "ui/messages/BubbleMessage.h"
#include "ui/navigation/ItemBottomView.h"

namespace analytics {
class AnalyticEvents;
}
namespace core {
class IReadOnlyEventsContainer;
class TimerView;
}  // namespace core
namespace data {
class IDatabase;
}
namespace ui {
class DialogsPrioritySettings;
class MessagesScheduler;
}  // namespace ui

namespace battle {

class BattleStorage;
class IBattleEventListener;

// The battles' item of the bottom bar. It is there while a week runs or waits for its claim, and on the main
// screen it announces each new week with a bubble.
class BattleNavigationButton final : public ui::ItemBottomView {
public:
    static void Fields(auto& f) {
        ItemBottomView::Fields(f);
        f("_newMark", &BattleNavigationButton::_newMark);
        f("_timer", &BattleNavigationButton::_timer);
        f("bubbleSettings", &BattleNavigationButton::_bubbleSettings);
        f("bubbleTutorialSettings", &BattleNavigationButton::_bubbleTutorialSettings);
        // Injects through a method instead of single fields, so that only BattleStorage is kept of
        // the database.
        f.Inject(&BattleNavigationButton::Construct);
    }
    void Construct(data::IConfigProvider<ui::DialogsPrioritySettings>& priorities, ui::IToastsManager& toasts,
                   ui::MessagesScheduler& messages, data::IDatabase& database,
                   core::IReadOnlyEventsContainer& events, analytics::AnalyticEvents& analytics,
                   IBattleEventListener& listener);

    void ReInit(ui::BottomPanelView& panel, ui::ActivityType currentScreenType) override;
    void Enable() override;
    void Disable() override;

private:
    using Need = bool (BattleNavigationButton::*)() const;

    // Derives everything from current data rather than from the event that caused the call, so
    // repeated calls do no harm.
    void UpdateState();
    engine::Task<> UpdateWithNextWeek();
    void ShowBubble();
    // This and the next method match Need, so ShowMessage can hold either and ask it again later.
    bool BattleTutorialNeeded() const;
    bool BattleStartedMessageNeeded() const;
    bool IsWeekUnseen() const;
    // The place goes to the analytics, isNeeded is asked when the bubble's turn comes, and onShow
    // runs once it shows.
    void ShowMessage(const ui::BubbleSettings& settings, std::string place, Need isNeeded,
                     std::function<void()> onShow);

    engine::Ref<engine::Node> _newMark;
    engine::Ref<core::TimerView> _timer;
    ui::BubbleSettings _bubbleSettings;
    ui::BubbleSettings _bubbleTutorialSettings;
    data::IConfigProvider<ui::DialogsPrioritySettings>* _priorities = nullptr;
    ui::IToastsManager* _toasts = nullptr;
    ui::MessagesScheduler* _messages = nullptr;
    BattleStorage* _storage = nullptr;
    core::IReadOnlyEventsContainer* _events = nullptr;
    analytics::AnalyticEvents* _analytics = nullptr;
    IBattleEventListener* _listener = nullptr;

    // Set by ReInit, and compared with the main screen for the bubble and with the battle screen
    // for the timer.
    ui::ActivityType _currentScreen;
    std::shared_ptr<ui::BubbleMessage> _bubble;  // from when it is scheduled until it hides
    // Belongs to the current bubble: reset when one is created and set by its validation. Disable
    // hides only a bubble that has this set.
    bool _hasBubbleHadItsTurn = false;
    // Null while the item is disabled, which ShowBubble uses as its test for being enabled. It
    // also owns the task that waits for the next week.
    engine::Owned<engine::Owner> _listening;
};

}  // namespace battle
