#pragma once

#include <concepts>
#include <memory>
#include <typeindex>
#include <unordered_map>

#include "engine/container/Container.h"
#include "services/analytics/EventData.h"

namespace analytics {

// Base of the classes that build the events of a feature. Their constructors list what they need, with the
// `IAnalyticsManager` for this base.
class AnalyticEvent {
public:
    // This value stands at the end of a branch where only the names count: {"sound": {"on": "undefined"}}.
    static constexpr const char* Undefined = "undefined";

    virtual ~AnalyticEvent() = default;

protected:
    explicit AnalyticEvent(IAnalyticsManager& analyticsManager) : _analyticsManager(analyticsManager) {}

    void Report(EventData event) const { _analyticsManager.Report(event.EndAllGroups()); }
    void Report(const UserPropertyData& property) const { _analyticsManager.Report(property); }

private:
    IAnalyticsManager& _analyticsManager;
};

// The one object of each event class, made at its first use: `events.GetEvent<CurrencyEvent>().Income(…)`.
class AnalyticEvents {
public:
    explicit AnalyticEvents(engine::Container& container) : _container(container) {}

    template <std::derived_from<AnalyticEvent> T>
    T& GetEvent() {
        std::shared_ptr<AnalyticEvent>& event = _caches[typeid(T)];
        if (!event) event = _container.Create<T>();
        return static_cast<T&>(*event);
    }

private:
    engine::Container& _container;
    std::unordered_map<std::type_index, std::shared_ptr<AnalyticEvent>> _caches;
};

}  // namespace analytics
