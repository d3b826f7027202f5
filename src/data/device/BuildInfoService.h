#pragma once

#include <string>

namespace sdk {
struct DeviceFacts;
}

namespace data {

// Tells which build this is and where the player got it.
class BuildInfoService final {
public:
    explicit BuildInfoService(const sdk::DeviceFacts& device) : _device(device) {}

    const std::string& GetVersionName() const;
    int GetVersionCode() const;
    std::string GetInstallingPackageName() const;  // "undefined" when it did not come from a store
    bool IsValidInstallPackageName() const { return IsValidInstallPackageName(GetInstallingPackageName()); }
    static bool IsValidInstallPackageName(const std::string& name) { return name == "com.android.vending"; }

private:
    const sdk::DeviceFacts& _device;
};

}  // namespace data
