/*
 * Computes the usage facts of a document from stored counts and the time that has passed since.
 * Each constructor brings the store up to date for this start, and the later changes come from
 * focus events or, for the active days, from a check in each frame. Playtime and session number
 * each keep their own focus mark, and judge by it whether a return begins a new session.
 */
#include "services/analytics/pipeline/sessions/UsageProperties.h"

#include "engine/async/Waits.h"

namespace bi {

using namespace engine;

namespace {

// Returns nothing unless the stored file time lies in the years 1970 to 9000.
std::optional<DateTime> StoredDate(const IDataContainer& data, std::string_view key) {
    const auto newYear = [](int year) {
        return DateTime(year, 1, 1, 0, 0, 0, DateTimeKind::Utc).ToFileTime();
    };
    const std::int64_t fileTime = data.GetLong(key);
    // A missing key reads as 0, a file time in the year 1601, and so fails the lower bound. The
    // check comes before the conversion, which thus gets only numbers within the range.
    if (fileTime < newYear(1970) || fileTime > newYear(9000)) return std::nullopt;
    return DateTime::FromFileTime(fileTime).ToLocal();
}

}  // namespace

FirstLaunchDateProperty::FirstLaunchDateProperty(IDataContainer& data)
    : BaseProperty("first_launch"),
      _date(StoredDate(data, BiSavedKeys::FirstLaunchDate).value_or(DateTime::Now())) {
    // Writing back fixes the date at the first run. Later starts store the same date again, and
    // one out of range is replaced by the present time.
    data.SetLong(BiSavedKeys::FirstLaunchDate, _date.ToFileTime());
}

// Without a usable stored date the last one is the earliest possible, so today is counted as new.
// _lastDate is read through _data, which must therefore stay declared before it.
ActiveDayProperty::ActiveDayProperty(const Surroundings& around)
    : BaseProperty("active_day"),
      _data(around.data),
      _lastDate(StoredDate(_data, BiSavedKeys::LastSessionDate).value_or(DateTime())) {
    around.owner.Start(CountDays());
}

// A document may be made before the first frame of a new day.
Json ActiveDayProperty::Value() {
    CountToday();
    return _data.GetInt(BiSavedKeys::ActiveDay);
}

Task<> ActiveDayProperty::CountDays() {
    for (;; co_await NextFrame()) CountToday();
}

// Compares local dates, not hours: play at 23:50 and again at 00:10 gives two days, two starts on
// one date give one. Moving _lastDate forward makes further calls on the same date return at once.
void ActiveDayProperty::CountToday() {
    if (_lastDate.Date() >= DateTime::Today()) return;
    _lastDate = DateTime::Now();
    _data.SetLong(BiSavedKeys::LastSessionDate, _lastDate.ToFileTime());
    _data.SetLong(BiSavedKeys::ActiveDay, StoredCount(_data, BiSavedKeys::ActiveDay) + 1);
}

PlaytimeSecondsProperty::PlaytimeSecondsProperty(const Surroundings& around)
    : BaseProperty("playtime"), _around(around) {
    // A start begins a new session, so what the last run saved goes into the total first.
    UpdateSessionTime();
    around.focusChanged.Subscribe(&around.owner, [this](bool hasFocus) { OnFocusChanged(hasFocus); });
}

Json PlaytimeSecondsProperty::Value() {
    // With 1000 seconds in the total, 100 saved at the last loss of focus and 20 since the return,
    // this gives 1120.
    return TotalSessionSeconds() + CurrentSavedSessionSeconds() + _mark.SecondsSince();
}

void PlaytimeSecondsProperty::OnFocusChanged(bool hasFocus) {
    if (!hasFocus) {
        // Saved at the loss of focus, because the run may end before the focus returns. After a
        // short absence the saved part stays, and the session goes on adding to it.
        _around.data.SetLong(BiSavedKeys::LastSessionPlayTimeSeconds,
                             CurrentSavedSessionSeconds() + _mark.SecondsSince());
    } else if (_mark.IsSessionEnd(_around.config)) {
        UpdateSessionTime();
    }
    _mark.Reset();
}

void PlaytimeSecondsProperty::UpdateSessionTime() {
    // The total must be written before the saved part is cleared, or those seconds would be lost.
    // From 1000 and 120 it makes 1120 and 0.
    _around.data.SetLong(BiSavedKeys::TotalPlayTimeSeconds,
                         TotalSessionSeconds() + CurrentSavedSessionSeconds());
    _around.data.SetLong(BiSavedKeys::LastSessionPlayTimeSeconds, 0);
}

std::int64_t PlaytimeSecondsProperty::TotalSessionSeconds() const {
    return StoredCount(_around.data, BiSavedKeys::TotalPlayTimeSeconds);
}

std::int64_t PlaytimeSecondsProperty::CurrentSavedSessionSeconds() const {
    return StoredCount(_around.data, BiSavedKeys::LastSessionPlayTimeSeconds);
}

SessionNumberProperty::SessionNumberProperty(const Surroundings& around)
    : BaseProperty("session_number"), _around(around) {
    UpdateSessionNumber();
    around.focusChanged.Subscribe(&around.owner, [this](bool hasFocus) { OnFocusChanged(hasFocus); });
}

Json SessionNumberProperty::Value() {
    return _around.data.GetInt(BiSavedKeys::SessionNumber);
}

void SessionNumberProperty::OnFocusChanged(bool hasFocus) {
    if (hasFocus && _mark.IsSessionEnd(_around.config)) UpdateSessionNumber();
    _mark.Reset();
}

// A missing number counts as 0, so the first start is session 1.
void SessionNumberProperty::UpdateSessionNumber() {
    _around.data.SetLong(BiSavedKeys::SessionNumber,
                         StoredCount(_around.data, BiSavedKeys::SessionNumber) + 1);
}

}  // namespace bi
