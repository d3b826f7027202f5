/*
 * Binds simulated and drawn classes to the interfaces of the outside services, and builds those
 * that need more than a constructor. InstallBindings enters the classes of film and panels and
 * then makes the bindings. The Make functions are the factories given to `From`: they read the
 * options of the run, prepare files and join services by their events before the object is handed
 * out. The Simulation stands behind several of them, and gets its prepared answers here.
 */
#include "sdk/SdkInstaller.h"

#include <filesystem>

#include "engine/app/Application.h"
#include "engine/container/Container.h"
#include "engine/data/http/HttpClient.h"
#include "sdk/ads/SimulatedAdPartners.h"
#include "sdk/ads/SimulatedMaxSdk.h"
#include "sdk/attribution/SimulatedAppsFlyer.h"
#include "sdk/attribution/SimulatedInstallReferrer.h"
#include "sdk/cloud/SimulatedCloud.h"
#include "sdk/collector/EventCollector.h"
#include "sdk/consent/SimulatedConsent.h"
#include "sdk/content/ContentServer.h"
#include "sdk/device/DeviceFacts.h"
#include "sdk/device/SimulatedDevice.h"
#include "sdk/firebase/CrashReporter.h"
#include "sdk/firebase/SimulatedFirebaseAnalytics.h"
#include "sdk/firebase/SimulatedFirebaseApp.h"
#include "sdk/firebase/SimulatedFirebaseAuth.h"
#include "sdk/firebase/SimulatedRemoteConfig.h"
#include "sdk/metrica/SimulatedAppMetrica.h"
#include "sdk/online/SimulatedOnlineServices.h"
#include "sdk/panels/DrawnPanels.h"
#include "sdk/signin/SimulatedFacebook.h"
#include "sdk/signin/SimulatedGoogleSignIn.h"
#include "sdk/signin/UnavailableAppleAuth.h"
#include "sdk/simulation/OfflineSwitch.h"
#include "sdk/store/SimulatedInAppReview.h"
#include "sdk/system/SimulatedSystemActions.h"

namespace sdk {

using namespace engine;

namespace {

// Gives an empty string when the container holds no Application, so the callers need one rule:
// empty means that the option was not given.
std::string OptionOf(Container& container, std::string_view name) {
    const auto* application = container.TryResolve<Application>();
    return application ? application->Options().ValueOf(name) : "";
}

// `--answers FILE` prepares answers for one run.
Simulation* MakeSimulation(Container& container) {
    auto* simulation = new Simulation(container.Resolve<RunFolder>());
    const std::string file = OptionOf(container, "--answers");
    // The answers are prepared before the simulation is handed out, so that even the first
    // question can meet them.
    if (!file.empty()) simulation->PrepareFile(file);
    return simulation;
}

// The attribution service sees every address with which the game is opened.
SimulatedAppsFlyer* MakeAppsFlyer(Container& container) {
    auto* appsFlyer = new SimulatedAppsFlyer(container.Resolve<Simulation>());
    // The link that launched the game is opened first, and later ones come by the event. Without
    // an Application there is no source of links, and the service is returned as it is.
    if (auto* application = container.TryResolve<Application>()) {
        if (!application->LaunchLink().empty()) appsFlyer->OpenLink(application->LaunchLink());
        application->LinkOpened.Subscribe(
            appsFlyer, [appsFlyer](const std::string& link) { appsFlyer->OpenLink(link); });
    }
    return appsFlyer;
}

// The facts are read once, when the object is made. An empty locale is passed on when the option
// is missing.
DeviceFacts* MakeDeviceFacts(Container& scope) {
    return new DeviceFacts(DeviceFacts::Read(scope.Resolve<Simulation>(), OptionOf(scope, "--locale")));
}

// As on a phone, the advertising learns the player's choice from the form and not from the game.
SimulatedConsent* MakeConsentForm(Container& scope) {
    // The subscription below keeps this reference, so the ads have to live for as long as the form
    // can raise Chosen.
    IMaxSdk& ads = scope.Resolve<IMaxSdk>();
    auto* form = MakeWith<SimulatedConsent>(scope);
    form->Chosen.Subscribe(form, [&ads](bool hasConsent) { ads.SetHasUserConsent(hasConsent); });
    return form;
}

// `--cloud FILE` lets several games share one cloud.
SimulatedCloud* MakeCloud(Container& container) {
    const auto& folder = container.Resolve<RunFolder>();
    const std::string option = OptionOf(container, "--cloud");
    // Normalizing takes the dots out of the path, so that the test below can compare it as text.
    // With the data in /run/data, the option /run/data/../cloud.json becomes /run/cloud.json and
    // passes, while /run/data/cloud.json is refused.
    const std::string file =
        option.empty() ? folder.Cloud() : std::filesystem::absolute(option).lexically_normal().string();
    // The slash at the end keeps a neighbour such as /run/data2/cloud.json from counting as a part
    // of /run/data.
    if (file.starts_with(folder.Data() + "/")) {
        throw std::invalid_argument("The cloud cannot lie in " + folder.Data() +
                                    ": deleting the account empties it.");
    }
    auto* cloud = MakeWith<SimulatedCloud>(container, file);
    cloud->Populate();
    return cloud;
}

}  // namespace

void SdkInstaller::InstallBindings(Container& container) {
    // Templates name these components, so they are entered before a film or a panel can be built.
    EnterFilmClasses();
    EnterPanelClasses();
    container.Bind<Simulation>().From(MakeSimulation);
    container.Bind<DrawnPanels>().As<IServicePanels>();
    container.Bind<OfflineSwitch>();
    container.Bind<EventCollector>().Eager();  // first, so that a run's own answers can replace it
    container.Bind<ContentServer>().Eager();
    container.Bind<CrashReporter>().As<ICrashlytics>().Eager();
    container.Bind<DeviceFacts>().From(MakeDeviceFacts);
    container.Bind<SimulatedDevice>().As<IDevice>();
    container.Bind<SimulatedConsent>().As<IConsentInformation>().From(MakeConsentForm);
    container.Bind<SimulatedOnlineServices>().As<IOnlineServices>();

    container.Bind<SimulatedFirebaseApp>().As<IFirebaseApp>();
    container.Bind<SimulatedRemoteConfig>().As<IFirebaseRemoteConfig>();
    container.Bind<SimulatedFirebaseAnalytics>().As<IFirebaseAnalytics>();
    container.Bind<SimulatedFirebaseAuth>().As<IFirebaseAuth>();
    // One class serves both interfaces from one binding, so documents and functions work on the
    // same cloud file.
    container.Bind<SimulatedCloud>().As<IFirestore, IFirebaseFunctions>().From(MakeCloud);

    // This is eager because its factory subscribes to the links. Made at its first use, it would
    // miss the links opened before that.
    container.Bind<SimulatedAppsFlyer>().As<IAppsFlyer>().From(MakeAppsFlyer).Eager();
    container.Bind<SimulatedInstallReferrer>().As<IInstallReferrer>();
    container.Bind<SimulatedAppMetrica>().As<IAppMetrica>();

    container.Bind<SimulatedGoogleSignIn>().As<IGoogleSignIn>();
    container.Bind<SimulatedFacebook>().As<IFacebook>();
    container.Bind<UnavailableAppleAuth>().As<IAppleAuth>();

    // SimulatedMaxSdk takes this screen and the panels bound above by their interfaces, so either
    // can be replaced without a change to the mediation.
    container.Bind<DrawnAdScreen>().As<IAdScreen>();
    container.Bind<SimulatedMaxSdk>().As<IMaxSdk>();
    container.Bind<SimulatedAmazonAds>().As<IAmazonAds>();
    container.Bind<SimulatedAdQuality>().As<IAdQuality>();
    container.Bind<SimulatedInAppReview>().As<IInAppReview>();
    container.Bind<SimulatedSystemActions>().As<ISystemActions>();
}

}  // namespace sdk
