#pragma once

#include <functional>

#include "engine/scene/Component.h"
#include "engine/tween/Tween.h"
#include "engine/ui/CanvasGroup.h"

namespace engine {
class Label;
}

namespace ui {

class CommonGameConfig;

// A short message that stays for as long as it takes to read it.
class InfoCommonView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_bodyText", &InfoCommonView::_bodyText);
        f("_canvasGroup", &InfoCommonView::_canvasGroup);
        f.Inject(&InfoCommonView::Construct);
    }
    void Construct(const CommonGameConfig& commonGameConfig) { _commonGameConfig = &commonGameConfig; }

    // Does nothing while it is shown already.
    void RunAnimation(std::function<void()> callback);
    // Ends it at once; the callback runs.
    void Stop();

private:
    void WhenCreated() override;
    void Finish();

    engine::Ref<engine::Label> _bodyText;  // the first one inside, unless another is given
    engine::Ref<engine::CanvasGroup> _canvasGroup;
    const CommonGameConfig* _commonGameConfig = nullptr;
    std::function<void()> _callback;
    engine::Tween _showing;
};

}  // namespace ui
