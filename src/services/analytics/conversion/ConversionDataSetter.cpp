/*
 * Decides whether a proposed media source, campaign or agency replaces the applied one, and passes
 * winners to the save callback. Applied values are not kept here but read from the info storage
 * for each decision. Media source has rules of its own and is followed by a report, while campaign
 * and agency share a simpler rule.
 */
#include "services/analytics/conversion/ConversionDataSetter.h"

#include "engine/base/EnumExtensions.h"
#include "engine/base/Format.h"
#include "engine/base/Text.h"

namespace conversion {

using namespace engine;

namespace {

// The attribution service, whose proposals are forced, overrules everything, except that it never turns a
// known source into an organic one. The store only fills a gap or corrects "organic".
bool ReplacesMediaSource(const SetParameters& proposal, const std::string& applied) {
    // With nothing applied yet, even an invalid proposal passes. Apply still drops it if it is
    // empty.
    if (applied.empty()) return true;
    if (!proposal.IsValid()) return false;
    // This comes before the organic check, so a valid "Organic" can replace the unknown marker.
    if (applied == UnknownSource) return true;
    if (IsOrganic(proposal.PropertyValue)) return false;
    // With "network_a" applied, a forced "network_b" wins and an unforced one loses. With
    // "Organic" applied, an unforced "network_b" wins too.
    return proposal.ForceOverwrite ? proposal.PropertyValue != applied : IsOrganic(applied);
}

}  // namespace

bool IsOrganic(std::string_view mediaSource) {
    // The whole text must match: "ORGANIC" counts as organic, "organic_search" does not.
    return ToLowerAscii(mediaSource) == "organic";
}

void ConversionDataSetter::SetMediaSource(const SetParameters& proposal) {
    _params.Log(FormatText("{0}: enqueue mediaSource={1}, forceOverwrite={2}",
                           {proposal.OwnerId, proposal.PropertyValue, proposal.ForceOverwrite}));
    // Proposals are noted before the decision, so that the report shows rejected ones as well.
    Remember(proposal);
    const std::string applied = _params.ConversionDataInfoStorage.AppliedMediaSource();
    if (ReplacesMediaSource(proposal, applied)) Apply(proposal, applied);
    // The report reads the applied media source back from the storage, so it must follow Apply to
    // show the outcome.
    Report();
}

void ConversionDataSetter::SetCampaign(const SetParameters& proposal) {
    _params.Log(FormatText("{0}: enqueue campaign={1}, forceOverwrite={2}",
                           {proposal.OwnerId, proposal.PropertyValue, proposal.ForceOverwrite}));
    ApplyCommonProperty(proposal, _params.ConversionDataInfoStorage.AppliedCampaign());
}

void ConversionDataSetter::SetAgency(const SetParameters& proposal) {
    ApplyCommonProperty(proposal, _params.ConversionDataInfoStorage.AppliedAgency());
}

void ConversionDataSetter::ApplyCommonProperty(const SetParameters& proposal,
                                               const std::string& applied) const {
    // With "spring" applied, a forced "summer" replaces it and an unforced one does not. With
    // nothing applied, either is taken.
    const bool overrules = proposal.ForceOverwrite && proposal.IsValid() && proposal.PropertyValue != applied;
    if (applied.empty() || overrules) Apply(proposal, applied);
}

void ConversionDataSetter::Apply(const SetParameters& proposal, const std::string& applied) const {
    const std::string& property = EnumExtensions<Property>::ToString(proposal.PropertyType);
    // An empty value gets this far when nothing is applied yet, and it must not be saved or
    // reported.
    if (proposal.PropertyValue.empty()) {
        _params.Log(FormatText("{0}: discard empty {1}", {proposal.OwnerId, property}));
        return;
    }
    _params.Log(FormatText("{0}: applying {1}={2}", {proposal.OwnerId, property, proposal.PropertyValue}));
    if (_params.SaveAndSendToAnalyticsFunc) _params.SaveAndSendToAnalyticsFunc(proposal, applied);
}

void ConversionDataSetter::Report() const {
    if (!_params.AnalyticsEventFunc) return;
    Json::Object data;
    // Each owner gets an entry of its own, such as "appsflyer" with its referrer and media source.
    // The top-level "media_source" is the one that counts.
    for (const auto& [owner, proposal] : _lastByOwner) {
        data[owner] = Json::Object{{"referrer", proposal.Referrer}, {"media_source", proposal.PropertyValue}};
    }
    data["media_source"] = _params.ConversionDataInfoStorage.AppliedMediaSource();
    _params.AnalyticsEventFunc("install_referrer_info", data);
}

}  // namespace conversion
