#pragma once

#include <stdexcept>
#include <string>

#include "sdk/simulation/Answer.h"

namespace sdk {

// Thrown when an outside service refused or failed, with a code of its own.
class ServiceError : public std::runtime_error {
public:
    ServiceError(int code, const std::string& message) : std::runtime_error(message), _code(code) {}
    int Code() const { return _code; }

    // Throws if the answer is an error. Services without error types of their own use this.
    static void ThrowIf(const Answer& answer) {
        if (answer.Error() != 0) throw ServiceError(answer.Error(), answer.Message());
    }

private:
    int _code;
};

}  // namespace sdk
