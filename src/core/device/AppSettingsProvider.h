#pragma once

namespace core {

class AppSettingsProvider {
public:
    // Where a system has such a page, the player can allow there what was refused before. This one has none.
    static void OpenAppSettings() {}
};

}  // namespace core
