#pragma once

#include "features/events/competitions/CompetitionEvent.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace events {

// Sits on the node of a button of the events strip and knows to which event it belongs.
class MainScreenButton : public ui::BaseUIBehaviour {
public:
    bool IsVisible() const { return GetNode().IsActiveInItself(); }
    bool IsFullyVisibleOnScreen() const;
    virtual bool IsSuitableEvent(const core::ITimedEvent& event) const = 0;

private:
    void WhenEnabled() override;
};

class CompetitionMainScreenButton final : public MainScreenButton {
public:
    bool IsSuitableEvent(const core::ITimedEvent& event) const override {
        return dynamic_cast<const CompetitionEvent*>(&event) != nullptr;
    }
};

// The daily puzzle's button, which has no event and keeps its place in the strip.
class DailyMainScreenButton final : public MainScreenButton {
public:
    bool IsSuitableEvent(const core::ITimedEvent&) const override { return false; }
};

}  // namespace events
