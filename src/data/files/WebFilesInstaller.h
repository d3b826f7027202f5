#pragma once

#include "engine/container/Installer.h"

namespace data {

// Binds the loader of downloaded files. Needs `RunFolder`, `Resources` and `HttpClient`.
class WebFilesInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace data
