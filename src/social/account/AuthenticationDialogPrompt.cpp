/*
 * Decides when to suggest signing in and opens the dialog for it. `ShouldPrompt` compares the
 * number of finished levels with the number stored at the last suggestion, and `Prompt` stores the
 * new one.
 */
#include "social/account/AuthenticationDialogPrompt.h"

#include "core/features/IFeaturesActivator.h"
#include "data/internet/IInternetManager.h"
#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "social/account/AuthenticationSettings.h"
#include "social/account/IAuthenticationManager.h"
#include "social/account/SignInDialogSettings.h"
#include "ui/activities/IDialogsManager.h"

namespace social {

namespace {

std::int64_t FinishedLevels(statistics::IStatisticsManager& statistics) {
    return statistics.Get<statistics::ILevelStatistics>()->FinishedCount();
}

}  // namespace

bool AuthenticationFeatureActivator::IsActive() const {
    // Being signed in already does not matter here; `ShouldPrompt` checks that separately.
    return _authentication.IsAuthenticationAvailable() && _internetManager.IsActive() && HasEnoughLevels();
}

AuthenticationDialogPrompt::AuthenticationDialogPrompt(
    data::IConfigProvider<AuthenticationSettings>& settings, const IAuthenticationManager& authentication,
    statistics::IStatisticsManager& statistics, ui::IDialogsManager& dialogsManager,
    data::IDatabase& database, core::IFeaturesActivator& featuresActivator)
    : _settings(settings),
      _authentication(authentication),
      _statistics(statistics),
      _dialogsManager(dialogsManager),
      _lastPrompt(database.Get<AuthenticationStorage>().LastPrompt),
      _featuresActivator(featuresActivator) {}

bool AuthenticationDialogPrompt::ShouldPrompt() const {
    if (!_featuresActivator.IsActive<AuthenticationFeatureActivator>() || _authentication.IsAuthenticated())
        return false;
    // A negative value means that there was no suggestion yet, so the first one comes whatever
    // `RepeatLevels` says.
    if (_lastPrompt.Value() < 0) return true;
    const int repeatLevels = _settings.Get().RepeatLevels;
    // With 5 stored and 3 repeat levels, 7 finished levels give 4 and no suggestion, while 8 give
    // 5 and bring one. With 0 repeat levels there is no second suggestion.
    return repeatLevels > 0 && FinishedLevels(_statistics) - repeatLevels >= _lastPrompt.Value();
}

void AuthenticationDialogPrompt::Prompt() {
    // The count is stored at the opening, so a player who dismisses the dialog also waits for the
    // next interval.
    _lastPrompt.SetValue(FinishedLevels(_statistics));
    _dialogsManager.Open<SignInDialog>(SignInDialogSettings(SignInDialogSettings::OpenedFrom::Auto));
}

engine::Task<> AuthenticationDialogPrompt::PromptAsync() {
    Prompt();
    co_await _dialogsManager.WaitUntilClosed<SignInDialog>();
}

}  // namespace social
