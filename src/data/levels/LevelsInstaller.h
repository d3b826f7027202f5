#pragma once

#include "engine/container/Installer.h"

namespace data {

// Binds the sources of classic levels and the saved form of all levels. Game modes add their own converters
// after these, so that theirs have the last word.
class LevelsInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace data
