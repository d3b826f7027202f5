/*
 * Fills the small parts of a track and the message below with what the caller passes in. Several
 * parts choose between two looks by whether the competitor is the player. The final points also
 * keep state: the first Show remembers where the view waits, and Hide stops the slide and puts it
 * back there.
 */
#include "features/events/competitions/screen/TrackParts.h"

#include "engine/base/Numbers.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "social/profile/AvatarView.h"
#include "ui/themes/ThemeComponents.h"

namespace events {

void PlayerDependentIcon::SetIsPlayer(bool isPlayer) const {
    if (!_image) return;
    const auto& sprite = isPlayer ? _player : _others;
    // A missing sprite switches the image off, and a later call with a sprite switches it on
    // again.
    _image->SetEnabled(sprite != nullptr);
    _image->SetSprite(sprite);
}

void AvatarTrackView::SetAvatar(const social::Avatar& avatar, const social::Skin& skin, bool isPlayer) {
    _avatar->SetAvatar(avatar);
    _avatar->SetSkin(skin);
    _border.SetIsPlayer(isPlayer);
    _underlay.SetIsPlayer(isPlayer);
}

void NameView::SetName(const std::string& name, bool isPlayer) {
    _text->SetText(isPlayer ? _playerName.Value() : name);
    _color->UpdatePlace(isPlayer ? _playerPlace : _othersPlace);
}

void Medal::SetPlace(int place) {
    _place = place;
    _view->SetPlace(place);
}

void FinalPointsView::Hide() {
    engine::KillTweens(&GetNode());
    GetNode().SetActive(false);
    _text->SetText("");
    if (_startPosition) GetNode().SetAnchoredPosition(*_startPosition);
}

void FinalPointsView::Show(int maxPoints, int points, double duration, double delay, int place) {
    // Taken once, because after a slide the node no longer stands where it waits. Each way is
    // measured from here, so repeated calls don't add up.
    if (!_startPosition) _startPosition = GetNode().AnchoredPosition();
    GetNode().SetActive(true);
    _text->SetText(_format.GetFormatted({engine::ToStringWithDivision(points)}));
    MoveTo(GetNode(), *_startPosition + Way(maxPoints, points, place), duration).SetDelay(delay);
}

engine::Vector2 FinalPointsView::Way(int, int, int) const {
    return {-GetNode().Size().x, 0};
}

// With three texts, place 2 takes the second, while places 0 and 7 take the third. The list must
// not be empty, or at() throws.
std::string PlaceText(const std::vector<ui::LocalizedString>& places, int place) {
    const std::size_t number =
        place >= 1 && place <= std::ssize(places) ? static_cast<std::size_t>(place) : places.size();
    return places.at(number - 1).GetFormatted({place});
}

void MessageView::SetState(bool isActive, int place) {
    // A negative place counts as no result and shows the default message, as a running competition
    // does. Place 3 still gets the win message, place 4 the lost one.
    if (isActive || place < 0) return _text->SetText(_defaultMessage.Value());
    _text->SetText((place < 4 ? _winMessage : _lostMessage).GetFormatted({PlaceText(_places, place)}));
}

}  // namespace events
