#pragma once

namespace meta {

// Knows whether it is time to ask the player for a rating, and remembers what came of it.
class IRateUsController {
public:
    virtual ~IRateUsController() = default;
    // Returns true if the player has answered the request already.
    virtual bool IsShown() const = 0;
    virtual bool IsRequestNeeded() const = 0;
    // Records a rating of 1 to 5 stars.
    virtual void Rate(int rating) = 0;
    // Records that the player put the rating off.
    virtual void Cancel() = 0;
    virtual void MarkAsShown() = 0;
};

}  // namespace meta
