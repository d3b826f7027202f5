#include "data/internet/OnlineRequirementInstaller.h"

#include "data/internet/NoNetworkDialog.h"
#include "data/internet/OnlineRequirementHandler.h"
#include "ui/activities/EnterActivity.h"

namespace data {

void OnlineRequirementInstaller::InstallBindings(engine::Container& container) {
    ui::EnterActivity<NoNetworkDialog>();
    container.Bind<OnlineRequirementHandler>().AsSelf().As<IOnlineRequirement, core::IAsyncLoadable>();
}

}  // namespace data
