#pragma once

#include "engine/async/Task.h"
#include "services/analytics/pipeline/Surroundings.h"
#include "services/analytics/pipeline/document/IProperty.h"
#include "services/analytics/pipeline/sessions/FocusMark.h"

// The facts of a document that tell how long and how often the game was used.
namespace bi {

// When the pipeline first ran on this install, in Unix milliseconds.
class FirstLaunchDateProperty final : public BaseProperty {
public:
    explicit FirstLaunchDateProperty(IDataContainer& data);

private:
    engine::Json Value() override { return _date.ToUnixMilliseconds(); }

    engine::DateTime _date;
};

// On how many local dates the game has run. A clock that is set back counts nothing.
class ActiveDayProperty final : public BaseProperty {
public:
    explicit ActiveDayProperty(const Surroundings& around);

private:
    engine::Json Value() override;
    engine::Task<> CountDays();
    void CountToday();

    IDataContainer& _data;
    engine::DateTime _lastDate;
};

// For how many seconds the game has had the focus, in all sessions.
class PlaytimeSecondsProperty final : public BaseProperty {
public:
    explicit PlaytimeSecondsProperty(const Surroundings& around);

private:
    engine::Json Value() override;
    void OnFocusChanged(bool hasFocus);
    // Moves the seconds of the session that is over into the total.
    void UpdateSessionTime();
    std::int64_t TotalSessionSeconds() const;
    std::int64_t CurrentSavedSessionSeconds() const;

    const Surroundings& _around;
    FocusMark _mark;
};

// Each start counts as a session, and so does each return after a long time.
class SessionNumberProperty final : public BaseProperty {
public:
    explicit SessionNumberProperty(const Surroundings& around);

private:
    engine::Json Value() override;
    void OnFocusChanged(bool hasFocus);
    void UpdateSessionNumber();

    const Surroundings& _around;
    FocusMark _mark;
};

}  // namespace bi
