#pragma once

#include "data/internet/IInternetManager.h"
#include "ui/toasts/IToastsManager.h"
#include "ui/toasts/InfoToasts.h"

namespace postcards {

// Returns whether the player is online, and tells him if he is not.
inline bool RequireConnection(const data::IInternetManager& internet, ui::IToastsManager& toasts) {
    if (internet.IsActive()) return true;
    toasts.Enqueue(ui::InfoToastData::CreateToast(ui::InfoType::UnavailableInternet));
    return false;
}

}  // namespace postcards
