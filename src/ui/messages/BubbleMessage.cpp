/*
 * Shows a text bubble at a target node by way of the toasts manager. Show checks whether the
 * message still applies and creates the toast; ShowAsync fills in position and text a frame later
 * and queues it. _toast also marks a bubble that is still wanted: Hide clears it, which stops a
 * show whose frame has not passed yet.
 */
#include "ui/messages/BubbleMessage.h"

#include "engine/async/Waits.h"
#include "ui/kit/base/RectTransformExtensions.h"
#include "ui/toasts/BubbleToastView.h"
#include "ui/toasts/IToastsManager.h"

namespace ui {

using namespace engine;

BubbleMessage::BubbleMessage(IToastsManager& toastsManager, Node& target, const BubbleSettings& settings,
                             int priority)
    : _toastsManager(toastsManager),
      _target(&target),
      _message(settings.Text),
      _priority(priority),
      _data(std::make_shared<TextBubbleToastData>()) {
    _data->Parent = &target;
    _data->MinSize = settings.MinSize;
    _data->MaxSize = settings.MaxSize;
}

void BubbleMessage::SetShowCallback(std::function<void()> callback) {
    _data->OnShow = std::move(callback);
}
void BubbleMessage::SetHideCallback(std::function<void()> callback) {
    _data->OnHide = std::move(callback);
}

bool BubbleMessage::Show() {
    if (!_target || !_target->IsActiveInHierarchy() || (_predicate && !_predicate())) return false;
    _toast = Toast::Of<TextBubbleToastView>(_data);
    // The coroutine holds a shared pointer, so the message survives the wait even if its owner
    // lets go. The message must therefore be owned by a shared_ptr.
    _target->Start(ShowAsync(shared_from_this()));
    // This only says that the bubble is on its way: it is still dropped if Hide is called or the
    // target becomes inactive before the next frame.
    return true;
}

// The bubble appears a frame later, when the screen around the target has its final layout.
Task<> BubbleMessage::ShowAsync(std::shared_ptr<BubbleMessage> message) {
    co_await NextFrame();
    if (!message->_toast || !message->_target->IsActiveInHierarchy()) co_return;
    message->_data->Position = RectTransformExtensions::GetWorldPosition(*message->_target, {0.5f, 1});
    message->_data->Text = message->_message;
    message->_toastsManager.Enqueue(message->_toast);
}

void BubbleMessage::Hide() {
    _toastsManager.Remove(std::exchange(_toast, nullptr));
}

}  // namespace ui
