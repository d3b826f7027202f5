#pragma once

#include "engine/container/Installer.h"

namespace postcards {

// The weekly postcard, whose tiles the player uncovers with the points of his wins.
class PostcardsInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace postcards
