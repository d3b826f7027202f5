#pragma once

namespace data {

// How well a new player says he knows the game; None until he was asked.
enum class SkillLevel { None, Novice, Intermediate, Expert };

}  // namespace data
