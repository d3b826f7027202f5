#pragma once

#include "engine/container/Installer.h"

namespace ads {

// The game shows only videos that the player asks for, and each pays a reward.
//
//     rewarded/    the places with a video, and the way from a button to its reward
//     mediation/   providers and placements, whatever the ad service; max/ binds them to ours
//     units/       which ad unit is used          bidfloor/   two more units that look for dearer ads
//     reports/     analytics and revenue          partners/   two more services that start with the ads
class AdsInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace ads
