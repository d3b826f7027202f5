/*
 * Keeps the open dialogs in a list whose last entry is the current one. Opening goes through
 * `Run`, which settles the options and creates and initialises the activity, and then `Show`,
 * which lists it and animates it in. Closing goes through `Hide`, which takes it off the list
 * first, animates it out and lets `Dispose` hand it back to the factory. Hooks and waits may open
 * or close other dialogs, so being listed is the test of whether a dialog may still be shown.
 */
#include "ui/activities/managers/DialogsManager.h"

#include <algorithm>
#include <ranges>

#include "engine/async/Combine.h"
#include "engine/base/Log.h"
#include "ui/activities/IInputBlock.h"

namespace ui {

using namespace engine;

DialogsManager::DialogsManager(IActivityFactory& activityFactory, IActivityVariantSelector& variantSelector,
                               IUIRootProvider& uiRootProvider, IInputBlock& inputBlock)
    : _activityFactory(activityFactory),
      _variantSelector(variantSelector),
      _uiRootProvider(uiRootProvider),
      _inputBlock(inputBlock) {}

// Null also when the last activity is not an `IDialog`.
IDialog* DialogsManager::Current() const {
    return _dialogs.empty() ? nullptr : dynamic_cast<IDialog*>(_dialogs.back()->Instance.Activity.Get());
}

DialogsManager::Context DialogsManager::Find(ActivityType type) const {
    for (const Context& context : _dialogs | std::views::reverse) {
        const IActivity* activity = context->Instance.Activity.Get();
        if (activity && type.IsInstance(*activity)) return context;
    }
    return nullptr;
}

bool DialogsManager::IsListed(const Context& context) const {
    return std::ranges::find(_dialogs, context) != _dialogs.end();
}

void DialogsManager::Open(ActivityType type, std::shared_ptr<DialogData> data,
                          const DialogOpenOptions& options) {
    Start(Run(type, std::move(data), options));
}

Task<> DialogsManager::OpenAsync(ActivityType type, std::shared_ptr<DialogData> data,
                                 DialogOpenOptions options) {
    co_await Share(*this, Run(type, std::move(data), options)).Wait();
}

Task<> DialogsManager::Run(ActivityType type, std::shared_ptr<DialogData> data, DialogOpenOptions options) {
    // The metadata and the duplicate check below use the class of the selected variant, which may
    // differ from the requested type.
    const ActivityVariant variant = _variantSelector.SelectVariant(type, data);
    if (const std::optional<DialogMetaData>& metaData = variant.ActivityType.Class().dialog) {
        // What the caller set wins over the metadata of the class.
        if (!options.AllowDuplicates) options.AllowDuplicates = metaData->AllowDuplicates;
        if (!options.SortingOrder) options.SortingOrder = metaData->SortingOrder;
        if (!options.Layer) options.Layer = metaData->Layer;
    }
    // Only listed dialogs count, so a dialog that is still animating out does not stop a new one
    // of its class.
    if (!options.AllowDuplicates.value_or(false) && Find(variant.ActivityType)) co_return;

    Node& root = _uiRootProvider.RootOf(options.Layer.value_or(UILayer::Dialog));
    const std::optional<ActivityInstance> instance = _activityFactory.Create(variant, data, root);
    if (!instance) co_return;
    const auto context = std::make_shared<DialogContext>(*instance, options);
    try {
        // Runs before `Show` lists the dialog, so `NextSortingOrder` sees only the others.
        instance->SetSortingOrder(options.SortingOrder ? *options.SortingOrder : NextSortingOrder());
        instance->Init();
        co_await Show(context);
    } catch (...) {
        // Works whether or not the dialog was listed yet, and does nothing if `Hide` has already
        // disposed of it.
        Dispose(*context);
        throw;
    }
}

// If the dialog is closed while it appears, `Hide` takes over.
Task<> DialogsManager::Show(Context context) {
    _dialogs.push_back(context);
    // The reference stays valid because this coroutine holds the context, but `Dispose` empties
    // the instance behind it. Hence the checks after each hook or wait.
    const ActivityInstance& dialog = context->Instance;
    dialog.ReportOpen();
    dialog.WillShow();
    if (!IsListed(context)) co_return;
    dialog.SetViewActive(true);
    co_await dialog.AnimateIn();
    if (IsListed(context)) dialog.Call(&IActivity::OnShown);
}

// Dialogs with an order of their own are skipped, so that they do not lift the later ones. With
// views at 0 (automatic) and 100 (set), the next order is 1. If no dialog has an automatic order,
// the count is used: 0 for an empty list, 1 above a single dialog with a set order.
int DialogsManager::NextSortingOrder() const {
    for (const Context& context : _dialogs | std::views::reverse) {
        if (context->Options.SortingOrder || !context->Instance.View) continue;
        return context->Instance.View->GetSortingOrder() + 1;
    }
    return OpenedCount();
}

void DialogsManager::Close(ActivityType type) {
    if (const Context context = Find(type)) Start(Hide(context));
}

Task<> DialogsManager::CloseAsync(ActivityType type) {
    if (const Context context = Find(type)) co_await Share(*this, Hide(context)).Wait();
}

void DialogsManager::CloseCurrent() {
    if (!_dialogs.empty()) Start(Hide(_dialogs.back()));
}

void DialogsManager::Clear() {
    // A copy, since `Hide` erases from `_dialogs`. Closing one dialog may also close another,
    // which the check then skips.
    const std::vector<Context> dialogs = _dialogs;
    for (const Context& context : dialogs) {
        if (IsListed(context)) Start(Hide(context));
    }
}

// Returns false only when no dialog is open, so the caller can tell that nothing took the request.
bool DialogsManager::Back() {
    if (_dialogs.empty()) return false;
    const Context context = _dialogs.back();
    const bool isHandled = context->Instance.Activity && context->Instance.Activity->Back();
    // The activity may have closed itself in its own `Back` and still returned false.
    if (!isHandled && IsListed(context)) Start(Hide(context));
    return true;
}

Task<> DialogsManager::Hide(Context context) {
    // Comes first, so that a running `Show` stops, `Find` and `Current` pass over this dialog, and
    // a second close cannot reach it.
    std::erase(_dialogs, context);
    Closing.RaiseAll();
    // The error is kept until the dialog is disposed of, so a failing hook or animation does not
    // leave it behind. The input block ends with the `try`, before the disposal.
    std::exception_ptr error;
    try {
        const InputBlockScope blocked(_inputBlock);
        const ActivityInstance& dialog = context->Instance;
        dialog.ReportClose();
        dialog.WillHide();
        co_await dialog.AnimateOut();
        dialog.Call(&IActivity::OnHidden);
    } catch (...) {
        error = std::current_exception();
    }
    Dispose(*context);
    if (error) std::rethrow_exception(error);
}

void DialogsManager::Dispose(DialogContext& context) {
    // May drop the list's reference to the context. Callers hold their own, which keeps `context`
    // alive here.
    std::erase_if(_dialogs, [&](const Context& listed) { return listed.get() == &context; });
    // Emptying the instance makes a second call return at the `Root` check.
    const ActivityInstance instance = std::exchange(context.Instance, {});
    if (!instance.Root) return;
    try {
        instance.Dispose();
        _activityFactory.Release(instance);
    } catch (...) {
        // Logged and not thrown, so that an error the caller is about to rethrow is not replaced.
        LogException(std::current_exception(), "a dialog could not be disposed of");
    }
}

}  // namespace ui
