#pragma once

#include <map>
#include <memory>

#include "engine/scene/Component.h"
#include "engine/ui/Image.h"
#include "ui/localization/Language.h"

namespace ui {

class ILocalization;

// The game's name, drawn in the script of each language.
class GameBrandConfig final : public engine::Owner {
public:
    static void Fields(auto& f) { f("_brandIcons", &GameBrandConfig::_brandIcons); }

    // A language without its own drawing gets the English one.
    std::shared_ptr<const engine::Sprite> GetBrandIcon(Language language) const;

private:
    std::map<Language, std::shared_ptr<const engine::Sprite>> _brandIcons;
};

// Shows the game's name in the player's language.
class GameBrandView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_config", &GameBrandView::_config);
        f("_brandIcon", &GameBrandView::_brandIcon);
        f.Inject(&GameBrandView::_localization);
    }

    void UpdateBrandIcon();

private:
    void WhenEnabled() override { UpdateBrandIcon(); }

    engine::Ref<GameBrandConfig> _config;
    engine::Ref<engine::Image> _brandIcon;
    ILocalization* _localization = nullptr;
};

}  // namespace ui
