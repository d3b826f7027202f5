/*
 * Turns one level into the texts of a dialog, with a separate view for its kind, its lives and its
 * time. The views keep nothing of the level, so a caller must call UpdateView again to show a
 * change.
 */
#include "meta/dialogs/LevelDataView.h"

#include <fmt/format.h>

#include "core/time/DateTimeLocalize.h"
#include "core/time/TimeText.h"
#include "engine/base/DateTimeExtensions.h"
#include "engine/scene/Node.h"
#include "engine/ui/Label.h"
#include "game/level/DailyLevelComponent.h"
#include "game/level/LevelSetLevelComponent.h"
#include "meta/levelsets/LevelSetsConfig.h"
#include "model/LevelLivesComponent.h"
#include "ui/kit/CommonGameConfig.h"
#include "ui/localization/ILocalization.h"

namespace meta {

using namespace engine;

void ComplexityTextView::UpdateView(const model::LevelInfo& level) {
    if (const auto* daily = game::IsDaily(level)) {
        // Old saves do not know their day.
        const bool hasDay = daily->Day >= 0;
        Show("pause_popup.sudoku_of_day_title",
             hasDay ? _dates->DayOfMonth(ToDateTimeFromGlobalDay(daily->Day)) : "");
    } else if (const auto* fromSet = game::IsFromLevelSet(level)) {
        // The lookup gives null if it finds no set for this ID. The text is then empty, and the
        // title is hidden either way.
        const auto* set = _levelSetsConfig->TryGetFor(fromSet->ID);
        Show("", set ? _localization->Get(set->Title) : "");
    } else {
        const std::string& name = _gameConfig->Settings().at(level.complexityType).KeyBody();
        Show("pause_popup.difficulty_title", _localization->Get(name));
    }
}

// An empty key hides the title. The text is set in both cases, so that what an earlier level left
// there doesn't stay.
void ComplexityTextView::Show(std::string_view titleKey, const std::string& text) const {
    _title->GetNode().SetActive(!titleKey.empty());
    if (!titleKey.empty()) _title->SetText(_localization->Get(titleKey));
    _text->SetText(text);
}

void LivesTextView::UpdateView(const model::LevelInfo& level) {
    const model::LevelLivesComponent* lives = model::HasLives(level);
    GetNode().SetActive(lives != nullptr);
    if (lives) _text->SetText(fmt::format("{}/{}", lives->LivesLeft(), lives->TotalLives()));
}

void TimeTextView::UpdateView(const model::LevelInfo& level) {
    _text->SetText(core::GetTime(level.time, false, true));
}

}  // namespace meta
