/*
 * Registers what the tutorial needs: its view classes and dialogs, then its storage, settings,
 * levels, analytics and service in the container. Most bindings name the interface under which
 * other code asks for them. The order matters where a binding needs a value from a setting bound
 * before it.
 */
#include "game/tutorial/TutorialInstaller.h"

#include "engine/scene/BindAsset.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "game/level/ForLevels.h"
#include "game/tutorial/EraseActiveTutorialLevelController.h"
#include "game/tutorial/TutorialAnalytics.h"
#include "game/tutorial/TutorialConfigData.h"
#include "game/tutorial/TutorialLevelJsonConverter.h"
#include "game/tutorial/TutorialLevelProvider.h"
#include "game/tutorial/TutorialMigrator.h"
#include "game/tutorial/TutorialService.h"
#include "game/tutorial/TutorialStorage.h"
#include "game/tutorial/mode/TutorialGameContextSettingsProvider.h"
#include "game/tutorial/mode/TutorialGameScreenViewConfig.h"
#include "game/tutorial/views/CellBlockView.h"
#include "game/tutorial/views/ClickBubbleTutorialMessageView.h"
#include "game/tutorial/views/SkipTutorialView.h"
#include "game/tutorial/views/TutorialBottomText.h"
#include "game/tutorial/views/TutorialCompleteDialog.h"
#include "game/tutorial/views/TutorialGridHeaderSmallView.h"
#include "game/tutorial/views/TutorialHeaderView.h"
#include "game/tutorial/views/TutorialMessagesView.h"
#include "meta/dialogs/HowToPlayDialogs.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/bubbles/TextBubble.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/themes/StyleSwitch.h"
#include "ui/tutorial/HandView.h"

namespace game {

using namespace engine;

namespace {

// The views are entered as plain classes, but the closing dialog as an activity, like the other
// dialogs.
void EnterTutorialViews() {
    EnterClass<CellBlockView>();
    EnterClass<ClickBubbleTutorialMessageView>();
    EnterClass<SkipTutorialView>();
    EnterClass<TutorialBottomText>();
    EnterClass<TutorialGridHeaderSmallView>();
    EnterClass<TutorialHeaderView>();
    EnterClass<TutorialMessagesView>();
    ui::EnterActivity<TutorialCompleteDialog>();
}

}  // namespace

void TutorialInstaller::InstallBindings(Container& container) {
    // Entered before the assets below are bound, one of which configures the tutorial's game
    // screen.
    EnterTutorialViews();
    meta::EnterHowToPlayDialogs();
    // Bound as a save source as well, since TutorialAnalytics keeps the running step in this
    // storage.
    container.Bind<TutorialStorage>().As<data::ISaveSource>();
    BindAsset<TutorialStagesConfig>(container, "settings/TutorialStages");
    BindAsset<TutorialConfigData>(container, "settings/Tutorial");
    BindAsset<TutorialGameScreenViewConfig>(container, "settings/TutorialGameScreen");
    container.Bind<TutorialGameContextSettingsProvider>().As<IGameContextSettingsProvider>();
    // Resolved during installation, because the level provider takes the path and the number of
    // levels as plain values. The binding of TutorialConfigData therefore has to stay above this
    // line.
    const auto& config = container.Resolve<TutorialConfigData>();
    container.Bind<TutorialLevelProvider>()
        .With(config.LevelsResourcesPath, config.LevelsCount)
        .As<ITutorialLevelProvider>();
    container.Bind<TutorialLevelJsonConverter>().As<model::ILevelJsonConverter>();
    container.Bind<TutorialAnalytics>().As<ITutorialAnalytics>();
    // One class under two interfaces: it hears both of the app having loaded and of the remote
    // storage being synchronized.
    container.Bind<TutorialMigrator>().As<core::IAppLoadedListener, data::IRemoteStorageSyncListener>();
    ForLevels(container.Bind<TutorialService>()).As<ITutorialService>();
    // Named by no interface, as it does its work in Initialize and offers nothing else to call.
    container.Bind<EraseActiveTutorialLevelController>();
}

}  // namespace game
