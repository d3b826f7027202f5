#pragma once

#include <cstdint>

#include "meta/main/IMainScreenPart.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedString.h"

namespace core {
class TimeConfig;
}
namespace daily {
class DailyStorage;
class IDailyManager;
}  // namespace daily
namespace data {
class IDatabase;
template <class T>
class IConfigProvider;
}  // namespace data
namespace engine {
class DateTime;
class Label;
}  // namespace engine
namespace ui {
class IDialogsManager;
class IScreensManager;
}  // namespace ui

namespace meta {

class DialogsPrioritySettings;
class MessagesScheduler;

// The tile that leads to today's puzzle, once daily puzzles are open to the player.
class SudokuOfDayView final : public ui::BaseButton, public IMainScreenPart {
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
    void Construct(ui::IDialogsManager& dialogsManager, ui::IScreensManager& screensManager,
                   daily::IDailyManager& dailyManager, data::IDatabase& database,
                   MessagesScheduler& messagesScheduler,
                   data::IConfigProvider<DialogsPrioritySettings>& dialogPriorities,
                   const core::TimeConfig& timeConfig);

    void OnWillShow() override;
    void OnWillHide() override;
    void OnClick() override;

private:
    void UpdateView();
    void UpdateState(std::int64_t day);
    std::string DateText(const engine::DateTime& date) const;
    void OnDayChange(std::int64_t day);
    void ScheduleTutorial();

    engine::Ref<engine::Node> _notificationMark;  // not visited today
    engine::Ref<engine::Label> _dayText;
    ui::LocalizedString _tutorialMessage;
    engine::Ref<engine::Node> _completedView;
    engine::Ref<engine::Node> _playView;  // shown until the puzzle is solved
    engine::Ref<engine::Label> _caption;  // the date, or that the puzzle is solved

    ui::IDialogsManager* _dialogsManager = nullptr;
    ui::IScreensManager* _screensManager = nullptr;
    daily::IDailyManager* _dailyManager = nullptr;
    daily::DailyStorage* _storage = nullptr;
    MessagesScheduler* _messagesScheduler = nullptr;
    data::IConfigProvider<DialogsPrioritySettings>* _dialogPriorities = nullptr;
    const core::TimeConfig* _timeConfig = nullptr;
};

}  // namespace meta
