/*
 * Turns a race into JSON and back. Writing starts at the converter of the race, which gathers its
 * parts in one record and hands them back to the serializer, so that each nested type reaches its
 * own converter. Reading takes the same path and then builds a new race from the parts, with the
 * caller's profile for the player. State that can be derived, such as the sums of the clock, is
 * left out and computed again. Several values that would upset a running race are refused with
 * `JsonError` while it is being read.
 */
#include "features/events/races/points/PointsRaceJson.h"

#include <cmath>
#include <fmt/format.h>

#include "features/events/races/points/PointsRace.h"
#include "features/events/rewards/RewardsParser.h"

template <>
inline constexpr bool engine::NeedsJsonConverter<engine::Vector2> = true;
template <>
inline constexpr bool engine::NeedsJsonConverter<events::RewardTable> = true;
template <>
inline constexpr bool engine::NeedsJsonConverter<races::IPointRacer> = true;
template <>
inline constexpr bool engine::NeedsJsonConverter<races::PointsRacePresenceClock> = true;
template <>
inline constexpr bool engine::NeedsJsonConverter<races::PointsRaceRules> = true;
template <>
inline constexpr bool engine::NeedsJsonConverter<social::ProfileData> = true;

namespace races {

namespace {

using engine::Json;
using engine::JsonConverter;
using engine::JsonError;
using engine::JsonReader;
using engine::JsonSerializer;
using engine::JsonToken;
using engine::JsonWriter;

// Names the concrete class behind an interface pointer, which the reader needs before it can
// create the object.
constexpr const char* TypeMember = "$Type";

void WriteMember(JsonWriter& writer, std::string_view name, const auto& value,
                 const JsonSerializer& serializer) {
    writer.PropertyName(name);
    serializer.Write(writer, value);
}

// Writes the `Fields` of a record behind the name of its kind.
void WriteTyped(JsonWriter& writer, std::string type, const auto& record, const JsonSerializer& serializer) {
    writer.StartObject();
    // The type must stay ahead of the fields, because `PeekType` accepts it only as the first
    // member of a racer.
    WriteMember(writer, TypeMember, type, serializer);
    engine::VisitValues(record, [&](std::string_view name, const auto& value) {
        WriteMember(writer, name, value, serializer);
    });
    writer.EndObject();
}

// Takes the place of the plain handling of a number, to refuse one that is not finite.
template <std::floating_point Number>
class FiniteJsonConverter final : public JsonConverter<Number> {
    void WriteJson(JsonWriter& writer, const Number& value, const JsonSerializer&) const override {
        writer.Value(value);
    }

    void ReadJson(JsonReader& reader, Number& value, const JsonSerializer& serializer) const override {
        // This converter is itself registered for the type, so it asks for the plain handling
        // instead of a normal `Read`.
        serializer.ReadPlain(reader, value);
        // A NaN would slip through range checks such as `NextIncome < 0` in `ReadBot`, because
        // that comparison is false for it.
        if (!std::isfinite(value)) throw JsonError("the number is not finite at " + reader.Path());
    }
};

// Goes through a small record with `Fields`, so that the serializer handles both coordinates as
// ordinary float members.
class Vector2JsonConverter final : public JsonConverter<engine::Vector2> {
    struct Pair {
        float x = 0;
        float y = 0;

        static void Fields(auto& f) {
            f("x", &Pair::x);
            f("y", &Pair::y);
        }
    };

    void WriteJson(JsonWriter& writer, const engine::Vector2& value,
                   const JsonSerializer& serializer) const override {
        serializer.Write(writer, Pair{value.x, value.y});
    }

    void ReadJson(JsonReader& reader, engine::Vector2& value,
                  const JsonSerializer& serializer) const override {
        const auto pair = serializer.Read<Pair>(reader);
        value = {pair.x, pair.y};
    }
};

// Reduces a bot's profile to three strings. The player's profile does not come this way, because
// `PlayerPointRacer::Fields` leaves it out.
class BotProfileJsonConverter final : public JsonConverter<social::ProfileData> {
    void WriteJson(JsonWriter& writer, const social::ProfileData& profile,
                   const JsonSerializer&) const override {
        Json(Json::Object{
                 {"Name", profile.Name()}, {"AvatarID", profile.AvatarID()}, {"SkinID", profile.SkinID()}})
            .Write(writer);
    }

    void ReadJson(JsonReader& reader, social::ProfileData& profile, const JsonSerializer&) const override {
        const Json saved = Json::Read(reader);
        profile = {saved.Get<std::string>("Name"), saved.Get<std::string>("AvatarID"),
                   saved.Get<std::string>("SkinID")};
    }
};

// Stores just the stretches and the date of the last update. The constructor of the clock adds up
// the online and offline sums again, so they cannot disagree with the stretches. The online flag
// is not stored either: someone has to call `GoOnline` after a race is read, or further time
// counts as absence.
class PresenceClockJsonConverter final : public JsonConverter<PointsRacePresenceClock> {
    struct Saved {
        std::vector<double> segments;
        std::optional<engine::DateTime> lastUpdate;

        // These names are the keys in stored races. The C++ members can be renamed freely, but a
        // changed key no longer matches what was written before.
        static void Fields(auto& f) {
            f("_segments", &Saved::segments);
            f("LastUpdate", &Saved::lastUpdate);
        }
    };

    void WriteJson(JsonWriter& writer, const PointsRacePresenceClock& clock,
                   const JsonSerializer& serializer) const override {
        serializer.Write(writer, Saved{clock.Segments(), clock.LastUpdate()});
    }

    void ReadJson(JsonReader& reader, PointsRacePresenceClock& clock,
                  const JsonSerializer& serializer) const override {
        auto saved = serializer.Read<Saved>(reader);
        clock = {std::move(saved.segments), saved.lastUpdate};
        // Finite stretches can still have an infinite sum: 1e308 twice is more than the largest
        // double, about 1.8e308. Checking the single numbers is therefore not enough.
        if (!std::isfinite(clock.Total())) throw JsonError("the time of the race is not finite");
    }
};

// Writes the table in the form that `RewardsParser` takes, since reading hands the "Rewards"
// object straight to it. A change to the keys or to the nesting must suit the parser too.
class RewardTableJsonConverter final : public JsonConverter<events::RewardTable> {
    void WriteJson(JsonWriter& writer, const events::RewardTable& table,
                   const JsonSerializer&) const override {
        Json::Object places;
        for (const auto& [range, bundle] : table.Rewards) {
            Json::Object rewards;
            for (const events::RewardConfig& reward : bundle.Rewards)
                rewards[NameOf(reward)] = AmountOf(reward);
            const std::string from = std::to_string(range.From);
            // A range of one place becomes a key such as "3", a longer one a key such as "4-10".
            places[range.Size() == 1 ? from : from + "-" + std::to_string(range.To)] = std::move(rewards);
        }
        // The source type is written as its underlying number, so renumbering the enum would
        // change the meaning of stored races.
        Json(Json::Object{{"SourceType", std::to_underlying(table.SourceType)},
                          {"SourceName", table.SourceName},
                          {"Rewards", std::move(places)}})
            .Write(writer);
    }

    void ReadJson(JsonReader& reader, events::RewardTable& table,
                  const JsonSerializer& serializer) const override {
        const Json saved = Json::Read(reader);
        table = events::RewardsParser::ParseTable(
            saved["Rewards"], serializer.Read<analytics::SourceTypes>(saved["SourceType"]),
            saved.Get<std::string>("SourceName"));
    }
};

// Keeps the rewards apart from the optional rules. A rule that the race lacks is not written, and
// a missing or null one is not added on reading, so a race without a target comes back without
// one. A new kind of rule needs a line in both `WriteJson` and `ReadJson`, or it is lost when the
// race is stored.
class PointsRaceRulesJsonConverter final : public JsonConverter<PointsRaceRules> {
    void WriteJson(JsonWriter& writer, const PointsRaceRules& rules,
                   const JsonSerializer& serializer) const override {
        writer.StartObject();
        WriteMember(writer, "Rewards", rules.Rewards(), serializer);
        writer.PropertyName("Rules");
        writer.StartObject();
        WriteRule<MaxPointsRule>(writer, rules, serializer, "MaxPoints");
        WriteRule<BotsSettingsRule>(writer, rules, serializer, "Bots");
        writer.EndObject();
        writer.EndObject();
    }

    void ReadJson(JsonReader& reader, PointsRaceRules& rules,
                  const JsonSerializer& serializer) const override {
        const Json saved = Json::Read(reader);
        const Json* rewards = saved.Find("Rewards");
        rules = rewards ? PointsRaceRules(serializer.Read<events::RewardTable>(*rewards)) : PointsRaceRules();
        if (const Json* savedRules = saved.Find("Rules")) {
            ReadRule<MaxPointsRule>(savedRules->Find("MaxPoints"), serializer, rules);
            ReadRule<BotsSettingsRule>(savedRules->Find("Bots"), serializer, rules);
        }
        // A negative target would throw in the middle of the player's next win, so it is refused here.
        const auto* target = rules.TryGetRule<MaxPointsRule>();
        if (target && target->MaxPoints < 0) throw JsonError("the target of the race is negative");
    }

    template <class Rule>
    static void WriteRule(JsonWriter& writer, const PointsRaceRules& rules, const JsonSerializer& serializer,
                          std::string_view name) {
        if (const Rule* rule = rules.TryGetRule<Rule>()) WriteMember(writer, name, *rule, serializer);
    }

    template <class Rule>
    static void ReadRule(const Json* saved, const JsonSerializer& serializer, PointsRaceRules& rules) {
        if (saved && !saved->IsNull()) rules.AddRule(serializer.Read<Rule>(*saved));
    }
};

// Stores racers by their concrete class. The profile is kept by reference, here and in each player
// that is read, so it must outlive both the serializer and those races.
class PointRacerJsonConverter final : public JsonConverter<std::shared_ptr<IPointRacer>> {
public:
    explicit PointRacerJsonConverter(const social::IProfileData& playerProfile)
        : _playerProfile(playerProfile) {}

private:
    using Racer = std::shared_ptr<IPointRacer>;

    void WriteJson(JsonWriter& writer, const Racer& racer, const JsonSerializer& serializer) const override {
        if (const auto* player = dynamic_cast<const PlayerPointRacer*>(racer.get())) {
            return WriteTyped(writer, "Player", *player, serializer);
        }
        // The cast to a reference throws `std::bad_cast` for any other class of racer, so none is
        // stored as a bot by mistake.
        WriteTyped(writer, "Bot", dynamic_cast<const BotPointRacer&>(*racer), serializer);
    }

    void ReadJson(JsonReader& reader, Racer& racer, const JsonSerializer& serializer) const override {
        // The type decides which class to create, yet the object has to be read from its start.
        // Peeking leaves this reader where it was.
        const std::string type = PeekType(reader);
        if (type == "Player") {
            racer = ReadPlayer(reader, serializer);
        } else if (type == "Bot") {
            racer = ReadBot(reader, serializer);
        } else {
            throw JsonError("Unknown or missing '$Type' ('" + type + "') for IPointRacer.");
        }
        // Applies to both kinds of racer. The player's total is a separate number and is checked
        // in `ReadPlayer`.
        CheckStoredPoints(racer->EarnedPoints());
    }

    // Looks ahead with a copy of the reader.
    static std::string PeekType(JsonReader reader) {
        if (reader.TokenType() != JsonToken::StartObject) {
            throw JsonError(fmt::format("Expected {0} at {1}, got {2}", "StartObject", reader.Path(),
                                        engine::EnumExtensions<JsonToken>::ToString(reader.TokenType())));
        }
        const bool isTyped =
            reader.Read() && reader.TokenType() == JsonToken::PropertyName && reader.Text() == TypeMember;
        // The second `Read` moves from the name of the member to its value.
        if (!isTyped || !reader.Read())
            throw JsonError("a racer must begin with its \"$Type\" at " + reader.Path());
        return reader.Value().As<std::string>();
    }

    Racer ReadPlayer(JsonReader& reader, const JsonSerializer& serializer) const {
        // The player holds a reference to its profile and so has no default constructor. It is
        // created first, and the stored fields are then read into it.
        const auto player = std::make_shared<PlayerPointRacer>(_playerProfile);
        serializer.Read(reader, *player);
        CheckStoredPoints(player->TotalEarnedPoints());
        return player;
    }

    static Racer ReadBot(JsonReader& reader, const JsonSerializer& serializer) {
        const auto bot = std::make_shared<BotPointRacer>(serializer.Read<BotPointRacer>(reader));
        // Zero passes, because it means that the bot has not begun a level.
        if (bot->NextIncome < 0) throw JsonError("the level of a bot ends before the race began");
        return bot;
    }

    const social::IProfileData& _playerProfile;
};

class PointsRaceJsonConverter final : public JsonConverter<std::shared_ptr<IPointsRace>> {
    using Race = std::shared_ptr<IPointsRace>;
    static constexpr const char* BotsRace = "BotsRace";

    // The stored form of a race. When writing, it copies the rules, the clock and the list of
    // racers, but the racers themselves stay shared with the live race.
    struct Saved {
        PointsRaceRules rules;
        Racers racers;
        PointsRacePresenceClock clock;
        bool isCompleted = false;

        static void Fields(auto& f) {
            f("Rules", &Saved::rules);
            f("Racers", &Saved::racers);
            f("Clock", &Saved::clock);
            f("IsCompleted", &Saved::isCompleted);
        }
    };

    void WriteJson(JsonWriter& writer, const Race& value, const JsonSerializer& serializer) const override {
        // A null pointer is a valid value: it is written as null, and `ReadJson` turns that back
        // into an empty pointer.
        if (!value) return writer.Null();
        auto* race = dynamic_cast<PointsRaceWithBots*>(value.get());
        if (!race) throw JsonError("Unknown IPointsRace Type");
        WriteTyped(writer, BotsRace, Saved{race->Rules(), race->Racers(), race->Clock(), race->IsCompleted()},
                   serializer);
    }

    void ReadJson(JsonReader& reader, Race& race, const JsonSerializer& serializer) const override {
        race = reader.TokenType() == JsonToken::Null ? nullptr : ToObject(Json::Read(reader), serializer);
    }

    static Race ToObject(const Json& json, const JsonSerializer& serializer) {
        // The whole race is already in memory here, so its type may stand anywhere in the object,
        // unlike that of a racer.
        const auto type = json.Get<std::string>(TypeMember);
        if (type != BotsRace) throw JsonError("Unknown $Type for IPointsRace: " + type);
        // A default clock would put the race back to second 0, while the `NextIncome` of its bots
        // still refers to the old time. They would then stand still until the clock caught up.
        if (!json.Has("Clock")) throw JsonError("the race has no clock");
        auto saved = serializer.Read<Saved>(json);
        const Race race = std::make_shared<PointsRaceWithBots>(
            std::move(saved.rules), std::move(saved.racers), std::move(saved.clock));
        // The race is new and has no subscribers yet, so this sets the flag without telling anyone
        // that the race has ended.
        if (saved.isCompleted) race->Complete();
        return race;
    }
};

}  // namespace

// The converters work as a set, because they pass nested values back to this serializer. Both
// float and double are registered, so that coordinates as well as times are checked for being
// finite.
JsonSerializer MakePointsRaceSerializer(const social::IProfileData& playerProfile) {
    JsonSerializer serializer;
    serializer.Add(std::make_shared<PointsRaceJsonConverter>())
        .Add(std::make_shared<PointRacerJsonConverter>(playerProfile))
        .Add(std::make_shared<RewardTableJsonConverter>())
        .Add(std::make_shared<PointsRaceRulesJsonConverter>())
        .Add(std::make_shared<Vector2JsonConverter>())
        .Add(std::make_shared<BotProfileJsonConverter>())
        .Add(std::make_shared<PresenceClockJsonConverter>())
        .Add(std::make_shared<FiniteJsonConverter<float>>())
        .Add(std::make_shared<FiniteJsonConverter<double>>());
    return serializer;
}

void CheckStoredPoints(std::int64_t points) {
    // The largest `std::int64_t` is about 9.22e18, so a stored value at this limit of 1e18 still
    // leaves room to add more than 8e18. `AddPoints` needs that room, because it adds before it
    // clamps.
    constexpr std::int64_t MostPoints = 1'000'000'000'000'000'000;
    if (points < 0 || points > MostPoints) throw JsonError(fmt::format("no race has {} points", points));
}

}  // namespace races
