#pragma once

namespace meta {

// How well a new player says he knows the game; None until he was asked.
enum class SkillLevel { None, Novice, Intermediate, Expert };

}  // namespace meta
