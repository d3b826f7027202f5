#pragma once

#include <memory>
#include <optional>

#include "engine/base/SubOwner.h"
#include "meta/messages/BubbleMessage.h"
#include "meta/navigation/ItemBottomView.h"

namespace data {
class IDatabase;
template <class T>
class IConfigProvider;
}  // namespace data
namespace meta {
class DialogsPrioritySettings;
class MessagesScheduler;
}  // namespace meta

namespace social {

class IAuthenticationManager;
class ISocialManager;
class ISocialNotificationsManager;
struct SocialNotification;
class SocialStorage;

// The bar's item that leads to the friends, with a dot while there is something new. On the main screen a
// bubble says what.
class SocialNavigationButton final : public meta::ItemBottomView {
public:
    static void Fields(auto& f) {
        ItemBottomView::Fields(f);
        f("_notificationMark", &SocialNavigationButton::_notificationMark);
        f("_minBubbleSize", &SocialNavigationButton::_minBubbleSize);
        f("_maxBubbleSize", &SocialNavigationButton::_maxBubbleSize);
        f.Inject(&SocialNavigationButton::Construct);
    }
    void Construct(const ISocialManager& socialManager, IAuthenticationManager& authentication,
                   ISocialNotificationsManager& notifications,
                   data::IConfigProvider<meta::DialogsPrioritySettings>& dialogPriorities,
                   ui::IToastsManager& toastsManager, meta::MessagesScheduler& messagesScheduler,
                   data::IDatabase& database);

    void ReInit(meta::BottomPanelView& panel, ui::ActivityType currentScreenType) override;
    void Enable() override;
    void Disable() override;

private:
    void UpdateState();
    void ShowNotification(const SocialNotification& notification);
    void HideBubble();

    engine::Ref<engine::Node> _notificationMark;
    engine::Vector2 _minBubbleSize;
    engine::Vector2 _maxBubbleSize;
    const ISocialManager* _socialManager = nullptr;
    IAuthenticationManager* _authentication = nullptr;
    ISocialNotificationsManager* _notifications = nullptr;
    data::IConfigProvider<meta::DialogsPrioritySettings>* _dialogPriorities = nullptr;
    ui::IToastsManager* _toastsManager = nullptr;
    meta::MessagesScheduler* _messagesScheduler = nullptr;
    SocialStorage* _storage = nullptr;
    ui::ActivityType _currentScreensType;
    std::optional<engine::SubOwner> _listening;
    std::shared_ptr<meta::BubbleMessage> _bubble;  // waits or is shown
};

}  // namespace social
