#pragma once

#include <memory>
#include <vector>

#include "social/cloud/IRemoteStorageSyncListener.h"
#include "ui/activities/ActivityType.h"
#include "ui/activities/SelfControlledActivity.h"

namespace data {
class ForceUpdateWidget;
class ForceUpdateWidgetController;
class IInternetManager;
template <class T>
class IConfigProvider;
}  // namespace data
namespace events {
class ICompetitive;
}
namespace social {
class IRemoteStorageSyncEvent;
}
namespace recap {
class IYearRecapController;
}
namespace statistics {
class IStatisticsManager;
}
namespace streaks {
class IRecoverStreakMessageScheduler;
}
namespace ui {
class IScreensManager;
}

namespace meta {

class DialogsPrioritySettings;
class IBoosterController;
class IMainScreenPart;
class IMessage;
class IOfferViewController;
class MainScreenEventsScroll;
class MessagesScheduler;
class OfferView;
class PlayGroupButtonsView;
class RankProgressView;
class RankView;

// The main screen, from which all else is reached. At each visit one feature may show a message; the result
// of a competition and the year recap take precedence.
class MainScreenView final : public ui::SelfControlledScreen, public social::IRemoteStorageSyncListener {
public:
    static constexpr ui::ScreenMetaData MetaData{.LaunchMode = ui::ScreenLaunchMode::PopTo};

    static void Fields(auto& f) {
        SelfControlledScreen::Fields(f);
        f("_rankView", &MainScreenView::_rankView);
        f("_rankProgressView", &MainScreenView::_rankProgressView);
        f("_buttons", &MainScreenView::_buttons);
        f("_offerView", &MainScreenView::_offerView);
        f("_eventsScroll", &MainScreenView::_eventsScroll);
        f("_updateWidget", &MainScreenView::_updateWidget);
        f("_parts", &MainScreenView::_parts);
        f.Inject(&MainScreenView::_messagesScheduler, &MainScreenView::_screensManager,
                 &MainScreenView::_competitive, &MainScreenView::_internetManager,
                 &MainScreenView::_remoteStorageSyncEvent, &MainScreenView::_viewController,
                 &MainScreenView::_dialogPriorities, &MainScreenView::_yearRecap,
                 &MainScreenView::_recoverStreakMessageScheduler, &MainScreenView::_updateWidgetController,
                 &MainScreenView::_statistics, &MainScreenView::_boosterController);
    }

    void OnWillShow() override;
    void OnShown() override;
    void OnWillHide() override;
    void OnHidden() override;
    bool Back() override { return true; }

    void OnWillSync() override;
    void OnRemoteStorageSynced() override;
    void OnSyncFailed() override;

private:
    bool HasFinishedCompetition() const;
    void Enable();
    void Disable();
    void ScheduleOffers();
    void UpdateRank();

    engine::Ref<RankView> _rankView;
    engine::Ref<RankProgressView> _rankProgressView;
    engine::Ref<PlayGroupButtonsView> _buttons;
    engine::Ref<OfferView> _offerView;
    engine::Ref<MainScreenEventsScroll> _eventsScroll;
    engine::Ref<data::ForceUpdateWidget> _updateWidget;
    std::vector<engine::Ref<IMainScreenPart>> _parts;

    MessagesScheduler* _messagesScheduler = nullptr;
    ui::IScreensManager* _screensManager = nullptr;
    events::ICompetitive* _competitive = nullptr;
    data::IInternetManager* _internetManager = nullptr;
    social::IRemoteStorageSyncEvent* _remoteStorageSyncEvent = nullptr;
    IOfferViewController* _viewController = nullptr;
    data::IConfigProvider<DialogsPrioritySettings>* _dialogPriorities = nullptr;
    recap::IYearRecapController* _yearRecap = nullptr;
    streaks::IRecoverStreakMessageScheduler* _recoverStreakMessageScheduler = nullptr;
    data::ForceUpdateWidgetController* _updateWidgetController = nullptr;
    statistics::IStatisticsManager* _statistics = nullptr;
    IBoosterController* _boosterController = nullptr;

    std::shared_ptr<IMessage> _offerMessage;  // the one that waits
};

}  // namespace meta
