/*
 * Declares the node of the path that shows a level number and its state. Init sets the number and
 * the first state; after that SetState switches at once, while the Animate methods return a tween
 * to the caller. The view passed in supplies the themes and is not kept.
 */
#pragma once

#include <memory>

#include "engine/scene/Component.h"
#include "engine/tween/Sequence.h"

namespace engine {
class Image;
class Label;
class Sprite;
}  // namespace engine
namespace ui {
class ThemeBaseComponent;
}

namespace levelsets {

struct LevelSetViewData;

// A level on the path: its number, and a mark that says whether it is won or still locked.
class LevelPathWidget final : public engine::Component {
public:
    // Active is the level to play next: LevelsPath gives it to the index that equals the number of
    // finished levels.
    enum class State { Locked, Completed, Active };

    static void Fields(auto& f) {
        Component::Fields(f);
        f("_text", &LevelPathWidget::_text);
        f("_background", &LevelPathWidget::_background);
        f("_foreground", &LevelPathWidget::_foreground);
        f("_textTheme", &LevelPathWidget::_textTheme);
        f("_statusIcon", &LevelPathWidget::_statusIcon);
        f("_completedSprite", &LevelPathWidget::_completedSprite);
        f("_lockedSprite", &LevelPathWidget::_lockedSprite);
        f("_activeScale", &LevelPathWidget::_activeScale);
    }

    void Init(int level, State state, const LevelSetViewData& view);
    void SetState(State state, const LevelSetViewData& view);
    // Switches off the icon's node and leaves the themes, the scale and the sprite alone.
    void HideStatus();

    // The check mark drops in.
    engine::Tween AnimateCompleted(const LevelSetViewData& view, double duration);
    // The lock falls off.
    engine::Tween AnimateActive(const LevelSetViewData& view, double duration);
    // The lock fades where it is.
    engine::Tween AnimateLocked(const LevelSetViewData& view, double duration);
    // Picks the animation by the target state alone; the state being left is not checked.
    engine::Tween AnimateToState(State state, const LevelSetViewData& view, double duration);

private:
    void SetLook(State state, const LevelSetViewData& view);
    engine::Sequence AnimateLook(State state, const LevelSetViewData& view, double duration);
    void SetStatus(State state);

    engine::Ref<engine::Label> _text;
    engine::Ref<ui::ThemeBaseComponent> _background;
    engine::Ref<ui::ThemeBaseComponent> _foreground;
    engine::Ref<ui::ThemeBaseComponent> _textTheme;
    engine::Ref<engine::Image> _statusIcon;
    std::shared_ptr<const engine::Sprite> _completedSprite;
    std::shared_ptr<const engine::Sprite> _lockedSprite;
    // Scale of the whole node while the level is active; the other states use 1.
    float _activeScale = 1;
};

}  // namespace levelsets
