/*
 * Declares the dialog that presents the search for a rival, together with the data its opener
 * passes in. The opener supplies the player's profile, the lobby to hide and a callback.
 * OnWillShow() fills the player's card before anything moves, and OnShown() starts the animation,
 * which runs to its end without further input and hands the rival to the callback.
 */
#pragma once

#include <functional>
#include <vector>

#include "engine/async/Task.h"
#include "social/profile/IProfile.h"
#include "ui/activities/WithData.h"
#include "ui/localization/LocalizedString.h"

namespace core {
class IAudioManager;
}

namespace engine {
class CanvasGroup;
class Sequence;
}  // namespace engine

namespace social {
class IProfileFactory;
}

namespace ui {
class IDialogsManager;
}

namespace battle {

class BattleProfileView;

// The dialog uses all three without checking them, so an opener has to set each one.
struct BattleFindOpponentSettings final : ui::DialogData {
    // Not owned. It is read when the dialog is about to show, so the profile has to live until
    // then.
    const social::IProfileData* PlayerInfo = nullptr;
    engine::Ref<engine::CanvasGroup> Lobby;  // is hidden once the cards cover it
    // Runs after the cards have parted and just before the dialog closes. It is skipped when an
    // earlier step throws.
    std::function<void(social::ProfileData)> OpponentFound;
};

// Two cards slide together, the rival's leafs through faces until it stops at one, and they part again. The
// dialog then closes itself.
class BattleFindOpponentDialog final : public ui::DialogWith<BattleFindOpponentSettings> {
public:
    // The card of one side.
    struct Opponent {
        engine::Ref<engine::Node> Background;
        engine::Ref<BattleProfileView> ProfileView;
        // A positive value moves the parted place further out on either side, since the player's
        // way is negated as a whole.
        float horizontalSkew = 0;  // added to the way that it slides

        static void Fields(auto& f) {
            f("Background", &Opponent::Background);
            f("ProfileView", &Opponent::ProfileView);
            f("horizontalSkew", &Opponent::horizontalSkew);
        }
    };

    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("background", &BattleFindOpponentDialog::_background);
        f("player", &BattleFindOpponentDialog::_player);
        f("opponent", &BattleFindOpponentDialog::_opponent);
        f("versusImage", &BattleFindOpponentDialog::_versus);
        f("disabledObjectsOnShowing", &BattleFindOpponentDialog::_disabledObjectsOnShowing);
        f("findOpponentString", &BattleFindOpponentDialog::_findOpponentString);
        f("animationDuration", &BattleFindOpponentDialog::_duration);
        f("versusFadeDuration", &BattleFindOpponentDialog::_versusFadeDuration);
        f.Inject(&BattleFindOpponentDialog::_audio, &BattleFindOpponentDialog::_profiles,
                 &BattleFindOpponentDialog::_dialogs);
    }

    void OnWillShow() override;
    void OnShown() override { Showing()->Start(AnimateAsync()); }
    bool Back() override { return true; }

private:
    engine::Task<> AnimateAsync();
    engine::Task<> ShowAsync();
    engine::Task<social::ProfileData> FindOpponentAsync();
    engine::Task<> HideAsync();
    // Moves the cards together, or apart.
    engine::Sequence Slide(bool isShown);
    // The distance of a parted card from its meeting place at x = 0.
    float WayOf(const Opponent& card) const;

    engine::Ref<engine::CanvasGroup> _background;
    Opponent _player;
    Opponent _opponent;
    engine::Ref<engine::CanvasGroup> _versus;
    // Switched off while the cards slide in and on again once they have met.
    std::vector<engine::Ref<engine::Node>> _disabledObjectsOnShowing;
    ui::LocalizedString _findOpponentString;
    double _duration = 0.4;
    // Applies to the fade of the versus image alone. Its scaling, the background and the cards
    // follow _duration.
    double _versusFadeDuration = 0.4;
    core::IAudioManager* _audio = nullptr;
    social::IProfileFactory* _profiles = nullptr;
    ui::IDialogsManager* _dialogs = nullptr;
};

}  // namespace battle
