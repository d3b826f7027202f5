#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace bi {

// What the pipeline remembers from run to run. A change reaches the disk at the end of its frame. A missing
// or empty text reads as the default, one that is not of the wanted type as zero.
class IDataContainer {
public:
    virtual ~IDataContainer() = default;

    virtual bool Has(std::string_view key) const = 0;
    virtual void Delete(std::string_view key) = 0;

    virtual std::string GetString(std::string_view key, std::string_view byDefault = {}) const = 0;
    virtual bool GetBool(std::string_view key, bool byDefault = false) const = 0;
    virtual int GetInt(std::string_view key, int byDefault = 0) const = 0;
    virtual std::int64_t GetLong(std::string_view key, std::int64_t byDefault = 0) const = 0;
    // After a restart a fraction has five decimals.
    virtual double GetDouble(std::string_view key, double byDefault = 0) const = 0;
    float GetFloat(std::string_view key, float byDefault = 0) const {
        return static_cast<float>(GetDouble(key, byDefault));
    }

    virtual void SetString(std::string_view key, std::string value) = 0;
    virtual void SetBool(std::string_view key, bool value) = 0;
    void SetInt(std::string_view key, int value) { SetLong(key, value); }
    virtual void SetLong(std::string_view key, std::int64_t value) = 0;
    virtual void SetDouble(std::string_view key, double value) = 0;
    void SetFloat(std::string_view key, float value) { SetDouble(key, value); }
};

// All keys of the pipeline's stored values. Dates are stored as file times.
namespace BiSavedKeys {

inline constexpr const char* Config = "config";
inline constexpr const char* AppsflyerId = "AppsflyerId";
inline constexpr const char* AppmetricaId = "AppmetricaId";
inline constexpr const char* IsValidInstall = "IsValidInstall";
inline constexpr const char* IsTest = "IsTest";
inline constexpr const char* AbTestGroup = "AbTestGroup";
inline constexpr const char* CountryCode = "CountryCode";

inline constexpr const char* FirstLaunchDate = "FirstLaunchDate";
inline constexpr const char* InstallBuildNumber = "InstallBuildNumber";
inline constexpr const char* InstallBuildVersion = "InstallBuildVersion";
inline constexpr const char* ActiveDay = "ActiveDay";
inline constexpr const char* LastSessionDate = "LastSessionDate";  // when the last new day was counted
inline constexpr const char* SessionNumber = "SessionNumber";
inline constexpr const char* TotalPlayTimeSeconds = "TotalPlayTimeSeconds";  // of all finished sessions
inline constexpr const char* LastSessionPlayTimeSeconds = "LastSessionPlayTimeSeconds";

inline constexpr const char* NeedTrackFirstLaunch = "NeedTrackFirstLaunch";
inline constexpr const char* NeedTrackNewSession = "NeedTrackNewSession";
inline constexpr const char* NeedTrackLastSession = "NeedTrackLastSession";
inline constexpr const char* LastSessionTrackedTime = "LastSessionTrackedTime";
inline constexpr const char* EndSessionEventData = "EndSessionEventData";

inline constexpr const char* TestValidatorEnabled = "TestValidatorEnabled";
inline constexpr const char* TestValidatorReceivedEventsIdMap = "TestValidatorReceivedEventsIdMap";
inline constexpr const char* TestValidatorSentEventsIdMap = "TestValidatorSentEventsIdMap";

}  // namespace BiSavedKeys

}  // namespace bi
