#pragma once

#include "engine/base/Geometry.h"
#include "engine/scene/Component.h"
#include "engine/tween/Tween.h"
#include "social/profile/IProfileValidator.h"
#include "ui/localization/LocalizedString.h"

namespace engine {
class CanvasGroup;
}
namespace ui {
class TextBubble;
}

namespace social {

// Says for a moment why a name is refused.
class NameErrorView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_bubble", &NameErrorView::_bubble);
        f("_underlay", &NameErrorView::_underlay);
        f("_invalid", &NameErrorView::_invalid);
        f("_tooShort", &NameErrorView::_tooShort);
        f("_forbiddenSymbols", &NameErrorView::_forbiddenSymbols);
        f("_forbiddenWords", &NameErrorView::_forbiddenWords);
    }

    // The bubble stands above the position. A result without a message shows nothing.
    void Show(NameValidationResult result, engine::Vector2 worldPosition);
    void Hide();

    NameValidationResult Result() const { return _result; }
    bool Visible() const { return _fades.IsActive(); }

private:
    std::string MessageFor(NameValidationResult result) const;

    engine::Ref<ui::TextBubble> _bubble;
    engine::Ref<engine::CanvasGroup> _underlay;  // marks the field
    ui::LocalizedString _invalid;
    ui::LocalizedString _tooShort;  // with {0} for the least number of letters
    ui::LocalizedString _forbiddenSymbols;
    ui::LocalizedString _forbiddenWords;

    NameValidationResult _result = NameValidationResult::Valid;
    engine::Tween _fades;
};

}  // namespace social
