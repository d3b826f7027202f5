#pragma once

#include "engine/async/Task.h"
#include "engine/scene/Component.h"
#include "engine/tween/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"

namespace ui {

// One cell of the loading animation.
class LoadingScreenCell final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_bodyText", &LoadingScreenCell::_bodyText);
        f("_textCanvasGroup", &LoadingScreenCell::_textCanvasGroup);
    }

    int Value = 0;
    engine::CanvasGroup& TextCanvasGroup() const { return *_textCanvasGroup; }

    void ReInit(int value);
    engine::Tween HideItem();
    // If the token is cancelled, the cell stays as far as it has appeared.
    engine::Task<> Show(engine::CancellationToken token);

private:
    engine::Ref<engine::Label> _bodyText;
    engine::Ref<engine::CanvasGroup> _textCanvasGroup;
};

}  // namespace ui
