#pragma once

namespace meta {

class IRateUsRequest {
public:
    virtual ~IRateUsRequest() = default;
    // Asks the player for a rating if it is time for that, and says whether it does.
    virtual bool TryRequest() = 0;
};

}  // namespace meta
