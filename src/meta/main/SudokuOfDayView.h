/*
 * Joins a button to the part interface of the main screen, so that one object both takes the tap
 * and follows the visits. UpdateView decides whether the tile is seen at all, and UpdateState
 * fills it for a given day. What the player has unlocked, seen and visited lies in the storage,
 * not in the tile.
 */
#pragma once

#include <cstdint>

#include "core/features/IMainScreenPart.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedString.h"

namespace core {
class TimeConfig;
}
namespace daily {
class DailyStorage;
}
namespace data {
template <class T>
class IConfigProvider;
class IDailyManager;
class IDatabase;
}  // namespace data
namespace engine {
class DateTime;
class Label;
}  // namespace engine
namespace ui {
class DialogsPrioritySettings;
class IDialogsManager;
class IScreensManager;
class MessagesScheduler;
}  // namespace ui

namespace meta {

// The tile that leads to today's puzzle, once daily puzzles are open to the player.
class SudokuOfDayView final : public ui::BaseButton, public core::IMainScreenPart {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_notificationMark", &SudokuOfDayView::_notificationMark);
        f("_dayText", &SudokuOfDayView::_dayText);
        f("_tutorialMessage", &SudokuOfDayView::_tutorialMessage);
        f("_completedView", &SudokuOfDayView::_completedView);
        f("_playView", &SudokuOfDayView::_playView);
        f("_caption", &SudokuOfDayView::_caption);
        f.Inject(&SudokuOfDayView::Construct);
    }
    // Must run before the other methods. It keeps only addresses, so the services have to outlive
    // the tile.
    void Construct(ui::IDialogsManager& dialogsManager, ui::IScreensManager& screensManager,
                   data::IDailyManager& dailyManager, data::IDatabase& database,
                   ui::MessagesScheduler& messagesScheduler,
                   data::IConfigProvider<ui::DialogsPrioritySettings>& dialogPriorities,
                   const core::TimeConfig& timeConfig);

    void OnWillShow() override;
    void OnWillHide() override;
    void OnClick() override;

private:
    void UpdateView();
    // Leaves the visibility of the tile itself alone, so a change of day doesn't reveal a locked
    // one.
    void UpdateState(std::int64_t day);
    std::string DateText(const engine::DateTime& date) const;
    void OnDayChange(std::int64_t day);
    void ScheduleTutorial();

    engine::Ref<engine::Node> _notificationMark;  // not visited today
    // Hidden once the puzzle is solved; its text is then left as it was.
    engine::Ref<engine::Label> _dayText;
    // Goes into the settings of the tutorial dialog, together with this tile as the button.
    ui::LocalizedString _tutorialMessage;
    // After UpdateState exactly one of this and _playView is active.
    engine::Ref<engine::Node> _completedView;
    engine::Ref<engine::Node> _playView;  // shown until the puzzle is solved
    engine::Ref<engine::Label> _caption;  // the date, or that the puzzle is solved

    ui::IDialogsManager* _dialogsManager = nullptr;
    ui::IScreensManager* _screensManager = nullptr;
    data::IDailyManager* _dailyManager = nullptr;
    daily::DailyStorage* _storage = nullptr;
    ui::MessagesScheduler* _messagesScheduler = nullptr;
    data::IConfigProvider<ui::DialogsPrioritySettings>* _dialogPriorities = nullptr;
    const core::TimeConfig* _timeConfig = nullptr;
};

}  // namespace meta
