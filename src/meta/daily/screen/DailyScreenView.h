#pragma once

#include "meta/daily/DailyScreenData.h"
#include "ui/activities/ActivityType.h"
#include "ui/activities/SelfControlledActivity.h"

namespace data {
class IDailyManager;
class IDatabase;
}  // namespace data
namespace ui {
class IDialogsManager;
class IInputBlock;
}  // namespace ui

namespace daily {

class CalendarsView;
class DailyStorage;

// The calendar, in which the player picks a day to play. Without data it shows today. After a win the day
// flies to its place, and the last day of a month is followed by the medal.
class DailyScreenView final : public ui::SelfControlledScreen {
public:
    static void Fields(auto& f) {
        SelfControlledScreen::Fields(f);
        f("_calendarsView", &DailyScreenView::_calendarsView);
        f("_startPosition", &DailyScreenView::_startPosition);
        f.Inject(&DailyScreenView::Construct);
    }
    void Construct(data::IDailyManager& manager, data::IDatabase& database, ui::IDialogsManager& dialogs,
                   ui::IInputBlock& inputBlock);

    void OnNewData(const ui::ActivityDataPtr& data) override;
    void OnWillShow() override;
    void OnShown() override;
    void OnWillHide() override;

private:
    engine::Task<> RunDialogs();
    engine::Task<> ShowCompleteDayDialog();
    engine::Task<> ShowCompleteMonth();
    void FollowDayChanges();
    void ChangeDayCallback(std::int64_t day);

    engine::Ref<CalendarsView> _calendarsView;
    engine::Ref<engine::Node> _startPosition;  // of the won day's flight

    data::IDailyManager* _manager = nullptr;
    DailyStorage* _storage = nullptr;
    ui::IDialogsManager* _dialogs = nullptr;
    ui::IInputBlock* _inputBlock = nullptr;
    std::int64_t _globalDay = 0;
    bool _isCompleteDay = false;
};

}  // namespace daily
