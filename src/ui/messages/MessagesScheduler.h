#pragma once

#include <memory>
#include <vector>

namespace ui {

class IDialog;
class IDialogsManager;
class IMessage;

// Shows the features' messages one at a time: each visit of the main screen shows the most important message
// of all that wait.
//
//     _messages.Schedule(std::make_shared<DialogMessage<UnlockEventsDialog>>(dialogs, data, priority));
class MessagesScheduler final {
public:
    explicit MessagesScheduler(const IDialogsManager& dialogs) : _dialogs(dialogs) {}

    // Adds the message and tries all waiting ones, if messages may be shown right now and the dialog of the
    // last one is not open. So of two events that begin while the main screen is up, the second waits for
    // the next visit.
    void Schedule(std::shared_ptr<IMessage> message);
    // Shows the most important waiting message. Messages that decline to show are dropped.
    bool TryShow();
    bool HasMessages() const { return !_messages.empty(); }

    // The main screen sets this while messages may be shown.
    bool AllowMessages = false;

private:
    bool TryShowFirst(std::vector<std::shared_ptr<IMessage>> messages);

    const IDialogsManager& _dialogs;
    std::vector<std::shared_ptr<IMessage>> _messages;
    const IDialog* _lastDialog = nullptr;  // only compared, since it may be gone
    bool _isTrying = false;
};

}  // namespace ui
