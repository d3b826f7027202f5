/*
 * Saves the rival and the result of a battle under the "battle" property of a level and builds
 * them again on reading. The player's side is not written: ReadJson makes it from the profile and
 * the level. What one direction writes the other expects by the same names, so the two must change
 * together.
 */
#include "features/battle/level/BattleLevelJsonConverter.h"

#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>

#include "engine/data/json/Json.h"
#include "engine/data/json/JsonWriter.h"
#include "features/battle/bot/BattleBot.h"
#include "features/battle/level/BattlePlayer.h"

namespace battle {

using engine::Json;

namespace {

// Takes a non-const reference because Lives() and Progress() are not const, though nothing is
// changed here.
Json OpponentToJson(IBattleOpponent& side) {
    Json json;
    if (const auto* bot = dynamic_cast<const BattleBot*>(&side)) {
        json["type"] = "bot";
        // The win type is saved as its number, so renumbering BattleWinType would change the
        // meaning of levels already saved.
        json["data"] = Json::Object{
            {"win", bot->Win}, {"type", static_cast<int>(bot->WinType)}, {"catchingUp", bot->CatchingUp}};
    }
    const social::IProfileData& profile = side.Profile();
    const model::LevelLivesComponent& lives = side.Lives();
    json["profile"] =
        Json::Object{{"name", profile.Name()}, {"avatar", profile.AvatarID()}, {"skin", profile.SkinID()}};
    json["lives"] =
        Json::Object{{"max", lives.MaxLives()}, {"bonus", lives.BonusLives()}, {"used", lives.UsedLives()}};
    json["progress"] = Json::Object{{"max", side.Progress().Max()}, {"current", side.Progress().Current()}};
    return json;
}

// The reference points into `opponent` and is good only as long as that JSON lives.
const Json& Required(const Json& opponent, const std::string& name) {
    if (const Json* member = opponent.Find(name)) return *member;
    throw std::invalid_argument("the rival of the saved battle has no " + name);
}

// Returns null for a type other than "bot", but throws when the type or one of the four parts is
// missing.
std::shared_ptr<BattleBot> OpponentFromJson(const Json& json) {
    if (Required(json, "type").As<std::string>() != "bot") return nullptr;
    const Json& data = Required(json, "data");
    const Json& profile = Required(json, "profile");
    const Json& lives = Required(json, "lives");
    const Json& progress = Required(json, "progress");
    // The total of cells comes from the save, whereas CreateBot counts it on the level. With a
    // "max" of 45 and a "current" of 12, the rival goes on at 12 of 45.
    auto bot = std::make_shared<BattleBot>(
        BattleBotData{data.Get<bool>("win"), static_cast<game::BattleWinType>(data.Get<int>("type")),
                      data.Get<bool>("catchingUp")},
        social::ProfileData(profile.Get<std::string>("name"), profile.Get<std::string>("avatar"),
                            profile.Get<std::string>("skin")),
        progress.Get<int>("max"));
    bot->BotProgress.SetCurrent(progress.Get<int>("current"));
    bot->Lives().SetMaxLives(lives.Get<int>("max"));
    bot->Lives().SetBonusLives(lives.Get<int>("bonus"));
    // CreateBot sets only the maximum and the bonus; a saved rival may have lost lives already, so
    // these are restored too.
    bot->Lives().SetUsedLives(lives.Get<int>("used"));
    return bot;
}

}  // namespace

void BattleLevelJsonConverter::WriteJson(engine::JsonWriter& writer, const model::LevelInfo& level) {
    const game::BattleLevelComponent* battle = game::IsBattle(level);
    if (!battle) return;
    // Starts as an empty object, so that a battle with neither rival nor result is still written
    // as one. ReadJson passes over a null and would not add the component.
    Json json = Json::Object();
    if (battle->Opponent) json["opponent"] = OpponentToJson(*battle->Opponent);
    if (const auto* result = game::HasBattleResult(level)) {
        json["result"] = Json::Object{{"win", result->Win}, {"type", static_cast<int>(result->WinType)}};
    }
    writer.PropertyName("battle");
    json.Write(writer);
}

void BattleLevelJsonConverter::ReadJson(const Json& root, model::LevelInfo& level, int) {
    const Json* json = root.FindUnlessNull("battle");
    if (!json) return;
    auto& battle = level.AddComponent(std::make_shared<game::BattleLevelComponent>());
    // The constructor throws if the level has no lives, so they must have been read by now.
    battle.Player = std::make_shared<BattlePlayer>(_profile, level);
    if (const Json* opponent = json->FindUnlessNull("opponent"))
        battle.Opponent = OpponentFromJson(*opponent);
    if (const Json* result = json->FindUnlessNull("result")) {
        game::SetBattleResult(level, result->Get<bool>("win"),
                              static_cast<game::BattleWinType>(result->Get<int>("type")));
    }
}

}  // namespace battle
