/*
 * Provides two kinds of message, one that opens a dialog of a given type and one that calls a
 * function. Both keep the priority they were created with, and their Show tells the caller whether
 * it can stop or should try another message.
 */
#pragma once

#include <concepts>
#include <functional>
#include <type_traits>

#include "ui/activities/IDialogsManager.h"
#include "ui/messages/IMessage.h"

namespace ui {

// Opens a dialog.
template <class T>
class DialogMessage final : public IMessage {
public:
    DialogMessage(IDialogsManager& dialogsManager, std::shared_ptr<DialogData> settings, int priority)
        : _dialogsManager(dialogsManager), _settings(std::move(settings)), _priority(priority) {}

    int Priority() const override { return _priority; }
    bool Show() override {
        _dialogsManager.Open<T>(_settings);
        // A dialog message cannot decline; it fails only if Open throws.
        return true;
    }

private:
    // The manager is held by reference and must outlive the message.
    IDialogsManager& _dialogsManager;
    std::shared_ptr<DialogData> _settings;
    int _priority;
};

// Calls a function, which may answer that there is nothing to show any more.
class CallbackMessage final : public IMessage {
public:
    template <std::invocable Callback>
    CallbackMessage(int priority, Callback callback) : _priority(priority) {
        // A function that returns nothing has no way to decline, so it is wrapped to report true.
        // Any other result must convert to bool.
        if constexpr (std::is_void_v<std::invoke_result_t<Callback&>>) {
            _callback = [callback = std::move(callback)]() mutable {
                callback();
                return true;
            };
        } else {
            _callback = std::move(callback);
        }
    }

    int Priority() const override { return _priority; }
    bool Show() override { return _callback(); }

private:
    int _priority;
    std::function<bool()> _callback;
};

}  // namespace ui
