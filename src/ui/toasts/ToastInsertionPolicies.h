/*
 * Decides how a new toast joins the queue. The provider asks its predicates one by one and returns
 * the policy of the first that accepts, or the plain enqueueing one. The chosen policy then edits
 * the manager's queue directly, through the reference that `GetToasts` returns.
 */
#pragma once

#include <functional>
#include <vector>

#include "engine/base/Owner.h"
#include "ui/toasts/IToastsManager.h"

namespace ui {

// Decides where a new toast stands among those that wait.
class IToastInsertionPolicy {
public:
    virtual ~IToastInsertionPolicy() = default;
    // Gets the whole manager, so a policy may also drop waiting toasts or hide the one that is
    // shown.
    virtual void Insert(const ToastPtr& toast, IToastsManager& toastsManager) = 0;
};

// The fallback for toasts that no predicate accepts: they are shown in the order they came.
class EnqueueToastInsertionPolicy final : public IToastInsertionPolicy {
public:
    static EnqueueToastInsertionPolicy& Instance();
    void Insert(const ToastPtr& toast, IToastsManager& toastsManager) override {
        toastsManager.GetToasts().push_back(toast);
    }
};

class InsertFirstToastInsertionPolicy final : public IToastInsertionPolicy {
public:
    static InsertFirstToastInsertionPolicy& Instance();
    void Insert(const ToastPtr& toast, IToastsManager& toastsManager) override {
        std::vector<ToastPtr>& toasts = toastsManager.GetToasts();
        // What is shown now is left alone. Of two toasts added this way, A and then B, B comes out
        // first.
        toasts.insert(toasts.begin(), toast);
    }
};

using ToastInsertionPolicyPredicate = std::function<bool(const Toast& toast, IToastsManager& toastsManager)>;

// Features name the toasts that must not wait at the end. The first policy that fits a toast decides.
class IToastInsertionPolicyProvider {
public:
    virtual ~IToastInsertionPolicyProvider() = default;
    virtual IToastInsertionPolicy& Get(const Toast& toast, IToastsManager& toastsManager) = 0;
    // The policy is taken by reference and stays the caller's, so it must live as long as the
    // provider may return it.
    virtual void Add(ToastInsertionPolicyPredicate predicate, IToastInsertionPolicy& policy) = 0;
};

class ToastInsertionPolicyProvider final : public IToastInsertionPolicyProvider {
public:
    IToastInsertionPolicy& Get(const Toast& toast, IToastsManager& toastsManager) override;
    void Add(ToastInsertionPolicyPredicate predicate, IToastInsertionPolicy& policy) override {
        _policies.push_back({std::move(predicate), &policy});
    }

private:
    struct Entry {
        ToastInsertionPolicyPredicate predicate;
        IToastInsertionPolicy* policy;
    };
    // The order of adding is the order of precedence.
    std::vector<Entry> _policies;
};

}  // namespace ui
