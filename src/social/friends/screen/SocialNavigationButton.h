/*
 * Combines two signals, a dot on the item and a bubble beside it, and takes its news from the
 * notifications and from whether the social screen was ever visited. ReInit must come before
 * Enable, because the screen type it stores decides what Enable listens to and where the dot may
 * show.
 */
#pragma once

#include <memory>
#include <optional>

#include "engine/base/SubOwner.h"
#include "ui/messages/BubbleMessage.h"
#include "ui/navigation/ItemBottomView.h"

namespace data {
template <class T>
class IConfigProvider;
class IDatabase;
}  // namespace data
namespace ui {
class DialogsPrioritySettings;
class MessagesScheduler;
}  // namespace ui

namespace social {

class IAuthenticationManager;
class ISocialManager;
class ISocialNotificationsManager;
struct SocialNotification;
class SocialStorage;

// The bar's item that leads to the friends, with a dot while there is something new. On the main screen a
// bubble says what.
class SocialNavigationButton final : public ui::ItemBottomView {
public:
    static void Fields(auto& f) {
        ItemBottomView::Fields(f);
        f("_notificationMark", &SocialNavigationButton::_notificationMark);
        f("_minBubbleSize", &SocialNavigationButton::_minBubbleSize);
        f("_maxBubbleSize", &SocialNavigationButton::_maxBubbleSize);
        f.Inject(&SocialNavigationButton::Construct);
    }
    // Takes references but keeps pointers, so the services must outlive the item.
    void Construct(const ISocialManager& socialManager, IAuthenticationManager& authentication,
                   ISocialNotificationsManager& notifications,
                   data::IConfigProvider<ui::DialogsPrioritySettings>& dialogPriorities,
                   ui::IToastsManager& toastsManager, ui::MessagesScheduler& messagesScheduler,
                   data::IDatabase& database);

    void ReInit(ui::BottomPanelView& panel, ui::ActivityType currentScreenType) override;
    void Enable() override;
    // Also takes the bubble away, but leaves the dot as it was.
    void Disable() override;

private:
    // Shows or hides the whole item as well as the dot.
    void UpdateState();
    // Does nothing while there is already a bubble.
    void ShowNotification(const SocialNotification& notification);
    void HideBubble();

    engine::Ref<engine::Node> _notificationMark;
    engine::Vector2 _minBubbleSize;
    engine::Vector2 _maxBubbleSize;
    const ISocialManager* _socialManager = nullptr;
    IAuthenticationManager* _authentication = nullptr;
    ISocialNotificationsManager* _notifications = nullptr;
    data::IConfigProvider<ui::DialogsPrioritySettings>* _dialogPriorities = nullptr;
    ui::IToastsManager* _toastsManager = nullptr;
    ui::MessagesScheduler* _messagesScheduler = nullptr;
    SocialStorage* _storage = nullptr;
    ui::ActivityType _currentScreensType;
    // Owns the subscriptions made in Enable. Absent until Enable first finds the social features
    // on.
    std::optional<engine::SubOwner> _listening;
    std::shared_ptr<ui::BubbleMessage> _bubble;  // waits or is shown
};

}  // namespace social
