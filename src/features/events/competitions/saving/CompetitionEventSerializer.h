#pragma once

#include "core/eventmachine/EventSerializersProvider.h"
#include "engine/base/DateTime.h"
#include "features/events/CompetitionType.h"

namespace events {

class CompetitionSaver;

// Stores a competition's event. The competition itself is a text within that text.
class CompetitionEventSerializer final : public core::IEventSerializer {
public:
    explicit CompetitionEventSerializer(const CompetitionSaver& saver) : _saver(saver) {}

    std::string Serialize(const core::IEvent& event) override;
    std::shared_ptr<core::IEvent> Deserialize(std::string_view text) override;

    // Returns the text of an event that is active or, with a place, completed.
    static std::string CreateSave(CompetitionType type, engine::DateTime start, engine::DateTime end,
                                  std::string competitionData, int completionPlace);

private:
    const CompetitionSaver& _saver;
};

}  // namespace events
