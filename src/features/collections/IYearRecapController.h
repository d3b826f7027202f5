#pragma once

namespace collections {

// Looks back on the player's year, at its end.
class IYearRecapController {
public:
    virtual ~IYearRecapController() = default;
    virtual bool IsShown() const = 0;
    virtual bool IsAvailable() const = 0;
    // Opens the screen.
    virtual void Show() = 0;
};

}  // namespace collections
