/*
 * Shows a mark while a stored flag is set. A click only clears the flag; the mark then follows
 * through the Changed event.
 */
#include "meta/main/RankInfoButton.h"

#include "data/storage/GenericStorage.h"

namespace meta {

void RankInfoButton::ConstructMark(data::IDatabase& database) {
    _rankInfoIconEnable = &database.Get<data::GenericStorage>().RankInfoIconEnable;
}

void RankInfoButton::WhenEnabled() {
    OpenDialogButton::WhenEnabled();
    UpdateMark();
    // Changes made while the button was disabled went unheard, hence the UpdateMark before this.
    _rankInfoIconEnable->Changed.Subscribe(this, [this](bool, bool) { UpdateMark(); });
}

void RankInfoButton::WhenDisabled() {
    _rankInfoIconEnable->Changed.Unsubscribe(this);
}

void RankInfoButton::UpdateMark() {
    _containerObject->SetActive(_isContainerVisible && *_rankInfoIconEnable);
}

void RankInfoButton::OnClick() {
    OpenDialogButton::OnClick();
    _rankInfoIconEnable->SetValue(false);
}

}  // namespace meta
