/*
 * Declares a screen and its back button, together with the scene parts and services they work on.
 * Fields binds the scene parts by name, while the services come by injection: the screen takes
 * them in one Construct call, the button straight into its field. Control then enters the screen
 * through its four lifecycle overrides.
 */
#pragma once

#include "engine/async/Task.h"
#include "meta/history/LevelsHistoryScreenData.h"
#include "ui/activities/WithData.h"
#include "ui/kit/buttons/BaseButton.h"

namespace data {
class IDatabase;
}
namespace ui {
class IDialogsManager;
class IInputBlock;
class IScreensManager;
}  // namespace ui

namespace meta {

// Forward declarations are enough here, since the header uses these types only through pointers,
// references and Ref.
class LevelsHistoryDataModelBuilder;
class LevelsHistoryProgressBar;
class LevelsHistoryScreenAnalytics;
class LevelsHistoryScrollAdapter;
class LevelsHistoryService;
class LevelsHistoryStorage;

// Lists the left levels under the win rate, and lets the one that was just won depart. With nothing left to
// solve it offers a classic game instead.
class LevelsHistoryScreenView final : public ui::ScreenWith<LevelsHistoryScreenData> {
public:
    static void Fields(auto& f) {
        // The fields of the base are registered first, or its own parts would stay unbound.
        SelfControlledScreen::Fields(f);
        f("_analytics", &LevelsHistoryScreenView::_analytics);
        f("_inProgressPanel", &LevelsHistoryScreenView::_inProgressPanel);
        f("_list", &LevelsHistoryScreenView::_list);
        f("_progressBar", &LevelsHistoryScreenView::_progressBar);
        f("_completedPanel", &LevelsHistoryScreenView::_completedPanel);
        f.Inject(&LevelsHistoryScreenView::Construct);
    }
    // No member keeps the database, and no parameter is a LevelsHistoryStorage, so _storage has to
    // be fetched separately.
    void Construct(LevelsHistoryService& history, LevelsHistoryDataModelBuilder& builder,
                   ui::IDialogsManager& dialogs, ui::IScreensManager& screens, data::IDatabase& database,
                   ui::IInputBlock& inputBlock);

    void OnData() override;
    void OnWillShow() override;
    void OnShown() override;
    void OnHidden() override;

private:
    void ShowTutorial();
    void ShowState();
    void OpenHistoryInProgress();
    void StartHistoryLevel(const std::shared_ptr<model::LevelInfo>& level);
    // Takes the pointer by value: a coroutine keeps its own copy, so the level lives on while the
    // animation is suspended.
    engine::Task<> Animate(std::shared_ptr<model::LevelInfo> won);
    void OpenReward();

    engine::Ref<LevelsHistoryScreenAnalytics> _analytics;
    engine::Ref<engine::Node> _inProgressPanel;
    engine::Ref<LevelsHistoryScrollAdapter> _list;
    engine::Ref<LevelsHistoryProgressBar> _progressBar;
    engine::Ref<engine::Node> _completedPanel;

    // Borrowed, not owned, and null until injection has run.
    LevelsHistoryService* _history = nullptr;
    LevelsHistoryDataModelBuilder* _builder = nullptr;
    ui::IDialogsManager* _dialogs = nullptr;
    ui::IScreensManager* _screens = nullptr;
    LevelsHistoryStorage* _storage = nullptr;
    ui::IInputBlock* _inputBlock = nullptr;
};

// Leads to the profile if the player came straight from there, and else home.
class LevelsHistoryBackButton final : public ui::BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f.Inject(&LevelsHistoryBackButton::_screens);
    }

    void OnClick() override;

private:
    ui::IScreensManager* _screens = nullptr;
};

}  // namespace meta
