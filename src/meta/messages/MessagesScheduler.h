#pragma once

#include <memory>
#include <vector>

namespace ui {
class IDialog;
class IDialogsManager;
}  // namespace ui

namespace meta {

class IMessage;

// Lets features speak to the player one at a time: each visit of the main screen shows the most important
// message of all that wait.
//
//     _messages.Schedule(std::make_shared<DialogMessage<UnlockEventsDialog>>(dialogs, data, priority));
class MessagesScheduler final {
public:
    explicit MessagesScheduler(const ui::IDialogsManager& dialogs) : _dialogs(dialogs) {}

    // Tries all that wait, if messages may be shown right now and the dialog of the last one is not open. So
    // of two events that begin while the main screen is up, the second waits for the next visit.
    void Schedule(std::shared_ptr<IMessage> message);
    // Those that decline are forgotten.
    bool TryShow();
    bool HasMessages() const { return !_messages.empty(); }

    // The main screen says when.
    bool AllowMessages = false;

private:
    bool TryShowFirst(std::vector<std::shared_ptr<IMessage>> messages);

    const ui::IDialogsManager& _dialogs;
    std::vector<std::shared_ptr<IMessage>> _messages;
    const ui::IDialog* _lastDialog = nullptr;  // only compared, since it may be gone
    bool _isTrying = false;
};

}  // namespace meta
