/*
 * Turns moments of the battle feature into analytics events and keeps a few numbers in the
 * player's analytics profile. The small event classes share one helper that builds an event with a
 * single parameter and reports it at once; each class fixes the key and leaves at most one other
 * part to its caller. The classes declare no fields of their own, so the calls do not depend on
 * one another.
 */
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "features/battle/BattleTrophyType.h"
#include "services/analytics/EventWithLevels.h"

namespace battle {

// Reports the course of a week of battles.
class BattleAnalyticsEvent final : public analytics::EventWithLevels {
public:
    using EventWithLevels::EventWithLevels;

    void Unlock() const;
    void Start() const;
    // The trophy goes out as its enum name in lower case, so renaming an entry of BattleTrophyType
    // also changes what is reported.
    void Finish(BattleTrophyType trophy, std::int64_t battlesFinished) const;
};

// The base of the reports that have a single parameter.
class SimpleBattleEvent : public analytics::AnalyticEvent {
public:
    explicit SimpleBattleEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

protected:
    // The key names the event, and the name and value form its only parameter. Reconnect() of
    // BattleNoInternetEvent, for example, gives the event "dialogs" with battle_no_internet =
    // reconnect.
    void Tell(const std::string& key, std::string_view name, std::string_view value) const {
        Report(analytics::EventData(key, analytics::AnalyticsType::AppMetric).Add(name, value));
    }
};

class BattleFindOpponentEvent final : public SimpleBattleEvent {
public:
    using SimpleBattleEvent::SimpleBattleEvent;

    void Send() const { Tell("screens", "battle", "find_opponent"); }
};

// Reports that a bubble about battles was shown.
class BattleMessagePanelEvent final : public SimpleBattleEvent {
public:
    using SimpleBattleEvent::SimpleBattleEvent;

    // The place is the parameter's name here, not its value, which is Undefined.
    void Send(std::string_view place) const { Tell("message_panel", place, Undefined); }
};

class BattleNoInternetEvent final : public SimpleBattleEvent {
public:
    using SimpleBattleEvent::SimpleBattleEvent;

    void Reconnect() const { Send("reconnect"); }
    void Surrender() const { Send("click_surrender"); }
    // Public, so a caller can report further states of this dialog under the same key and name.
    void Send(std::string_view state) const { Tell("dialogs", "battle_no_internet", state); }
};

class BattleQuitDialogEvent final : public SimpleBattleEvent {
public:
    using SimpleBattleEvent::SimpleBattleEvent;

    void ClickQuit() const { Send("click_quit"); }
    void Send(std::string_view state) const { Tell("dialogs", "battle_quit", state); }
};

class BattleTrophyUpgradeEvent final : public SimpleBattleEvent {
public:
    using SimpleBattleEvent::SimpleBattleEvent;

    void Send() const { Tell("dialogs", "battle_trophy_upgrade", Undefined); }
};

// What the player's profile in the analytics says about battles.
class BattlesUserProperty final : public analytics::AnalyticEvent {
public:
    explicit BattlesUserProperty(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void LevelsFinished(std::int64_t count) const { Set("battles_finished", count); }
    void Wins(std::int64_t count) const { Set("battles_win", count); }
    void WinChance(int percent) const { Set("battle_player_win_prob", percent); }

private:
    // All three properties pass through here as 64-bit numbers, so the percentage is widened from
    // int.
    void Set(const std::string& key, std::int64_t value) const {
        Report(analytics::UserPropertyData(key, value, false, analytics::AnalyticsType::AppMetric));
    }
};

}  // namespace battle
