#pragma once

#include <optional>

#include "engine/async/Task.h"
#include "ui/kit/MedalView.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedString.h"
#include "ui/themes/ThemePlace.h"

namespace engine {
class Image;
class Label;
class Sprite;
}  // namespace engine
namespace social {
struct Avatar;
class AvatarView;
struct Skin;
}  // namespace social
namespace ui {
class ThemeBaseComponent;
}

namespace events {

// An image with one picture for the player and another for the others. Without a picture it is switched off.
struct PlayerDependentIcon {
    engine::Ref<engine::Image> _image;
    std::shared_ptr<const engine::Sprite> _player;
    std::shared_ptr<const engine::Sprite> _others;

    static void Fields(auto& f) {
        f("_image", &PlayerDependentIcon::_image);
        f("_player", &PlayerDependentIcon::_player);
        f("_others", &PlayerDependentIcon::_others);
    }
    void SetIsPlayer(bool isPlayer) const;
};

// The face at the start of a track. What lies around and below it is optional.
class AvatarTrackView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_avatar", &AvatarTrackView::_avatar);
        f("_border", &AvatarTrackView::_border);
        f("_underlay", &AvatarTrackView::_underlay);
    }

    void SetAvatar(const social::Avatar& avatar, const social::Skin& skin, bool isPlayer);

private:
    engine::Ref<social::AvatarView> _avatar;
    PlayerDependentIcon _border;
    PlayerDependentIcon _underlay;
};

// Shows a competitor's name, and "You" for the player.
class NameView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_text", &NameView::_text);
        f("_playerName", &NameView::_playerName);
        f("_color", &NameView::_color);
        f("_playerPlace", &NameView::_playerPlace);
        f("_othersPlace", &NameView::_othersPlace);
    }

    void SetName(const std::string& name, bool isPlayer);

private:
    engine::Ref<engine::Label> _text;
    ui::LocalizedString _playerName;
    engine::Ref<ui::ThemeBaseComponent> _color;
    ui::ThemePlace _playerPlace;
    ui::ThemePlace _othersPlace;
};

// A medal on a track. A tap on it asks for the prize of its place.
class Medal final : public ui::BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_view", &Medal::_view);
    }

    engine::Event<Medal&> MedalClicked;

    int Place() const { return _place; }
    void SetPlace(int place);
    void OnClick() override { MedalClicked.RaiseAll(*this); }

private:
    engine::Ref<ui::MedalView> _view;
    int _place = 0;
};

// The points with which a competitor has finished. They slide in from the end of his track.
class FinalPointsView : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_text", &FinalPointsView::_text);
        f("_format", &FinalPointsView::_format);
    }

    void Hide();
    void Show(int maxPoints, int points, double duration, double delay, int place);

protected:
    // Returns the offset from where the view waits to where it rests.
    virtual engine::Vector2 Way(int maxPoints, int points, int place) const;

private:
    engine::Ref<engine::Label> _text;
    ui::LocalizedString _format;
    std::optional<engine::Vector2> _startPosition;
};

// Returns "2nd place". A place outside the list takes its last text.
std::string PlaceText(const std::vector<ui::LocalizedString>& places, int place);

// Tells the player below the tracks what to do, and in the end how he did.
class MessageView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_text", &MessageView::_text);
        f("_places", &MessageView::_places);
        f("_winMessage", &MessageView::_winMessage);
        f("_lostMessage", &MessageView::_lostMessage);
        f("_defaultMessage", &MessageView::_defaultMessage);
    }

    void SetState(bool isActive, int place);

private:
    engine::Ref<engine::Label> _text;
    std::vector<ui::LocalizedString> _places;
    ui::LocalizedString _winMessage;
    ui::LocalizedString _lostMessage;
    ui::LocalizedString _defaultMessage;
};

}  // namespace events
