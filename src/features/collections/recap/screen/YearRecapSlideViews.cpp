/*
 * Fills the recap pages with text, one Init per page. Each Init has a figures type work out its
 * numbers from the calculator, then formats them and sets them on the labels. Nothing is kept
 * here, so a second Init works everything out again and overwrites the labels.
 */
#include "features/collections/recap/screen/YearRecapSlideViews.h"

#include "core/time/TimeProvider.h"
#include "core/time/TimeText.h"
#include "engine/base/Numbers.h"
#include "engine/ui/Label.h"
#include "features/collections/recap/YearRecapFigures.h"
#include "ui/kit/CommonGameConfig.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/localization/PercentText.h"

namespace recap {

using engine::ToStringWithDivision;

void GeneralDataSlideView::Init(const YearRecapDataCalculator& calculator) {
    const auto figures = GeneralFigures::Of(calculator, core::TimeProvider::Now());
    _daysInGame->SetText(ToStringWithDivision(figures.DaysInGame));
    _levelsCompleted->SetText(ToStringWithDivision(figures.LevelsCompleted));
    _points->SetText(ToStringWithDivision(figures.Points));
}

void PlayStyleSlideView::Init(const YearRecapDataCalculator& calculator) {
    const auto figures = PlayStyleFigures::Of(calculator);
    // The favourite indexes the settings of the game config, which give a localization key and not
    // a finished text. It therefore goes to a LocalizedLabel by SetKey, while the times are set as
    // text.
    _favorite->SetKey(_gameConfig->Settings().at(figures.Favorite).KeyBody());
    _averageTime->SetText(core::GetTime(figures.AverageTime, false, true));
    _bestTime->SetText(core::GetTime(figures.BestTime, false, true));
}

void AccuracySlideView::Init(const YearRecapDataCalculator& calculator) {
    const auto figures = AccuracyFigures::Of(calculator);
    _winsNoMistakes->SetText(ToStringWithDivision(figures.WinsNoMistakes));
    _winRate->SetText(ui::PercentText(figures.WinRate));
    _bestWinStreak->SetText(ToStringWithDivision(figures.BestWinStreak));
}

}  // namespace recap
