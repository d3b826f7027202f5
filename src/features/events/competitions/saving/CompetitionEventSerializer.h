#pragma once

#include "engine/base/DateTime.h"
#include "features/events/CompetitionType.h"
#include "features/events/machine/EventSerializersProvider.h"

namespace events {

class CompetitionSaver;

// Stores a competition's event. The competition itself is a text within that text.
class CompetitionEventSerializer final : public IEventSerializer {
public:
    explicit CompetitionEventSerializer(const CompetitionSaver& saver) : _saver(saver) {}

    std::string Serialize(const IEvent& event) override;
    std::shared_ptr<IEvent> Deserialize(std::string_view text) override;

    // Returns the text of an event that is active or, with a place, completed.
    static std::string CreateSave(CompetitionType type, engine::DateTime start, engine::DateTime end,
                                  std::string competitionData, int completionPlace);

private:
    const CompetitionSaver& _saver;
};

}  // namespace events
