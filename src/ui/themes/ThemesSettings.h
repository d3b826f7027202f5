/*
 * Reads and writes the theme's name directly in the database's SettingsStorage, without a copy of
 * its own.
 */
#pragma once

#include "data/storage/SettingsStorage.h"
#include "ui/themes/IThemesManager.h"

namespace ui {

// Keeps the theme among the player's settings.
class ThemesSettings final : public IThemeSettings {
public:
    explicit ThemesSettings(data::IDatabase& database)
        : _theme(database.Get<data::SettingsStorage>().Theme) {}

    std::string Theme() const override { return _theme; }
    void SetTheme(const std::string& theme) override { _theme.SetValue(theme); }

private:
    // The storage that holds this value must outlive the object.
    data::ValueData<std::string>& _theme;
};

}  // namespace ui
