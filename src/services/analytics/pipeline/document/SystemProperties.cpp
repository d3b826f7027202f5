/*
 * Builds the list of facts about device, install and player that fills "main_data" in every
 * document. Facts that cannot change during a run are read once and kept as fixed values; others
 * are functions that run again for each document. Those with logic of their own, such as the
 * country or the playtime, are separate classes. The install version must be recorded, and the ids
 * stored, before the list is built.
 */
#include "services/analytics/pipeline/document/SystemProperties.h"

#include <functional>

#include "data/device/BuildInfoService.h"
#include "engine/base/Crypto.h"
#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "sdk/device/DeviceFacts.h"
#include "services/analytics/pipeline/document/CountryCodeProperty.h"
#include "services/analytics/pipeline/sessions/UsageProperties.h"
#include "services/analytics/pipeline/settings/BiConfig.h"
#include "services/analytics/pipeline/store/IDataContainer.h"

namespace bi {

using namespace engine;

namespace {

// A property that is computed by a function and keeps no state.
class FuncProperty final : public BaseProperty {
public:
    FuncProperty(std::string key, std::function<Json()> value)
        : BaseProperty(std::move(key)), _value(std::move(value)) {}

private:
    Json Value() override { return _value(); }

    std::function<Json()> _value;
};

// Computed once, when the list is built, so "resolution" keeps the screen size of that moment,
// such as "1080x2400".
Json DeviceInfoOf(const sdk::DeviceFacts& device) {
    return Json::Object{{"device_model", device.model},
                        {"gpu", device.gpu},
                        {"cpu_type", device.processor},
                        {"system_memory_size", device.systemMemory},
                        {"graphics_memory_size", device.graphicsMemory},
                        {"os_version", GetDeviceOsVersion(device.operatingSystem)},
                        {"resolution", FormatText("{0}x{1}", {device.screenWidth, device.screenHeight})}};
}

// Writes the version and the number only while none is stored, where an empty text and 0 mean
// none. If a game was installed as 1.4 and updated to 1.5, "install_build_version" stays 1.4 while
// "build_version" is 1.5.
void RecordInstall(IDataContainer& data, const data::BuildInfoService& build) {
    if (data.GetString(BiSavedKeys::InstallBuildVersion).empty()) {
        data.SetString(BiSavedKeys::InstallBuildVersion, build.GetVersionName());
    }
    if (data.GetInt(BiSavedKeys::InstallBuildNumber) == 0) {
        data.SetInt(BiSavedKeys::InstallBuildNumber, build.GetVersionCode());
    }
}

}  // namespace

Properties BuildSystemProperties(const Surroundings& around) {
    IDataContainer& data = around.data;
    const data::BuildInfoService build(around.deviceFacts);
    // Must come before the fixed install entries below, or the first run would send them empty.
    RecordInstall(data, build);

    Properties properties;
    const auto add = [&](const char* key, std::function<Json()> value) {
        properties.push_back(std::make_unique<FuncProperty>(key, std::move(value)));
    };
    // The lambda keeps its own copy of the value, so later changes in the data container do not
    // reach a fixed entry.
    const auto addFixed = [&](const char* key, const Json& value) { add(key, [value] { return value; }); };

    // A function, not a fixed value, so that each document gets an id of its own.
    add("event_id", NewUuid);
    addFixed("build_version", build.GetVersionName());
    addFixed("build_number", build.GetVersionCode());
    add("device_time", [] { return DateTime::UtcNow().ToUnixMilliseconds(); });
    addFixed("platform", "android");
    add("time_zone", [] { return TimeZoneText(DateTime::Now().UtcOffset()); });
    addFixed("app_id", around.settings.AppId);
    addFixed("install_build_version", data.GetString(BiSavedKeys::InstallBuildVersion));
    // Captures the container by reference and reads it for each document: a group set after Init
    // still takes effect, and the container must outlive the list.
    add("ab_test_group", [&data] { return data.GetString(BiSavedKeys::AbTestGroup); });
    addFixed("install_build_number", data.GetInt(BiSavedKeys::InstallBuildNumber));
    properties.push_back(std::make_unique<ActiveDayProperty>(around));
    properties.push_back(std::make_unique<FirstLaunchDateProperty>(data));
    add("appmetrica_id", [&data] { return data.GetString(BiSavedKeys::AppmetricaId); });
    // Init has stored this id and the validity of the install just before, so one reading is
    // enough.
    addFixed("appsflyer_id", data.GetString(BiSavedKeys::AppsflyerId));
    addFixed("is_valid_install", data.GetBool(BiSavedKeys::IsValidInstall));
    add("is_test", [&data] { return data.GetBool(BiSavedKeys::IsTest); });
    properties.push_back(std::make_unique<PlaytimeSecondsProperty>(around));
    properties.push_back(std::make_unique<SessionNumberProperty>(around));
    properties.push_back(std::make_unique<CountryCodeProperty>(around));
    addFixed("device_info", DeviceInfoOf(around.deviceFacts));
    addFixed("install_package", build.GetInstallingPackageName());
    return properties;
}

// Gives offsets such as "+05:30" or "-03:00"; UTC itself is "00:00" without a sign.
std::string TimeZoneText(TimeSpan utcOffset) {
    const int hours = utcOffset.Hours();
    // A negative number brings its own minus, so only the plus is added by hand. The minutes lose
    // their sign, or -3:30 would show a second minus.
    return FormatText("{0}{1:00}:{2:00}", {hours > 0 ? "+" : "", hours, std::abs(utcOffset.Minutes())});
}

// Reduces the system's description to the bare version. Lower case and the removal of spaces come
// first, because the searches below expect that form.
std::string GetDeviceOsVersion(const std::string& operatingSystem) {
    const std::string text = Replace(ToLowerAscii(operatingSystem), " ", "");
    // "iOS 17.2" has become "ios17.2" here and returns "17.2".
    if (text.starts_with("ios")) return Replace(text, "ios", "");
    if (!text.contains('/')) return {};
    // "Android OS 13 / API-33" has become "androidos13/api-33"; the part before the slash is
    // "androidos13", which leaves "13". A text without a slash has already returned empty.
    return Replace(text.substr(0, text.find('/')), "androidos", "");
}

}  // namespace bi
