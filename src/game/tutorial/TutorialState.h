#pragma once

namespace game {

// The state is `None` until the first level is opened, which decides whether the player gets the tutorial.
enum class TutorialState { None, Active, Skipped, Completed };

}  // namespace game
