#pragma once

#include <functional>
#include <memory>

#include "engine/async/Task.h"
#include "engine/base/Geometry.h"
#include "engine/scene/Node.h"
#include "ui/localization/LocalizedString.h"
#include "ui/messages/IMessage.h"
#include "ui/toasts/Toast.h"

namespace ui {

class IToastsManager;
struct TextBubbleToastData;

// What a bubble says, and the room that it may take.
struct BubbleSettings {
    engine::Vector2 MinSize;
    engine::Vector2 MaxSize;
    LocalizedString Text;

    static void Fields(auto& f) {
        f("_minSize", &BubbleSettings::MinSize);
        f("_maxSize", &BubbleSettings::MaxSize);
        f("_text", &BubbleSettings::Text);
    }
};

// Lets a speech bubble appear above an element.
class BubbleMessage final : public IMessage, public std::enable_shared_from_this<BubbleMessage> {
public:
    BubbleMessage(IToastsManager& toastsManager, engine::Node& target, const BubbleSettings& settings,
                  int priority);

    // The predicate is asked when the message's turn comes, and returns whether there still is something to
    // say.
    void SetValidationFunc(std::function<bool()> predicate) { _predicate = std::move(predicate); }
    void SetShowCallback(std::function<void()> callback);
    void SetHideCallback(std::function<void()> callback);

    int Priority() const override { return _priority; }
    bool Show() override;
    void Hide();

private:
    static engine::Task<> ShowAsync(std::shared_ptr<BubbleMessage> message);

    IToastsManager& _toastsManager;
    engine::Ref<engine::Node> _target;
    LocalizedString _message;
    int _priority;
    std::shared_ptr<TextBubbleToastData> _data;
    ToastPtr _toast;
    std::function<bool()> _predicate;
};

}  // namespace ui
