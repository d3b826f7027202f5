/*
 * Makes the classes of the toasts known to the engine, loads their two settings assets and binds
 * the services that work on them.
 */
#include "ui/toasts/ToastsInstaller.h"

#include "engine/scene/EnterClass.h"
#include "engine/scene/Library.h"
#include "ui/toasts/BannerToastPlayer.h"
#include "ui/toasts/BubbleToastView.h"
#include "ui/toasts/FadeToastPlayer.h"
#include "ui/toasts/InfoToasts.h"
#include "ui/toasts/TextToastView.h"
#include "ui/toasts/ToastViewsFactory.h"
#include "ui/toasts/ToastsManager.h"

namespace ui {

using namespace engine;

void EnterToastClasses() {
    EnterClass<BannerToastPlayer>();
    EnterClass<ClickToastSkipPolicy>();
    EnterClass<FadeToastPlayer>();
    EnterClass<InfoTypesLocalizationConfig>();
    EnterClass<TextBubbleToastView>();
    EnterClass<TextToastView>();
    EnterClass<ToastTemplatesConfig>();
}

void ToastsInstaller::InstallBindings(Container& container) {
    // Comes before the assets are loaded, since they can name only classes that have been entered.
    EnterToastClasses();
    auto& library = container.Resolve<Library>();
    container.BindInstance(library.GetAsset<ToastTemplatesConfig>("settings/ToastTemplates"));
    container.BindInstance(
        library.GetAsset<InfoTypesLocalizationConfig>("settings/InfoTypesLocalizationConfig"));
    container.Bind<ToastViewsFactory>();
    // Works through its constructor, which adds it to the provider, so it is built without waiting
    // to be asked for. Until it exists, info toasts simply join the end of the queue.
    container.Bind<InfoToastInsertionPolicy>().Eager();
    // Bound by its interface, which is how the info policy and the manager ask for it.
    container.Bind<ToastInsertionPolicyProvider>().As<IToastInsertionPolicyProvider>();
    container.Bind<ToastsManager>().As<IToastsManager>();
}

}  // namespace ui
