// The game, put together from its features.
//
// TO ADD A FEATURE: include its installer and name it below in one line, behind those of its folder.
//
// A class that asks for all services of an interface gets them in this order. Of two converters of saved
// levels the later one has the last word; that the game is loaded is told to the last listener first.

#include "app/ProjectInstaller.h"

#include "app/EngineInstaller.h"
#include "app/ServicesInstaller.h"
#include "core/features/FeaturesActivatorInstaller.h"
#include "core/time/TimeProviderInstaller.h"
#include "core/vibration/VibrationInstaller.h"
#include "data/device/DeviceInfoInstaller.h"
#include "data/files/WebFilesInstaller.h"
#include "data/firebase/FirebaseInstaller.h"
#include "data/internet/InternetInstaller.h"
#include "data/internet/OnlineRequirementInstaller.h"
#include "data/levels/LevelsInstaller.h"
#include "data/storage/SavesInstaller.h"
#include "data/update/ForceUpdateInstaller.h"
#include "features/battle/BattleInstaller.h"
#include "features/collections/achievements/AchievementsInstaller.h"
#include "features/collections/postcards/PostcardsInstaller.h"
#include "features/collections/ranks/RanksInstaller.h"
#include "features/collections/recap/YearRecapInstaller.h"
#include "features/collections/streaks/StreaksInstaller.h"
#include "features/collections/trophies/TrophiesInstaller.h"
#include "features/events/EventsInstaller.h"
#include "features/events/competitions/CompetitiveInstaller.h"
#include "features/events/races/StagedRacesInstaller.h"
#include "game/booster/BoosterInstaller.h"
#include "game/panel/PanelInstaller.h"
#include "game/screen/GameInstaller.h"
#include "game/tools/ToolsInstaller.h"
#include "game/tutorial/TutorialInstaller.h"
#include "meta/daily/DailyInstaller.h"
#include "meta/defeat/FomoInstaller.h"
#include "meta/dialogs/LevelDialogsInstaller.h"
#include "meta/history/LevelsHistoryInstaller.h"
#include "meta/levelsets/LevelSetsInstaller.h"
#include "meta/main/MainInstaller.h"
#include "meta/newgame/NewGameInstaller.h"
#include "meta/offers/OffersInstaller.h"
#include "meta/profile/ProfileScreenInstaller.h"
#include "meta/rateus/RateUsInstaller.h"
#include "meta/result/ResultInstaller.h"
#include "meta/settings/SettingsInstaller.h"
#include "meta/skill/SkillCheckInstaller.h"
#include "meta/statistics/StatisticsInstaller.h"
#include "sdk/SdkInstaller.h"
#include "services/ads/AdsInstaller.h"
#include "services/analytics/AnalyticsInstaller.h"
#include "services/analytics/attribution/AttributionInstaller.h"
#include "services/analytics/firstparty/BIInstaller.h"
#include "services/analytics/metrica/AppMetricaInstaller.h"
#include "services/consent/ConsentInstaller.h"
#include "services/consent/location/LocationInstaller.h"
#include "services/consent/reminder/IdfaInstaller.h"
#include "social/account/AuthenticationInstaller.h"
#include "social/account/deletion/AccountDeletionInstaller.h"
#include "social/cloud/FirestoreInstaller.h"
#include "social/friends/SocialInstaller.h"
#include "social/profile/ProfileInstaller.h"
#include "tools/debug/CheatsInstaller.h"
#include "ui/activities/ActivitiesInstaller.h"
#include "ui/activities/managers/DoubleTapGuard.h"
#include "ui/kit/KitClasses.h"
#include "ui/localization/LocalizationInstaller.h"
#include "ui/messages/MessagesInstaller.h"
#include "ui/themes/ThemesInstaller.h"
#include "ui/toasts/ToastsInstaller.h"

namespace app {

void ProjectInstaller::InstallBindings(engine::Container& container) {
    const auto install = [&](auto installer) { installer.InstallBindings(container); };

    install(EngineInstaller());
    install(sdk::SdkInstaller());

    // core
    install(core::TimeProviderInstaller());  // first, since others look at the clock when they are made
    install(ServicesInstaller());
    install(core::VibrationInstaller());

    // data
    install(data::SavesInstaller());
    install(data::InternetInstaller());
    install(data::DeviceInfoInstaller());
    install(data::FirebaseInstaller());
    install(data::LevelsInstaller());
    install(data::WebFilesInstaller());
    install(data::OnlineRequirementInstaller());
    install(data::ForceUpdateInstaller());

    // services
    install(consent::ConsentInstaller());
    install(consent::LocationInstaller());
    install(consent::IdfaInstaller());
    install(analytics::AnalyticsInstaller());
    install(analytics::AttributionInstaller());
    install(analytics::AppMetricaInstaller());
    install(analytics::BIInstaller());
    install(ads::AdsInstaller());

    // ui
    ui::EnterKitClasses();
    install(ui::LocalizationInstaller());
    install(ui::ThemesInstaller());
    install(ui::ActivitiesInstaller());
    install(ui::DoubleTapGuardInstaller());
    install(ui::ToastsInstaller());

    // the level in play and its result
    install(game::GameInstaller());
    install(game::PanelInstaller());
    install(game::TutorialInstaller());
    install(result::ResultInstaller());
    install(game::ToolsInstaller());

    // around the levels
    install(statistics::StatisticsInstaller());
    install(ranks::RanksInstaller());
    install(game::BoosterInstaller());
    install(meta::LevelDialogsInstaller());
    install(meta::FomoInstaller());
    install(ui::MessagesInstaller());
    install(meta::SkillCheckInstaller());
    install(meta::SettingsInstaller());
    install(meta::MainInstaller());
    install(meta::NewGameInstaller());
    install(meta::OffersInstaller());
    install(meta::RateUsInstaller());
    install(levelsets::LevelSetsInstaller());
    install(daily::DailyInstaller());
    install(meta::LevelsHistoryInstaller());

    // what is won beside levels
    install(achievements::AchievementsInstaller());
    install(streaks::StreaksInstaller());  // behind the achievements, so that it hears of a win before them
    install(trophies::TrophiesInstaller());
    install(recap::YearRecapInstaller());
    install(events::EventsInstaller());
    install(events::CompetitiveInstaller());
    install(races::StagedRacesInstaller());
    install(battle::BattleInstaller());
    install(postcards::PostcardsInstaller());
    install(achievements::AchievementsSyncInstaller());

    // who plays
    install(social::AuthenticationInstaller());
    install(social::FirestoreInstaller());
    install(social::AccountDeletionInstaller());
    install(social::ProfileInstaller());
    install(social::SocialInstaller());
    install(meta::ProfileScreenInstaller());

    // tools
    install(cheats::CheatsInstaller());

    // Last, so that its queue is the first to hear that the game is loaded: features ask it when they hear
    // it.
    install(core::FeaturesActivatorInstaller());
}

}  // namespace app
