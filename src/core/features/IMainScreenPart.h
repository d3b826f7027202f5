#pragma once

namespace core {

// What a feature adds to the main screen: a component on its button or widget there. The view names it among
// the screen's `_parts`, which are called in that order.
class IMainScreenPart {
public:
    virtual ~IMainScreenPart() = default;
    // `allowDialogs` is false while the main screen is about to give way to the result of a competition. No
    // other dialog about that competition may open then.
    virtual void SetAllowDialogs(bool /*allowDialogs*/) {}
    virtual void OnWillShow() = 0;
    virtual void OnWillHide() = 0;
    virtual void OnHidden() {}
};

}  // namespace core
