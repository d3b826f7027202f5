/*
 * Adds a row with the player's keyword, and a toggle bound to the stored Firebase switch.
 */
#include "tools/debug/sections/ServicesCheats.h"

#include "data/firebase/FirebaseStorage.h"
#include "data/settings/IRemoteConfigsManager.h"
#include "ui/cheats/CheatWidgets.h"

namespace cheats {

void KeywordCheatsBuilder::Build(ICheatsGroupBuilder& builder) {
    const GroupScope row = Row(builder);
    builder.AddLabel(*this, "Keyword:");
    // The keyword is read once here, so a later change shows only after the next Build.
    builder.AddLabel(*this, _remoteConfigs.Keyword()).SetAlignment(engine::HorizontalAlignment::Right);
}

void FirebaseCheatsBuilder::Build(ICheatsGroupBuilder& builder) {
    AddToggle(builder, "Firebase", _database.Get<data::FirebaseStorage>().InitializeFirebase);
}

}  // namespace cheats
