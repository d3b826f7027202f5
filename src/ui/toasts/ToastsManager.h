/*
 * Keeps the queue of waiting toasts and the one view that is shown. The toast on show is no longer
 * in the queue, and policies change the queue in place through `GetToasts`.
 */
#pragma once

#include "ui/toasts/ToastInsertionPolicies.h"
#include "ui/toasts/ToastView.h"

namespace ui {

class ToastViewsFactory;

class ToastsManager final : public engine::Owner, public IToastsManager {
public:
    ToastsManager(IToastInsertionPolicyProvider& insertionPolicyProvider, ToastViewsFactory& viewsFactory)
        : _insertionPolicyProvider(insertionPolicyProvider), _viewsFactory(viewsFactory) {}

    // `_current` is not reset when a toast ends, so only the view tells whether it still counts.
    ToastPtr CurrentToast() const override { return _currentView ? _current : nullptr; }
    std::vector<ToastPtr>& GetToasts() override { return _toasts; }
    void Enqueue(ToastPtr toast) override;
    void Remove(const ToastPtr& toast) override;
    void Clear() override;

private:
    void ShowNext();
    engine::Task<> Show(ToastPtr toast);

    IToastInsertionPolicyProvider& _insertionPolicyProvider;
    ToastViewsFactory& _viewsFactory;
    std::vector<ToastPtr> _toasts;
    ToastPtr _current;
    // Empty between toasts; `ShowNext` starts a toast only then.
    engine::Ref<ToastView> _currentView;
};

}  // namespace ui
