#include "data/files/WebFilesInstaller.h"

#include "data/files/WebFileLoader.h"
#include "engine/container/Container.h"

namespace data {

void WebFilesInstaller::InstallBindings(engine::Container& container) {
    container.Bind<WebFileLoader>();
}

}  // namespace data
