/*
 * Fills the row views, plays their departure and makes them fit for reuse. Setup brings in the
 * data, HideAnimated returns a tween, and Recycle ends the tweens and restores the look. The level
 * view passes its difficulty on to the points view, which rewrites its sum when a booster expires.
 */
#include "meta/history/screen/LevelsHistoryView.h"

#include "core/time/DateTimeLocalize.h"
#include "data/settings/DifficultySettings.h"
#include "engine/base/DateTimeExtensions.h"
#include "engine/base/Numbers.h"
#include "engine/scene/Node.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "game/board/GridView.h"
#include "game/booster/Booster.h"
#include "game/booster/IBoosterController.h"
#include "model/LevelInfo.h"
#include "ui/kit/CommonGameConfig.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/themes/StyleSwitch.h"
#include "ui/themes/ThemeComponents.h"

namespace meta {

namespace {

constexpr double RowFadeDuration = 0.4;
constexpr double RowSlideDuration = 0.9;

}  // namespace

void LevelsHistoryTitleView::Setup(std::int64_t date) {
    // A negative date selects the heading for earlier days: -1 shows _earlier, while 0 and above
    // are turned into a day.
    _text->SetText(date < 0 ? _earlier.Value() : _dates->DayOfMonth(engine::ToDateTimeFromGlobalDay(date)));
}

engine::Tween LevelsHistoryTitleView::HideAnimated() {
    // The target ties the tween to this view, which is how Recycle finds it.
    return FadeTo(*_group, 0, RowFadeDuration).SetTarget(this);
}

void LevelsHistoryTitleView::Recycle() {
    // Tweens are completed before the reset; the other way round, a finished fade would leave the
    // heading at alpha 0.
    engine::CompleteTweens(this);
    _group->SetAlpha(1);
}

void LevelsHistoryPointsView::Setup(model::ComplexityType difficulty) {
    // The difficulty is captured, so each Setup needs its own subscription, and Clear has to end
    // it before the view takes another level.
    _boosters->Expired.Subscribe(this, [this, difficulty] { UpdatePointsText(difficulty); });
    UpdatePointsText(difficulty);
}

void LevelsHistoryPointsView::Clear() {
    _boosters->Expired.Unsubscribe(this);
}

void LevelsHistoryPointsView::UpdatePointsText(model::ComplexityType difficulty) {
    const auto booster = _boosters->Booster();
    const int income = _settings->Get().GetPointsPerDifficulty(difficulty);
    _theme->UpdatePlace(booster ? _boostedPlace : _defaultPlace);
    _text->SetFormat({engine::ToStringWithDivision(booster ? booster->Boost(income) : income)});
}

void LevelsHistoryView::Setup(std::shared_ptr<model::LevelInfo> level) {
    // Without a level only the container is switched off; nothing is subscribed and _level keeps
    // its former value.
    _container->SetActive(level != nullptr);
    if (!level) return;
    _grid->UpdateData(level->AllGrids().front(), {});
    _grid->DrawCells();
    // Replaced only after the grid has its new data, because until then the grid still points into
    // the old level.
    _level = std::move(level);

    _button->OnClickEvent.Subscribe(this, [this] { LevelSelected.Raise(_level); });
    _points->Setup(_level->complexityType);
    _difficulty->SetKey(_gameConfig->Settings().at(_level->complexityType).KeyBody());
    const bool isSolved = _level->IsSolved();
    _buttonText->SetKey((isSolved ? _continue : _start).Key());
    _buttonStyle->SetStyle(isSolved);
}

engine::Tween LevelsHistoryView::HideAnimated() {
    // The list's content is as wide as the screen.
    const float way = GetNode().Parent()->Size().x;
    // The mark appears first and the row slides out after it, so the whole takes 0.4 + 0.9 = 1.3.
    return engine::Sequence(this)
        .Append(FadeTo(*_doneMark, 1, RowFadeDuration))
        .Append(MoveXTo(*_container, way, RowSlideDuration).SetEase(engine::Ease::InBack));
}

void LevelsHistoryView::Recycle() {
    // Completing the slide leaves the container shifted by the full width, so the position is
    // reset after it.
    engine::CompleteTweens(this);
    _button->OnClickEvent.Unsubscribe(this);
    _container->SetAnchoredPosition({0, 0});
    _doneMark->SetAlpha(0);
    _points->Clear();
}

}  // namespace meta
