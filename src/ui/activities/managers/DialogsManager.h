/*
 * Declares the manager of open dialogs, which can lie over one another, unlike screens that
 * replace each other. Each open dialog is a shared context, held by the list and by the coroutines
 * that show or hide it. It leaves the list when closing begins, so the queries stop counting it
 * while it still animates out.
 */
#pragma once

#include <memory>
#include <vector>

#include "engine/base/Event.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/managers/IActivityFactory.h"

namespace ui {

class IInputBlock;

class DialogsManager final : public engine::Owner, public IDialogsManager {
public:
    DialogsManager(IActivityFactory& activityFactory, IActivityVariantSelector& variantSelector,
                   IUIRootProvider& uiRootProvider, IInputBlock& inputBlock);

    // This is raised when a dialog begins to close.
    engine::Event<> Closing;

    using IDialogsManager::Close;
    using IDialogsManager::CloseAsync;
    using IDialogsManager::IsOpened;
    using IDialogsManager::Open;
    using IDialogsManager::OpenAsync;
    int OpenedCount() const override { return static_cast<int>(_dialogs.size()); }
    bool IsOpened(ActivityType type) const override { return Find(type) != nullptr; }
    IDialog* Current() const override;
    void Open(ActivityType type, std::shared_ptr<DialogData> data, const DialogOpenOptions& options) override;
    // The options come by value because a coroutine may outlive a reference to its caller's
    // object.
    engine::Task<> OpenAsync(ActivityType type, std::shared_ptr<DialogData> data,
                             DialogOpenOptions options) override;
    void Close(ActivityType type) override;
    engine::Task<> CloseAsync(ActivityType type) override;
    void CloseCurrent() override;
    void Clear() override;
    bool Back() override;

private:
    // Outlives its place in the list for as long as a coroutine holds it.
    struct DialogContext {
        ActivityInstance Instance;
        // Completed by `Run` with the metadata of the class. A set `SortingOrder` keeps the dialog
        // out of the automatic numbering.
        DialogOpenOptions Options;
    };
    using Context = std::shared_ptr<DialogContext>;

    engine::Task<> Run(ActivityType type, std::shared_ptr<DialogData> data, DialogOpenOptions options);
    engine::Task<> Show(Context context);
    engine::Task<> Hide(Context context);
    void Dispose(DialogContext& context);
    int NextSortingOrder() const;
    // Returns the topmost dialog of the class, or null.
    Context Find(ActivityType type) const;
    // Compares pointers, so two dialogs of one class stay distinct.
    bool IsListed(const Context& context) const;

    IActivityFactory& _activityFactory;
    IActivityVariantSelector& _variantSelector;
    IUIRootProvider& _uiRootProvider;
    IInputBlock& _inputBlock;
    std::vector<Context> _dialogs;  // in the order in which they were opened
};

}  // namespace ui
