/*
 * Builds rows that overwrite level progress: one for each difficulty, one for the daily levels and
 * one for each level set. Submitting a difficulty's field moves only its level index, while the
 * "+" beside it also rewrites the statistics. The daily row acts through its "+" alone, and level
 * sets are written through containers that this section owns. Disable has to follow each Build,
 * because it gives the changed buttons their widths back and drops those containers.
 */
#include "tools/debug/sections/LevelCheatsBuilder.h"

#include <algorithm>

#include "data/levels/CoreLevelsProvider.h"
#include "data/levels/IDailyManager.h"
#include "data/levels/ILevelInfosManager.h"
#include "data/settings/LevelsSettings.h"
#include "data/statistics/ICoreLevelStatistics.h"
#include "data/storage/GenericStorage.h"
#include "data/storage/StoredCounts.h"
#include "engine/base/Numbers.h"
#include "engine/scene/Node.h"
#include "engine/ui/LayoutElement.h"
#include "meta/daily/DailyInfo.h"
#include "meta/daily/IDailyStatistics.h"
#include "meta/daily/levels/DailyLevelsSettings.h"
#include "meta/levelsets/ILevelSetStatistics.h"
#include "meta/levelsets/ILevelSetsManager.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/kit/inputs/InputField.h"

namespace cheats {

namespace {

constexpr float ApplyButtonWidth = 40;

// An empty optional compares as less than any number, so one test turns down both unreadable text
// and negatives: "12" gives 12, "-3" gives nothing.
std::optional<int> CountIn(const ui::InputField& field) {
    const std::optional<int> count = engine::ParseInt(field.Input().Text());
    return count >= 0 ? count : std::nullopt;
}

// "Easy" with version "7" becomes "Easy (Remote, 7)".
std::string WithRemoteVersion(const std::string& name, const std::string& version) {
    return name + " (Remote, " + version + ")";
}

}  // namespace

void LevelCheatsBuilder::Build(ICheatsGroupBuilder& builder) {
    const GroupScope group = Group(builder, "Уровни");
    for (const auto difficulty : engine::EnumExtensions<model::ComplexityType>::EnumsArray()) {
        AddDifficultyRow(builder, difficulty);
    }
    AddDailyRow(builder);
    AddLevelSetRows(builder);
    AddToggle(builder, "Последний шаг на уровне",
              _database.Get<data::GenericStorage>().IsOnlyLastStepForGame);
}

void LevelCheatsBuilder::Disable() {
    for (const auto& [element, width] : _widthsToRestore) {
        // The element may be gone by now, in which case there is nothing to restore.
        if (element) element->SetPreferredSize(engine::Axis::Horizontal, width);
    }
    // Without this, the next Disable would write the old widths again, perhaps to buttons that
    // another section uses by then.
    _widthsToRestore.clear();
    _levelSetWins.clear();
}

void LevelCheatsBuilder::AddDifficultyRow(ICheatsGroupBuilder& builder, model::ComplexityType difficulty) {
    std::string name = engine::EnumExtensions<model::ComplexityType>::ToString(difficulty);
    const data::ComplexityItems& remote = _settings.Get().complexityItems;
    if (remote.contains(difficulty)) name = WithRemoteVersion(name, remote.at(difficulty).version);

    const GroupScope row = Row(builder);
    const int index = _levels.LevelsProvider().GetIndex(difficulty);
    ui::InputField& field = AddInputField(builder, name, std::to_string(index), ContentType::Integer);
    field.Submitted.Subscribe(
        this, [this, difficulty, &field](const std::string&) { OnComplexitySubmitted(difficulty, field); });
    AddApplyButton(builder, field, [this, difficulty](int count) { LevelCompletedApply(difficulty, count); });
}

// Input that is no valid count falls back on the current index, so the field shows that again and
// the provider keeps its value. The text is written back in each case, which also tidies it: "007"
// turns into "7". It is set without notice so that this does not count as another edit.
void LevelCheatsBuilder::OnComplexitySubmitted(model::ComplexityType difficulty, ui::InputField& field) {
    data::CoreLevelsProvider& provider = _levels.LevelsProvider();
    const int index = CountIn(field).value_or(provider.GetIndex(difficulty));
    field.Input().SetTextWithoutNotice(std::to_string(index));
    provider.SetIndex(difficulty, index);
}

// The same count goes to both places, so that the next level and the number won agree: 5 sets the
// index to 5 and the statistics to 5.
void LevelCheatsBuilder::LevelCompletedApply(model::ComplexityType difficulty, int count) {
    _levels.LevelsProvider().SetIndex(difficulty, count);
    _statistics.Get<statistics::ICoreLevelStatistics>()->SetStats(difficulty, count);
}

void LevelCheatsBuilder::AddDailyRow(ICheatsGroupBuilder& builder) {
    const data::ComplexityItems& remote = _dailySettings.Get().ComplexityItems;
    // The version shown is that of the first entry alone.
    const std::string name =
        remote.empty() ? "Daily" : WithRemoteVersion("Daily", remote.begin()->second.version);
    const GroupScope row = Row(builder);
    const std::int64_t won = _statistics.Get<daily::IDailyStatistics>()->FinishedCount();
    ui::InputField& field = AddInputField(builder, name, std::to_string(won), ContentType::Standard);
    AddApplyButton(builder, field, [this](int count) { DailyLevelCompletedApply(count); });
}

// Afterwards exactly this many days are won: today and those before it.
void LevelCheatsBuilder::DailyLevelCompletedApply(int count) {
    // Old wins are cleared first, or days outside the new range would still count.
    for (const std::int64_t day : _daily.DailyInfo().AllCompletedDays()) _daily.SetDayCompleted(day, false);
    const std::int64_t today = _daily.CurrentDay();
    // With today at 100 and a count of 3, days 100, 99 and 98 are set. A count of 0 sets none, and
    // the loop never goes below day 0.
    for (std::int64_t day = today; day > today - count && day >= 0; --day) _daily.SetDayCompleted(day, true);
    // Months are counted only after the days have been rewritten, so that the total reflects the
    // new state.
    const auto months = std::ranges::count_if(_daily.GetAllAvailableMonths(), &data::InfoMonth::IsCompleted);
    auto& record = *_statistics.Get<daily::IDailyStatistics>();
    record.SetStats(count);
    record.SetCompletedMonths(static_cast<int>(months));
}

void LevelCheatsBuilder::AddLevelSetRows(ICheatsGroupBuilder& builder) {
    for (const levelsets::ILevelSet* set : _levelSets.Sets()) {
        const GroupScope row = Row(builder);
        // A deque does not move its elements when it grows at the end, so the containers given to
        // earlier rows stay where they are. A vector could move them and leave those fields with
        // dangling references.
        auto& wins = _levelSetWins.emplace_back(
            set->ID(), [set] { return set->Statistics().FinishedCount(); },
            [set](std::int64_t count) { set->Statistics().SetFinishedCount(count); });
        AddInputField(builder, set->ID(), wins, 0, data::StoredCounts::Largest);
    }
}

void LevelCheatsBuilder::AddApplyButton(ICheatsGroupBuilder& builder, ui::InputField& field,
                                        std::function<void(int)> apply) {
    // The field is read at the click, not when the button is made. It is captured by reference and
    // so must live as long as the button's handler.
    const ui::BaseButton& button = AddButton(builder, "+", "", [&field, apply = std::move(apply)] {
        if (const std::optional<int> count = CountIn(field)) apply(*count);
    });
    const engine::Ref element = button.GetNode().Find<engine::LayoutElement>();
    // The width has to be noted before the next line overwrites it.
    _widthsToRestore.emplace_back(element, element->GetLayoutSize(engine::Axis::Horizontal).preferred);
    element->SetPreferredSize(engine::Axis::Horizontal, ApplyButtonWidth);
}

}  // namespace cheats
