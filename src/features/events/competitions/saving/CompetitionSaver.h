#pragma once

#include "features/events/competitions/CompetitionsSettings.h"
#include "features/events/competitions/ICompetition.h"

namespace engine {
class JsonNode;
}
namespace social {
class IProfileFactory;
}

namespace events {

class BotCompetitionFactory;
class BotCompetitorFactory;

// Writes a running competition as JSON and reads it back. Single values are written as texts, numbers too.
class CompetitionSaver final {
public:
    struct Head {
        engine::DateTime Start;
        engine::DateTime End;
        CompetitionType Type = CompetitionType::PaperRace;
    };

    CompetitionSaver(BotCompetitionFactory& competitions, BotCompetitorFactory& bots,
                     social::IProfileFactory& profiles, data::IConfigProvider<CompetitionsSettings>& settings)
        : _competitions(competitions), _bots(bots), _profiles(profiles), _settings(settings) {}

    static std::string Serialize(const ICompetition& competition);
    // Returns null for an empty text, and for a damaged one, which is logged.
    std::shared_ptr<ICompetition> TryLoad(std::string_view data, bool isOver = false) const;
    // Returns nothing unless the end comes after the start. Throws when a time cannot be read.
    static std::optional<Head> LoadData(const engine::JsonNode& root);

private:
    std::shared_ptr<ICompetition> LoadCompetition(std::string_view data, bool isOver) const;
    std::shared_ptr<ICompetitor> LoadPlayer(const engine::JsonNode& data) const;
    std::shared_ptr<ICompetitor> LoadBot(const engine::JsonNode& data, engine::DateTime start) const;

    BotCompetitionFactory& _competitions;
    BotCompetitorFactory& _bots;
    social::IProfileFactory& _profiles;
    data::IConfigProvider<CompetitionsSettings>& _settings;
};

}  // namespace events
