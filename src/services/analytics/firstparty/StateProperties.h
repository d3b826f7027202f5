/*
 * Describes facts about the player's state as small objects, each pairing a fixed key with a way
 * to read the value. The three balances share `BalanceProperty`, which works for any `Currency`,
 * while the others keep a reference to the service they ask. Construction reads no value; that is
 * left to `Value`.
 */
#pragma once

#include "services/analytics/pipeline/document/IProperty.h"

namespace data {
// Forward declarations suffice because this header only handles references to these types; code
// that calls them needs the full headers.
class Currency;
class IDatabase;
}  // namespace data
namespace statistics {
class IStatisticsManager;
}  // namespace statistics
namespace ui {
class IActualLanguageProvider;
}

// The state of the game as each of our own documents tells it.
namespace analytics {

// Base of the properties that tell how much of something the player owns.
class BalanceProperty : public bi::BaseProperty {
protected:
    // Protected, so a balance exists only as a subclass that fixes the key and the currency.
    BalanceProperty(const char* key, const data::Currency& currency)
        : BaseProperty(key), _currency(currency) {}

private:
    // Private yet virtual, so it is called through the base class.
    engine::Json Value() override;

    const data::Currency& _currency;
};

struct HintsProperty final : BalanceProperty {
    explicit HintsProperty(data::IDatabase& database);
};

struct BonusLivesProperty final : BalanceProperty {
    explicit BonusLivesProperty(data::IDatabase& database);
};

struct AllNotesProperty final : BalanceProperty {
    explicit AllNotesProperty(data::IDatabase& database);
};

class PuzzlesCompletedProperty final : public bi::BaseProperty {
public:
    explicit PuzzlesCompletedProperty(statistics::IStatisticsManager& statistics)
        : BaseProperty("puzzles_completed"), _statistics(statistics) {}

private:
    engine::Json Value() override;

    statistics::IStatisticsManager& _statistics;
};

class SkillPointsProperty final : public bi::BaseProperty {
public:
    explicit SkillPointsProperty(statistics::IStatisticsManager& statistics)
        : BaseProperty("skill_points"), _statistics(statistics) {}

private:
    engine::Json Value() override;

    statistics::IStatisticsManager& _statistics;
};

class LanguageProperty final : public bi::BaseProperty {
public:
    explicit LanguageProperty(const ui::IActualLanguageProvider& language)
        : BaseProperty("language"), _language(language) {}

private:
    engine::Json Value() override;

    const ui::IActualLanguageProvider& _language;
};

}  // namespace analytics
