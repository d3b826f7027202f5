#pragma once

#include "meta/rateus/RateUsSettings.h"
#include "services/analytics/EventWithLevels.h"

namespace meta {

// Reports that the player is asked to rate the game, and his answer.
class RateUsEvent final : public analytics::EventWithLevels {
public:
    using EventWithLevels::EventWithLevels;

    void Open(RateUsType type) const { SendWithLevels("open", type); }
    void Close(RateUsType type) const { SendWithLevels("close", type); }
    void Error(const std::string& message) const;
    void Rate(int rating) const;

private:
    void SendWithLevels(const char* name, RateUsType type) const;
};

}  // namespace meta
