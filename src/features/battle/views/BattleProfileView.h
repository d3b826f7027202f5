/*
 * Holds the name label and the avatar of one side, wired by Fields; callers push a profile in, and
 * the view has no member to keep it.
 */
#pragma once

#include "engine/scene/Component.h"

namespace engine {
class Label;
}

namespace social {
class AvatarViewWithBorder;
class IProfileData;
class ProfileConfig;
}  // namespace social

namespace battle {

// The name and the framed avatar of one side.
class BattleProfileView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_name", &BattleProfileView::_name);
        f("_avatar", &BattleProfileView::_avatar);
        f.Inject(&BattleProfileView::_config);
    }

    engine::Label& Name() const { return *_name; }

    void UpdateView(const social::IProfileData& profile, bool isPlayer, bool hasBadge);
    // Leaves the name as it is; UpdateView sets the name and then calls this.
    void UpdateAvatar(const social::IProfileData& profile, bool isPlayer, bool hasBadge);

private:
    engine::Ref<engine::Label> _name;
    engine::Ref<social::AvatarViewWithBorder> _avatar;
    // Injected, and dereferenced by UpdateAvatar, so injection has to come before the first
    // update.
    const social::ProfileConfig* _config = nullptr;
};

}  // namespace battle
