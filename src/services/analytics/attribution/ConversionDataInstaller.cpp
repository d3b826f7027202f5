/*
 * Binds the conversion data provider with the storage, settings and consumer it works with. The
 * provider knows none of the game's classes: MakeConversionDataProvider hands it callbacks that
 * lead to ConversionDataConsumer. An accepted value thus travels from the provider through Apply
 * into the storage.
 */
#include "services/analytics/attribution/ConversionDataInstaller.h"

#include <functional>

#include "data/settings/DataShellRemoteConfig.h"
#include "services/analytics/attribution/ConversionDataConsumer.h"
#include "services/analytics/attribution/ConversionDataSettings.h"
#include "services/analytics/attribution/ConversionDataStorage.h"
#include "services/analytics/conversion/ConversionDataProvider.h"

namespace analytics {

namespace {

// The callbacks hold plain pointers to the consumer and the settings, so both must live as long as
// the provider.
conversion::ConversionDataProvider* MakeConversionDataProvider(engine::Container& scope) {
    auto* consumer = &scope.Resolve<ConversionDataConsumer>();
    auto* settings = &scope.Resolve<data::IConfigProvider<ConversionDataSettings>>();
    // The parameters are given here, and the scope supplies the other constructor arguments. The
    // media source map is fetched through a getter at each call, so settings that arrive after
    // creation still count.
    return engine::MakeWith<conversion::ConversionDataProvider>(
        scope, conversion::ConversionDataProviderParams{
                   .ConversionDataInfoStorage = *consumer,
                   .ValidOrganicNaming = ConversionData::OrganicSource,
                   .TargetMediaSourcesGetter = [settings] { return settings->Get().MediaSourcesMap; },
                   .LoggerFunc = std::bind_front(&ConversionDataConsumer::Log, consumer),
                   .ExceptionFunc = std::bind_front(&ConversionDataConsumer::LogException, consumer),
                   .AnalyticsEventFunc = std::bind_front(&ConversionDataConsumer::SendAnalytics, consumer),
                   .SaveAndSendToAnalyticsFunc = std::bind_front(&ConversionDataConsumer::Apply, consumer)});
}

}  // namespace

void ConversionDataInstaller::InstallBindings(engine::Container& container) {
    container.Bind<ConversionDataConsumer>();
    container.Bind<ConversionDataStorage>().As<data::ISaveSource>();
    data::BindRemoteConfig<ConversionDataSettings>(container, "conversion_data_settings");
    container.Bind<conversion::PlayInstallReferrerProvider>();
    // A factory is needed because the parameters are put together by hand and are not bound in the
    // container.
    container.Bind<conversion::ConversionDataProvider>().As<conversion::IConversionDataProvider>().From(
        MakeConversionDataProvider);
}

}  // namespace analytics
