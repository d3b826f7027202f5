#pragma once

#include <map>
#include <string>

#include "ui/toasts/ToastInsertionPolicies.h"

namespace data {
class IInternetManager;
}

namespace ui {

enum class InfoType { UnavailableInternet, UnavailableAds };

// Says why something cannot be had right now:
//
//     _toasts.Enqueue(InfoToastData::CreateToast(InfoType::UnavailableAds));
struct InfoToastData final : virtual IToastData {
    InfoType Info = InfoType::UnavailableInternet;

    static ToastPtr CreateToast(InfoType info, std::function<void()> onShow = {},
                                std::function<void()> onHide = {});
};

void TellOffline(IToastsManager& toasts);
// Returns whether the player is online, and tells him if he is not.
bool RequireConnection(const data::IInternetManager& internet, IToastsManager& toasts);

// The text key for each `InfoType`: `assets/settings/InfoTypesLocalizationConfig.xml`.
class InfoTypesLocalizationConfig final : public engine::Owner {
public:
    static void Fields(auto& f) { f("_keys", &InfoTypesLocalizationConfig::_keys); }
    const std::map<InfoType, std::string>& Keys() const { return _keys; }

private:
    std::map<InfoType, std::string> _keys;
};

// The newest of these toasts answers what the player did last: it pushes aside what is shown and replaces
// those that wait.
class InfoToastInsertionPolicy final : public IToastInsertionPolicy {
public:
    explicit InfoToastInsertionPolicy(IToastInsertionPolicyProvider& provider);
    void Insert(const ToastPtr& toast, IToastsManager& toastsManager) override;
};

}  // namespace ui
