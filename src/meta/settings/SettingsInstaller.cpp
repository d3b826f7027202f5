#include "meta/settings/SettingsInstaller.h"

#include "engine/scene/BindAsset.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "meta/settings/CurrentLanguageView.h"
#include "meta/settings/FeedbackButton.h"
#include "meta/settings/FeedbackProvider.h"
#include "meta/settings/IdView.h"
#include "meta/settings/ItemSizeTextView.h"
#include "meta/settings/ItemThemeView.h"
#include "meta/settings/LanguageItemView.h"
#include "meta/settings/LanguagesConfig.h"
#include "meta/settings/LanguagesDialog.h"
#include "meta/settings/LanguagesGroupView.h"
#include "meta/settings/SettingToggles.h"
#include "meta/settings/SettingsDialog.h"
#include "meta/settings/SettingsPanelView.h"
#include "meta/settings/SettingsScreenView.h"
#include "meta/settings/SignInSettingsButton.h"
#include "meta/settings/VersionView.h"
#include "ui/activities/EnterActivity.h"
#include "ui/localization/LanguageSettings.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/themes/StyleSwitch.h"

namespace meta {

using engine::EnterClass;

void SettingsInstaller::InstallBindings(engine::Container& container) {
    EnterClass<CurrentLanguageView>();
    EnterClass<FeedbackButton>();
    EnterClass<IdView>();
    EnterClass<ItemSizeTextView>();
    EnterClass<ItemThemeView>();
    EnterClass<LanguageItemView>();
    EnterClass<LanguagesGroupView>();
    EnterClass<LevelsStatisticsToggle>();
    EnterClass<MusicToggle>();
    EnterClass<SettingsPanelView>();
    EnterClass<SignInSettingsButton>();
    EnterClass<SoundToggle>();
    EnterClass<VersionView>();
    EnterClass<VibrationToggle>();
    EnterClass<VisibleNumbersToggle>();
    ui::EnterActivity<LanguagesDialog>();
    ui::EnterActivity<SettingsDialog>();
    ui::EnterActivity<SettingsScreenView>();
    engine::BindAsset<LanguagesConfig>(container, "settings/LanguagesConfig");
    container.Bind<FeedbackProvider>();
}

}  // namespace meta
