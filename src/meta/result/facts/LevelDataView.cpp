/*
 * Fills in the facts of a result: the kind of level, its time, the record time and the points.
 * Init switches each entry on or off by the data at hand, then counts the visible ones to decide
 * on the second row and the whole view. SetDifficulty tells daily levels, levels from a set and
 * ordinary ones apart, and ShowLevel writes the choice into one entry.
 */
#include "meta/result/facts/LevelDataView.h"

#include <algorithm>
#include <array>

#include "core/time/DateTimeLocalize.h"
#include "core/time/TimeText.h"
#include "engine/base/DateTimeExtensions.h"
#include "engine/base/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "features/collections/ranks/RankConfig.h"
#include "game/level/DailyLevelComponent.h"
#include "game/level/LevelSetLevelComponent.h"
#include "game/result/FinalScreenData.h"
#include "meta/levelsets/LevelSetsConfig.h"
#include "meta/result/facts/RecordAnimation.h"
#include "ui/kit/CommonGameConfig.h"
#include "ui/localization/ILocalization.h"

namespace result {

using namespace engine;

void LevelDataView::Init(const game::FinalScreenData& data) {
    ShowRecord(data);
    _levelData->GetNode().SetActive(data.Level != nullptr);
    _levelTime->GetNode().SetActive(data.Level != nullptr);
    if (data.Level) {
        SetDifficulty(*data.Level);
        _levelTime->Value().SetText(core::GetTime(data.Level->time, false, true));
    }
    ShowPoints(data);
    // Looks at the entry's own switch, since the view around it may still be hidden by an earlier
    // Init.
    const auto isShown = [](const Ref<LevelDataEntry>& entry) { return entry->GetNode().IsActiveInItself(); };
    // Must follow the helpers above, which set the switches. Level, time and points make three and
    // bring up the second row; record time and points alone make two and leave it off.
    const auto count =
        std::ranges::count_if(std::array{_levelData, _levelTime, _recordTime, _points}, isShown);
    GetNode().SetActive(count > 0);
    _secondRow->SetActive(count > 2);
}

void LevelDataView::ShowRecord(const game::FinalScreenData& data) const {
    const auto* stats = data.GetComponent<game::LevelStatsFinalScreenData>();
    _recordTime->GetNode().SetActive(stats != nullptr);
    // Called without statistics too, so the mark of an earlier record is reset.
    _recordAnimation->Init(game::IsRecord(data));
    if (stats) _recordTime->Value().SetText(core::GetTime(stats->RecordTime, false, true));
}

void LevelDataView::ShowPoints(const game::FinalScreenData& data) const {
    const auto* points = game::HasPointsReward(data);
    const bool isShown = points && !_rankConfig->IsCurrentLastItem(points->FinishPoints);
    _points->GetNode().SetActive(isShown);
    if (isShown) _points->Value().SetText(ToStringWithDivision(points->FinishPoints));
}

void LevelDataView::SetDifficulty(const model::LevelInfo& level) const {
    // The daily check comes first, so a level that is both daily and from a set shows its date.
    if (const auto* daily = game::IsDaily(level)) {
        ShowLevel(_commonGameConfig->DailySettings().KeyBody(),
                  _dates->DayOfMonth(ToDateTimeFromGlobalDay(daily->Day)), _dailyIcon);
    } else if (const auto* fromSet = game::IsFromLevelSet(level)) {
        // A set that the config does not know leaves the value empty but keeps title and icon.
        const auto* set = _levelSetsConfig->TryGetFor(fromSet->ID);
        ShowLevel("categories.category.text", set ? _localization->Get(set->Title) : std::string(),
                  _levelSetIcon);
    } else {
        const std::string& name = _commonGameConfig->Settings().at(level.complexityType).KeyBody();
        ShowLevel("victory_screen.difficulty_label", _localization->Get(name), _difficultyIcon);
    }
}

// The title comes as a key and is translated here, whereas the value must already be finished
// text.
void LevelDataView::ShowLevel(std::string_view titleKey, const std::string& value, const Icon& icon) const {
    _levelData->Title().SetText(_localization->Get(titleKey));
    _levelData->Value().SetText(value);
    _levelData->Icon().SetSprite(icon);
}

}  // namespace result
