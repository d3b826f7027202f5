#pragma once

namespace core {

class AppSettingsProvider {
public:
    // Would open the system's settings page, where the player can grant a refused permission. A desktop has
    // none.
    static void OpenAppSettings() {}
};

}  // namespace core
