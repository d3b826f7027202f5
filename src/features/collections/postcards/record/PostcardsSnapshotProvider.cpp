#include "features/collections/postcards/record/PostcardsSnapshotProvider.h"

#include <fmt/format.h>

#include "data/snapshot/Snapshot.h"
#include "engine/base/Numbers.h"
#include "features/collections/postcards/record/PostcardsStatistics.h"

namespace postcards {

namespace {

constexpr std::string_view DateFormat = "dd_MM_yyyy";

const data::SnapshotList* FindEvents(const data::Snapshot& snapshot) {
    return snapshot.TryReadNested<data::SnapshotList>("Progression", "Postcards");
}

std::string SaveToString(const PostcardsEventSave& save) {
    return fmt::format("{:d}_{}_{}", save.Result(), save.Postcard(), save.StartDay().ToText(DateFormat));
}

PostcardsEventSave StringToSave(std::string_view text) {
    constexpr std::size_t NumberStart = 2;
    if (const std::size_t gap = text.find('_', NumberStart); gap != std::string_view::npos) {
        const auto postcard = engine::ParseInt(text.substr(NumberStart, gap - NumberStart));
        const auto day = engine::DateTime::FromText(text.substr(gap + 1, DateFormat.size()), DateFormat);
        if (postcard && *postcard >= 0 && day) return {*day, *day, *day, *postcard, text.starts_with('1')};
    }
    throw std::invalid_argument(fmt::format("\"{}\" in the cloud save is no postcard", text));
}

}  // namespace

void PostcardsSnapshotProvider::Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions*) {
    data::SnapshotList claimed;
    for (const PostcardsEventSave& save : _history.GetSaves()) claimed.emplace_back(SaveToString(save));
    if (!claimed.empty()) snapshot.WriteNested("Progression", "Postcards", std::move(claimed));
}

void PostcardsSnapshotProvider::Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions*) {
    if (auto saves = Convert(snapshot).History) _history.SetSaves(std::move(*saves));
}

PostcardsHistorySnapshot PostcardsSnapshotProvider::Convert(const data::Snapshot& snapshot) const {
    const data::SnapshotList* claimed = FindEvents(snapshot);
    if (!claimed) return {};
    std::vector<PostcardsEventSave> saves;
    for (const data::SnapshotValue& event : *claimed) {
        const auto* text = event.As<std::string>();
        if (!text) throw std::invalid_argument("a postcard in the cloud save is no text");
        const PostcardsEventSave save = StringToSave(*text);
        if (save.StartDay() != engine::DateTime()) saves.push_back(save);
    }
    return {std::move(saves)};
}

PostcardsTrophiesSnapshot PostcardsTrophiesConverter::Convert(const data::Snapshot& snapshot) const {
    const data::SnapshotList* claimed = FindEvents(snapshot);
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

PostcardsYearRecapSnapshot PostcardsYearRecapSnapshotProvider::Convert(const data::Snapshot& snapshot) const {
    const auto read = [&](std::string_view key) {
        const auto* count = snapshot.TryReadNested<std::int64_t>("Events", "Postcards", key);
        return count ? engine::ToInt(*count) : 0;
    };
    return {read("Completed"), read("Wins")};
}

}  // namespace postcards
