/*
 * Works out whether the battle item is visible, what it marks and whether it announces something.
 * Enable, ReInit and the storage and week events all lead to UpdateState, which derives the whole
 * item from the current data and lets ShowBubble schedule a message. The bubble's callbacks run
 * later and share _bubble and _hasBubbleHadItsTurn with Disable. Construct has to run before all
 * of this, as its pointers are used untested.
 */
#include "features/battle/views/BattleNavigationButton.h"

#include <utility>

#include "core/eventmachine/IEventMachine.h"
#include "core/time/TimerView.h"
#include "engine/async/Waits.h"
#include "engine/base/Guarded.h"
#include "engine/scene/Node.h"
#include "features/battle/BattleAnalytics.h"
#include "features/battle/BattleStorage.h"
#include "features/battle/week/BattleEvent.h"
#include "features/battle/week/BattleEventListener.h"
#include "ui/messages/DialogsPrioritySettings.h"
#include "ui/messages/MessagesScheduler.h"

namespace meta {
class MainScreenView;
}

namespace battle {

class BattleScreenView;

void BattleNavigationButton::Construct(data::IConfigProvider<ui::DialogsPrioritySettings>& priorities,
                                       ui::IToastsManager& toasts, ui::MessagesScheduler& messages,
                                       data::IDatabase& database, core::IReadOnlyEventsContainer& events,
                                       analytics::AnalyticEvents& analytics, IBattleEventListener& listener) {
    _priorities = &priorities;
    _toasts = &toasts;
    _messages = &messages;
    _storage = &database.Get<BattleStorage>();
    _events = &events;
    _analytics = &analytics;
    _listener = &listener;
}

void BattleNavigationButton::ReInit(ui::BottomPanelView& panel, ui::ActivityType currentScreenType) {
    ItemBottomView::ReInit(panel, currentScreenType);
    _currentScreen = currentScreenType;
    // The screen decides on both the timer and the bubble, so a new one calls for a fresh state.
    UpdateState();
}

void BattleNavigationButton::Enable() {
    // Created before UpdateState, because ShowBubble refuses to act while this is null. Each
    // enabling gets its own owner for the subscriptions below.
    _listening = engine::MakeOwned<engine::Owner>();
    UpdateState();
    // Takes any arguments and ignores them, so one handler fits all four events.
    const auto update = [this](auto...) { UpdateState(); };
    _storage->Unlocked.Changed.Subscribe(_listening.get(), update);
    _storage->BattleScreenOpened.Changed.Subscribe(_listening.get(), update);
    _listener->BattleStarted.Subscribe(_listening.get(), update);
    _listener->BattleCompleted.Subscribe(_listening.get(), update);
    _listener->BattleEnded.Subscribe(_listening.get(), [this] { _listening->Start(UpdateWithNextWeek()); });
}

void BattleNavigationButton::Disable() {
    // From here on ShowBubble turns back, even if ReInit updates the item while it is disabled.
    _listening.reset();
    if (_timer) _timer->RemoveTimer();
    // A bubble that still waits behind other toasts would never hide, and so keep the next one away.
    if (_bubble && _hasBubbleHadItsTurn) std::exchange(_bubble, nullptr)->Hide();
}

// The next week mostly starts a frame after the end of the last one. The bar should not twitch in between.
engine::Task<> BattleNavigationButton::UpdateWithNextWeek() {
    co_await engine::NextFrame({.point = engine::FramePoint::LateUpdate});
    UpdateState();
}

void BattleNavigationButton::UpdateState() {
    const auto week = _events->TryGetEvent<BattleEvent>();
    const bool isRunning = week && week->HasBegun();
    // A locked item becomes inactive but the method goes on; ShowBubble then stops at its own test
    // of the node.
    GetNode().SetActive(isRunning && _storage->Unlocked);
    if (!isRunning) return;

    ShowBubble();
    // A completed week is news again even if the screen has been opened. An opened week that still
    // runs has no mark and may show its timer; once completed, it swaps the timer for the mark.
    const bool hasNews = !_storage->BattleScreenOpened || week->State() == core::EventState::Completed;
    _newMark->SetActive(hasNews);
    _timer->GetNode().SetActive(!hasNews && _currentScreen != ui::ActivityType::Of<BattleScreenView>());
    _timer->SetTimer(week->Timer);
}

void BattleNavigationButton::ShowBubble() {
    // The bar enables its items before their nodes count as active in the hierarchy.
    const bool isShown = _listening && GetNode().IsActiveInItself();
    // A bubble that is waiting or on show blocks a second one, so repeated updates do not pile up
    // messages.
    if (_bubble || !isShown || _currentScreen != ui::ActivityType::Of<meta::MainScreenView>()) return;
    // The tutorial takes precedence. Showing it also marks the start message as shown, so the two
    // do not follow each other for the same week.
    if (BattleTutorialNeeded()) {
        ShowMessage(_bubbleTutorialSettings, "battle_unlocked", &BattleNavigationButton::BattleTutorialNeeded,
                    [this] {
                        _storage->TutorialShown.SetValue(true);
                        _storage->BattleStartedMessageShown.SetValue(true);
                    });
    } else if (BattleStartedMessageNeeded()) {
        ShowMessage(_bubbleSettings, "battle_start", &BattleNavigationButton::BattleStartedMessageNeeded,
                    [this] { _storage->BattleStartedMessageShown.SetValue(true); });
    }
}

bool BattleNavigationButton::IsWeekUnseen() const {
    // Asked when a bubble is planned and again when its turn comes; by then the week may be gone
    // or the screen opened.
    return _events->HasEvent<BattleEvent>() && !_storage->BattleScreenOpened;
}

bool BattleNavigationButton::BattleTutorialNeeded() const {
    return IsWeekUnseen() && !_storage->TutorialShown;
}

bool BattleNavigationButton::BattleStartedMessageNeeded() const {
    return IsWeekUnseen() && !_storage->BattleStartedMessageShown;
}

void BattleNavigationButton::ShowMessage(const ui::BubbleSettings& settings, std::string place, Need isNeeded,
                                         std::function<void()> onShow) {
    const int priority = _priorities->Get().GetPriority("main_screen", "battle");
    _bubble = std::make_shared<ui::BubbleMessage>(*_toasts, GetNode(), settings, priority);
    // Until the validation below has run, Disable leaves this bubble waiting.
    _hasBubbleHadItsTurn = false;
    // The need is tested again because things may change during the wait. If the player has opened
    // the battle screen by then, _bubble is cleared, which lets a later update plan another, and
    // the answer is false.
    _bubble->SetValidationFunc(engine::Guarded(this, [this, isNeeded] {
        _hasBubbleHadItsTurn = true;
        if (!(this->*isNeeded)()) _bubble = nullptr;
        return _bubble != nullptr;
    }));
    // Frees the place for the next bubble.
    _bubble->SetHideCallback(engine::Guarded(this, [this] { _bubble = nullptr; }));
    _bubble->SetShowCallback(
        engine::Guarded(this, [this, place = std::move(place), onShow = std::move(onShow)] {
            // The flags are stored on showing, not on scheduling, so a message that was dropped
            // while waiting can still be announced later.
            onShow();
            _analytics->GetEvent<BattleMessagePanelEvent>().Send(place);
        }));
    _messages->Schedule(_bubble);
}

}  // namespace battle
