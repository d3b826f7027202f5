/*
 * Registers the views of the account deletion and binds its steps and controller, so that the
 * controller receives the steps as a list of IAccountDeletionStep.
 */
#include "social/account/deletion/AccountDeletionInstaller.h"

#include "social/account/deletion/AccountDeletionController.h"
#include "social/account/deletion/AccountDeletionSteps.h"
#include "social/account/deletion/AccountDeletionViews.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/inputs/InputField.h"
#include "ui/localization/LocalizedLabel.h"

namespace social {

void AccountDeletionInstaller::InstallBindings(engine::Container& container) {
    engine::EnterClass<DeleteAccountButton>();
    ui::EnterActivity<AccountDeletedDialog>();
    ui::EnterActivity<DeleteAccountConfirmationDialog>();

    // Also bound as a listener to the loaded app, through which it takes up a deletion that an
    // earlier run left undecided.
    container.Bind<FirestoreAccountDeletionStep>().As<IAccountDeletionStep, core::IAppLoadedListener>();
    container.Bind<AuthenticationAccountDeletionStep>().As<IAccountDeletionStep>();
    container.Bind<ClearPreferencesAccountDeletionStep>().As<IAccountDeletionStep>();
    container.Bind<ClearLocalFilesAccountDeletionStep>().As<IAccountDeletionStep>();
    container.Bind<AccountDeletionController>().As<IAccountDeletion>();
}

}  // namespace social
