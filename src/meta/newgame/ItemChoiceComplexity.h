/*
 * Declares a difficulty button that its panel sets up in two steps: first the difficulty with its
 * texts, when the button is created, then the callback, whenever the dialog receives its data. The
 * points are refreshed each time the panel is enabled, since the booster and the config may have
 * changed in between.
 */
#pragma once

#include <functional>

#include "model/ComplexityType.h"
#include "ui/kit/buttons/BaseButton.h"

namespace data {
class DifficultySettings;
template <class T>
class IConfigProvider;
class ILevelInfosManager;
}  // namespace data
namespace game {
class IBoosterController;
}
namespace ui {
class IDialogsManager;
struct ItemComplexitySettings;
class LocalizedLabel;
class StyleSwitch;
}  // namespace ui

namespace meta {

class LevelConfirmationSettings;

// A difficulty with what a won level of it is worth. A tap makes the next level.
class ItemChoiceComplexity final : public ui::BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_nameText", &ItemChoiceComplexity::_nameText);
        f("_level", &ItemChoiceComplexity::_level);
        f("_pointsText", &ItemChoiceComplexity::_pointsText);
        f("_pointsStyle", &ItemChoiceComplexity::_pointsStyle);
        f.Inject(&ItemChoiceComplexity::_levelInfosManager, &ItemChoiceComplexity::_difficultySettings,
                 &ItemChoiceComplexity::_confirmationSettings, &ItemChoiceComplexity::_boosterController,
                 &ItemChoiceComplexity::_dialogsManager);
    }

    void ReInit(model::ComplexityType complexityType, const ui::ItemComplexitySettings& settings);
    // Replaces the callback for later taps; an empty one is allowed and skipped. A confirmation
    // that is already open keeps the old one.
    void ReInit(std::function<void()> levelMade) { _levelMade = std::move(levelMade); }
    // Needs the difficulty from the first ReInit, or it would show the points of the default
    // value.
    void UpdateState();

    void OnClick() override;

private:
    engine::Ref<ui::LocalizedLabel> _nameText;
    engine::Ref<ui::StyleSwitch> _level;  // a style for each difficulty
    engine::Ref<ui::LocalizedLabel> _pointsText;
    engine::Ref<ui::StyleSwitch> _pointsStyle;  // 1: more than usual
    model::ComplexityType _complexityType{};
    // Copied into the closure of each tap, so the copy can outlive this button.
    std::function<void()> _levelMade;

    data::ILevelInfosManager* _levelInfosManager = nullptr;
    data::IConfigProvider<data::DifficultySettings>* _difficultySettings = nullptr;
    data::IConfigProvider<LevelConfirmationSettings>* _confirmationSettings = nullptr;
    game::IBoosterController* _boosterController = nullptr;
    ui::IDialogsManager* _dialogsManager = nullptr;
};

}  // namespace meta
