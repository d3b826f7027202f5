/*
 * Keeps the item's dot up to date and, on the main screen, turns a notification into a scheduled
 * bubble. Enable subscribes under one owner and Disable ends it, so the handlers live just between
 * the two. At most one bubble is current, and `_bubble` decides which: the callbacks of any other
 * find that they are out of date and do nothing.
 */
#include "social/friends/screen/SocialNavigationButton.h"

#include <utility>

#include "engine/base/Guarded.h"
#include "social/account/IAuthenticationManager.h"
#include "social/friends/ISocialManager.h"
#include "social/friends/SocialStorage.h"
#include "social/friends/news/SocialNotification.h"
#include "ui/messages/DialogsPrioritySettings.h"
#include "ui/messages/MessagesScheduler.h"

namespace meta {
class MainScreenView;
}

namespace social {

class SocialScreen;

void SocialNavigationButton::Construct(const ISocialManager& socialManager,
                                       IAuthenticationManager& authentication,
                                       ISocialNotificationsManager& notifications,
                                       data::IConfigProvider<ui::DialogsPrioritySettings>& dialogPriorities,
                                       ui::IToastsManager& toastsManager,
                                       ui::MessagesScheduler& messagesScheduler, data::IDatabase& database) {
    _socialManager = &socialManager;
    _authentication = &authentication;
    _notifications = &notifications;
    _dialogPriorities = &dialogPriorities;
    _toastsManager = &toastsManager;
    _messagesScheduler = &messagesScheduler;
    _storage = &database.Get<SocialStorage>();
}

void SocialNavigationButton::ReInit(ui::BottomPanelView& panel, ui::ActivityType currentScreenType) {
    _currentScreensType = currentScreenType;
    ItemBottomView::ReInit(panel, currentScreenType);
}

void SocialNavigationButton::Enable() {
    // Makes a second Enable harmless: old subscriptions and the old bubble go before new ones are
    // made.
    Disable();
    UpdateState();
    // UpdateState has already hidden the item, so there is nothing to listen for.
    if (!_socialManager->Enabled()) return;
    engine::Owner* listening = &_listening.emplace(*this);
    // Once the flag is set, the dot depends on the notifications alone, so there is no need to
    // watch it.
    if (!_storage->SocialVisited)
        _storage->SocialVisited.Changed.Subscribe(listening, [this](bool, bool) { UpdateState(); });
    // Elsewhere the dot is set once and follows only the first visit.
    if (_currentScreensType != ui::ActivityType::Of<meta::MainScreenView>()) return;

    _notifications->NotificationReceived.Subscribe(listening, [this](const SocialNotification& notification) {
        ShowNotification(notification);
        UpdateState();
    });
    _authentication->SignInChanged.Subscribe(listening, [this] {
        HideBubble();
        UpdateState();
    });
    // A notification that came before the subscription raises no event here, so it is fetched.
    if (const auto waiting = _notifications->GetNotification()) ShowNotification(*waiting);
}

void SocialNavigationButton::Disable() {
    if (_listening) _listening->EndLifetime();
    HideBubble();
}

void SocialNavigationButton::UpdateState() {
    GetNode().SetActive(_socialManager->Enabled());
    const bool hasNews = !_storage->SocialVisited || _notifications->RequiresAttention();
    // On the social screen itself the dot stays off even if there is news.
    _notificationMark->SetActive(hasNews && _currentScreensType != ui::ActivityType::Of<SocialScreen>());
}

void SocialNavigationButton::ShowNotification(const SocialNotification& notification) {
    // The first bubble stays. A later notification still updates the dot through the caller.
    if (_bubble) return;
    const ui::BubbleSettings settings{_minBubbleSize, _maxBubbleSize, ui::LocalizedString(notification.Text)};
    const int priority = _dialogPriorities->Get().GetPriority("main_screen", "social");
    _bubble = std::make_shared<ui::BubbleMessage>(*_toastsManager, GetNode(), settings, priority);
    // The scheduler may still hold a bubble that was given up before its turn.
    const auto isCurrent =
        engine::Guarded(this, [this, bubble = _bubble.get()] { return _bubble.get() == bubble; });
    // The check holds a bare pointer, as a shared one inside the bubble's own callbacks would keep
    // the bubble alive.
    _bubble->SetValidationFunc(isCurrent);
    _bubble->SetShowCallback([notification] { notification.Show(); });
    // A bubble that hides late must not clear the one that has taken its place.
    _bubble->SetHideCallback([this, isCurrent] {
        if (isCurrent()) _bubble = nullptr;
    });
    _messagesScheduler->Schedule(_bubble);
}

void SocialNavigationButton::HideBubble() {
    // `_bubble` is emptied before Hide, so the hide callback sees an outdated bubble, and one
    // still waiting fails its validation.
    if (const auto bubble = std::exchange(_bubble, nullptr)) bubble->Hide();
}

}  // namespace social
