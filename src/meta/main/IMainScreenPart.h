#pragma once

namespace meta {

// What a feature adds to the main screen: a component on its button or widget there. The view names it among
// the screen's `_parts`, which are called in that order.
class IMainScreenPart {
public:
    virtual ~IMainScreenPart() = default;
    // False while the screen is about to make way for the result of a competition: nothing else may be said
    // of that competition then.
    virtual void SetAllowDialogs(bool /*allowDialogs*/) {}
    virtual void OnWillShow() = 0;
    virtual void OnWillHide() = 0;
    virtual void OnHidden() {}
};

}  // namespace meta
