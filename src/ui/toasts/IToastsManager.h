#pragma once

#include <vector>

#include "ui/toasts/Toast.h"

namespace ui {

// Shows toasts over everything, one after the other.
class IToastsManager {
public:
    virtual ~IToastsManager() = default;
    // The one that is shown, or none.
    virtual ToastPtr CurrentToast() const = 0;
    // Those that wait; the first comes next.
    virtual std::vector<ToastPtr>& GetToasts() = 0;
    virtual void Enqueue(ToastPtr toast) = 0;
    // One that is shown goes early.
    virtual void Remove(const ToastPtr& toast) = 0;
    virtual void Clear() = 0;
};

}  // namespace ui
