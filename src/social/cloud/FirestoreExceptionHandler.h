#pragma once

#include "core/loading/ExceptionHandlers.h"

namespace analytics {
class AnalyticEvents;
}

namespace social {

// Every failure of the cloud ends here: it is logged and, if the cloud gave a code for it, reported.
class FirestoreExceptionHandler final : public core::IExceptionHandler {
public:
    explicit FirestoreExceptionHandler(analytics::AnalyticEvents& analytics) : _analytics(analytics) {}

    void Handle(const std::exception& error) const override;

private:
    analytics::AnalyticEvents& _analytics;
};

}  // namespace social
