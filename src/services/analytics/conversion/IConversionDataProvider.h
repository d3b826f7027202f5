#pragma once

#include <functional>
#include <string>

#include "engine/data/json/Json.h"

// Decides where an install came from, by what the attribution service and the store say. It keeps and
// reports nothing itself. All of it runs on the main thread.
namespace conversion {

class IConversionDataProvider {
public:
    virtual ~IConversionDataProvider() = default;
    // These take the two possible answers of the attribution service.
    virtual void OnConversionDataSuccess(const std::string& conversionData) = 0;
    virtual void OnConversionDataFailure(const std::string& error) = 0;
    // Asks the store for the referrer, which then waits for `HandleSyncRemoteConfig`.
    virtual void CachePlayInstallReferrer() = 0;
    // Reads the referrer if the target media sources are new, which they are at the first call of a run.
    virtual void HandleSyncRemoteConfig() = 0;
};

enum class Property { MediaSource, Campaign, Agency };

inline constexpr const char* UnknownSource = "unknown";
bool IsOrganic(std::string_view mediaSource);

// A value that the attribution service or the store proposes.
struct SetParameters {
    Property PropertyType;
    std::string PropertyValue;
    std::string OwnerId;
    bool ForceOverwrite = false;
    std::string Referrer;  // the raw text from which a media source was taken

    bool IsValid() const {
        return !PropertyValue.empty() &&
               (PropertyType != Property::MediaSource || PropertyValue != UnknownSource);
    }
};

// The values that count now. The game keeps them.
class IConversionDataInfoStorageProvider {
public:
    virtual ~IConversionDataInfoStorageProvider() = default;
    virtual std::string AppliedMediaSource() const = 0;
    virtual std::string AppliedCampaign() const = 0;
    virtual std::string AppliedAgency() const = 0;

    // The attribution service's last text, and the media source that it named.
    std::string AfConversionData;
    std::string AfMediaSource;
};

// Maps a word that may stand in a referrer to the name of its media source.
using TargetMediaSources = engine::OrderedMap<std::string, std::string>;

// What the game provides. The last four may be left out.
struct ConversionDataProviderParams {
    IConversionDataInfoStorageProvider& ConversionDataInfoStorage;
    std::string ValidOrganicNaming;
    std::function<TargetMediaSources()> TargetMediaSourcesGetter;
    std::function<void(const std::string& message)> LoggerFunc;
    std::function<void(const std::string& conversionData, const std::exception& error)> ExceptionFunc;
    std::function<void(const std::string& eventName, const engine::Json::Object& data)> AnalyticsEventFunc;
    std::function<void(const SetParameters& applied, const std::string& previousValue)>
        SaveAndSendToAnalyticsFunc;

    void Log(const std::string& message) const {
        if (LoggerFunc) LoggerFunc(message);
    }
};

}  // namespace conversion
