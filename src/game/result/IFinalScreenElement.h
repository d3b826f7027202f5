#pragma once

#include <memory>
#include <utility>

#include "ui/activities/ActivityData.h"
#include "ui/activities/ActivityType.h"

namespace game {

class FinalScreenData;

// A part of the result screen. Any feature may put one there: a component that the screen's view lists.
class IFinalScreenElement {
public:
    virtual ~IFinalScreenElement() = default;
    virtual void Init(const FinalScreenData& data) = 0;
    virtual void OnWillShow() {}
    virtual void OnShown() {}
    virtual void OnWillHide() {}
    virtual void OnHidden() {}
};

// Offers a screen that follows the result, such as a race in which the points count.
class IFinalScreenContinuationProvider {
public:
    virtual ~IFinalScreenContinuationProvider() = default;
    // Returns an empty screen type if nothing follows.
    virtual std::pair<ui::ActivityType, std::shared_ptr<ui::ScreenData>> GetContinuation(
        const FinalScreenData& data) = 0;
};

}  // namespace game
