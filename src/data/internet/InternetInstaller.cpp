#include "data/internet/InternetInstaller.h"

#include "data/internet/InternetManager.h"
#include "data/internet/NetworkStatusAnalytics.h"

namespace data {

void InternetInstaller::InstallBindings(engine::Container& container) {
    container.Bind<NetworkStatusAnalytics>();
    container.Bind<InternetManager>().As<IInternetManager>();
}

}  // namespace data
