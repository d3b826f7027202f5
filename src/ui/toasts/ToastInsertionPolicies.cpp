/*
 * Holds the two shared policies, each built at its first use, and the search for the policy that
 * fits a toast.
 */
#include "ui/toasts/ToastInsertionPolicies.h"

namespace ui {

EnqueueToastInsertionPolicy& EnqueueToastInsertionPolicy::Instance() {
    static EnqueueToastInsertionPolicy instance;
    return instance;
}

InsertFirstToastInsertionPolicy& InsertFirstToastInsertionPolicy::Instance() {
    static InsertFirstToastInsertionPolicy instance;
    return instance;
}

IToastInsertionPolicy& ToastInsertionPolicyProvider::Get(const Toast& toast, IToastsManager& toastsManager) {
    // Entries are tried in the order they were added, so an earlier one wins where two predicates
    // accept the same toast.
    for (const Entry& entry : _policies) {
        if (entry.predicate(toast, toastsManager)) return *entry.policy;
    }
    return EnqueueToastInsertionPolicy::Instance();
}

}  // namespace ui
