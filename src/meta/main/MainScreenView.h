/*
 * Puts the widgets of the main screen and the services behind them into one class that holds
 * little state of its own. The callbacks of the screen and those of the storage listener both go
 * through the private Enable and Disable, which are used as a pair. Besides its widgets and the
 * injected pointers, the one thing remembered between visits is the offer message that was
 * scheduled.
 */
#pragma once

#include <memory>
#include <vector>

#include "data/snapshot/IRemoteStorageSyncListener.h"
#include "ui/activities/ActivityType.h"
#include "ui/activities/SelfControlledActivity.h"

namespace core {
class IMainScreenPart;
}
namespace data {
class ForceUpdateWidget;
class ForceUpdateWidgetController;
template <class T>
class IConfigProvider;
class IInternetManager;
}  // namespace data
namespace events {
class ICompetitive;
class MainScreenEventsScroll;
}  // namespace events
namespace game {
class IBoosterController;
}
namespace ranks {
class RankProgressView;
class RankView;
}  // namespace ranks
namespace recap {
class IYearRecapController;
}
namespace social {
class IRemoteStorageSyncEvent;
}
namespace statistics {
class IStatisticsManager;
}
namespace streaks {
class IRecoverStreakMessageScheduler;
}
namespace ui {
class DialogsPrioritySettings;
class IMessage;
class IScreensManager;
class MessagesScheduler;
}  // namespace ui

namespace meta {

class IOfferViewController;
class OfferView;
class PlayGroupButtonsView;

// The main screen, from which all else is reached. At each visit one feature may show a message; the result
// of a competition and the year recap take precedence.
class MainScreenView final : public ui::SelfControlledScreen, public data::IRemoteStorageSyncListener {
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
        // These pointers are null until injection has run, and the methods use them without a
        // check, so no screen callback may come before it.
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

    // Opens a span without messages that either of the next two calls ends; both also rebuild the
    // tiles.
    void OnWillSync() override;
    void OnRemoteStorageSynced() override;
    void OnSyncFailed() override;

private:
    // True when three things hold at once: the connection is active, there is a current
    // competition, and it is completed. The current competition may be null.
    bool HasFinishedCompetition() const;
    void Enable();
    void Disable();
    // Called just while _offerMessage is null, so that repeated visits don't pile up copies of the
    // offer.
    void ScheduleOffers();
    // Gives both rank widgets the same points. Its callers run it after Enable, which doesn't
    // refresh these two itself.
    void UpdateRank();

    engine::Ref<ranks::RankView> _rankView;
    engine::Ref<ranks::RankProgressView> _rankProgressView;
    engine::Ref<PlayGroupButtonsView> _buttons;
    engine::Ref<OfferView> _offerView;
    engine::Ref<events::MainScreenEventsScroll> _eventsScroll;
    engine::Ref<data::ForceUpdateWidget> _updateWidget;
    // Tiles such as SudokuOfDayView that follow the visits of the screen; they are called in the
    // order of this list.
    std::vector<engine::Ref<core::IMainScreenPart>> _parts;

    ui::MessagesScheduler* _messagesScheduler = nullptr;
    ui::IScreensManager* _screensManager = nullptr;
    events::ICompetitive* _competitive = nullptr;
    data::IInternetManager* _internetManager = nullptr;
    social::IRemoteStorageSyncEvent* _remoteStorageSyncEvent = nullptr;
    IOfferViewController* _viewController = nullptr;
    data::IConfigProvider<ui::DialogsPrioritySettings>* _dialogPriorities = nullptr;
    recap::IYearRecapController* _yearRecap = nullptr;
    streaks::IRecoverStreakMessageScheduler* _recoverStreakMessageScheduler = nullptr;
    data::ForceUpdateWidgetController* _updateWidgetController = nullptr;
    statistics::IStatisticsManager* _statistics = nullptr;
    game::IBoosterController* _boosterController = nullptr;

    // Shared with the scheduler. ScheduleOffers sets it and the callback given to the message
    // resets it; while it is set, further visits schedule no new one.
    std::shared_ptr<ui::IMessage> _offerMessage;  // the one that waits
};

}  // namespace meta
