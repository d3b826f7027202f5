#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "data/snapshot/Snapshot.h"
#include "engine/base/DateTime.h"

namespace data {

// In a snapshot, the history of an event is a list of texts under "Progression", one for each time that the
// event took place. An empty history is left out.
void WriteHistory(Snapshot& snapshot, std::string_view key, const std::vector<std::string>& texts);
// Hands each entry to `read`, and logs and passes over those for which that throws. Returns false if the
// snapshot has no such list, or one with nothing but damaged entries.
bool VisitHistory(const Snapshot& snapshot, std::string_view key,
                  const std::function<void(const std::string&)>& read);

inline constexpr std::string_view SnapshotDayPattern = "dd_MM_yyyy";

// The usual text of a history: a place, trophy or postcard, and the first day of its event: "2_06_05_2024".
struct NumberAndDay {
    int Number = 0;
    engine::DateTime Day;

    // Throws for a text of another form.
    static NumberAndDay Parse(std::string_view text);
    std::string ToText() const;
};

}  // namespace data
