/*
 * Answers how many lives a difficulty has, from the override if Parse found one and otherwise from
 * the default.
 */
#pragma once

#include <map>

#include "data/settings/BaseDataRemoteConfig.h"
#include "model/ComplexityType.h"

namespace data {

// How many mistakes a level forgives, by difficulty.
class LivesSettings final : public BaseDataRemoteConfig {
public:
    void Parse(std::string_view json) override;

    int operator[](model::ComplexityType difficulty) const {
        const auto found = _maxLivesOverride.find(difficulty);
        return found == _maxLivesOverride.end() ? _defaultMaxLives : found->second;
    }

private:
    // Applies to every difficulty until a text has been parsed.
    int _defaultMaxLives = 1;
    std::map<model::ComplexityType, int> _maxLivesOverride;
};

}  // namespace data
