/*
 * Offers interchangeable ways to end an exception: drop it, log its message, or hand the whole
 * exception to the log. The handlers hold no data, so one constant instance of each can serve all
 * callers.
 */
#pragma once

#include <exception>

#include "engine/base/Log.h"

namespace core {

// Decides what happens to an error that is not thrown any further.
class IExceptionHandler {
public:
    virtual ~IExceptionHandler() = default;
    virtual void Handle(const std::exception& error) const = 0;
};

class IgnoreExceptionHandler final : public IExceptionHandler {
public:
    void Handle(const std::exception&) const override {}
    static const IgnoreExceptionHandler Instance;
};

class LogErrorHandler final : public IExceptionHandler {
public:
    // Passes on only the message, without the type of the error.
    void Handle(const std::exception& error) const override { engine::LogError(error.what()); }
    static const LogErrorHandler Instance;
};

class LogExceptionHandler final : public IExceptionHandler {
public:
    void Handle(const std::exception& error) const override { engine::LogException(error); }
    static const LogExceptionHandler Instance;
};

// The instances are defined out here because a class is incomplete inside its own body. With
// inline, all source files that include this header share one definition.
inline const IgnoreExceptionHandler IgnoreExceptionHandler::Instance;
inline const LogErrorHandler LogErrorHandler::Instance;
inline const LogExceptionHandler LogExceptionHandler::Instance;

}  // namespace core
