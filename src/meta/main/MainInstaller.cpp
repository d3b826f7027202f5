#include "meta/main/MainInstaller.h"

#include "data/update/ForceUpdateWidgetController.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/ScrollView.h"
#include "meta/main/IMainScreenPart.h"
#include "meta/main/LayoutPaddingProvider.h"
#include "meta/main/MainScreenButton.h"
#include "meta/main/MainScreenEventsScroll.h"
#include "meta/main/MainScreenScrollCatcher.h"
#include "meta/main/MainScreenView.h"
#include "meta/main/PlayGroupButtonsView.h"
#include "meta/main/RankInfoButton.h"
#include "meta/main/SudokuOfDayView.h"
#include "meta/main/TrophiesButton.h"
#include "meta/navigation/BottomPanelView.h"
#include "meta/navigation/ProfileButtonView.h"
#include "meta/offers/plate/OfferView.h"
#include "meta/ranks/RankProgressView.h"
#include "meta/ranks/RankView.h"
#include "ui/activities/EnterActivity.h"

namespace meta {

using engine::EnterClass;

void MainInstaller::InstallBindings(engine::Container&) {
    ui::EnterActivity<MainScreenView>();
    EnterClass<ContinueButton>();
    EnterClass<PlayGroupButtonsView>();
    EnterClass<RankInfoButton>();
    EnterClass<SudokuOfDayView>();
    EnterClass<TrophiesButton>();

    EnterClass<CompetitionMainScreenButton>();
    EnterClass<DailyMainScreenButton>();
    EnterClass<LayoutPaddingProvider>();
    EnterClass<MainScreenEventsScroll>();
    EnterClass<MainScreenScrollCatcher>();

    EnterClass<BottomPanelView>();
    EnterClass<ItemBottomView>();
    EnterClass<ProfileButtonView>();
}

}  // namespace meta
