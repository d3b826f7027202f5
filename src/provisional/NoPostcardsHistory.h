#pragma once

#include "features/collections/IPostcardsEventsHistory.h"

namespace provisional {

// No postcards are collected yet.
class NoPostcardsHistory final : public collections::IPostcardsEventsHistory {};

}  // namespace provisional
