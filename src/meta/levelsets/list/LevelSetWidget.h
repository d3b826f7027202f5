/*
 * Declares the card that represents a set on screen. The owner calls Init with a set and listens
 * to Clicked, or calls SetCompleted alone for a card that is only shown. The card's parts come
 * from its template through Fields, and the booster and theme services are injected.
 */
#pragma once

#include <memory>

#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedString.h"
#include "ui/themes/ThemePlace.h"

namespace engine {
class Image;
class Label;
class Sprite;
}  // namespace engine
namespace game {
class IBoosterController;
}
namespace ui {
class IThemesManager;
}

namespace levelsets {

class ILevelSet;
struct LevelSetSettings;

// The card of a set. Its name, picture and colours are in the set's own template.
class LevelSetWidget final : public engine::Component {
public:
    // Parts, texts and the theme are listed by name, while the two services go through Inject. A
    // new field of either kind has to be added here as well as below.
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_button", &LevelSetWidget::_button);
        f("_playButton", &LevelSetWidget::_playButton);
        f("_notification", &LevelSetWidget::_notification);
        f("_statusText", &LevelSetWidget::_statusText);
        f("_statusIcon", &LevelSetWidget::_statusIcon);
        f("_completedIcon", &LevelSetWidget::_completedIcon);
        f("_boostedPointsTheme", &LevelSetWidget::_boostedPointsTheme);
        f("_completedText", &LevelSetWidget::_completedText);
        f("_rewardPointsText", &LevelSetWidget::_rewardPointsText);
        f.Inject(&LevelSetWidget::_boosterController, &LevelSetWidget::_themes);
    }

    // Passes on the set that Init was given, so one listener can serve many cards. It is not
    // raised for a set that was disabled or completed at the time of Init.
    engine::Event<ILevelSet&> Clicked;

    // The click handler keeps a reference to the set, so the set must live at least as long as the
    // card can be pressed. The state is read once here, and later changes of the set do not show
    // by themselves.
    void Init(ILevelSet& set);
    // A completed card cannot be pressed.
    void SetCompleted();

private:
    void SetUnlocked(const LevelSetSettings& settings, bool isNew);
    // The text is made from the booster of this moment, so a booster that starts or ends later
    // does not alter a card already filled.
    void SetPointsText(const LevelSetSettings& settings);

    engine::Ref<ui::BaseButton> _button;
    engine::Ref<engine::Node> _playButton;
    engine::Ref<engine::Node> _notification;
    engine::Ref<engine::Label> _statusText;
    engine::Ref<engine::Image> _statusIcon;
    std::shared_ptr<const engine::Sprite> _completedIcon;
    ui::ThemePlace _boostedPointsTheme;
    ui::LocalizedString _completedText;
    ui::LocalizedString _rewardPointsText;  // an opening tag, the points, a closing tag
    // Both services are null until they are injected and are not owned. SetPointsText uses them
    // unchecked, so Init must wait for the injection.
    game::IBoosterController* _boosterController = nullptr;
    ui::IThemesManager* _themes = nullptr;
};

}  // namespace levelsets
