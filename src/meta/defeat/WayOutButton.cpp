/*
 * Puts the caption, icon and action of a way on the button before switching it on, so that one
 * button can serve different ways.
 */
#include "meta/defeat/WayOutButton.h"

#include "engine/ui/Image.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/themes/StyleSwitch.h"

namespace meta {

void WayOutButton::Show(const Way& way, std::function<void()> action) {
    enum Style { WithIcon, Quiet };
    _label->SetKey(way._key);
    _icon->SetSprite(way._icon);
    _icon->GetNode().SetActive(way._icon != nullptr);
    _styleSwitch->SetStyle(way._icon ? WithIcon : Quiet);
    _action = std::move(action);
    GetNode().SetActive(true);
}

}  // namespace meta
