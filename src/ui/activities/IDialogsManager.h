#pragma once

#include <optional>

#include "engine/async/Task.h"
#include "ui/activities/ActivityData.h"

namespace ui {

class IDialog;
class IScreen;

struct DialogOpenOptions {
    IScreen* parent = nullptr;
    std::optional<bool> allowDuplicates = {};
    std::optional<int> sortingOrder = {};
    std::optional<UILayer> layer = {};
};

// The dialogs above the screens, the last one on top: `dialogs.Open<PauseDialog>(data)`. One that starts to
// close does not count any more.
class IDialogsManager {
public:
    virtual ~IDialogsManager() = default;
    virtual int OpenedCount() const = 0;
    bool IsAnyOpened() const { return OpenedCount() > 0; }
    virtual bool IsOpened(ActivityClass dialog) const = 0;
    // The last one, or none.
    virtual IDialog* Current() const = 0;

    virtual void Open(ActivityClass dialog, std::shared_ptr<DialogData> data, DialogOpenOptions options) = 0;
    // Ends when the dialog is on display.
    virtual engine::Task<> OpenAsync(ActivityClass dialog, std::shared_ptr<DialogData> data,
                                     DialogOpenOptions options) = 0;
    virtual void Close(ActivityClass dialog) = 0;
    // Ends when the dialog is gone.
    virtual engine::Task<> CloseAsync(ActivityClass dialog) = 0;
    virtual void CloseCurrent() = 0;
    virtual void Clear() = 0;
    // False only when no dialog is open.
    virtual bool Back() = 0;

    template <class T>
    bool IsOpened() const {
        return IsOpened(ActivityClass::Of<T>());
    }
    template <class T>
    void Open(std::shared_ptr<DialogData> data = nullptr, DialogOpenOptions options = {}) {
        Open(ActivityClass::Of<T>(), std::move(data), options);
    }
    template <class T>
    engine::Task<> OpenAsync(std::shared_ptr<DialogData> data = nullptr, DialogOpenOptions options = {}) {
        return OpenAsync(ActivityClass::Of<T>(), std::move(data), options);
    }
    template <class T>
    void Close() {
        Close(ActivityClass::Of<T>());
    }
    template <class T>
    engine::Task<> CloseAsync() {
        return CloseAsync(ActivityClass::Of<T>());
    }
};

}  // namespace ui
