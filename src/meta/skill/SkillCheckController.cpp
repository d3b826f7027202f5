/*
 * Decides whether the player still has to be asked about his skill, asks, and records the answer.
 * The stored state drives it all: the constructor or Perform moves it to Started, and only a real
 * answer moves it to Completed. Between the two, Needed stays true in later sessions as well.
 */
#include "meta/skill/SkillCheckController.h"

#include "core/session/ISessionInfo.h"
#include "data/settings/SkillCheckStorage.h"
#include "meta/skill/SkillCheckDialog.h"
#include "meta/skill/SkillCheckEvents.h"
#include "meta/skill/SkillCheckSettings.h"
#include "ui/activities/Ask.h"

namespace meta {

using namespace engine;
using data::SkillCheckState;

SkillCheckController::SkillCheckController(data::IConfigProvider<SkillCheckSettings>& configProvider,
                                           ui::IDialogsManager& dialogsManager,
                                           const core::ISessionInfo& sessionInfo,
                                           analytics::AnalyticEvents& analytics, data::IDatabase& database)
    : _configProvider(configProvider),
      _dialogsManager(dialogsManager),
      _sessionInfo(sessionInfo),
      _analytics(analytics),
      _storage(database.Get<data::SkillCheckStorage>()) {
    // A player who leaves before the question comes is asked at the next start.
    if (_sessionInfo.IsFirstSession() && Needed()) _storage.State.SetValue(SkillCheckState::Started);
}

bool SkillCheckController::Needed() const {
    // The remote switch wins over the stored state: when it is off, even a question already
    // started is not asked, and Perform returns the stored level.
    if (!_configProvider.Get().Enabled) return false;
    switch (_storage.State.Value()) {
        case SkillCheckState::Skipped:
        case SkillCheckState::Completed:
            return false;
        // Started means that the question is due but has no answer, so it holds outside the first
        // session too.
        case SkillCheckState::Started:
            return true;
        case SkillCheckState::None:
            break;
    }
    // With no state stored, only the first session counts, so players from before the question
    // existed are not asked.
    return _sessionInfo.IsFirstSession();
}

data::SkillLevel SkillCheckController::SelectedSkill() const {
    return _storage.SelectedLevel;
}

Task<data::SkillLevel> SkillCheckController::Perform() {
    if (!Needed()) co_return SelectedSkill();
    _storage.State.SetValue(SkillCheckState::Started);
    const data::SkillLevel level = co_await Ask();
    // Without an answer the state stays Started and nothing is reported, so the next start asks
    // again.
    if (level == data::SkillLevel::None) co_return level;
    // The level is written before the state, so that Completed does not stand without its answer.
    _storage.SelectedLevel.SetValue(level);
    _storage.State.SetValue(SkillCheckState::Completed);
    _analytics.GetEvent<SkillCheckEvent>().Select(level);
    _analytics.GetEvent<SkillCheckUserProperty>().Send(level);
    // The dialog is closed only after the answer is stored and reported, and the caller goes on
    // once the closing has ended.
    co_await _dialogsManager.CloseAsync<SkillCheckDialog>();
    co_return level;
}

// The start waits for this, so it must end also when the dialog cannot open or is closed by others.
Task<data::SkillLevel> SkillCheckController::Ask() {
    const auto answer =
        co_await ui::Ask<SkillCheckDialog>(_dialogsManager, &SkillCheckDialog::Settings::Selected, {},
                                           {.SortingOrder = 1000, .Layer = ui::UILayer::Overlay});
    co_return answer.value_or(data::SkillLevel::None);
}

}  // namespace meta
