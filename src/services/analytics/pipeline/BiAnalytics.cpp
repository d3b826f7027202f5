/*
 * Starts the analytics pipeline and takes in the events, settings and changes of focus meant for
 * it. Settings go straight to the data container, the config service or the logger, so they can be
 * given before or after Init. Init builds the working parts in Running once; until then events are
 * dropped and actions wait in a list. From then on SendEvent brings an event to the main thread
 * and hands it to the request service, and OnAppFocus raises the focus event for its subscribers.
 */
#include "services/analytics/pipeline/BiAnalytics.h"

#include "core/lifecycle/MainThreadDispatcher.h"
#include "data/device/BuildInfoService.h"
#include "services/analytics/pipeline/document/SystemProperties.h"
#include "services/analytics/pipeline/sending/RequestService.h"
#include "services/analytics/pipeline/sessions/HandlerContainer.h"
#include "services/analytics/pipeline/validation/EventsReceiveAndSendValidator.h"

namespace bi {

using namespace engine;

// The members hear of a change of focus in this order: a session has its new number before it is announced.
struct BiAnalytics::Running {
    // Members are constructed in the order of their declaration, and later ones are given
    // references to earlier ones. The documents keep plain pointers to the objects that
    // systemProperties owns, so that member must stay first.
    Running(const Surroundings& around, std::vector<IProperty*> userProperties)
        : systemProperties(BuildSystemProperties(around)),
          documents(systemProperties, std::move(userProperties), around.logger),
          validator(around.data, around.logger),
          requestService(around, documents, validator),
          internalEvents(requestService, documents),
          handlers(around, internalEvents) {}

    Properties systemProperties;
    FinalEventFormHandler documents;
    EventsReceiveAndSendValidator validator;
    RequestService requestService;
    BiInternalEvents internalEvents;
    HandlerContainer handlers;
};

// _surroundings binds references to other members and calls Config() on one of them, so the class
// must declare it after them.
BiAnalytics::BiAnalytics(const BiSettings& settings, Preferences& preferences, const RunFolder& folder,
                         HttpClient& http, const sdk::IDevice& device, const sdk::DeviceFacts& deviceFacts,
                         core::IMainThreadDispatcher& mainThread)
    : _mainThread(mainThread),
      _dataContainer(preferences),
      _configService(settings, _dataContainer, _logger),
      _surroundings{.owner = *this,
                    .settings = settings,
                    .config = _configService.Config(),
                    .data = _dataContainer,
                    .logger = _logger,
                    .focusChanged = _focusChanged,
                    .folder = folder,
                    .http = http,
                    .device = device,
                    .deviceFacts = deviceFacts} {}

// Stands here because unique_ptr needs the complete type Running to delete it.
BiAnalytics::~BiAnalytics() = default;

IBiAnalytics& BiAnalytics::Init(std::vector<IProperty*> userProperties, const std::string& appsflyerId) {
    if (_isInit) return *this;
    const data::BuildInfoService buildInfo(_surroundings.deviceFacts);
    // Both values must be stored before Running is built: BuildSystemProperties reads them once,
    // and the documents repeat what it read.
    _dataContainer.SetString(BiSavedKeys::AppsflyerId, appsflyerId);
    _dataContainer.SetBool(BiSavedKeys::IsValidInstall, buildInfo.IsValidInstallPackageName());
    _running = std::make_unique<Running>(_surroundings, std::move(userProperties));
    _running->requestService.Initialize();
    // Set before the waiting actions run: they then get a non-null Events(), their events are not
    // dropped, and an action that registers another one has it run at once.
    _isInit = true;
    _running->handlers.FireEvents(true);
    _running->handlers.SubscribeFocus();
    for (const auto& action : std::exchange(_afterInitActions, {})) action();
    return *this;
}

IBiAnalytics& BiAnalytics::SetConfig(const std::string& json) {
    _configService.SetConfig(json);
    return *this;
}

IBiAnalytics& BiAnalytics::SetAppmetricaId(const std::string& id) {
    // Read again for each document, so an id that arrives after Init shows from the next document
    // on.
    _dataContainer.SetString(BiSavedKeys::AppmetricaId, id);
    return *this;
}

IBiAnalytics& BiAnalytics::SetIsTest(bool isTest) {
    _dataContainer.SetBool(BiSavedKeys::IsTest, isTest);
    return *this;
}

IBiAnalytics& BiAnalytics::SetAbTestGroup(const std::string& group) {
    if (!group.empty()) _dataContainer.SetString(BiSavedKeys::AbTestGroup, group);
    return *this;
}

IBiAnalytics& BiAnalytics::SetLogFunc(LogFunc log) {
    _logger.SetupLog(std::move(log));
    return *this;
}

IBiAnalytics& BiAnalytics::SetExceptionFunc(ExceptionFunc log) {
    _logger.SetupException(std::move(log));
    return *this;
}

void BiAnalytics::SendEvent(std::string eventName, Json eventData) {
    if (!_isInit) return;
    if (FrameLoop::IsMainThread()) {
        _running->requestService.SendEvent(eventName, std::move(eventData));
    } else {
        // The queued call carries its own copies of the name and the data. It enters SendEvent
        // again on the main thread and then takes the first branch.
        _mainThread.Enqueue(std::bind_front(&BiAnalytics::SendEvent, this, eventName, eventData));
    }
}

std::function<std::string()> BiAnalytics::ActivateEventValidationFunc(bool isActive) {
    _dataContainer.SetBool(BiSavedKeys::TestValidatorEnabled, isActive);
    // The function captures this object, so it must not be called after the object is gone. It may
    // be fetched before Init and works once Running exists.
    return [this]() -> std::string {
        if (!_running) return "Cannot get events validation info: BI not initialized.";
        return _running->validator.GetCurrentValidationInfo();
    };
}

void BiAnalytics::ListenInitializeOrFire(std::function<void()> action) {
    if (_isInit) {
        action();
    } else {
        _afterInitActions.push_back(std::move(action));
    }
}

// Quitting counts as a loss of focus. A game that quits from the background has lost it before, and the time
// between must not count as played.
void BiAnalytics::OnAppFocus(bool hasFocus) {
    const bool hadFocus = std::exchange(_hasFocus, hasFocus);
    // Going to the background (true, false) is raised, and quitting from there (false, false) is
    // not. Focus gained twice in a row is raised twice. The state is recorded before Init, too, so
    // the first change after it is compared correctly.
    if (_isInit && (hadFocus || hasFocus)) _focusChanged.RaiseAll(hasFocus);
}

}  // namespace bi
