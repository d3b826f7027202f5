#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "ui/localization/LocalizedString.h"
#include "ui/themes/ThemePlace.h"

namespace engine {
class Label;
}
namespace ui {
class IThemesManager;
}

namespace events {

// Names a trophy in the colour of its metal. The view lists both, from the first place on.
class CompetitionRewardTrophyName final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_text", &CompetitionRewardTrophyName::_text);
        f("_names", &CompetitionRewardTrophyName::_names);
        f("_colors", &CompetitionRewardTrophyName::_colors);
        f.Inject(&CompetitionRewardTrophyName::_themes);
    }

    // A place outside the lists takes their last entry.
    void Setup(int place);

private:
    engine::Ref<engine::Label> _text;
    std::vector<ui::LocalizedString> _names;
    std::vector<ui::ThemePlace> _colors;
    ui::IThemesManager* _themes = nullptr;
};

}  // namespace events
