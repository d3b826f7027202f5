/*
 * Shares the controls and the filling of pages that show one kind of level. In its UpdateState a
 * derived page picks a provider through Statistics and a key, and passes both to ShowLevels, which
 * writes all the values. The references and the manager must have been set through Fields by then.
 */
#pragma once

#include "core/time/TimeText.h"
#include "data/statistics/ILevelStatisticsT.h"
#include "engine/base/Numbers.h"
#include "engine/ui/Label.h"
#include "meta/statistics/screen/ItemStatisticsView.h"
#include "meta/statistics/screen/WinPercentageView.h"
#include "ui/localization/LocalizedLabel.h"

namespace statistics {

class IStatisticsManager;

// A page with the record of one kind of level.
class LevelsStatisticsView : public ItemStatisticsView {
public:
    // A static method is hidden, not overridden, so a derived class with its own Fields has to
    // call this one, or the controls here and Statistics are left out.
    static void Fields(auto& f) {
        ItemStatisticsView::Fields(f);
        f("_startedGamesText", &LevelsStatisticsView::_startedGamesText);
        f("_finishedGamesText", &LevelsStatisticsView::_finishedGamesText);
        f("_percentWinGames", &LevelsStatisticsView::_percentWinGames);
        f("_betterTimeText", &LevelsStatisticsView::_betterTimeText);
        f("_averageTimeText", &LevelsStatisticsView::_averageTimeText);
        f("_currentSeriesText", &LevelsStatisticsView::_currentSeriesText);
        f("_bestSeriesText", &LevelsStatisticsView::_bestSeriesText);
        f("_victoriesWithoutErrorsText", &LevelsStatisticsView::_victoriesWithoutErrorsText);
        f.Inject(&LevelsStatisticsView::Statistics);
    }

protected:
    // Key can be deduced if the argument already is a key. An argument that must first be
    // converted, such as a ComplexityType for CoreLevelsStatsKey, needs the key type named in the
    // call.
    template <class Key>
    void ShowLevels(const ILevelStatisticsT<Key>& levels, const Key& key) {
        _startedGamesText->SetFormat({engine::ToStringWithDivision(levels.StartedCount(key))});
        _finishedGamesText->SetText(engine::ToStringWithDivision(levels.FinishedCount(key)));
        _percentWinGames->SetPercentage(levels.WinPercentage(key));
        _betterTimeText->SetText(core::GetTime(levels.BestTime(key), false, true));
        _averageTimeText->SetText(core::GetTime(levels.AverageTime(key), false, true));
        _currentSeriesText->SetText(engine::ToStringWithDivision(levels.CurrentStreak(key)));
        _bestSeriesText->SetText(engine::ToStringWithDivision(levels.BestStreak(key)));
        _victoriesWithoutErrorsText->SetText(engine::ToStringWithDivision(levels.PerfectWinsCount(key)));
    }

    // Protected because the derived pages look up their provider in it. Null until injected.
    IStatisticsManager* Statistics = nullptr;

private:
    engine::Ref<ui::LocalizedLabel> _startedGamesText;
    engine::Ref<engine::Label> _finishedGamesText;
    engine::Ref<WinPercentageView> _percentWinGames;
    engine::Ref<engine::Label> _betterTimeText;
    engine::Ref<engine::Label> _averageTimeText;
    engine::Ref<engine::Label> _currentSeriesText;
    engine::Ref<engine::Label> _bestSeriesText;
    engine::Ref<engine::Label> _victoriesWithoutErrorsText;
};

}  // namespace statistics
