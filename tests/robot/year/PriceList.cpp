/*
 * Works out a new player's stock and the points of a win from JSON settings, which are parsed anew
 * at each call.
 */
#include "robot/year/PriceList.h"

#include "engine/base/Text.h"
#include "engine/data/Files.h"
#include "engine/data/json/Json.h"

namespace robot::year {

namespace {

constexpr int BoosterFactor = 2;

engine::Json Shipped(const std::string& name) {
    return engine::Json::Parse(engine::ReadText("assets/RemoteConfigs/" + name + ".json").value());
}

}  // namespace

Items StartAmounts() {
    const engine::Json settings = Shipped("resource_settings");
    const auto amount = [&](const char* item) { return settings[item].Get<int>("start_amount"); };
    return {{Hints, amount("hint")}, {Lives, amount("bonus_live")}, {AllNotes, amount("booster_all_notes")}};
}

int PointsOf(const Sight::Board& board) {
    const engine::Json sets = Shipped("level_sets_settings");
    // A board whose mode is the id of a level set is paid by that set. Otherwise the lower-cased
    // difficulty is the key, so "Easy" looks up "easy", and 50 points there make a win worth 100.
    for (const engine::Json& set : sets["categories"].Items()) {
        if (set.Get<std::string>("id") == board.mode) return BoosterFactor * set.Get<int>("points_per_level");
    }
    return BoosterFactor * Shipped("difficulty_settings")["points_per_level"].Get<int>(
                               engine::ToLowerAscii(board.difficulty));
}

}  // namespace robot::year
