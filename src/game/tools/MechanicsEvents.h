/*
 * Defines the analytics events of the tools, one small class for each kind of action. Each public
 * method picks a fixed action key and a value and hands them to `MechanicsEvent::Send`, which
 * builds and reports the event.
 */
#pragma once

#include "game/tools/ResourcePrice.h"
#include "services/analytics/AnalyticEvent.h"

namespace model {
class LevelInfo;
}

namespace game {

// Reports that a tool was used in a level.
class MechanicsEvent : public analytics::AnalyticEvent {
protected:
    explicit MechanicsEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    // `level` may be null.
    void Send(const char* action, const std::string& value, const model::LevelInfo* level) const;
};

class UndoActionEvent final : public MechanicsEvent {
public:
    explicit UndoActionEvent(analytics::IAnalyticsManager& manager) : MechanicsEvent(manager) {}

    // This overload hides the inherited `Send`, so the call must name `MechanicsEvent` to reach
    // it.
    void Send(const model::LevelInfo& level) const {
        MechanicsEvent::Send("cancel_action", Undefined, &level);
    }
};

class ClearCellEvent final : public MechanicsEvent {
public:
    explicit ClearCellEvent(analytics::IAnalyticsManager& manager) : MechanicsEvent(manager) {}

    void Send(const model::LevelInfo& level) const { MechanicsEvent::Send("clear_cell", Undefined, &level); }
};

// Reports that a hint was used.
class OpenCellEvent final : public MechanicsEvent {
public:
    explicit OpenCellEvent(analytics::IAnalyticsManager& manager) : MechanicsEvent(manager) {}

    void Send(ResourcePrice price, const model::LevelInfo& level) const {
        MechanicsEvent::Send("open_cell", ToAnalyticName(price), &level);
    }
};

// Reports that the aid that writes all notes was paid for, or switched.
class AllNotesActivationEvent final : public MechanicsEvent {
public:
    explicit AllNotesActivationEvent(analytics::IAnalyticsManager& manager) : MechanicsEvent(manager) {}

    // Takes a pointer, as a rewarded video may end when no level is in play any more; the game
    // mode is then left out.
    void Activate(ResourcePrice price, const model::LevelInfo* level) const {
        MechanicsEvent::Send("booster_all_notes", ToAnalyticName(price), level);
    }
    // Shares its key with `Activate`, so a use from the stock gives two events under
    // "booster_all_notes": first "free", then "turn_on".
    void Switch(bool isOn, const model::LevelInfo* level) const {
        MechanicsEvent::Send("booster_all_notes", isOn ? "turn_on" : "turn_off", level);
    }
};

// Both stages use the key "autofinish" and differ only in the value, "show" or "click".
class AutoFinishEvent final : public MechanicsEvent {
public:
    explicit AutoFinishEvent(analytics::IAnalyticsManager& manager) : MechanicsEvent(manager) {}

    void Show(const model::LevelInfo& level) const { MechanicsEvent::Send("autofinish", "show", &level); }
    void Click(const model::LevelInfo& level) const { MechanicsEvent::Send("autofinish", "click", &level); }
};

}  // namespace game
