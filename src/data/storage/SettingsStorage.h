#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/ValueData.h"

namespace data {

// The player's settings.
class SettingsStorage final : public ISaveSource {
public:
    explicit SettingsStorage(IStorage& storage);

    ValueData<std::string> Language;  // empty: that of the system
    ValueData<std::string> Theme;
    ValueData<bool> Sound;
    ValueData<bool> Music;
    ValueData<bool> Vibration;
    ValueData<int> IndexFontSize;  // of the board
    ValueData<bool>
        ShowNumbersCount;  // how many of each digit remain; its default comes from the remote settings
    // When stored, these replace the remote offset below the game's panel, in units that do not depend on the
    // screen's density.
    ValueData<bool> BannerOffsetEnabled;
    ValueData<int> BannerOffset;
    ValueData<bool> CalculateDPIFromModule;
};

}  // namespace data
