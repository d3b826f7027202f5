#pragma once

#include <string_view>

namespace sdk {

// What the phone may and can do at this moment.
class IDevice {
public:
    virtual ~IDevice() = default;
    // Returns whether there is a network at all, not whether it leads anywhere. It may be read every frame.
    virtual bool IsNetworkReachable() const = 0;
    // Takes a name such as "android.permission.VIBRATE".
    virtual bool HasPermission(std::string_view permission) const = 0;
};

}  // namespace sdk
