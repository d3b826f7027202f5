/*
 * Holds waiting messages and shows one at a time, lowest priority number first. Schedule adds a
 * message and may call TryShow, which takes the whole list and has TryShowFirst ask the messages
 * in turn until one shows. Those that declined are dropped, and those not yet asked go back to
 * waiting.
 */
#include "ui/messages/MessagesScheduler.h"

#include <algorithm>
#include <iterator>
#include <utility>

#include "engine/base/Log.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/messages/IMessage.h"

namespace ui {
namespace {

bool Show(IMessage& message) {
    try {
        return message.Show();
    } catch (...) {
        // A message that throws counts as declined, so the next one is asked. An exception that
        // got through would leave _isTrying set and block every later attempt.
        engine::LogException(std::current_exception(), "a message could not be shown");
        return false;
    }
}

}  // namespace

void MessagesScheduler::Schedule(std::shared_ptr<IMessage> message) {
    _messages.push_back(std::move(message));
    const bool isSpeaking = _lastDialog && _lastDialog == _dialogs.Current();
    if (AllowMessages && !isSpeaking) TryShow();
}

// A message may schedule others while it is asked. They wait until it is decided whether it is shown.
bool MessagesScheduler::TryShow() {
    if (_isTrying) return false;
    _isTrying = true;
    const IDialog* before = _dialogs.Current();
    bool isShown = false;
    while (!isShown && HasMessages()) isShown = TryShowFirst(std::exchange(_messages, {}));
    // Only a dialog that appeared during this attempt is remembered. After a message that opened
    // none, Schedule may try again at once.
    _lastDialog = _dialogs.Current() == before ? nullptr : _dialogs.Current();
    _isTrying = false;
    return isShown;
}

bool MessagesScheduler::TryShowFirst(std::vector<std::shared_ptr<IMessage>> messages) {
    // The sort is stable, so messages of equal priority keep their waiting order.
    std::ranges::stable_sort(messages, {}, &IMessage::Priority);
    const auto shown = std::ranges::find_if(messages, [](const auto& message) { return Show(*message); });
    if (shown == messages.end()) return false;
    // With priorities 1, 2 and 3, where 1 declines and 2 shows, only 3 returns. It goes ahead of
    // messages scheduled during the attempt.
    _messages.insert(_messages.begin(), std::next(shown), messages.end());
    return true;
}

}  // namespace ui
