#include "core/utils/TaskExtensions.h"

#include "engine/async/Cancellation.h"

namespace core::detail {

void ReportCaught(const ErrorCallback& onError, bool hasResult) {
    try {
        throw;
    } catch (const engine::CancelledError&) {
        if (hasResult) throw;
    } catch (const std::exception& error) {
        if (onError) onError(error);
    }
}

}  // namespace core::detail
