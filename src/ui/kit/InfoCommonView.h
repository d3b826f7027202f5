#pragma once

#include <functional>

#include "engine/scene/Component.h"
#include "engine/tween/Tween.h"

namespace engine {
class CanvasGroup;
class Label;
}  // namespace engine

namespace ui {

class CommonGameConfig;

// A short message that stays for as long as it takes to read it. Its node has a `CanvasGroup`.
class InfoCommonView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_bodyText", &InfoCommonView::_bodyText);
        f.Inject(&InfoCommonView::_commonGameConfig);
    }

    // Does nothing if the message is shown already.
    void RunAnimation(std::function<void()> callback);
    // Hides the message at once and runs the callback.
    void Stop();

private:
    void WhenCreated() override;
    engine::CanvasGroup& Group() const;
    void Finish();

    engine::Ref<engine::Label> _bodyText;  // the first one inside, unless another is given
    const CommonGameConfig* _commonGameConfig = nullptr;
    std::function<void()> _callback;
    engine::Tween _showing;
};

}  // namespace ui
