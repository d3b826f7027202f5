/*
 * Makes the profile feature known to the program: first its components and its dialog, then the
 * config asset and the services in the container. The services are bound to the interfaces by
 * which other code asks for them, so a class can be replaced here without touching its users.
 */
#include "social/profile/ProfileInstaller.h"

#include "engine/scene/BindAsset.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "social/profile/AvatarView.h"
#include "social/profile/Profile.h"
#include "social/profile/ProfileConfig.h"
#include "social/profile/ProfileFactory.h"
#include "social/profile/ProfileSnapshotProvider.h"
#include "social/profile/ProfileStorage.h"
#include "social/profile/ProfileValidator.h"
#include "social/profile/dialog/NameErrorView.h"
#include "social/profile/dialog/ProfileDialog.h"
#include "social/profile/names/PlayerNameGenerator.h"
#include "social/profile/names/TextValidator.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/bubbles/TextBubble.h"
#include "ui/kit/buttons/DisableableButton.h"
#include "ui/kit/inputs/InputField.h"

namespace social {

void ProfileInstaller::InstallBindings(engine::Container& container) {
    engine::EnterClass<AvatarView>();
    engine::EnterClass<AvatarViewWithBorder>();
    engine::EnterClass<AvatarViewController>();
    engine::EnterClass<AvatarSelection>();
    engine::EnterClass<SkinSelection>();
    engine::EnterClass<NameErrorView>();
    ui::EnterActivity<ProfileDialog>();

    engine::BindAsset<ProfileConfig>(container, "settings/ProfileConfig");
    // The profile and the factory take this storage from the database by its type.
    container.Bind<ProfileStorage>().As<data::ISaveSource>();
    container.Bind<TextValidator>();
    container.Bind<ProfileFactory>().As<IProfileFactory>();
    container.Bind<ProfileValidator>().As<IProfileValidator>();
    container.Bind<PlayerNameGenerator>().As<IDefaultNameGenerator>();
    // One class fills both roles: it moves the stored profile to and from snapshots, and it
    // converts a snapshot to plain values without storing them.
    container.Bind<ProfileSnapshotProvider>()
        .As<data::IFirestoreSnapshotProvider, data::ISnapshotConverter>();
    // `AsSelf` also binds the command under its own type, besides the two listener interfaces.
    container.Bind<ValidateProfileCommand>()
        .As<core::IAppLoadedListener, data::IRemoteStorageSyncListener>()
        .AsSelf();
    container.Bind<Profile>().As<IProfile>();
}

}  // namespace social
