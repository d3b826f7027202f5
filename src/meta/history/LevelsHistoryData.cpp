/*
 * Turns history entries into JSON text and back. Writing takes the entries as they are. Reading
 * checks each one by itself, so a number out of range costs one entry, while an exception costs
 * the whole list. A level is matched by difficulty, index and version, and the day plays no part
 * in that.
 */
#include "meta/history/LevelsHistoryData.h"

#include "engine/base/DateTimeExtensions.h"
#include "engine/base/Log.h"
#include "engine/data/json/Json.h"
#include "model/LevelDefinition.h"
#include "model/LevelInfo.h"

namespace meta {

using engine::Json;
using model::ComplexityType;

namespace {

std::optional<LevelsHistoryData> ReadEntry(const Json& entry) {
    // Read as 64 bits, so that a huge number fails the range check and isn't cut to a valid one
    // before the cast.
    const auto difficulty = entry.Get<std::int64_t>("_difficulty");
    const int index = entry.Get<int>("_index");
    if (difficulty < 0 || difficulty > static_cast<int>(ComplexityType::Master) || index < 0) {
        return std::nullopt;
    }
    const auto day = entry.Get<std::int64_t>("_playDay");
    // A day of 0 or one past the last date that DateTime can hold becomes NoDay, and the entry
    // itself is kept.
    const bool isDate = day > 0 && day <= ToGlobalDay(engine::DateTime(engine::DateTime::MaxTicks));
    return LevelsHistoryData{isDate ? day : LevelsHistoryData::NoDay, static_cast<ComplexityType>(difficulty),
                             index, entry.Get<std::string>("_version")};
}

}  // namespace

LevelsHistoryData LevelsHistoryData::Of(std::int64_t playDay, const model::LevelInfo& level) {
    return {playDay, level.complexityType, level.index, level.Definition()->version};
}

bool LevelsHistoryData::Equals(const model::LevelInfo& level) const {
    return Difficulty == level.complexityType && Index == level.index &&
           Version == level.Definition()->version;
}

std::string LevelsHistoryDataSerializer::Serialize(const LevelsHistoryList& list) {
    Json::Array entries;
    for (const LevelsHistoryData& data : list) {
        Json& entry = entries.emplace_back();
        entry["_playDay"] = data.PlayDay;
        entry["_difficulty"] = static_cast<int>(data.Difficulty);
        entry["_index"] = data.Index;
        entry["_version"] = data.Version.empty() ? Json() : Json(data.Version);
    }
    return Json(std::move(entries)).ToText();
}

std::optional<LevelsHistoryList> LevelsHistoryDataSerializer::Deserialize(const std::string& text) {
    if (text.empty()) return std::nullopt;
    try {
        const Json entries = Json::Parse(text);
        LevelsHistoryList list;
        for (const Json& entry : entries.Items()) {
            if (auto data = ReadEntry(entry)) list.push_back(std::move(*data));
        }
        // A shorter list means that ReadEntry refused some entries. If the text holds none, both
        // sizes are 0 and an empty list is returned, not nothing.
        if (list.size() < entries.Items().size()) {
            engine::LogError("the history of levels is damaged: some of its entries are left out");
        }
        return list;
    } catch (const std::exception& error) {
        engine::LogError(std::string("the history of levels is damaged: ") + error.what());
        return std::nullopt;
    }
}

}  // namespace meta
