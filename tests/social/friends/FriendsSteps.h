#pragma once

#include <algorithm>
#include <string>

#include "engine/scene/World.h"
#include "engine/ui/Label.h"
#include "robot/Questions.h"
#include "robot/Robot.h"
#include "social/friends/screen/FriendsList.h"
#include "ui/kit/buttons/BaseButton.h"

namespace social {

// Sample players of assets/services/cloud.json. Jonas is a friend of the first account, the others are not.
inline const std::string JonasCode = "01QVRDZT";
inline const std::string MiraCode = "06QVRDZY";
inline const std::string KofiCode = "11QVREAD";

inline std::string InvitationOf(const std::string& code) {
    return "https://link.sudoku.example/invite?deep_link_value=addFriend&deep_link_sub1=" + code;
}

inline void ReachHub(robot::Robot& robot) {
    robot.Do("until game_screen; restart; until main_screen");
}

// Returns the names in the rows of the list as they stand on the screen, "me" for the player's.
inline std::string ShownFriends(app::Game& /*game*/) {
    auto* list = engine::World::Current().Find<FriendsList>();
    if (!list || !list->GetNode().IsActiveInHierarchy()) return "";
    auto rows = list->GetNode().FindAllDown<FriendsListItemView>(engine::Node::Among::Active);
    std::ranges::sort(rows, std::greater(), [](auto* row) { return row->GetNode().Position().y; });
    std::string names;
    for (const auto* row : rows)
        names +=
            (names.empty() ? "" : " ") + (row->Button->IsActive ? row->Name->Setting().Text().text : "me");
    return names;
}

}  // namespace social
