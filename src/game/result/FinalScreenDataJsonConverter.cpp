/*
 * Saves a result as JSON and restores it. WriteJson produces one form: a root object with the
 * level, made by the level serializer, and a "Data" object with one property for each part that is
 * present. ReadJson tells three forms apart by the names in the root: without "Level" it is the
 * oldest form, with "Level" but no "Data" the parts lie in the root, and otherwise they are in
 * "Data". All three forms pass their points through the same range check, and bad input ends in a
 * JsonError instead of a half-filled result.
 */
#include "game/result/FinalScreenDataJsonConverter.h"

#include "core/time/Timers.h"
#include "engine/data/json/JsonExtensions.h"
#include "game/booster/Booster.h"
#include "game/level/DailyLevelComponent.h"
#include "game/level/LevelSetLevelComponent.h"
#include "game/result/FinalScreenData.h"
#include "model/saving/LevelSerializer.h"

namespace game {

using namespace engine;
using model::LevelInfo;

namespace {

// The end time of a booster that never ends.
const DateTime Never;

// No player reaches this many points, and up to here they can be counted exactly.
constexpr std::int64_t MostPoints = 1'000'000'000'000'000;

// Writes a value without a name, so the caller has to write the property name first. That is why a
// missing booster must still write null: the name would otherwise stand without a value.
void WriteBooster(JsonWriter& writer, const Booster* booster) {
    if (!booster) return writer.Null();
    const JsonObjectScope scope = WriteObject(writer);
    WriteProperty(writer, "StartTime", booster->StartTime);
    // A booster without a timer has no end. It is written with the time Never, which ReadBooster
    // turns back into a missing timer.
    WriteProperty(writer, "EndTime", booster->Timer ? booster->Timer->EndTime() : Never);
    WriteProperty(writer, "Level", booster->Level);
}

// A part that is absent leaves no property, so the reader does not add it either. "Data" itself is
// written even when it stays empty, because ReadJson recognises the form by it.
void WriteParts(JsonWriter& writer, const FinalScreenData& data) {
    const JsonObjectScope parts = WriteObject(writer, "Data");
    // Disposing of the scope at once closes the object, which leaves an empty one. The reader only
    // looks whether it is there.
    if (LevelStatisticsEnabled(data)) WriteObject(writer, "FinishStats").Dispose();
    if (const auto* stats = data.GetComponent<LevelStatsFinalScreenData>()) {
        const JsonObjectScope scope = WriteObject(writer, "LevelStats");
        WriteProperty(writer, "RecordTime", stats->RecordTime);
        WriteProperty(writer, "IsRecord", stats->IsRecord);
    }
    if (const auto* streak = data.GetComponent<WinStreakFinalScreenData>()) {
        const JsonObjectScope scope = WriteObject(writer, "WinStreak");
        WriteProperty(writer, "WinStreak", streak->WinStreak);
    }
    if (const auto* points = HasPointsReward(data)) {
        const JsonObjectScope scope = WriteObject(writer, "Points");
        WriteProperty(writer, "StartPoints", points->StartPoints);
        WriteProperty(writer, "FinishPoints", points->FinishPoints);
        writer.PropertyName("Booster");
        WriteBooster(writer, points->Booster.get());
    }
}

// A missing property counts as Never, but a text that cannot be parsed throws, so a damaged end
// time does not turn into a booster without end.
DateTime ReadTime(const Json& object, std::string_view name) {
    const Json* text = object.Find(name);
    const std::optional<DateTime> time = text ? DateTime::FromIso(text->As<std::string>()) : Never;
    if (!time) throw JsonError(std::string(name) + " is no time");
    return *time;
}

// Without an end the booster gets no timer; with one it gets a ManualTimer set to that time.
std::shared_ptr<const Booster> MakeBooster(DateTime start, std::optional<DateTime> end, int level) {
    return std::make_shared<Booster>(start, end ? std::make_shared<core::ManualTimer>(*end) : nullptr, level);
}

std::shared_ptr<const Booster> ReadBooster(const Json* booster) {
    if (!booster || booster->IsNull()) return nullptr;
    const DateTime end = ReadTime(*booster, "EndTime");
    return MakeBooster(ReadTime(*booster, "StartTime"), end == Never ? std::nullopt : std::optional(end),
                       booster->Get<int>("Level"));
}

// The common gate for points of every form. Equal values pass, so 100 to 100 is a win that brought
// nothing, while 100 to 90, a negative start or a finish above MostPoints throws before the result
// is changed.
void ReadPoints(std::int64_t start, std::int64_t finish, std::shared_ptr<const Booster> booster,
                FinalScreenData& data) {
    if (start < 0 || finish < start || finish > MostPoints) throw JsonError("these are no points");
    AddPointsReward(data, start, finish, std::move(booster));
}
// Takes any object that has these names: the "Points" object of the current form, or the root of
// the older one. A missing or null booster is allowed.
void ReadPoints(const Json& points, FinalScreenData& data) {
    ReadPoints(points.Get<std::int64_t>("StartPoints"), points.Get<std::int64_t>("FinishPoints"),
               ReadBooster(points.Find("Booster")), data);
}

// Each part is optional, and null counts as absent. A part that is there is read through the same
// functions that the game modes can use to add it.
void ReadParts(const Json& parts, FinalScreenData& data) {
    if (parts.FindUnlessNull("FinishStats")) EnableLevelStatistics(data);
    if (const Json* stats = parts.FindUnlessNull("LevelStats"))
        SetRecordTime(data, stats->Get<std::int64_t>("RecordTime"), stats->Get<bool>("IsRecord"));
    if (const Json* streak = parts.FindUnlessNull("WinStreak"))
        SetWinStreak(data, streak->Get<std::int64_t>("WinStreak"));
    if (const Json* points = parts.FindUnlessNull("Points")) ReadPoints(*points, data);
}

// Some older releases wrote the parts beside the level, in the root object.
void ReadPartsOfRoot(const Json& root, FinalScreenData& data) {
    // This form has no mark for the statistics, so it is derived from the level: allowed unless
    // the level comes from a set. The level must therefore be in the data before this runs.
    if (data.Level && !IsFromLevelSet(*data.Level)) EnableLevelStatistics(data);
    // Half a pair is of no use, so points and record are taken only when both of their properties
    // are there.
    if (root.Has("StartPoints") && root.Has("FinishPoints")) ReadPoints(root, data);
    if (root.Has("IsRecord") && root.Has("RecordTime"))
        SetRecordTime(data, root["RecordTime"].As<std::int64_t>(), root["IsRecord"].As<bool>());
    if (root.Has("WinStreak")) SetWinStreak(data, root["WinStreak"].As<std::int64_t>());
}

model::ComplexityType ReadDifficulty(const Json& root) {
    // The cast accepts any number, even one that no enumerator has, so the check has to follow
    // before the value is used.
    const auto difficulty = static_cast<model::ComplexityType>(root.Get<int>("_complexityType"));
    if (!EnumExtensions<model::ComplexityType>::IsMember(difficulty)) throw JsonError("no such difficulty");
    return difficulty;
}

// The first releases kept no level, only what the result screen showed of it.
std::shared_ptr<FinalScreenData> ReadOldest(const Json& root) {
    const auto number = [&](std::string_view name, std::int64_t absent = 0) {
        return root.Get(name, absent);
    };
    auto data = std::make_shared<FinalScreenData>();
    ReadPoints(number("_startPoints"), number("_finishPoints"),
               MakeBooster(DateTime(number("_boosterStartTime")), DateTime(number("_boosterEndTime")),
                           root.Get<int>("_boosterLevel")),
               *data);
    SetRecordTime(*data, number("_betterTime"), root.Get<bool>("_isRecord"));
    // The level is rebuilt with difficulty, time and perhaps a day; its other fields keep their
    // defaults.
    data->Level = std::make_shared<LevelInfo>();
    data->Level->complexityType = ReadDifficulty(root);
    data->Level->time = number("_levelTime");
    // -1 stands for a missing day, since 0 would be taken as a real one: "_day" 0 marks the level
    // as daily, and no "_day" leaves it unmarked.
    if (const std::int64_t day = number("_day", -1); day != -1) SetDay(*data->Level, day);
    return data;
}

}  // namespace

std::string FinalScreenDataJsonConverter::WriteJson(const FinalScreenData& data) const {
    JsonTextWriter writer;
    JsonObjectScope root = WriteObject(writer);
    WriteProperty(writer, "AfterExit", data.AfterExit);
    writer.PropertyName("Level");
    WriteLevel(writer, data.Level.get());
    WriteProperty(writer, "IsReturning", data.IsReturning);
    WriteParts(writer, data);
    // The root object has to be closed before the text is taken. Left to the end of the function,
    // the closing would come after TakeText.
    root.Dispose();
    return writer.TakeText();
}

void FinalScreenDataJsonConverter::WriteLevel(JsonWriter& writer, const LevelInfo* level) const {
    if (!level) return writer.Null();
    const std::string text = _levelSerializer.Serialize(level);
    // Raw puts the text in unchanged, so an empty one would leave "Level" without a value and
    // spoil the whole document.
    if (text.empty()) throw JsonError("the level of the result cannot be written");
    writer.Raw(text);
}

std::shared_ptr<FinalScreenData> FinalScreenDataJsonConverter::ReadJson(std::string_view text) const {
    const Json root = Json::Parse(text);
    if (!root.IsObject()) throw JsonError("this is no result");
    // WriteJson writes "Level" even for a result without a level, as null, so a missing name
    // really means the oldest form.
    if (!root.Has("Level")) return ReadOldest(root);
    auto data = std::make_shared<FinalScreenData>();
    data->AfterExit = root.Get<bool>("AfterExit");
    // The level comes before the parts because ReadPartsOfRoot looks at it.
    data->Level = ReadLevel(root["Level"]);
    data->IsReturning = root.Get<bool>("IsReturning");
    if (const Json* parts = root.Find("Data")) {
        ReadParts(*parts, *data);
    } else {
        ReadPartsOfRoot(root, *data);
    }
    return data;
}

std::shared_ptr<LevelInfo> FinalScreenDataJsonConverter::ReadLevel(const Json& level) const {
    if (level.IsNull()) return nullptr;
    std::shared_ptr<LevelInfo> read = _levelSerializer.Deserialize(level.ToText());
    // Null in the JSON is a result without a level, but a level that is there and cannot be read
    // is an error. The two must not be mixed up.
    if (!read) throw JsonError("the level of the result cannot be read");
    return read;
}

}  // namespace game
