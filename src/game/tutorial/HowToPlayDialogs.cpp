/*
 * Gives the help dialogs their behaviour: the daily one clears a stored flag when it is shown, and
 * the competition one picks its pictures by competition type and reports opening and closing. Data
 * arrives through Construct and OnData, and the show and hide hooks call the base first.
 */
#include "game/tutorial/HowToPlayDialogs.h"

#include "core/utils/ListExtensions.h"
#include "data/storage/IDatabase.h"
#include "engine/ui/Image.h"
#include "features/events/CupsConfig.h"
#include "meta/daily/DailyStorage.h"
#include "services/analytics/AnalyticEvent.h"
#include "ui/activities/EnterActivity.h"

namespace game {

namespace {

class HowToPlayCompetitionAnalyticEvent final : public analytics::AnalyticEvent {
public:
    explicit HowToPlayCompetitionAnalyticEvent(analytics::IAnalyticsManager& manager)
        : AnalyticEvent(manager) {}

    void Open(events::CompetitionType type) const { Send(type, "open"); }
    void Close(events::CompetitionType type) const { Send(type, "close"); }

private:
    void Send(events::CompetitionType type, const char* action) const {
        // The competition type becomes part of the key and the action its value, so each type is
        // counted apart under "dialogs".
        Report(analytics::EventData("dialogs", analytics::AnalyticsType::AppMetric)
                   .Add("help_" + ToAnalyticsName(type), action));
    }
};

}  // namespace

void HowToPlayDailyDialog::Construct(data::IDatabase& database) {
    _storage = &database.Get<daily::DailyStorage>();
}

void HowToPlayDailyDialog::OnWillShow() {
    SelfControlledDialog::OnWillShow();
    // Written only while the flag is still set, so showing the dialog again does not store the
    // same value once more.
    if (_storage->ShowHowToPlay) _storage->ShowHowToPlay.SetValue(false);
}

void HowToPlayCompetitionDialog::OnData() {
    // If no cup is found for this competition, the icon keeps the sprite it had.
    if (const events::Cup* cup = _cupsConfig->GetCup(Data().CompetitionType, 1))
        _goldCupIcon->SetSprite(cup->Sprite);
    core::SetActiveOnly(_competeIcons, Data().CompetitionType);
}

void HowToPlayCompetitionDialog::OnWillShow() {
    SelfControlledDialog::OnWillShow();
    _analytics->GetEvent<HowToPlayCompetitionAnalyticEvent>().Open(Data().CompetitionType);
}

void HowToPlayCompetitionDialog::OnWillHide() {
    SelfControlledDialog::OnWillHide();
    _analytics->GetEvent<HowToPlayCompetitionAnalyticEvent>().Close(Data().CompetitionType);
}

void EnterHowToPlayDialogs() {
    ui::EnterActivity<HowToPlaySudokuDialog>();
    ui::EnterActivity<HowToPlayDailyDialog>();
    ui::EnterActivity<HowToPlayCompetitionDialog>();
}

}  // namespace game
