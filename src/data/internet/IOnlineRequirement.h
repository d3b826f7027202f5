#pragma once

namespace data {

// Tells whether the game requires the internet. A flow that must run offline turns the requirement off
// meanwhile.
class IOnlineRequirement {
public:
    virtual ~IOnlineRequirement() = default;
    virtual bool IsRequired() const = 0;  // the settings want it and it is enabled
    virtual bool IsEnabled() const = 0;
    virtual void Enable() = 0;
    virtual void Disable() = 0;
};

}  // namespace data
