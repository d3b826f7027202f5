#pragma once

#include <memory>

#include "model/LevelInfo.h"
#include "services/ads/AdWatcher.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedString.h"

namespace core {
class ITimer;
class TimerView;
}  // namespace core
namespace engine {
class Image;
class Sprite;
}  // namespace engine
namespace ui {
class LocalizedLabel;
class StyleSwitch;
}  // namespace ui

namespace levelsets {

// The one button of a set's screen: it continues a level, starts a free one, or starts one after a video.
class PlayButton final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_button", &PlayButton::_button);
        f("_styleSwitch", &PlayButton::_styleSwitch);
        f("_mainText", &PlayButton::_mainText);
        f("_bottomText", &PlayButton::_bottomText);
        f("_icon", &PlayButton::_icon);
        f("_timerView", &PlayButton::_timerView);
        f("_timerBadge", &PlayButton::_timerBadge);
        f("_continueText", &PlayButton::_continueText);
        f("_playText", &PlayButton::_playText);
        f("_adsText", &PlayButton::_adsText);
        f("_adsEnabledSprite", &PlayButton::_adsEnabledSprite);
        f("_adsDisabledSprite", &PlayButton::_adsDisabledSprite);
        f.Inject(&PlayButton::_adWatcherFactory);
    }

    // This is raised once the player has paid what the level costs, if anything.
    engine::Event<model::LevelPrice> Clicked;

    // After `Enable` the button is blank until one of the three offers is chosen.
    void Enable();
    void Continue(std::int64_t time);
    void Play();
    // The timer runs until levels are free again.
    void PlayWithAds(std::shared_ptr<core::ITimer> timer, std::string_view placement);
    void Disable();

private:
    void OnAdAvailabilityChanged(bool isAvailable);
    void OnClick();

    engine::Ref<ui::BaseButton> _button;
    engine::Ref<ui::StyleSwitch> _styleSwitch;  // 1: there is no video
    engine::Ref<ui::LocalizedLabel> _mainText;
    engine::Ref<ui::LocalizedLabel> _bottomText;
    engine::Ref<engine::Image> _icon;
    engine::Ref<core::TimerView> _timerView;
    engine::Ref<engine::Node> _timerBadge;
    ui::LocalizedString _continueText;
    ui::LocalizedString _playText;
    ui::LocalizedString _adsText;
    std::shared_ptr<const engine::Sprite> _adsEnabledSprite;
    std::shared_ptr<const engine::Sprite> _adsDisabledSprite;
    ads::AdWatcherFactory* _adWatcherFactory = nullptr;
    engine::Owned<ads::AdWatcher> _adWatcher;
};

}  // namespace levelsets
