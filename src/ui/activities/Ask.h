#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <type_traits>

#include "engine/async/Waits.h"
#include "ui/activities/IDialogsManager.h"

namespace ui {

// Opens a dialog that answers through a callback in its settings, and waits for the answer:
//
//     const auto rating = co_await ui::Ask<RateUsDialog>(_dialogs, &RateUsDialog::Settings::RateCallback);
//
// Returns nothing if the dialog does not open or is closed without an answer. It does not close the dialog.
template <class Dialog, class Settings, class Answer>
engine::Task<std::optional<Answer>> Ask(IDialogsManager& dialogs,
                                        std::function<void(Answer)> Settings::* callback,
                                        std::type_identity_t<Settings> settings = {},
                                        DialogOpenOptions options = {}) {
    const auto answer = std::make_shared<std::optional<Answer>>();
    settings.*callback = [answer](Answer given) { *answer = std::move(given); };
    dialogs.Open<Dialog>(std::move(settings), options);
    co_await engine::Until([&] { return *answer || !dialogs.IsOpened<Dialog>(); });
    co_return *answer;
}

// Like the function above, for a callback without a value. Returns whether the dialog called it.
template <class Dialog, class Settings>
engine::Task<bool> Ask(IDialogsManager& dialogs, std::function<void()> Settings::* callback,
                       std::type_identity_t<Settings> settings = {}, DialogOpenOptions options = {}) {
    const auto isCalled = std::make_shared<bool>();
    settings.*callback = [isCalled] { *isCalled = true; };
    dialogs.Open<Dialog>(std::move(settings), options);
    co_await engine::Until([&] { return *isCalled || !dialogs.IsOpened<Dialog>(); });
    co_return *isCalled;
}

}  // namespace ui
