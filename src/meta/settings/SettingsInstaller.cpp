/*
 * Enters the component classes and activities of the settings and binds two objects in the
 * container. The components go in first, then the three activities through a function of their
 * own, then the languages config and the feedback provider. Nothing is created or shown by this
 * code itself; it makes the types known for later use.
 */
#include "meta/settings/SettingsInstaller.h"

#include "engine/scene/BindAsset.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "meta/settings/IdView.h"
#include "meta/settings/SettingToggles.h"
#include "meta/settings/SettingsScreenView.h"
#include "meta/settings/SignInSettingsButton.h"
#include "meta/settings/VersionView.h"
#include "meta/settings/appearance/ItemSizeTextView.h"
#include "meta/settings/appearance/ItemThemeView.h"
#include "meta/settings/appearance/SettingsDialog.h"
#include "meta/settings/appearance/SettingsPanelView.h"
#include "meta/settings/feedback/FeedbackButton.h"
#include "meta/settings/feedback/FeedbackProvider.h"
#include "meta/settings/languages/CurrentLanguageView.h"
#include "meta/settings/languages/LanguageItemView.h"
#include "meta/settings/languages/LanguagesConfig.h"
#include "meta/settings/languages/LanguagesDialog.h"
#include "meta/settings/languages/LanguagesGroupView.h"
#include "ui/activities/EnterActivity.h"
#include "ui/localization/LanguageSettings.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/themes/StyleSwitch.h"

namespace meta {

using engine::EnterClass;

// Just the last two steps use the container. The entries before them name a type and nothing else.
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
    // CurrentLanguageView has this config injected as LanguagesConfig, so it must be bound under
    // that type.
    engine::BindAsset<LanguagesConfig>(container, "settings/LanguagesConfig");
    // FeedbackButton has this injected. The provider's constructor takes seven references, so
    // those services must be available when it is made.
    container.Bind<FeedbackProvider>();
}

}  // namespace meta
