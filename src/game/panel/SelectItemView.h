#pragma once

#include <string>

#include "engine/base/Geometry.h"
#include "engine/scene/Component.h"
#include "game/panel/InputConfig.h"

namespace engine {
class CanvasGroup;
class Label;
}  // namespace engine
namespace ui {
class ThemeBaseComponent;
}

namespace game {

// A large copy of the digit that is being held, above the finger, with a bar that fills up to the moment in
// which the digit becomes the chosen one.
class SelectItemView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_backgroundComponent", &SelectItemView::_backgroundComponent);
        f("_bodyTextComponent", &SelectItemView::_bodyTextComponent);
        f("_bodyText", &SelectItemView::_bodyText);
        f("_canvasGroup", &SelectItemView::_canvasGroup);
        f("_progressBar", &SelectItemView::_progressBar);
        f("_progressBarBackground", &SelectItemView::_progressBarBackground);
        f("_progressBarForeground", &SelectItemView::_progressBarForeground);
    }

    void Show(const std::string& text, engine::Vector2 worldPosition, const InputConfig::InputState& state);
    void Hide();
    // Hides it unless it shows the digit of another key by now, which a second finger holds.
    void Hide(const std::string& text);

    void ShowProgressBar();
    void HideProgressBar();
    void UpdateProgressBar(float progress);

private:
    void WhenCreated() override { Hide(); }
    void PlaceAt(engine::Vector2 worldPosition);

    engine::Ref<ui::ThemeBaseComponent> _backgroundComponent;
    engine::Ref<ui::ThemeBaseComponent> _bodyTextComponent;
    engine::Ref<engine::Label> _bodyText;
    engine::Ref<engine::CanvasGroup> _canvasGroup;
    engine::Ref<engine::CanvasGroup> _progressBar;
    engine::Ref<ui::ThemeBaseComponent> _progressBarBackground;
    engine::Ref<ui::ThemeBaseComponent> _progressBarForeground;
};

}  // namespace game
