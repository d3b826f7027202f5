#pragma once

#include "ui/activities/SelfControlledActivity.h"

namespace statistics {

// The player's record on pages, one for each kind of level.
class StatisticsScreenView final : public ui::SelfControlledScreen {};

}  // namespace statistics
