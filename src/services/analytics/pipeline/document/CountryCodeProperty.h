#pragma once

#include "engine/async/Task.h"
#include "services/analytics/pipeline/Surroundings.h"
#include "services/analytics/pipeline/document/IProperty.h"

namespace bi {

// The player's country, as a web service tells it once in each run. Until then that of an earlier run counts,
// and each document asks again.
class CountryCodeProperty final : public BaseProperty {
public:
    explicit CountryCodeProperty(const Surroundings& around);

    bool IsCodeKnown() const { return !_currentCountry.empty() && _currentCountry != Unknown; }

private:
    static constexpr const char* Unknown = "Unknown";

    engine::Json Value() override;
    void TryUpdateValue();
    engine::Task<> Request();
    engine::Task<std::string> GetUserLocation() const;

    const Surroundings& _around;
    std::string _currentCountry = Unknown;  // the empty text is an answer, too, after which nobody asks again
    bool _isAsking = false;
};

}  // namespace bi
