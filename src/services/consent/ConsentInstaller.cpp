/*
 * Registers the consent classes with the container, so that the loader, the flows, the providers
 * and the listeners reach each other mostly through interfaces. Several classes may be bound to
 * one interface, and a class that takes them as a list gets them together; this is how the three
 * listeners reach ConsentHandlers. A new provider or listener is therefore added by one more
 * binding, placed with care for the order of the calls.
 */
#include "services/consent/ConsentInstaller.h"

#include "engine/container/Container.h"
#include "services/consent/ConsentConsumer.h"
#include "services/consent/ConsentFlows.h"
#include "services/consent/ConsentHandlers.h"
#include "services/consent/ConsentLoader.h"
#include "services/consent/ConsentPolicyReset.h"
#include "services/consent/ConsentSettings.h"
#include "services/consent/GDPRConsentPolicyProviderDecorator.h"
#include "services/consent/ProviderConsentPolicyGoogle.h"
#include "services/consent/terms/TermsOfUseConsentPolicyProvider.h"
#include "services/consent/terms/TermsOfUseDialog.h"
#include "services/consent/terms/TermsOfUseDialogDescription.h"
#include "services/consent/terms/TermsOfUseView.h"
#include "services/consent/tracking/ATTProvider.h"
#include "services/consent/tracking/PreAttDialog.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/buttons/BaseButton.h"

namespace consent {

using namespace engine;

void EnterConsentClasses() {
    EnterClass<TermsOfUseDialogDescription>();
    ui::EnterActivity<PreAttDialog>();
    ui::EnterActivity<TermsOfUseDialog>();
}

void ConsentInstaller::InstallBindings(Container& container) {
    EnterConsentClasses();
    container.Bind<ConsentSettings>();
    container.Bind<TermsOfUseView>();
    container.Bind<TermsOfUseConsentPolicyProvider>()
        .As<ITermsOfUseConsentPolicyProvider, IProviderConsentPolicy>();
    // Not offered as IProviderConsentPolicy, so a loop over the providers meets the decorator
    // below and not this class. ConsentFlowPrivacy asks for it by its own type.
    container.Bind<ProviderConsentPolicyGoogle>();
    container.Bind<GDPRConsentPolicyProviderDecorator>()
        .As<IGDPRConsentPolicyProvider, IProviderConsentPolicy>();
    container.Bind<ATTProvider>();
    container.Bind<PreAttDialogProvider>();
    container.Bind<ATTProviderDecorator>().As<IATTProvider>();
    container.Bind<ConfigConsentPolicy>().As<IConfigConsentPolicy>();
    container.Bind<ServiceConsentPolicy>();
    container.Bind<ConsentConsumerApplovin>().As<IConsentConsumer>();
    // Stands before the other two listeners, so it already holds the new status when they are
    // called.
    container.Bind<ConsentStatusContainer>()
        .As<IConsentUpdateHandler, IConsentRequestFinishedHandler>()
        .AsSelf();
    container.Bind<ConsentUpdateConsumerHandler>()
        .As<IConsentUpdateHandler, IConsentRequestFinishedHandler>();
    container.Bind<ConsentFlowAnalyticsHandler>().As<IConsentUpdateHandler, IConsentRequestFinishedHandler>();
    container.Bind<ConsentHandlers>();
    // AsSelf is needed beside the interface because ConsentLoader takes this flow by its own type.
    container.Bind<ConsentFlowStartup>().As<IConsentFlow>().AsSelf();
    container.Bind<ConsentFlowPrivacy>().As<IConsentFlow>().AsSelf();
    container.Bind<ConsentLoader>().As<IConsentLoader, core::IAsyncLoadable>();
}

}  // namespace consent
