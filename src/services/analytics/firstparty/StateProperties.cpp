/*
 * Reads the current balances, progress and language for the state in each document. Each `Value`
 * asks its source anew, so nothing is cached here and the result is that of the moment of the
 * call.
 */
#include "services/analytics/firstparty/StateProperties.h"

#include "data/statistics/IGeneralStatistics.h"
#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "data/storage/GenericStorage.h"
#include "ui/localization/ILocalization.h"
#include "ui/localization/LanguageHelper.h"

namespace analytics {

using engine::Json;

Json BalanceProperty::Value() {
    return _currency.Value();
}

// The base keeps a reference to the `Currency` inside the storage, not a copy, so the storage must
// outlive the property.
HintsProperty::HintsProperty(data::IDatabase& database)
    : BalanceProperty("hint_open_cell_balance", database.Get<data::GenericStorage>().Hints) {}

BonusLivesProperty::BonusLivesProperty(data::IDatabase& database)
    : BalanceProperty("bonus_lives_balance", database.Get<data::GenericStorage>().BonusLives) {}

AllNotesProperty::AllNotesProperty(data::IDatabase& database)
    : BalanceProperty("booster_all_notes_balance", database.Get<data::GenericStorage>().AllNotesCount) {}

Json PuzzlesCompletedProperty::Value() {
    return _statistics.Get<statistics::ILevelStatistics>()->FinishedCount();
}

Json SkillPointsProperty::Value() {
    return _statistics.Get<statistics::IGeneralStatistics>()->Points();
}

Json LanguageProperty::Value() {
    return ui::LanguageHelper::GetLanguageCode(_language.GetActualLanguage());
}

}  // namespace analytics
