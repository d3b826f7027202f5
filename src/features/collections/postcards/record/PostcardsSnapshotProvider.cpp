/*
 * Carries the claimed postcards between the history on the device and the texts in the cloud, and
 * gives smaller views of them for trophies and the year recap. Write makes a text of each save.
 * Read goes through Convert, which parses the texts, and SetSaves then replaces the local history.
 * The trophies converter only counts entries and looks at their first character, while the recap
 * carries two counters from the statistics.
 */
#include "features/collections/postcards/record/PostcardsSnapshotProvider.h"

#include "data/snapshot/Snapshot.h"
#include "data/snapshot/SnapshotHistory.h"
#include "engine/base/Numbers.h"
#include "features/collections/postcards/record/PostcardsStatistics.h"

namespace postcards {

namespace {

constexpr const char* HistoryKey = "Postcards";

// The result comes first and takes exactly two characters, which StringToSave relies on when it
// cuts them off.
std::string SaveToString(const PostcardsEventSave& save) {
    return (save.Result() ? "1_" : "0_") + data::NumberAndDay{save.Postcard(), save.StartDay()}.ToText();
}

// "1_12_06_05_2024" gives a won postcard 12 of that day. The text holds neither end nor completion
// time, so the first day stands in for both, and a history from the cloud reports its start days
// as end days.
PostcardsEventSave StringToSave(std::string_view text) {
    // substr throws if it starts past the end, so the limit turns a text shorter than two
    // characters into an empty one for Parse.
    const auto [postcard, day] =
        data::NumberAndDay::Parse(text.substr(std::min<std::size_t>(2, text.size())));
    if (postcard < 0)
        throw std::invalid_argument("\"" + std::string(text) + "\" in the cloud save is no postcard");
    return {day, day, day, postcard, text.starts_with('1')};
}

}  // namespace

void PostcardsSnapshotProvider::Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions*) {
    std::vector<std::string> claimed;
    for (const PostcardsEventSave& save : _history.GetSaves()) claimed.push_back(SaveToString(save));
    data::WriteHistory(snapshot, HistoryKey, claimed);
}

void PostcardsSnapshotProvider::Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions*) {
    // Without an entry in the snapshot the local history stays as it is. An entry with an empty
    // list does replace it, and clears it.
    if (auto saves = Convert(snapshot).History) _history.SetSaves(std::move(*saves));
}

PostcardsHistorySnapshot PostcardsSnapshotProvider::Convert(const data::Snapshot& snapshot) const {
    std::vector<PostcardsEventSave> saves;
    const bool isThere = data::VisitHistory(snapshot, HistoryKey, [&](const std::string& text) {
        const PostcardsEventSave save = StringToSave(text);
        // A save whose day is the default DateTime is dropped without an error.
        if (save.StartDay() != engine::DateTime()) saves.push_back(save);
    });
    if (!isThere) return {};
    return {std::move(saves)};
}

// Each entry counts as an event, even one that is no text. For "1_12_06_05_2024",
// "0_13_13_05_2024" and an empty text the result is 3 events and 1 trophy.
PostcardsTrophiesSnapshot PostcardsTrophiesConverter::Convert(const data::Snapshot& snapshot) const {
    const auto* claimed = snapshot.TryReadNested<data::SnapshotList>("Progression", HistoryKey);
    if (!claimed) return {};
    const auto isWon = [](const data::SnapshotValue& event) {
        const auto* text = event.As<std::string>();
        return text && !text->empty() && text->front() != '0';
    };
    return {engine::ToInt(std::ssize(*claimed)), engine::ToInt(std::ranges::count_if(*claimed, isWon))};
}

void PostcardsYearRecapSnapshotProvider::Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions*) {
    snapshot.WriteNested("Events", "Postcards", "Completed", std::int64_t{_statistics.CompletedCount()});
    snapshot.WriteNested("Events", "Postcards", "Wins", std::int64_t{_statistics.WinsCount()});
}

// A missing counter is read as 0, so the result does not tell it from a stored 0. The keys must
// match those in Write.
PostcardsYearRecapSnapshot PostcardsYearRecapSnapshotProvider::Convert(const data::Snapshot& snapshot) const {
    const auto read = [&](std::string_view key) {
        const auto* count = snapshot.TryReadNested<std::int64_t>("Events", "Postcards", key);
        return count ? engine::ToInt(*count) : 0;
    };
    return {read("Completed"), read("Wins")};
}

}  // namespace postcards
