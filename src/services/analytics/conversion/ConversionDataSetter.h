#pragma once

#include "services/analytics/conversion/IConversionDataProvider.h"

namespace conversion {

// Decides whether a proposed value replaces the one that counts.
class ConversionDataSetter {
public:
    explicit ConversionDataSetter(const ConversionDataProviderParams& params) : _params(params) {}

    // Also reports what the attribution service and the store each proposed last, and what came of it.
    void SetMediaSource(const SetParameters& proposal);
    void SetCampaign(const SetParameters& proposal);
    void SetAgency(const SetParameters& proposal);
    // Notes a proposal for the next report and applies nothing.
    void Remember(const SetParameters& mediaSource) { _lastByOwner[mediaSource.OwnerId] = mediaSource; }

private:
    void ApplyCommonProperty(const SetParameters& proposal, const std::string& applied) const;
    void Apply(const SetParameters& proposal, const std::string& applied) const;
    void Report() const;

    const ConversionDataProviderParams& _params;
    engine::OrderedMap<std::string, SetParameters> _lastByOwner;
};

}  // namespace conversion
