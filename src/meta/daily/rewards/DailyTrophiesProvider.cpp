/*
 * Keeps the medals of completed months as JSON text in the daily storage, and derives those of
 * another player from a snapshot. No list is held in memory: each read parses the text again, and
 * a change writes the whole list back. A text that cannot be used is replaced by a list rebuilt
 * from the won months, so even a call that only reads can write to the storage.
 */
#include "meta/daily/rewards/DailyTrophiesProvider.h"

#include <algorithm>

#include "core/time/TimeProvider.h"
#include "engine/base/DateTimeExtensions.h"
#include "engine/base/Log.h"
#include "engine/data/json/RecordJson.h"
#include "meta/daily/DailyInfo.h"
#include "meta/daily/DailyStorage.h"
#include "meta/daily/cloud/DailySnapshotProvider.h"

namespace daily {

using namespace engine;

struct DailyTrophiesProvider::DailyTrophySave {
    static void Fields(auto& f) {
        f("_day", &DailyTrophySave::Day);
        f("_claimTime", &DailyTrophySave::ClaimTime);
    }
    // Checks the ranges before GetTypedTrophies and GlobalMonth build dates from the stored
    // numbers.
    bool IsSound() const {
        return engine::IsGlobalDay(Day) && ClaimTime >= 0 && ClaimTime <= DateTime::MaxTicks;
    }
    std::int64_t GlobalMonth() const { return ToGlobalMonth(ToDateTimeFromGlobalDay(Day)); }

    std::int64_t Day = -1;       // any day of the month
    std::int64_t ClaimTime = 0;  // in ticks
};

struct DailyTrophiesProvider::SaveWrapper {
    static void Fields(auto& f) { f("_saves", &SaveWrapper::List); }
    Saves List;
};

DailyTrophiesProvider::DailyTrophiesProvider(data::IDatabase& database, DailyInfo& info,
                                             const DailyConfig& config)
    : _storage(database.Get<DailyStorage>()), _info(info), _config(config) {}

std::vector<DailyTrophy> DailyTrophiesProvider::GetTypedTrophies() const {
    std::vector<DailyTrophy> medals;
    for (const DailyTrophySave& save : ParseSaves()) {
        medals.emplace_back(ToDateTimeFromGlobalDay(save.Day), DateTime(save.ClaimTime), _config);
    }
    return medals;
}

int DailyTrophiesProvider::GetTrophiesCount() const {
    return static_cast<int>(ParseSaves().size());
}

void DailyTrophiesProvider::GrantTrophy(std::int64_t day) {
    const DailyTrophySave medal{day, core::TimeProvider::Timestamp()};
    Saves saves = ParseSaves();
    // Months are compared, not days: a medal given for the 3rd rules out another for the 20th of
    // the same month, and the first claim time stays.
    if (std::ranges::find(saves, medal.GlobalMonth(), &DailyTrophySave::GlobalMonth) == saves.end()) {
        saves.push_back(medal);
        Save(saves);
    }
    GrantTrophy();
}

// An empty list counts as a stored value. Rebuild saves its result even if no month is complete,
// so the next call does nothing.
void DailyTrophiesProvider::ValidateTrophies() {
    if (!_storage.Trophies.HasValue()) Rebuild();
}

void DailyTrophiesProvider::ClearTrophies() {
    _storage.Trophies.DeleteValue();
}

DailyTrophiesProvider::Saves DailyTrophiesProvider::ParseSaves() const {
    if (!_storage.Trophies.HasValue()) return {};
    try {
        // An empty list passes the check of its entries, so the field name is looked for too;
        // otherwise a foreign text could pass for a player without medals. The exception thrown
        // below is caught right here, so unreadable and unsound texts both end in Rebuild.
        const std::string text = _storage.Trophies;
        Saves saves = RecordFromJson<SaveWrapper>(text).List;
        if (text.contains("\"_saves\"") && std::ranges::all_of(saves, &DailyTrophySave::IsSound))
            return saves;
        throw std::invalid_argument("they are no list of days");
    } catch (const std::exception& error) {
        LogException(error, "the stored medals cannot be read: they are made anew from the won days");
        return Rebuild();
    }
}

// The dates on which the medals were won are lost, so each gets the last day of its month.
DailyTrophiesProvider::Saves DailyTrophiesProvider::Rebuild() const {
    Saves saves;
    for (const data::InfoMonth& month : _info.AllMonths()) {
        if (month.IsCompleted())
            saves.push_back({month.StartDay, ToDateTimeFromGlobalDay(month.LastDay()).Ticks()});
    }
    Save(saves);
    return saves;
}

void DailyTrophiesProvider::Save(const Saves& saves) const {
    _storage.Trophies.SetValue(RecordToJson(SaveWrapper{saves}));
}

trophies::TrophyList SnapshotDailyTrophiesProvider::GetTrophies(const data::Snapshot& snapshot) const {
    trophies::TrophyList medals;
    // No claim time is read from the snapshot, so the first day of the following month is used: a
    // medal for June is dated 1 July.
    for (const std::int64_t firstDay : _converter.Convert(snapshot).CompletedMonths()) {
        const DateTime month = ToDateTimeFromGlobalDay(firstDay);
        medals.push_back(std::make_shared<DailyTrophy>(month, month.AddMonths(1), _config));
    }
    return medals;
}

}  // namespace daily
