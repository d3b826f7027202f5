/*
 * Declares the object that owns the whole pipeline, in two stages. The logger, the data, the
 * config and the focus event exist from construction, which lets the setters work early; the parts
 * that build and send documents come with Init. The order of the members matters, because later
 * ones refer to earlier ones and are destroyed before them.
 */
#pragma once

#include <atomic>
#include <memory>

#include "core/lifecycle/AppListeners.h"
#include "engine/base/Event.h"
#include "services/analytics/pipeline/BiEvents.h"
#include "services/analytics/pipeline/IBiAnalytics.h"
#include "services/analytics/pipeline/Surroundings.h"
#include "services/analytics/pipeline/settings/BiConfigService.h"
#include "services/analytics/pipeline/store/InternalDataContainer.h"

namespace core {
class IMainThreadDispatcher;
}

namespace bi {

// Puts the pipeline together. An event passes the filter (settings/), becomes a document (document/) and is
// posted (sending/); what cannot be delivered waits in files (queue/). Sessions are counted in sessions/.
class BiAnalytics final : public IBiAnalytics,
                          public core::IAppFocusListener,
                          public core::IAppQuitListener,
                          public engine::Owner {
public:
    BiAnalytics(const BiSettings& settings, engine::Preferences& preferences, const engine::RunFolder& folder,
                engine::HttpClient& http, const sdk::IDevice& device, const sdk::DeviceFacts& deviceFacts,
                core::IMainThreadDispatcher& mainThread);
    ~BiAnalytics() override;

    BiEvents* Events() override { return _isInit ? &_events : nullptr; }
    IBiAnalytics& Init(std::vector<IProperty*> userProperties, const std::string& appsflyerId) override;
    IBiAnalytics& SetConfig(const std::string& json) override;
    IBiAnalytics& SetAppmetricaId(const std::string& id) override;
    IBiAnalytics& SetIsTest(bool isTest) override;
    IBiAnalytics& SetAbTestGroup(const std::string& group) override;
    IBiAnalytics& SetLogFunc(LogFunc log) override;
    IBiAnalytics& SetExceptionFunc(ExceptionFunc log) override;
    void SendEvent(std::string eventName, engine::Json eventData = {}) override;
    std::function<std::string()> ActivateEventValidationFunc(bool isActive) override;
    void ListenInitializeOrFire(std::function<void()> action) override;

    void OnAppFocus(bool hasFocus) override;
    void OnAppQuit() override { OnAppFocus(false); }

private:
    // Defined in the source file, which keeps the headers of the parts out of this one.
    struct Running;  // what exists only after `Init`

    core::IMainThreadDispatcher& _mainThread;
    FuncInternalLogger _logger;
    InternalDataContainer _dataContainer;
    BiConfigService _configService;
    engine::Event<bool> _focusChanged;
    // Refers to the members above it, so it must stay below them.
    Surroundings _surroundings;
    BiEvents _events{*this};
    // Null until Init. Declared after everything its parts refer to, so it is destroyed first.
    std::unique_ptr<Running> _running;
    // Filled only before Init, which runs the actions in the order of their arrival and empties
    // the list.
    std::vector<std::function<void()>> _afterInitActions;
    // Atomic because SendEvent reads it on the caller's thread, whichever that is.
    std::atomic<bool> _isInit = false;
    // Starts as true, so the first loss of focus after Init is raised even if no gain came before
    // it.
    bool _hasFocus = true;
};

}  // namespace bi
