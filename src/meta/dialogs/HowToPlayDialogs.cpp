/*
 * Registers the three dialogs that explain how to play, and remembers that the daily one has been
 * seen. `Construct` must run before the daily dialog is shown, as it supplies the storage.
 */
#include "meta/dialogs/HowToPlayDialogs.h"

#include "data/storage/IDatabase.h"
#include "engine/ui/Image.h"
#include "features/events/CupsConfig.h"
#include "features/events/competitions/dialogs/HowToPlayCompetitionDialog.h"
#include "meta/daily/DailyStorage.h"
#include "ui/activities/EnterActivity.h"

namespace meta {

void HowToPlayDailyDialog::Construct(data::IDatabase& database) {
    _storage = &database.Get<daily::DailyStorage>();
}

void HowToPlayDailyDialog::OnWillShow() {
    SelfControlledDialog::OnWillShow();
    // Written only while the flag is set, so showing the dialog again changes nothing.
    if (_storage->ShowHowToPlay) _storage->ShowHowToPlay.SetValue(false);
}

void EnterHowToPlayDialogs() {
    ui::EnterActivity<HowToPlaySudokuDialog>();
    ui::EnterActivity<HowToPlayDailyDialog>();
    ui::EnterActivity<events::HowToPlayCompetitionDialog>();
}

}  // namespace meta
