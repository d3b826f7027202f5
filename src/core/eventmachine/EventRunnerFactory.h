#pragma once

#include <functional>
#include <vector>

#include "core/eventmachine/IEventRunner.h"
#include "engine/container/Container.h"

namespace core {

// Knows which runner belongs to which class of events.
class IEventRunnerFactory {
public:
    using Runner = engine::Owned<IEventRunner>;

    virtual ~IEventRunnerFactory() = default;
    // Throws when nothing is registered for the event's class or one of its bases.
    virtual Runner CreateFor(const std::shared_ptr<IEvent>& event) const = 0;

    // Replaces an earlier creator for this class.
    template <class T>
    void RegisterRunner(std::function<Runner(std::shared_ptr<T>)> create) {
        Register(EventClass::Of<T>(), [create = std::move(create)](const std::shared_ptr<IEvent>& event) {
            return create ? create(std::dynamic_pointer_cast<T>(event)) : nullptr;
        });
    }
    // The runner's constructor takes a `std::shared_ptr<T>` and then the services it needs.
    template <class T, class RunnerClass>
    void RegisterRunner(engine::Container& container) {
        RegisterRunner<T>([&container](std::shared_ptr<T> event) -> Runner {
            return container.Create<RunnerClass>(std::move(event));
        });
    }

protected:
    using Creator = std::function<Runner(const std::shared_ptr<IEvent>&)>;
    virtual void Register(EventClass type, Creator create) = 0;
};

// A timed event whose very class is not registered gets a plain `TimedEventRunner`.
class EventRunnerFactory final : public IEventRunnerFactory {
public:
    EventRunnerFactory();
    Runner CreateFor(const std::shared_ptr<IEvent>& event) const override;

private:
    struct Registration {
        EventClass type;
        Creator create;
    };

    void Register(EventClass type, Creator create) override;

    std::vector<Registration> _registrations;
};

}  // namespace core
