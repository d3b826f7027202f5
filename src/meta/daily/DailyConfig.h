/*
 * Holds the look of the calendar as data: the medal pictures of the months and the theme places
 * and fonts of a day. Fields names the members for loading, and the getters choose among them by
 * the state of a day or the number of a month. Nothing here changes the values after that.
 */
#pragma once

#include <map>
#include <memory>
#include <vector>

#include "engine/base/Owner.h"
#include "ui/themes/ThemePlace.h"

namespace engine {
// The declaration is enough for this header, since a shared_ptr may point to an incomplete type.
class Sprite;
}

namespace daily {

// The colours and fonts of a day in the calendar.
class SelectDaySetting {
public:
    // Each quoted name ties a member to its entry in the data, so renaming one means changing the
    // other too.
    static void Fields(auto& f) {
        f("_selectBackgroundThemeKey", &SelectDaySetting::_selectBackgroundThemeKey);
        f("_selectTextThemeKey", &SelectDaySetting::_selectTextThemeKey);
        f("_startedLeftBackgroundThemeKey", &SelectDaySetting::_startedLeftBackgroundThemeKey);
        f("_startedRightBackgroundThemeKey", &SelectDaySetting::_startedRightBackgroundThemeKey);
        f("_foregroundThemeKey", &SelectDaySetting::_foregroundThemeKey);
        f("_textAvailableThemeKey", &SelectDaySetting::_textAvailableThemeKey);
        f("_textUnavailableThemeKey", &SelectDaySetting::_textUnavailableThemeKey);
        f("_dayFontAssets", &SelectDaySetting::_dayFontAssets);
    }

    // An empty theme place leaves the graphic's colour unchanged.
    ui::ThemePlace GetBackgroundThemeKey(bool isComplete, bool isSelect, bool isStarted) const {
        // Completion outranks the other states, and selection outranks a started level: a day that
        // is both selected and started gets the selected background.
        if (isComplete || (!isSelect && !isStarted)) return {};
        return isSelect ? _selectBackgroundThemeKey : _startedLeftBackgroundThemeKey;
    }
    // The order is the same as for the background, but a day in no special state still gets a
    // colour, which depends on whether it can be played.
    ui::ThemePlace GetTextThemeKey(bool isComplete, bool isSelect, bool isAvailableInMonth) const {
        if (isComplete) return {};
        if (isSelect) return _selectTextThemeKey;
        return isAvailableInMonth ? _textAvailableThemeKey : _textUnavailableThemeKey;
    }
    const ui::ThemePlace& StartedRightBackgroundThemeKey() const { return _startedRightBackgroundThemeKey; }
    const ui::ThemePlace& ForegroundThemeKey() const { return _foregroundThemeKey; }
    // Both keys, false and true, must be in the data, because at throws for a missing one.
    const std::string& DayFontAssets(bool isSelect) const { return _dayFontAssets.at(isSelect); }

private:
    ui::ThemePlace _selectBackgroundThemeKey;
    ui::ThemePlace _selectTextThemeKey;
    ui::ThemePlace _startedLeftBackgroundThemeKey;
    ui::ThemePlace _startedRightBackgroundThemeKey;
    ui::ThemePlace _foregroundThemeKey;
    ui::ThemePlace _textAvailableThemeKey;
    ui::ThemePlace _textUnavailableThemeKey;
    std::map<bool, std::string> _dayFontAssets;
};

// How medals and days look: assets/settings/DailyConfig.xml.
class DailyConfig final : public engine::Owner {
public:
    using Picture = std::shared_ptr<const engine::Sprite>;

    static void Fields(auto& f) {
        f("_trophies", &DailyConfig::_trophies);
        f("_selectDaySetting", &DailyConfig::_selectDaySetting);
        f("_disableIconTrophy", &DailyConfig::_disableIconTrophy);
    }

    // Returns the medal of a month from 1 to 12, and none for any other number.
    Picture GetTrophy(int month) const {
        return month >= 1 && month <= std::ssize(_trophies) ? _trophies[month - 1] : nullptr;
    }
    // Returns the theme place of the month's medal while it is not won.
    std::string DisableIconTrophy(int month) const {
        // The number is not checked here, unlike in GetTrophy: a base of "medal" and month 3 give
        // "medal.3".
        return _disableIconTrophy + "." + std::to_string(month);
    }
    // The namespace is needed in the type, because inside this class the plain name means the
    // method.
    const daily::SelectDaySetting& SelectDaySetting() const { return _selectDaySetting; }

private:
    std::vector<Picture> _trophies;  // January first
    daily::SelectDaySetting _selectDaySetting;
    std::string _disableIconTrophy;
};

}  // namespace daily
