/*
 * Turns what the screen shows into amounts. The prize is collected by a function that gets the
 * game itself and answers in JSON text, which ReadPrize parses back into items.
 */
#include "robot/year/Prizes.h"

#include "app/Game.h"
#include "engine/app/Application.h"
#include "engine/data/json/Json.h"
#include "engine/scene/Node.h"
#include "features/events/rewards/RewardViewContainer.h"
#include "features/events/rewards/RewardsBundle.h"
#include "robot/Robot.h"
#include "robot/Stage.h"
#include "ui/activities/IActivity.h"
#include "ui/activities/IDialogsManager.h"

namespace robot::year {

using engine::Json;

namespace {

int DigitsOf(std::string text) {
    std::erase_if(text, [](char c) { return c < '0' || c > '9'; });
    // The leading zero makes a text without digits count as 0, where std::stoi would throw on an
    // empty string. "+1,200" is read as "01200".
    return std::stoi("0" + text);
}

std::string DescribePrize(app::Game& game) {
    // Rewards are recognised by the names of their nodes. One of another kind makes names.at
    // throw, so it cannot be left out of the prize unnoticed.
    const std::map<std::string, std::string> names = {{events::RewardNames::Hint, Hints},
                                                      {events::RewardNames::BonusLife, Lives},
                                                      {events::RewardNames::AllNotes, AllNotes}};
    const Stage stage(game.Services().Resolve<engine::Application>());
    auto& dialog =
        dynamic_cast<engine::Component&>(*game.Services().Resolve<ui::IDialogsManager>().Current());
    Json prize = Json::Object();
    for (auto* view : dialog.GetNode().FindAllDown<events::RewardView>(engine::Node::Among::Active))
        prize[names.at(view->GetNode().Name())] = DigitsOf(stage.TextOf(view->GetNode()));
    return prize.ToText();
}

}  // namespace

Items ReadPrize(Robot& robot) {
    const Json shown = Json::Parse(robot.Ask(DescribePrize));
    Items prize;
    for (const auto& [item, amount] : shown.Members()) prize[item] = amount.As<int>();
    return prize;
}

int ReadCount(Robot& robot, const std::string& element) {
    return DigitsOf(robot.Text(element));
}

}  // namespace robot::year
