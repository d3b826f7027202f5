#pragma once

#include "services/analytics/EventWithLevels.h"

namespace game {
enum class ResourcePrice;
}

namespace meta {

// The dialog that offers another life, and the one that warns of what is lost without it.
enum class DefeatDialogState { RestoreLife, Fomo };

class DefeatDialogsAnalytics final : public analytics::EventWithLevels {
public:
    using EventWithLevels::EventWithLevels;

    void Open(DefeatDialogState state, bool hasCasualties = false) const;
    void Close(DefeatDialogState state) const;
    void GiveUp() const;
    void Restart(DefeatDialogState state) const;
    void NewGame(DefeatDialogState state) const;
    void BonusLive(DefeatDialogState state, game::ResourcePrice price) const;
};

}  // namespace meta
