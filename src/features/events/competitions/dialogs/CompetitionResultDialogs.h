/*
 * Declares the dialogs shown when a competition is over and the data each one is opened with. A
 * shared base holds the button, the managers and the way out, and the two final classes add their
 * own views. Each class lists its serialized fields and injected services in Fields, and each
 * derived Fields and OnWillShow has to call the one of its base.
 */
#pragma once

#include "features/events/CompetitionType.h"
#include "features/events/rewards/RewardsBundle.h"
#include "ui/activities/ActivityType.h"
#include "ui/activities/WithData.h"
#include "ui/localization/LocalizedString.h"

namespace core {
class IAudioManager;
}
namespace engine {
class Image;
class Label;
class ParticleSystem;
}  // namespace engine
namespace ui {
class BaseButton;
class IDialogsManager;
class IScreensManager;
}  // namespace ui

namespace events {

class CompetitionRewardTrophyName;
class CupsConfig;
class RewardViewContainer;
class TrophyAppearAnimation;

// What one of the first three places brings.
struct CompetitionPrize : ui::DialogData {
    // Takes the reward by value and moves it in, so a caller that is done with its bundle can move
    // it too.
    CompetitionPrize(CompetitionType type, int place, RewardsBundle reward)
        : Type(type), Place(place), Reward(std::move(reward)) {}

    CompetitionType Type;
    int Place;
    RewardsBundle Reward;
};

// The base of the two dialogs that end a competition. Only their button leads out, and it leaves the screen
// too.
class CompetitionResultDialog : public ui::SelfControlledDialog {
public:
    // A view or service left out of this list is never filled in. The base's own list comes first.
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_button", &CompetitionResultDialog::_button);
        f.Inject(&CompetitionResultDialog::_dialogsManager, &CompetitionResultDialog::_screensManager,
                 &CompetitionResultDialog::_audioManager);
    }

    void OnWillShow() override;
    // Answers the back key without closing anything, which leaves the button as the way out.
    bool Back() override { return true; }

protected:
    // Lets the derived dialogs play sounds while the pointer itself stays private. Valid only
    // after injection.
    core::IAudioManager& Audio() const { return *_audioManager; }

private:
    void Leave();

    engine::Ref<ui::BaseButton> _button;
    // The three managers are injected and not owned. They are null until then, so nothing may use
    // them in a constructor.
    ui::IDialogsManager* _dialogsManager = nullptr;
    ui::IScreensManager* _screensManager = nullptr;
    core::IAudioManager* _audioManager = nullptr;
};

// Presents the cup and the prize. Both are the player's already.
class CompetitionRewardDialog final : public ui::DialogWith<CompetitionPrize, CompetitionResultDialog> {
public:
    static constexpr ui::DialogMetaData MetaData{.SortingOrder = 100};

    static void Fields(auto& f) {
        // Skipping this would leave the button and the managers of the base empty.
        CompetitionResultDialog::Fields(f);
        f("_cup", &CompetitionRewardDialog::_cup);
        f("_mask", &CompetitionRewardDialog::_mask);
        f("_appearAnimation", &CompetitionRewardDialog::_appearAnimation);
        f("_trophyName", &CompetitionRewardDialog::_trophyName);
        f("_rewards", &CompetitionRewardDialog::_rewards);
        f.Inject(&CompetitionRewardDialog::_cups);
    }

    void OnWillShow() override;

private:
    // Sets sprites, trophy name and rewards from the data. The animation is only prepared here and
    // starts in OnWillShow.
    void OnData() override;

    engine::Ref<engine::Image> _cup;
    engine::Ref<engine::Image> _mask;
    engine::Ref<TrophyAppearAnimation> _appearAnimation;
    engine::Ref<CompetitionRewardTrophyName> _trophyName;
    engine::Ref<RewardViewContainer> _rewards;
    // Injected and not owned. Both the cup's sprite and the mask for the race come from it.
    const CupsConfig* _cups = nullptr;
};

// Carries the place alone, since there is no cup or reward to show and the text needs nothing
// else.
struct CompetitionFailedDialogSettings final : ui::DialogData {
    explicit CompetitionFailedDialogSettings(int place) : Place(place) {}
    int Place;
};

// Tells of a place without a prize.
class CompetitionFailedDialog final
    : public ui::DialogWith<CompetitionFailedDialogSettings, CompetitionResultDialog> {
public:
    static void Fields(auto& f) {
        CompetitionResultDialog::Fields(f);
        f("_places", &CompetitionFailedDialog::_places);
        f("_message", &CompetitionFailedDialog::_message);
        f("_text", &CompetitionFailedDialog::_text);
        f("_particles", &CompetitionFailedDialog::_particles);
        f("_flag", &CompetitionFailedDialog::_flag);
    }

    void OnWillShow() override;

private:
    void OnData() override;

    // The wordings for places. PlaceText picks from them by the place, and the result is put into
    // _message.
    std::vector<ui::LocalizedString> _places;
    ui::LocalizedString _message;
    engine::Ref<engine::Label> _text;
    engine::Ref<engine::ParticleSystem> _particles;
    // Scaled up from zero on each show, so its size in the layout is not what the player sees
    // first.
    engine::Ref<engine::Node> _flag;
};

}  // namespace events
