#pragma once

#include <functional>
#include <map>
#include <string>

#include "data/settings/GenericShellRemoteConfig.h"
#include "data/settings/UrlRemoteConfig.h"
#include "engine/async/Task.h"
#include "engine/container/Container.h"

namespace engine {
class Resources;
}

namespace data {

class BuildInfoService;
class IStorage;
class RemoteConfigsHelper;

// All settings of the remote configuration, each with the text that it took last, which survives restarts.
class ShellRemoteConfigs final {
    ShellList _shells;  // is made before the settings that join it

public:
    using Texts = std::map<std::string, std::string>;  // by key
    static constexpr const char* RewardedAdUnitIdKey = "rewarded_ad_unit_id";

    ShellRemoteConfigs(const engine::All<ShellRemoteConfig>& jsonShells, IStorage& storage,
                       RemoteConfigsHelper& remoteConfigsHelper, const BuildInfoService& buildInfo,
                       const engine::Resources& resources, analytics::AnalyticEvents& analytics);

    // Gives every setting its stored text, or its default where there is none or a bad one, and returns them.
    Texts SetDefaults();
    // Gives every setting its new text. Where that is an address, its document is downloaded first.
    engine::Task<> UpdateState(std::function<std::string(const std::string& key)> textOf);

    GenericShellRemoteConfig<bool> AlwaysSelectCell;
    GenericShellRemoteConfig<std::string> Keyword;
    GenericShellRemoteConfig<bool> CheatPanel;
    IntShellRemoteConfig TutorialFactFrequency;
    IntShellRemoteConfig LevelsCacheCount;
    IntShellRemoteConfig RejectConsentCooldownDays;
    GenericShellRemoteConfig<std::string> RewardedAdUnitId;
    GenericShellRemoteConfig<bool> RequireInternetConnection;
    GenericShellRemoteConfig<bool> ShowNumbersCount;

private:
    bool IsAvailable(const ShellRemoteConfig& shell, const std::string& url) const;

    IStorage& _storage;
    RemoteConfigsHelper& _remoteConfigsHelper;
    UrlRemoteConfig _urlRemoteConfig;
};

}  // namespace data
