#pragma once

#include "features/events/ICompetitionsHistory.h"

namespace provisional {

// No cups are won yet.
class NoCompetitionsHistory final : public events::ICompetitionsHistory {};

}  // namespace provisional
