/*
 * Ties each setting to its key and to the value it has while nothing is stored.
 */
#include "data/storage/SettingsStorage.h"

namespace data {

SettingsStorage::SettingsStorage(IStorage& storage)
    : Language(storage, "language_db"),
      Theme(storage, "theme_db"),
      Sound(storage, "sound_db", true),
      Music(storage, "music_db", true),
      Vibration(storage, "vibration_db", true),
      IndexFontSize(storage, "index_font_size_db", 1),
      ShowNumbersCount(storage, "visible_numbers_in_input_panel_db"),
      BannerOffsetEnabled(storage, "banner_offset_enabled_db"),
      BannerOffset(storage, "banner_offset_db", -1),
      CalculateDPIFromModule(storage, "is_calculate_dpi_from_module_db", true) {
    // This key has two underscores before "db", so the value of BannerOffset is not touched.
    storage.DeleteKey("banner_offset__db");
}

}  // namespace data
