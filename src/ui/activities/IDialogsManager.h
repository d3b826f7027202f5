#pragma once

#include <optional>

#include "engine/async/Waits.h"
#include "ui/activities/ActivityData.h"
#include "ui/activities/ActivityType.h"

namespace ui {

class IDialog;
class IScreen;

struct DialogOpenOptions {
    IScreen* Parent = nullptr;
    // Options that are not set come from the dialog's class.
    std::optional<bool> AllowDuplicates = {};
    std::optional<int> SortingOrder = {};
    std::optional<UILayer> Layer = {};
};

// The open dialogs, each above those before it.
//
//     _dialogs.Open<PauseDialog>(PauseDialog::Data(state, close));
//     co_await _dialogs.WaitUntilClosed<PauseDialog>();
//
// Nothing queues. A dialog counts as open until it begins to hide.
class IDialogsManager {
public:
    virtual ~IDialogsManager() = default;

    virtual int OpenedCount() const = 0;
    bool IsAnyOpened() const { return OpenedCount() > 0; }
    template <class T>
    bool IsOpened() const {
        return IsOpened(ActivityType::Of<T>());
    }
    virtual bool IsOpened(ActivityType type) const = 0;
    // Returns the topmost dialog, or null.
    virtual IDialog* Current() const = 0;

    template <class T>
    void Open(std::shared_ptr<DialogData> data = {}, const DialogOpenOptions& options = {}) {
        Open(ActivityType::Of<T>(), std::move(data), options);
    }
    template <class T, std::derived_from<DialogData> Data>
    void Open(Data data, const DialogOpenOptions& options = {}) {
        Open<T>(std::make_shared<Data>(std::move(data)), options);
    }
    template <class T>
    engine::Task<> OpenAsync(std::shared_ptr<DialogData> data = {}, const DialogOpenOptions& options = {}) {
        return OpenAsync(ActivityType::Of<T>(), std::move(data), options);
    }
    template <class T, std::derived_from<DialogData> Data>
    engine::Task<> OpenAsync(Data data, const DialogOpenOptions& options = {}) {
        return OpenAsync<T>(std::make_shared<Data>(std::move(data)), options);
    }
    virtual void Open(ActivityType type, std::shared_ptr<DialogData> data,
                      const DialogOpenOptions& options) = 0;
    // The task ends when the dialog is shown. The dialog opens even if nobody waits for the task any more.
    virtual engine::Task<> OpenAsync(ActivityType type, std::shared_ptr<DialogData> data,
                                     DialogOpenOptions options) = 0;

    // Closes the topmost dialog of this class.
    template <class T>
    void Close() {
        Close(ActivityType::Of<T>());
    }
    template <class T>
    engine::Task<> CloseAsync() {
        return CloseAsync(ActivityType::Of<T>());
    }
    virtual void Close(ActivityType type) = 0;
    virtual engine::Task<> CloseAsync(ActivityType type) = 0;
    virtual void CloseCurrent() = 0;
    // Closes all at once.
    virtual void Clear() = 0;
    // Passes the back key to the topmost dialog. Returns false if no dialog is open.
    virtual bool Back() = 0;

    template <class T>
    engine::Task<> WaitUntilClosed() {
        co_await engine::Until([this] { return !IsOpened<T>(); });
    }
};

}  // namespace ui
