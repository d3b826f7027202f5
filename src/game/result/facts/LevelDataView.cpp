/*
 * Fills the facts on the result screen: up to four entries, for the level, its time, the record
 * time and the points. Init first switches each entry on or off and then counts those that are on,
 * which decides whether the view and its second row appear. What the level entry says depends on
 * whether the level is daily, from a set or neither.
 */
#include "game/result/facts/LevelDataView.h"

#include <algorithm>
#include <array>

#include "core/time/DateTimeLocalize.h"
#include "core/time/TimeText.h"
#include "engine/base/DateTimeExtensions.h"
#include "engine/base/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "game/result/data/FinalScreenData.h"
#include "game/result/facts/RecordAnimation.h"
#include "meta/daily/DailyLevelComponent.h"
#include "meta/levelsets/LevelSetLevelComponent.h"
#include "meta/levelsets/LevelSetsConfig.h"
#include "meta/ranks/RankConfig.h"
#include "ui/kit/CommonGameConfig.h"
#include "ui/localization/ILocalization.h"

namespace game {

using namespace engine;

void LevelDataView::Init(const FinalScreenData& data) {
    ShowRecord(data);
    _levelData->GetNode().SetActive(data.Level != nullptr);
    _levelTime->GetNode().SetActive(data.Level != nullptr);
    if (data.Level) {
        SetDifficulty(*data.Level);
        _levelTime->Value().SetText(core::GetTime(data.Level->time, false, true));
    }
    ShowPoints(data);
    // Asks for the entry's own switch. Whether it can be seen would depend on its parents, too,
    // and this view may itself be off at this moment.
    const auto isShown = [](const Ref<LevelDataEntry>& entry) { return entry->GetNode().IsActiveInItself(); };
    const auto count =
        std::ranges::count_if(std::array{_levelData, _levelTime, _recordTime, _points}, isShown);
    // A level without record and points gives 2 entries, so the view shows with one row. A record
    // makes it 3 and brings in the second row, and with 0 the whole view is hidden.
    GetNode().SetActive(count > 0);
    _secondRow->SetActive(count > 2);
}

void LevelDataView::ShowRecord(const FinalScreenData& data) const {
    const auto* stats = data.GetComponent<LevelStatsFinalScreenData>();
    _recordTime->GetNode().SetActive(stats != nullptr);
    // Runs without a record part, too; IsRecord is then false.
    _recordAnimation->Init(IsRecord(data));
    if (stats) _recordTime->Value().SetText(core::GetTime(stats->RecordTime, false, true));
}

void LevelDataView::ShowPoints(const FinalScreenData& data) const {
    const auto* points = HasPointsReward(data);
    // Once the points have reached the last rank the entry is left out, even though there is a
    // reward.
    const bool isShown = points && !_rankConfig->IsCurrentLastItem(points->FinishPoints);
    _points->GetNode().SetActive(isShown);
    if (isShown) _points->Value().SetText(ToStringWithDivision(points->FinishPoints));
}

// A daily level shows its day of the month and a level from a set the title of the set. The
// difficulty is shown only when it is neither.
void LevelDataView::SetDifficulty(const model::LevelInfo& level) const {
    if (const auto* daily = daily::IsDaily(level)) {
        ShowLevel(_commonGameConfig->DailySettings().KeyBody(),
                  _dates->DayOfMonth(ToDateTimeFromGlobalDay(daily->Day)), _dailyIcon);
    } else if (const auto* fromSet = levelsets::IsFromLevelSet(level)) {
        // The config may no longer have this set. The entry then keeps its title and icon, with an
        // empty value.
        const auto* set = _levelSetsConfig->TryGetFor(fromSet->ID);
        ShowLevel("categories.category.text", set ? _localization->Get(set->Title) : std::string(),
                  _levelSetIcon);
    } else {
        const std::string& name = _commonGameConfig->Settings().at(level.complexityType).KeyBody();
        ShowLevel("victory_screen.difficulty_label", _localization->Get(name), _difficultyIcon);
    }
}

// The title arrives as a key and is translated here, but the value is shown as it is, so callers
// have to translate it first.
void LevelDataView::ShowLevel(std::string_view titleKey, const std::string& value, const Icon& icon) const {
    _levelData->Title().SetText(_localization->Get(titleKey));
    _levelData->Value().SetText(value);
    _levelData->Icon().SetSprite(icon);
}

}  // namespace game
