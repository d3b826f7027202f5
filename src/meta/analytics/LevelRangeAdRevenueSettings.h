#pragma once

#include <array>

#include "data/settings/BaseDataRemoteConfig.h"
#include "model/ComplexityType.h"

namespace meta {

// Whether and how the income from ads is reported per so many finished classic levels.
class LevelRangeAdRevenueSettings final : public data::BaseDataRemoteConfig {
public:
    static constexpr std::array Difficulties = {model::ComplexityType::Medium, model::ComplexityType::Hard,
                                                model::ComplexityType::Expert};

    // Throws when a number is below its bound.
    void Parse(std::string_view json) override;

    bool enabled = false;
    int rangeStart = 1;
    int rangeSize = 0;
};

}  // namespace meta
