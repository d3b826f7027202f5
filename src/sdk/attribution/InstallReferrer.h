#pragma once

#include <optional>
#include <string>

#include "engine/async/Completion.h"

namespace sdk {

// The text with which the store led to this install.
class IInstallReferrer {
public:
    static constexpr int Ok = 0;
    static constexpr int Disconnected = -1;

    virtual ~IInstallReferrer() = default;
    // The result is the service's response code.
    virtual engine::Completion<int> StartConnection() = 0;
    // Returns nothing unless the connection is established.
    virtual std::optional<std::string> GetInstallReferrer() const = 0;
};

}  // namespace sdk
