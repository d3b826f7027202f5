#pragma once

#include <map>
#include <memory>
#include <string>

#include "engine/base/Owner.h"
#include "features/battle/BattleTrophyType.h"
#include "ui/localization/LocalizedString.h"

namespace engine {
class Sprite;
}

namespace battle {

// The look of one trophy, and what the battle screen says while the player holds it.
struct BattleTrophyStyle {
    static void Fields(auto& f) {
        f("TrophySprite", &BattleTrophyStyle::TrophySprite);
        f("TrophyMask", &BattleTrophyStyle::TrophyMask);
        f("TextTag", &BattleTrophyStyle::TextTag);
        f("TextEndTag", &BattleTrophyStyle::TextEndTag);
        f("DefaultText", &BattleTrophyStyle::DefaultText);
        f("NewRecordText", &BattleTrophyStyle::_newRecordText);
        f("CurrentRecordText", &BattleTrophyStyle::_currentRecordText);
    }

    const ui::LocalizedString& NewRecordText() const { return OrDefault(_newRecordText); }
    const ui::LocalizedString& CurrentRecordText() const { return OrDefault(_currentRecordText); }

    std::shared_ptr<const engine::Sprite> TrophySprite;
    std::shared_ptr<const engine::Sprite> TrophyMask;  // the shape of its shine
    // The texts have these two as {0} and {1}, and a count of wins as {2}.
    std::string TextTag;
    std::string TextEndTag;
    ui::LocalizedString DefaultText;

private:
    const ui::LocalizedString& OrDefault(const ui::LocalizedString& text) const {
        return text.Key().empty() ? DefaultText : text;
    }

    ui::LocalizedString _newRecordText;
    ui::LocalizedString _currentRecordText;
};

// The looks of all battle trophies: assets/settings/BattleTrophyStyleConfig.xml.
class BattleTrophyStyleConfig final : public engine::Owner {
public:
    static void Fields(auto& f) { f("BattleTrophyConfigs", &BattleTrophyStyleConfig::BattleTrophyConfigs); }

    const BattleTrophyStyle& operator[](BattleTrophyType trophy) const {
        return BattleTrophyConfigs.at(trophy);
    }

    std::map<BattleTrophyType, BattleTrophyStyle> BattleTrophyConfigs;
};

}  // namespace battle
