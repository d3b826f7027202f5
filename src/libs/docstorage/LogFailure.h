#pragma once

#include "services/analytics/pipeline/IInternalLogger.h"

namespace docstorage {

// Runs the action. What it throws goes to the logger and no further.
template <class Action>
void LogFailure(bi::IInternalLogger& logger, const Action& action) {
    try {
        action();
    } catch (const std::exception& error) {
        logger.LogException(error);
    }
}

}  // namespace docstorage
