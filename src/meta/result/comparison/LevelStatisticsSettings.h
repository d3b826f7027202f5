#pragma once

#include <map>

#include "data/settings/BaseDataRemoteConfig.h"
#include "model/ComplexityType.h"

namespace result {

// How often a winner hears which part of all players he has beaten, and between which percentages that lies.
class LevelStatisticsSettings final : public data::BaseDataRemoteConfig {
public:
    struct PercentRange {
        int Min = 1;
        int Max = 99;
        bool operator==(const PercentRange&) const = default;
    };

    void Parse(std::string_view json) override;

    int Probability = 0;  // in percent
    bool Enabled() const { return Probability > 0; }
    PercentRange GetPercentsRange(model::ComplexityType difficulty) const;

private:
    std::map<model::ComplexityType, PercentRange> _percentsMap;
};

}  // namespace result
