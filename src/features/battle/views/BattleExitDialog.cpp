/*
 * Fills the dialog before it shows, and on a click runs the caller's Exit and reports the quit.
 */
#include "features/battle/views/BattleExitDialog.h"

#include "core/audio/IAudioManager.h"
#include "engine/ui/Label.h"
#include "features/battle/BattleAnalytics.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/themes/ColorTags.h"

namespace battle {

void BattleExitDialog::OnWillShow() {
    const ui::ColorTags tags(*_themes, _highlight);
    _message->SetText(_text.GetFormatted({tags.Open, tags.Close}));
    // Subscribed under Showing(), because this method runs again for each showing.
    _exitButton->OnClickEvent.Subscribe(Showing(), [this] { OnExitClicked(); });
    _audio->PlaySound(core::SoundType::PopUpVsLeave);
}

void BattleExitDialog::OnExitClicked() {
    // Exit may be empty, and calling an empty std::function throws.
    if (Data().Exit) Data().Exit();
    _analytics->GetEvent<BattleQuitDialogEvent>().ClickQuit();
}

}  // namespace battle
