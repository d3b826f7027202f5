/*
 * Shows one level in one of three states, either at once or with a tween. A state has a look,
 * which is the themes and the scale, and a status, which is the icon. The animated methods set the
 * icon first, then apply the final look and tween towards it from the values seen before.
 */
#include "meta/levelsets/path/LevelPathWidget.h"

#include "engine/base/Numbers.h"
#include "engine/scene/Node.h"
#include "engine/tween/Motions.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "meta/levelsets/LevelSetsConfig.h"
#include "ui/themes/ThemeComponents.h"

namespace levelsets {

using engine::Node;
using engine::Vector2;

void LevelPathWidget::Init(int level, State state, const LevelSetViewData& view) {
    GetNode().SetName("level_" + std::to_string(level));
    _text->SetText(engine::ToStringWithDivision(level));
    SetState(state, view);
}

void LevelPathWidget::SetState(State state, const LevelSetViewData& view) {
    SetLook(state, view);
    SetStatus(state);
}

void LevelPathWidget::SetLook(State state, const LevelSetViewData& view) {
    const LevelNodeSettings& settings = state == State::Locked      ? view.NodeLockedSettings
                                        : state == State::Completed ? view.NodeCompletedSettings
                                                                    : view.NodeActiveSettings;
    _background->UpdatePlace(settings.BackgroundTheme);
    _foreground->UpdatePlace(settings.ForegroundTheme);
    _textTheme->UpdatePlace(settings.TextTheme);
    GetNode().SetLocalScale(state == State::Active ? _activeScale : 1);
}

void LevelPathWidget::SetStatus(State state) {
    // An active level has no mark, so the sprite is left unchanged.
    if (state == State::Active) return HideStatus();
    _statusIcon->SetSprite(state == State::Completed ? _completedSprite : _lockedSprite);
    _statusIcon->GetNode().SetActive(true);
}

void LevelPathWidget::HideStatus() {
    _statusIcon->GetNode().SetActive(false);
}

// Applies the target look at once to learn its colours and scale, then lets each tween start from
// the old value. For a scale that goes from 1 to 1.2, SetLook sets 1.2 and the tween runs there
// from the saved 1.
engine::Sequence LevelPathWidget::AnimateLook(State state, const LevelSetViewData& view, double duration) {
    std::vector<std::pair<engine::Graphic*, engine::Color>> before;
    // Must be collected before SetLook replaces the colours. Each themed node has to carry a
    // graphic, as the result is used without a check.
    for (const auto& theme : {_background, _foreground, _textTheme}) {
        auto* graphic = theme->GetNode().Find<engine::Graphic>();
        before.emplace_back(graphic, graphic->GetColor());
    }
    const Vector2 scale = GetNode().LocalScale();
    SetLook(state, view);

    engine::Sequence change(this);
    change.Join(ScaleTo(GetNode(), GetNode().LocalScale(), duration).From(scale));
    for (const auto& [graphic, color] : before)
        change.Join(ColorTo(*graphic, graphic->GetColor(), duration).From(color));
    return change;
}

engine::Tween LevelPathWidget::AnimateCompleted(const LevelSetViewData& view, double duration) {
    SetStatus(State::Completed);
    Node& icon = _statusIcon->GetNode();
    const Vector2 place = icon.AnchoredPosition();
    const Vector2 scale = icon.LocalScale();
    // The mark starts half its height above its place, which is 20 for an icon 40 high, slightly
    // enlarged and transparent.
    return AnimateLook(State::Completed, view, duration)
        .Join(MoveTo(icon, place, duration).From(place + Vector2{0, icon.Size().y / 2}))
        .Join(ScaleTo(icon, scale, duration).From(scale * 1.1F))
        .Join(FadeTo(*_statusIcon, 1, duration).From(0));
}

engine::Tween LevelPathWidget::AnimateActive(const LevelSetViewData& view, double duration) {
    // The lock has to be visible to fall, although an active level has no mark. It sinks by its
    // full height and ends transparent. Then it is put back, because AnimateCompleted takes the
    // icon's current position as the place to land.
    SetStatus(State::Locked);
    Node& icon = _statusIcon->GetNode();
    const Vector2 place = icon.AnchoredPosition();
    return AnimateLook(State::Active, view, duration)
        .Join(MoveTo(icon, place - Vector2{0, icon.Size().y}, duration))
        .Join(FadeTo(*_statusIcon, 0, duration).From(1))
        .OnComplete(&icon, [&icon, place] { icon.SetAnchoredPosition(place); });
}

engine::Tween LevelPathWidget::AnimateLocked(const LevelSetViewData& view, double duration) {
    // The icon ends transparent but its node stays active, and its position is not touched.
    SetStatus(State::Locked);
    return AnimateLook(State::Locked, view, duration).Join(FadeTo(*_statusIcon, 0, duration).From(1));
}

engine::Tween LevelPathWidget::AnimateToState(State state, const LevelSetViewData& view, double duration) {
    if (state == State::Completed) return AnimateCompleted(view, duration);
    return state == State::Active ? AnimateActive(view, duration) : AnimateLocked(view, duration);
}

}  // namespace levelsets
