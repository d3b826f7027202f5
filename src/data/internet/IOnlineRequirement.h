#pragma once

namespace data {

// Whether the game may be played online only. What must run without a network turns this off meanwhile.
class IOnlineRequirement {
public:
    virtual ~IOnlineRequirement() = default;
    virtual bool IsRequired() const = 0;  // the settings want it and it is enabled
    virtual bool IsEnabled() const = 0;
    virtual void Enable() = 0;
    virtual void Disable() = 0;
};

}  // namespace data
