/*
 * Writes one side's name, then lets UpdateAvatar show the picture and derive both its border and
 * its badge from the same flag.
 */
#include "features/battle/views/BattleProfileView.h"

#include "engine/ui/Label.h"
#include "social/profile/AvatarView.h"
#include "social/profile/IProfile.h"
#include "social/profile/ProfileConfig.h"

namespace battle {
namespace {

const social::AvatarBorder& GetBorder(const social::ProfileConfig& config, bool hasBadge, bool isPlayer) {
    // The badge comes first: with one, either side gets BadgeBorder, and isPlayer is not looked
    // at.
    if (hasBadge) return config.BadgeBorder;
    return isPlayer ? config.PlayerBorder : config.EnemyBorder;
}

}  // namespace

void BattleProfileView::UpdateView(const social::IProfileData& profile, bool isPlayer, bool hasBadge) {
    _name->SetText(profile.Name());
    UpdateAvatar(profile, isPlayer, hasBadge);
}

void BattleProfileView::UpdateAvatar(const social::IProfileData& profile, bool isPlayer, bool hasBadge) {
    _avatar->Show(profile);
    _avatar->SetBorder(GetBorder(*_config, hasBadge, isPlayer));
    _avatar->SetBadge(hasBadge);
}

}  // namespace battle
