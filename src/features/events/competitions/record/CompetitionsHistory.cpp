/*
 * Keeps the list of competitions in a StoredHistory over the History field of CompetitiveStorage.
 * Each change is stored first and announced through Changed afterwards, so that a listener who
 * calls GetSaves gets the new list.
 */
#include "features/events/competitions/record/CompetitionsHistory.h"

#include "core/time/TimeProvider.h"
#include "data/storage/StoredHistory.h"
#include "features/events/competitions/CompetitiveStorage.h"
#include "features/events/competitions/ICompetition.h"

namespace events {

// Checks the two days, which StartDate and EndDate turn into dates. The place and the type are not
// looked at.
bool CompetitionSave::IsSound() const {
    return engine::IsGlobalDay(_startDay) && engine::IsGlobalDay(_endDay);
}

CompetitionsHistory::CompetitionsHistory(data::IDatabase& database)
    : _stored(std::make_unique<data::StoredHistory<CompetitionSave>>(
          database.Get<CompetitiveStorage>().History, "the history of competitions")) {}

// The header just declares StoredHistory, and the unique_ptr can delete it solely where the full
// type is known.
CompetitionsHistory::~CompetitionsHistory() = default;

std::vector<CompetitionSave> CompetitionsHistory::GetSaves() const {
    return _stored->GetSaves();
}

std::optional<CompetitionSave> CompetitionsHistory::First() const {
    const std::vector<CompetitionSave> saves = GetSaves();
    return saves.empty() ? std::nullopt : std::optional(saves.front());
}

void CompetitionsHistory::SetSaves(std::vector<CompetitionSave> saves) {
    _stored->SetSaves(std::move(saves));
    Changed.RaiseAll();
}

void CompetitionsHistory::Save(const CompetitionSave& save) {
    // The new save goes to the end, so competitions have to be saved in the order in which they
    // were played.
    _stored->Append(save);
    Changed.RaiseAll();
}

void CompetitionsHistory::SaveCompetition(const ICompetition& competition, int place) {
    // The current time becomes the completion time, so call this at the moment the result is
    // taken.
    Save({competition.Type(), competition.StartTime(), competition.EndTime(), core::TimeProvider::Now(),
          place});
}

}  // namespace events
