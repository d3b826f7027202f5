/*
 * Registers the first-party pipeline, its settings, the state properties and the sink that feeds
 * it, so that the container can build them and connect them through their constructors.
 */
#include "services/analytics/firstparty/BIInstaller.h"

#include "data/settings/DataShellRemoteConfig.h"
#include "engine/scene/BindAsset.h"
#include "services/analytics/firstparty/BIAnalyticsSink.h"
#include "services/analytics/firstparty/StateProperties.h"
#include "services/analytics/pipeline/BiAnalytics.h"
#include "services/analytics/pipeline/validation/BICheatsBuilder.h"

namespace analytics {

void BIInstaller::InstallBindings(engine::Container& container) {
    engine::BindAsset<bi::BiSettings>(container, "settings/BiSettings");
    // The text under this key goes to `BISettings::Parse`, and the sink passes it on to the
    // pipeline.
    data::BindRemoteConfig<BISettings>(container, "bi_settings");
    container.Bind<bi::BiAnalytics>().As<bi::IBiAnalytics, core::IAppFocusListener, core::IAppQuitListener>();

    container.Bind<HintsProperty>().As<bi::IProperty>();
    container.Bind<BonusLivesProperty>().As<bi::IProperty>();
    container.Bind<AllNotesProperty>().As<bi::IProperty>();
    container.Bind<PuzzlesCompletedProperty>().As<bi::IProperty>();
    container.Bind<SkillPointsProperty>().As<bi::IProperty>();
    container.Bind<LanguageProperty>().As<bi::IProperty>();
    // The sink asks for this collection, so a property class counts only once it is bound as
    // `bi::IProperty`.
    container.Bind<engine::AllOf<bi::IProperty>>();
    container.Bind<BIAnalyticsSink>().As<IAnalyticsSink, core::IAsyncLoadable>();
    container.Bind<bi::BICheatsBuilder>().As<cheats::ICheatsBuilder>();
}

}  // namespace analytics
