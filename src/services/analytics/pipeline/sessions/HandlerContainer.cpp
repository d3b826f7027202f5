/*
 * Tracks through stored flags which of the pipeline's own events are due, and sends them while the
 * game has the focus. The session handlers listen to the focus from their construction and set
 * their flags, and FireEvents then asks each handler in turn. Each session handler has its own
 * mark, which it resets after each change of focus.
 */
#include "services/analytics/pipeline/sessions/HandlerContainer.h"

#include "services/analytics/pipeline/sessions/FocusMark.h"

namespace bi {

namespace {

class FirstLaunchHandler final : public IHandler {
public:
    FirstLaunchHandler(const Surroundings& around, BiInternalEvents& events)
        : _data(around.data), _events(events) {}

    // A missing flag reads as true, so a new install owes this event.
    bool Can() const override { return _data.GetBool(BiSavedKeys::NeedTrackFirstLaunch, true); }
    void Fire() override {
        // The flag falls before the sending, so an event that the filter rejects is not tried
        // again at the next start.
        _data.SetBool(BiSavedKeys::NeedTrackFirstLaunch, false);
        _events.SendFirstLaunch();
    }

private:
    IDataContainer& _data;
    BiInternalEvents& _events;
};

class EndSessionHandler final : public IHandler {
public:
    EndSessionHandler(const Surroundings& around, BiInternalEvents& events)
        : _config(around.config), _data(around.data), _events(events) {
        // The key is first written by a change of focus. Without it there is no earlier session to
        // end; with it, this start means that the former one is over.
        if (_data.Has(BiSavedKeys::NeedTrackLastSession))
            _data.SetBool(BiSavedKeys::NeedTrackLastSession, true);
        around.focusChanged.Subscribe(&around.owner, [this](bool hasFocus) { OnFocusChanged(hasFocus); });
    }

    bool Can() const override { return _data.GetBool(BiSavedKeys::NeedTrackLastSession); }
    void Fire() override {
        _events.SendEndSession(_data.GetString(BiSavedKeys::EndSessionEventData));
        // A run that crashes leaves no document of its own, and the next one must not send this one again.
        _data.SetString(BiSavedKeys::EndSessionEventData, "");
        _data.SetLong(BiSavedKeys::LastSessionTrackedTime, 0);
        _mark.Reset();
    }

private:
    void OnFocusChanged(bool hasFocus) {
        // A loss of focus clears the flag, and a return sets it only after a long absence. With a
        // timeout of 600, 600 whole seconds away keep the session and 601 end it.
        _data.SetBool(BiSavedKeys::NeedTrackLastSession, hasFocus && _mark.IsSessionEnd(_config));
        if (!hasFocus) PrepareEnd();
        // Comes last, since both steps above measure from the old mark.
        _mark.Reset();
    }
    // Runs at each loss of focus, as the game may not come back. After 100 seconds of play, 30
    // away and 50 more of play, the first loss stores 100 and the second 100 + 50 = 150; the
    // return between them has reset the mark, so the 30 are left out.
    void PrepareEnd() {
        const std::int64_t seconds =
            StoredCount(_data, BiSavedKeys::LastSessionTrackedTime) + _mark.SecondsSince();
        _data.SetString(BiSavedKeys::EndSessionEventData, _events.GetEndSessionEvent(seconds));
        _data.SetLong(BiSavedKeys::LastSessionTrackedTime, seconds);
    }

    const BiConfig& _config;
    IDataContainer& _data;
    BiInternalEvents& _events;
    FocusMark _mark;
};

class NewSessionHandler final : public IHandler {
public:
    NewSessionHandler(const Surroundings& around, BiInternalEvents& events)
        : _config(around.config), _data(around.data), _events(events) {
        _data.SetBool(BiSavedKeys::NeedTrackNewSession, true);
        around.focusChanged.Subscribe(&around.owner, [this](bool hasFocus) { OnFocusChanged(hasFocus); });
    }

    bool Can() const override { return _data.GetBool(BiSavedKeys::NeedTrackNewSession, true); }
    void Fire() override {
        _data.SetBool(BiSavedKeys::NeedTrackNewSession, false);
        _events.SendNewSession(_fromBackground);
    }

private:
    void OnFocusChanged(bool hasFocus) {
        _fromBackground = hasFocus && _mark.IsSessionEnd(_config);
        // The flag is only ever raised here. A short absence must not cancel a start that is still
        // waiting to be sent.
        if (_fromBackground) _data.SetBool(BiSavedKeys::NeedTrackNewSession, true);
        _mark.Reset();
    }

    const BiConfig& _config;
    IDataContainer& _data;
    BiInternalEvents& _events;
    FocusMark _mark;
    bool _fromBackground = false;
};

}  // namespace

HandlerContainer::HandlerContainer(const Surroundings& around, BiInternalEvents& internalEvents)
    : _around(around),
      _handlers{std::make_unique<FirstLaunchHandler>(around, internalEvents),
                std::make_unique<EndSessionHandler>(around, internalEvents),
                std::make_unique<NewSessionHandler>(around, internalEvents)} {}

void HandlerContainer::FireEvents(bool hasFocus) {
    if (!hasFocus) return;
    for (const auto& handler : _handlers) {
        if (handler->Can()) handler->Fire();
    }
}

// The handlers subscribe when they are built, this container later. Were it called before them, it
// would read flags that do not yet reflect this return.
void HandlerContainer::SubscribeFocus() {
    _around.focusChanged.Subscribe(&_around.owner, [this](bool hasFocus) { FireEvents(hasFocus); });
}

}  // namespace bi
