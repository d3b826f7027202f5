#pragma once

#include "features/events/competitions/CompetitionEvent.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace meta {

// Stands beside a button of the events strip and knows to which event it belongs.
class MainScreenButton : public ui::BaseUIBehaviour {
public:
    bool IsVisible() const { return GetNode().IsActiveInItself(); }
    bool IsFullyVisibleOnScreen() const;
    virtual bool IsSuitableEvent(const events::ITimedEvent& event) const = 0;

private:
    void WhenEnabled() override;
};

class CompetitionMainScreenButton final : public MainScreenButton {
public:
    bool IsSuitableEvent(const events::ITimedEvent& event) const override {
        return dynamic_cast<const events::CompetitionEvent*>(&event) != nullptr;
    }
};

// Has no event and keeps its place.
class DailyMainScreenButton final : public MainScreenButton {
public:
    bool IsSuitableEvent(const events::ITimedEvent&) const override { return false; }
};

}  // namespace meta
