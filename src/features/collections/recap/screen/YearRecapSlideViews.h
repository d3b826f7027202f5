/*
 * Declares a common base with one Init and three final pages that differ only in the labels they
 * fill. Each page lists its references in Fields, which passes them to the visitor by name after
 * those of Component. Init uses the references directly, so they must be set before it runs. The
 * calculator is handed over as a reference for the call, and no page has a member that keeps it.
 */
#pragma once

#include "engine/scene/Component.h"

namespace engine {
class Label;
}
namespace ui {
class CommonGameConfig;
class LocalizedLabel;
}  // namespace ui

namespace recap {

class YearRecapDataCalculator;

// The base of the pages that show figures.
class YearRecapSlideView : public engine::Component {
public:
    // Callers can fill a page through this base without knowing which figures it shows.
    virtual void Init(const YearRecapDataCalculator& calculator) = 0;
};

// Shows days, levels and points.
class GeneralDataSlideView final : public YearRecapSlideView {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_daysInGame", &GeneralDataSlideView::_daysInGame);
        f("_levelsCompleted", &GeneralDataSlideView::_levelsCompleted);
        f("_points", &GeneralDataSlideView::_points);
    }
    void Init(const YearRecapDataCalculator& calculator) override;

private:
    engine::Ref<engine::Label> _daysInGame;
    engine::Ref<engine::Label> _levelsCompleted;
    engine::Ref<engine::Label> _points;
};

// Shows the favourite difficulty and the times.
class PlayStyleSlideView final : public YearRecapSlideView {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_favorite", &PlayStyleSlideView::_favorite);
        f("_averageTime", &PlayStyleSlideView::_averageTime);
        f("_bestTime", &PlayStyleSlideView::_bestTime);
        // The config is requested by injection and has no field name, unlike the labels above it.
        f.Inject(&PlayStyleSlideView::_gameConfig);
    }
    void Init(const YearRecapDataCalculator& calculator) override;

private:
    engine::Ref<ui::LocalizedLabel> _favorite;
    engine::Ref<engine::Label> _averageTime;
    engine::Ref<engine::Label> _bestTime;
    // It stays null until it is injected, and Init reads the settings through it, so injection has
    // to come first.
    const ui::CommonGameConfig* _gameConfig = nullptr;
};

// Shows how surely the player wins.
class AccuracySlideView final : public YearRecapSlideView {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_winsNoMistakes", &AccuracySlideView::_winsNoMistakes);
        f("_winRate", &AccuracySlideView::_winRate);
        f("_bestWinStreak", &AccuracySlideView::_bestWinStreak);
    }
    void Init(const YearRecapDataCalculator& calculator) override;

private:
    engine::Ref<engine::Label> _winsNoMistakes;
    engine::Ref<engine::Label> _winRate;
    engine::Ref<engine::Label> _bestWinStreak;
};

}  // namespace recap
