#pragma once

#include <optional>

#include "core/eventmachine/IEventMachine.h"
#include "engine/container/Container.h"

namespace core {

class IEventMachineStorage;
class IEventRunnerFactory;
class IEventSerializersProvider;
class IExceptionHandler;
struct SerializedEvent;

// Whatever goes wrong with one event is handed to the exception handler and does not touch the others.
class EventMachine final : public IEventMachine, public engine::IDisposable {
public:
    EventMachine(IEventRunnerFactory& runnerFactory, IEventSerializersProvider& serializers,
                 IEventMachineStorage& storage, const IExceptionHandler& exceptionHandler)
        : _runnerFactory(runnerFactory),
          _serializers(serializers),
          _storage(storage),
          _exceptionHandler(exceptionHandler) {}

    void Init() override;
    void Update() override;
    void Save() override;
    void SaveChanges() override;
    void Dispose() override;

    void AddEvent(const std::shared_ptr<IEvent>& event) override;
    void AddEvents(const EventList& events) override;
    void RemoveEvents(const EventList& events) override;

    std::vector<IEvent*> GetAllEvents() const override;
    std::vector<IEventRunner*> GetAllRunners() const override;

private:
    struct Entry {
        engine::Owned<IEventRunner> runner;
        std::optional<std::string> storedData;  // stands in while the serializer fails
        bool isFailingToSave = false;
    };
    using Entries = std::vector<std::shared_ptr<Entry>>;

    IEventRunner* FindRunner(const std::function<bool(const IEventRunner&)>& test) const override;
    void Load(const SerializedEvent& stored);
    void AddOne(const std::shared_ptr<IEvent>& event, std::optional<std::string> storedData = {});
    void Remove(std::shared_ptr<Entry> entry);
    void Serialize(Entry& entry);
    // Returns false when the step has thrown.
    template <class Step>
    bool Try(const Step& step) const;

    IEventRunnerFactory& _runnerFactory;
    IEventSerializersProvider& _serializers;
    IEventMachineStorage& _storage;
    const IExceptionHandler& _exceptionHandler;

    Entries _entries;
    Entries _spareList;  // keeps its memory from pass to pass
    bool _isLoaded = false;
};

}  // namespace core
