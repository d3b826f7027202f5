#pragma once

#include <vector>

#include "ui/toasts/Toast.h"

namespace ui {

// Shows toasts over everything, one after the other.
class IToastsManager {
public:
    virtual ~IToastsManager() = default;
    // Returns the toast that is shown, or null.
    virtual ToastPtr CurrentToast() const = 0;
    // Returns the toasts that wait. The first one comes next.
    virtual std::vector<ToastPtr>& GetToasts() = 0;
    virtual void Enqueue(ToastPtr toast) = 0;
    // Removes a toast from the queue, or hides it early if it is being shown.
    virtual void Remove(const ToastPtr& toast) = 0;
    virtual void Clear() = 0;
};

}  // namespace ui
