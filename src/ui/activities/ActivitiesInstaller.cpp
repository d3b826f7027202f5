/*
 * Wires the activity system into the container: the settings, the UI root, the input block, the
 * factory, the variant selector and the managers for dialogs and screens. InstallBindings first
 * enters the classes, then binds the settings asset, then the services, mostly under their
 * interfaces. Views come from library templates through MakeView, while the screens manager gets
 * its default screen in MakeScreens.
 */
#include "ui/activities/ActivitiesInstaller.h"

#include "engine/scene/EnterClass.h"
#include "engine/scene/Library.h"
#include "ui/activities/ActivityAnalytics.h"
#include "ui/activities/ActivityAnimators.h"
#include "ui/activities/ActivityButtons.h"
#include "ui/activities/OpeningGuard.h"
#include "ui/activities/UIRoot.h"
#include "ui/activities/managers/ActivitiesConfig.h"
#include "ui/activities/managers/ActivityFactory.h"
#include "ui/activities/managers/DialogsManager.h"
#include "ui/activities/managers/InputBlock.h"
#include "ui/activities/managers/ScreensManager.h"
#include "ui/loading/LoadingClasses.h"

namespace ui {

using namespace engine;

namespace {

template <class T>
T* MakeView(Container& container, std::string_view name) {
    // The library is looked up in the container passed in, so it must be bound there before a view
    // is made.
    const TemplateOf<T> view{container.Resolve<Library>().GetTemplate(name)};
    return &view.Create(container);
}

UIRoot* MakeRoot(Container& container) {
    auto* root = MakeView<UIRoot>(container, "activities/UIRoot");
    // The root's node is marked to outlive scene changes before anyone receives the root.
    root->GetNode().SurviveScenes();
    return root;
}

ScreensManager* MakeScreens(Container& container) {
    auto* screens = MakeWith<ScreensManager>(container);
    // Setting the default here means that whoever resolves the manager gets it with a start screen
    // already chosen.
    screens->SetDefaultScreenType(ActivityType::Named("MainScreenView"));
    return screens;
}

}  // namespace

void EnterActivityClasses() {
    EnterClass<ActivitiesConfig>();
    EnterClass<ChangeScreenButton>();
    EnterClass<CloseButtonDialog>();
    EnterClass<DialogAnalytics>();
    EnterClass<EmptyActivityAnimator>();
    EnterClass<FadeActivityAnimator>();
    EnterClass<InputBlock>();
    EnterClass<OpenDialogButton>();
    EnterClass<OpeningGuard>();
    EnterClass<ScreenAnalytics>();
    EnterClass<SlideActivityAnimator>();
    EnterClass<UIRoot>();
}

void ActivitiesInstaller::InstallBindings(Container& container) {
    EnterLoadingClasses();
    EnterActivityClasses();
    // The asset is fetched at once, so the library must be bound before this installer runs, and
    // ActivitiesConfig has been entered by then.
    container.BindInstance(container.Resolve<Library>().GetAsset<ActivitiesConfig>("settings/Activities"));
    container.Bind<UIRoot>().As<IUIRootProvider>().From(MakeRoot);
    container.Bind<InputBlock>().As<IInputBlock>().From(
        [](Container& scope) { return MakeView<InputBlock>(scope, "activities/InputBlock"); });
    container.Bind<ActivityFactory>().As<IActivityFactory>();
    container.Bind<ActivityVariantSelector>().As<IActivityVariantSelector>();
    // Unlike the other managers, this one can also be resolved by its concrete class.
    container.Bind<DialogsManager>().AsSelf().As<IDialogsManager>();
    container.Bind<ScreensManager>().As<IScreensManager>().From(MakeScreens);
}

}  // namespace ui
