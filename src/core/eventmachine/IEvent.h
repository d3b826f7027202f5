#pragma once

#include <memory>
#include <string>
#include <typeinfo>

namespace core {

// `Preparation` waits for the start. `Completed` is over but may still have a result to take; `Ended` leaves
// the machine. The numbers are stored.
enum class EventState { None, Preparation, Active, Completed, Ended };

// Something that goes on for some time, besides the levels. An event is only a record, and its runner moves
// it. Events are shared, so that a dialog can still show one that has left the machine.
class IEvent : public std::enable_shared_from_this<IEvent> {
public:
    virtual ~IEvent() = default;
    virtual const std::string& Name() const = 0;
    virtual EventState State() const = 0;
    // Returns true while the event runs or waits with its result.
    bool HasBegun() const { return State() == EventState::Active || State() == EventState::Completed; }
    virtual void SetState(EventState state) = 0;
    // A dirty event has changed. The machine stores it in this very frame.
    virtual bool IsDirty() const = 0;
    virtual void SetDirty(bool isDirty = true) = 0;

    virtual void Prepare() = 0;
    virtual void Start() = 0;
    virtual void Complete() = 0;
    virtual void End() = 0;
    virtual void Cancel() = 0;
    virtual void Update() = 0;
    virtual void Dispose() = 0;
};

// Marks an event that may be the first one of a new player, who learns from it what events are.
class ITutorialEvent {
public:
    virtual ~ITutorialEvent() = default;
};

// A class of events as a value: `EventClass::Of<PostcardsEvent>()`.
class EventClass {
public:
    template <class T>
    static EventClass Of() {
        return {typeid(T), [](const IEvent& event) { return dynamic_cast<const T*>(&event) != nullptr; }};
    }

    // Events of derived classes count, too.
    bool Includes(const IEvent& event) const { return _includes(event); }
    bool IsExactClassOf(const IEvent& event) const { return *_type == typeid(event); }
    bool operator==(const EventClass& other) const { return *_type == *other._type; }

private:
    EventClass(const std::type_info& type, bool (*includes)(const IEvent&))
        : _type(&type), _includes(includes) {}

    const std::type_info* _type;
    bool (*_includes)(const IEvent&);
};

}  // namespace core
