/*
 * Grants a level its free extras and reports each as income to analytics. All three public
 * functions work on the level's `LevelPerksComponent`: `TryEnablePerks` does nothing if it exists,
 * `EnablePerks` adds it when needed, and `ResetPerkResources` refills only a level that has one.
 * Everything passes through `Grant`.
 */
#include "game/tools/LevelPerks.h"

#include "data/levels/LevelPerksComponent.h"
#include "data/storage/Currency.h"
#include "data/storage/CurrencyExtensions.h"
#include "game/level/GameContext.h"
#include "game/tools/allnotes/IAllNotesService.h"
#include "game/tools/hints/IHintsService.h"
#include "model/LevelHintsComponents.h"
#include "model/LevelLivesComponent.h"
#include "services/analytics/CurrencyEvent.h"

namespace game {

using data::LevelPerksComponent;

namespace {

constexpr int Amount = LevelPerksComponent::ResourcesPerLevel;

void Grant(GameContext& context, LevelPerksComponent& perks, analytics::AnalyticEvents& analytics) {
    model::LevelInfo& level = context.LevelInfo();
    // These counters go back to 0 before the battle check, so a battle level has clean counters
    // but gets no perks and reports no income.
    perks.UsedExtraLives = 0;
    perks.UsedHints = 0;
    const std::string sourceType = data::CurrencyExtensions::GetSourceType(level);
    if (sourceType == data::CurrencySource::Battle) return;
    const auto reportIncome = [&](const char* currency) {
        analytics.GetEvent<analytics::CurrencyEvent>().Income(currency, Amount, sourceType,
                                                              data::CurrencyExtensions::GetSourceName(level),
                                                              analytics::MonetizationTypes::Free);
    };
    if (model::HasLives(level)) {
        model::SetPerkLives(level, Amount);
        reportIncome("bonus_lives");
    }
    if (model::HasHints(level)) {
        model::SetPerkHints(level, Amount);
        reportIncome("hint");
    }
    const auto* allNotes = context.GetService<IAllNotesService>();
    // -1 stands for an aid not yet granted. The first grant turns it into 0 and reports it; on a
    // restart the value is no longer -1, so neither happens again.
    if (allNotes && allNotes->Enabled() && perks.UsedAllNotes == -1) {
        perks.UsedAllNotes = 0;
        reportIncome("booster_all_notes");
    }
}

}  // namespace

void TryEnablePerks(GameContext& context, analytics::AnalyticEvents& analytics) {
    if (!context.LevelInfo().HasComponent<LevelPerksComponent>()) EnablePerks(context, analytics);
}

void EnablePerks(GameContext& context, analytics::AnalyticEvents& analytics) {
    Grant(context, data::GetOrAddPerksComponent(context.LevelInfo()), analytics);
    // Runs after `Grant`, because both services show amounts that it has just changed. Either
    // service may be absent.
    if (auto* hints = context.GetService<IHintsService>()) hints->UpdateHintsCount();
    if (auto* allNotes = context.GetService<IAllNotesService>()) allNotes->UpdateButtonState();
}

void ResetPerkResources(GameContext& context, analytics::AnalyticEvents& analytics) {
    if (auto* perks = context.LevelInfo().GetComponent<LevelPerksComponent>())
        Grant(context, *perks, analytics);
}

}  // namespace game
