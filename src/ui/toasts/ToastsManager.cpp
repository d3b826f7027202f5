/*
 * Shows queued toasts one at a time. `Enqueue` lets a policy place the toast and then tries to
 * show the next; `Show` creates the view, waits until it has played, destroys it and tries again,
 * so the queue drains by itself. A set `_currentView` means that a toast is on, and holds back the
 * others.
 */
#include "ui/toasts/ToastsManager.h"

#include <algorithm>

#include "engine/async/Combine.h"
#include "engine/base/Log.h"
#include "ui/toasts/ToastViewsFactory.h"

namespace ui {

using namespace engine;

void ToastsManager::Enqueue(ToastPtr toast) {
    if (!toast) return;
    _insertionPolicyProvider.Get(*toast, *this).Insert(toast, *this);
    ShowNext();
}

void ToastsManager::ShowNext() {
    if (_currentView || _toasts.empty()) return;
    ToastPtr toast = std::move(_toasts.front());
    _toasts.erase(_toasts.begin());
    Start(Show(std::move(toast)));
}

Task<> ToastsManager::Show(ToastPtr toast) {
    try {
        if (ToastView* view = _viewsFactory.Create(toast->ViewType)) {
            // Both are set before `Init`, so `CurrentToast` already answers for this toast, and a
            // view whose `Init` throws is still destroyed below.
            _current = toast;
            _currentView = view;
            view->Init(toast->Data);
            co_await Share(*view, view->Play()).Wait();
        }
    } catch (const CancelledError&) {
        // The view was destroyed together with its parent.
    } catch (...) {
        LogException(std::current_exception(), "a toast was not shown");
    }
    // Null if no view was created or if it has already been destroyed.
    if (_currentView) _currentView->DestroyView();
    _currentView = nullptr;
    // Also reached after a failure, so one bad toast does not hold up those behind it.
    ShowNext();
}

void ToastsManager::Remove(const ToastPtr& toast) {
    if (!toast) return;
    std::erase(_toasts, toast);
    // `CurrentToast` is null without a view, and `toast` is not null here, so a match means that
    // there is a view. The view itself is destroyed later, when `Show` resumes.
    if (toast == CurrentToast()) _currentView->Player().Hide();
}

void ToastsManager::Clear() {
    // The queue is emptied first, or the end of this toast would bring the next one.
    _toasts.clear();
    if (_currentView) _currentView->Player().Hide();
}

}  // namespace ui
