#pragma once

#include <string>
#include <vector>

#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/base/DateTime.h"

namespace postcards {

// When the weekly postcard comes, what it asks of the player and where its pictures lie.
class PostcardsSettings final : public data::BaseDataRemoteConfig {
public:
    // Throws for tiles, themes or an address that cannot be used.
    void Parse(std::string_view json) override;

    bool Enabled = false;
    engine::DayOfWeek StartDay = engine::DayOfWeek::Saturday;
    int Duration = 0;                // in hours
    std::int64_t DefaultPoints = 0;  // of the whole picture, before the difficulty of the events scales them
    std::vector<int> TilesPercents;
    std::string DownloadURL;
    int PostcardsInTheme = 0;
    std::vector<std::string> Themes;
};

}  // namespace postcards
