#pragma once

#include <functional>
#include <memory>
#include <string>

#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/async/Task.h"
#include "meta/messages/BubbleMessage.h"
#include "meta/navigation/ItemBottomView.h"

namespace analytics {
class AnalyticEvents;
}

namespace core {
class TimerView;
}

namespace data {
class IDatabase;
}

namespace events {
class IReadOnlyEventsContainer;
}

namespace meta {
class DialogsPrioritySettings;
class MessagesScheduler;
}  // namespace meta

namespace battle {

class BattleStorage;
class IBattleEventListener;

// The battles' item of the bottom bar. It is there while a week runs or waits for its claim, and on the main
// screen it announces each new week with a bubble.
class BattleNavigationButton final : public meta::ItemBottomView {
public:
    static void Fields(auto& f) {
        ItemBottomView::Fields(f);
        f("_newMark", &BattleNavigationButton::_newMark);
        f("_timer", &BattleNavigationButton::_timer);
        f("bubbleSettings", &BattleNavigationButton::_bubbleSettings);
        f("bubbleTutorialSettings", &BattleNavigationButton::_bubbleTutorialSettings);
        f.Inject(&BattleNavigationButton::Construct);
    }
    void Construct(data::IConfigProvider<meta::DialogsPrioritySettings>& priorities,
                   ui::IToastsManager& toasts, meta::MessagesScheduler& messages, data::IDatabase& database,
                   events::IReadOnlyEventsContainer& events, analytics::AnalyticEvents& analytics,
                   IBattleEventListener& listener);

    void ReInit(meta::BottomPanelView& panel, ui::ActivityType currentScreenType) override;
    void Enable() override;
    void Disable() override;

private:
    using Need = bool (BattleNavigationButton::*)() const;

    void UpdateState();
    engine::Task<> UpdateWithNextWeek();
    void ShowBubble();
    bool BattleTutorialNeeded() const;
    bool BattleStartedMessageNeeded() const;
    bool IsWeekUnseen() const;
    void ShowMessage(const meta::BubbleSettings& settings, std::string place, Need isNeeded,
                     std::function<void()> onShow);

    engine::Ref<engine::Node> _newMark;
    engine::Ref<core::TimerView> _timer;
    meta::BubbleSettings _bubbleSettings;
    meta::BubbleSettings _bubbleTutorialSettings;
    data::IConfigProvider<meta::DialogsPrioritySettings>* _priorities = nullptr;
    ui::IToastsManager* _toasts = nullptr;
    meta::MessagesScheduler* _messages = nullptr;
    BattleStorage* _storage = nullptr;
    events::IReadOnlyEventsContainer* _events = nullptr;
    analytics::AnalyticEvents* _analytics = nullptr;
    IBattleEventListener* _listener = nullptr;

    ui::ActivityType _currentScreen;
    std::shared_ptr<meta::BubbleMessage> _bubble;  // from when it is scheduled until it hides
    bool _hasBubbleHadItsTurn = false;
    engine::Owned<engine::Owner> _listening;
};

}  // namespace battle
