/*
 * Counts leaving a battle while offline as a surrender: the exit button reports it to analytics,
 * then runs the optional Exit callback.
 */
#include "features/battle/views/ConnectionLostDialog.h"

#include "features/battle/BattleAnalytics.h"
#include "ui/kit/buttons/BaseButton.h"

namespace battle {

void ConnectionLostDialog::OnWillShow() {
    OfflineDialog::OnWillShow();
    _exitButton->OnClickEvent.Subscribe(Showing(), [this] { OnExitClicked(); });
}

void ConnectionLostDialog::OnExitClicked() {
    _analytics->GetEvent<BattleNoInternetEvent>().Surrender();
    if (Data().Exit) Data().Exit();
}

}  // namespace battle
