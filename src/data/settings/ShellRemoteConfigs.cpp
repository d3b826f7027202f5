/*
 * Keeps the settings made here and those handed in from outside in one list, and carries their
 * texts between that list, the storage and the downloaded documents. SetDefaults fills the
 * settings from stored texts without waiting for anything. UpdateState later takes new texts from
 * a callback, in three passes: collect and download, parse, then apply and store. Both walk the
 * same list, so a setting takes part as soon as it is in there.
 */
#include "data/settings/ShellRemoteConfigs.h"

#include <ranges>

#include "data/device/BuildInfoService.h"
#include "data/settings/RemoteConfigsHelper.h"
#include "data/storage/IStorage.h"
#include "engine/async/Waits.h"
#include "engine/base/Text.h"
#include "engine/data/Resources.h"

namespace data {

using namespace engine;

namespace {

// Without the resource the default is an empty text.
std::string BuiltInAdUnitId(const Resources& resources) {
    return std::string(Trim(resources.Text("RemoteConfigs/rewarded_ad_unit_id").value_or("")));
}

}  // namespace

ShellRemoteConfigs::ShellRemoteConfigs(const All<ShellRemoteConfig>& jsonShells, IStorage& storage,
                                       RemoteConfigsHelper& remoteConfigsHelper,
                                       const BuildInfoService& buildInfo, const Resources& resources,
                                       analytics::AnalyticEvents& analytics)
    : AlwaysSelectCell("always_select_cell", true, analytics, _shells),
      Keyword("keyword", "", analytics, _shells),
      CheatPanel("cheat_panel", false, analytics, _shells),
      TutorialFactFrequency("tutorial_fact_frequency", 0, {.min = 0}, analytics, _shells),
      LevelsCacheCount("levels_cache_count", 5, {.min = 0, .max = 100}, analytics, _shells),
      RejectConsentCooldownDays("reject_consent_cooldown_days", 0, {.min = 0}, analytics, _shells),
      RewardedAdUnitId(RewardedAdUnitIdKey, BuiltInAdUnitId(resources), analytics, _shells),
      RequireInternetConnection("require_internet_connection", false, analytics, _shells),
      ShowNumbersCount("show_numbers_count", true, analytics, _shells),
      _storage(storage),
      _remoteConfigsHelper(remoteConfigsHelper),
      _urlRemoteConfig(buildInfo.GetVersionCode()) {
    // The members above have joined the list while they were constructed, so the outside settings
    // come after them.
    _shells.insert(_shells.end(), jsonShells.begin(), jsonShells.end());
}

ShellRemoteConfigs::Texts ShellRemoteConfigs::SetDefaults() {
    Texts defaults;
    // Backwards, so the settings from outside are applied before the members of this class.
    for (ShellRemoteConfig* shell : std::views::reverse(_shells)) {
        const std::string& key = shell->NameKey;
        std::string text = _storage.HasKey(key) ? _storage.GetData<std::string>(key) : shell->ToString();
        // The stored text is just the address, so its document is fetched from the storage before
        // the text is parsed.
        if (shell->IsUrl(text)) _remoteConfigsHelper.LoadFromStorage(key);
        if (shell->TryParse(text, false)) {
            shell->UpdateState();
        } else {
            // The setting still holds its earlier value. Storing that over the bad text keeps the
            // next start from failing on it again.
            _remoteConfigsHelper.Forget(key);
            text = shell->ToString();
            _storage.SetData<std::string>(key, text);
        }
        defaults.emplace(key, std::move(text));
    }
    return defaults;
}

// The callback is taken by value because the coroutine still calls it after it was suspended.
Task<> ShellRemoteConfigs::UpdateState(std::function<std::string(const std::string& key)> textOf) {
    Texts texts;
    for (const ShellRemoteConfig* shell : _shells) {
        const std::string text = textOf(shell->NameKey);
        if (shell->IsUrl(text)) {
            // Without an entry in texts the setting is not parsed below and keeps the value it
            // has.
            if (!IsAvailable(*shell, text)) continue;
            co_await _remoteConfigsHelper.LoadJsonIfNeed(shell->NameKey, text);
        }
        texts.emplace(shell->NameKey, text);
    }
    // Nothing waits in this pass, so no other frame sees some settings parsed and others not.
    for (ShellRemoteConfig* shell : _shells) {
        if (const auto text = texts.find(shell->NameKey); text != texts.end()) {
            shell->TryParse(text->second, true);
        }
    }
    for (ShellRemoteConfig* shell : _shells) {
        if (!shell->UpdateState()) {
            // A setting that refuses its update is not stored either, so the storage keeps its
            // former text.
            _remoteConfigsHelper.ResetState(shell->NameKey);
            continue;
        }
        const std::string text = shell->ToString();
        _storage.SetData<std::string>(shell->NameKey, text);
        if (!shell->IsUrl(text)) continue;
        _remoteConfigsHelper.UpdateState(shell->NameKey);
        // Spreads the settings with documents over several frames.
        co_await NextFrame();
    }
}

// An invalid address rejects only this one setting, as an unreadable text does.
bool ShellRemoteConfigs::IsAvailable(const ShellRemoteConfig& shell, const std::string& url) const {
    try {
        return _urlRemoteConfig.IsAvailableForDownload(url);
    } catch (const std::exception& error) {
        shell.ValidationFailed(url, error);
        return false;
    }
}

}  // namespace data
