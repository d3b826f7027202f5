/*
 * Makes the toasts that tell why something is unavailable, and puts the newest of them ahead of
 * the queue. The policy adds itself to the provider when it is built, with a test that accepts
 * only info toasts, and `Insert` relies on that test when it reads the new toast's type.
 */
#include "ui/toasts/InfoToasts.h"

#include "data/internet/IInternetManager.h"
#include "ui/toasts/TextToastView.h"

namespace ui {
namespace {

// Returns null for toasts of other kinds.
const InfoToastData* InfoOf(const Toast& toast) {
    return dynamic_cast<const InfoToastData*>(toast.Data.get());
}

}  // namespace

ToastPtr InfoToastData::CreateToast(InfoType info, std::function<void()> onShow,
                                    std::function<void()> onHide) {
    auto data = std::make_shared<InfoToastData>();
    data->Info = info;
    return Toast::Of<TextToastView>(std::move(data), std::move(onShow), std::move(onHide));
}

void TellOffline(IToastsManager& toasts) {
    toasts.Enqueue(InfoToastData::CreateToast(InfoType::UnavailableInternet));
}

bool RequireConnection(const data::IInternetManager& internet, IToastsManager& toasts) {
    if (internet.IsActive()) return true;
    TellOffline(toasts);
    return false;
}

InfoToastInsertionPolicy::InfoToastInsertionPolicy(IToastInsertionPolicyProvider& provider) {
    provider.Add([](const Toast& toast, IToastsManager&) { return InfoOf(toast) != nullptr; }, *this);
}

// With an offline toast shown and [ads, text] waiting, a new ads toast takes the place of the old
// one in front of the text, and the offline toast is hidden. A new offline toast would leave
// [text] waiting and the shown one untouched.
void InfoToastInsertionPolicy::Insert(const ToastPtr& toast, IToastsManager& toastsManager) {
    std::vector<ToastPtr>& waiting = toastsManager.GetToasts();
    std::erase_if(waiting, [](const ToastPtr& other) { return InfoOf(*other) != nullptr; });
    const ToastPtr current = toastsManager.CurrentToast();
    const InfoToastData* shown = current ? InfoOf(*current) : nullptr;
    if (shown && shown->Info == InfoOf(*toast)->Info) return;
    // Goes in before the hiding, because the end of the shown toast brings up the front of the
    // queue.
    waiting.insert(waiting.begin(), toast);
    // Does nothing if no toast is shown, since `Remove` ignores null.
    toastsManager.Remove(current);
}

}  // namespace ui
