/*
 * Builds the dialogs of a race in layers. RaceDialogData carries the event name, from which
 * RaceDialog finds the look and its subclasses make their analytics names. StageOutcomeDialogData
 * adds how a stage ended, and StageOutcomeDialog adds the button that claims it. A dialog below it
 * that overrides OnWillShow must call the base version, or its button does nothing. In the same
 * way, the Fields of a dialog must call those of its base, or the inherited fields stay unbound.
 */
#pragma once

#include <functional>

#include "engine/scene/Template.h"
#include "features/events/races/StagedRaceEventRunner.h"
#include "ui/activities/ActivityType.h"
#include "ui/activities/WithData.h"

namespace analytics {
class AnalyticEvents;
}
namespace core {
class IAudioManager;
}
namespace engine {
class Image;
}
namespace events {
class CompetitionRewardTrophyName;
class RewardView;
class RewardViewContainer;
class TrophyAppearAnimation;
}  // namespace events
namespace ui {
class BaseButton;
class IDialogsManager;
class IScreensManager;
class LocalizedLabel;
}  // namespace ui

namespace races {

class StagedRacesViewSettings;
struct StagedRaceViewSettings;
class StageLabels;

// The name alone is enough to find the look of a race, so a dialog can be filled without a runner.
struct RaceDialogData : ui::DialogData {
    explicit RaceDialogData(std::string eventName) : EventName(std::move(eventName)) {}
    std::string EventName;
};

// The base of the five dialogs. Each has the look of its race and reports under a name made from the race's.
class RaceDialog : public ui::DialogWith<RaceDialogData> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f.Inject(&RaceDialog::_viewSettings, &RaceDialog::_analytics, &RaceDialog::_audio);
    }

protected:
    // Asked once at the opening and again at the closing, so it must not change in between, or the
    // two reports would not match.
    virtual std::string AnalyticsName() const = 0;
    // Reads the event name from the data, so it can be used only once the dialog has its data.
    const StagedRaceViewSettings& Look() const;
    core::IAudioManager& Audio() const { return *_audio; }

private:
    // Both reports are final, so a dialog can change only the name they use.
    void SendOpenAnalytics() final;
    void SendCloseAnalytics() final;

    const StagedRacesViewSettings* _viewSettings = nullptr;
    analytics::AnalyticEvents* _analytics = nullptr;
    core::IAudioManager* _audio = nullptr;
};

// Explains a race by fixed examples rather than by the player's progress, so the event name is all
// it takes from its data.
class HowToPlayStagedRaceDialog final : public RaceDialog {
public:
    static void Fields(auto& f) {
        RaceDialog::Fields(f);
        f("_title", &HowToPlayStagedRaceDialog::_title);
        f("_icon", &HowToPlayStagedRaceDialog::_icon);
        f("_trophy", &HowToPlayStagedRaceDialog::_trophy);
    }

private:
    void OnData() override;
    std::string AnalyticsName() const override { return "help_" + Data().EventName; }

    engine::Ref<ui::LocalizedLabel> _title;
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Image> _trophy;
};

// The name is copied into the base and stays usable when the runner is gone. The reference to the
// runner can become null, so it has to be tested before use.
struct StageStartedDialogData final : RaceDialogData {
    explicit StageStartedDialogData(StagedRaceEventRunner& runner)
        : RaceDialogData(runner.Event().Name()), EventRunner(&runner) {}
    engine::Ref<StagedRaceEventRunner> EventRunner;
};

// Tells on the main screen of a stage that the player has not seen yet.
class StageStartedDialog final : public ui::DialogWith<StageStartedDialogData, RaceDialog> {
public:
    static void Fields(auto& f) {
        RaceDialog::Fields(f);
        f("_labels", &StageStartedDialog::_labels);
        f("_icon", &StageStartedDialog::_icon);
        f("_playButton", &StageStartedDialog::_playButton);
        f.Inject(&StageStartedDialog::_dialogs, &StageStartedDialog::_screens);
    }

    // Also refuses to open when the runner is gone, since the labels and the icon are read from
    // its event.
    bool CanOpen(const ui::ActivityDataPtr& data) override;
    void OnWillShow() override;

private:
    void OnData() override;
    std::string AnalyticsName() const override { return "start_" + Data().EventName; }
    // Closes the dialog in any case, but opens the race only if its runner still exists.
    void OnPlayClicked();

    engine::Ref<StageLabels> _labels;
    engine::Ref<engine::Image> _icon;
    engine::Ref<ui::BaseButton> _playButton;
    ui::IDialogsManager* _dialogs = nullptr;
    ui::IScreensManager* _screens = nullptr;
};

// Holds the outcome itself and no runner, so an outcome dialog can be filled whatever has become
// of the race since.
struct StageOutcomeDialogData final : RaceDialogData {
    StageOutcomeDialogData(std::string eventName, StageFinishContext outcome, int stageIndex,
                           std::function<void()> claimed)
        : RaceDialogData(std::move(eventName)),
          Outcome(std::move(outcome)),
          StageIndex(stageIndex),
          Claimed(std::move(claimed)) {}

    StageFinishContext Outcome;
    // Counted from 0; the titles that show it add 1.
    int StageIndex;
    // It is called without a test, so it must hold a function: an empty std::function throws when
    // called.
    std::function<void()> Claimed;  // The callback also closes the dialog.
};

// The base of the three dialogs that tell how a stage went. Only their button leads out.
class StageOutcomeDialog : public ui::DialogWith<StageOutcomeDialogData, RaceDialog> {
public:
    static void Fields(auto& f) {
        RaceDialog::Fields(f);
        f("_button", &StageOutcomeDialog::_button);
    }

    // Connects the button to Claimed for as long as the dialog is showing.
    void OnWillShow() override;
    // Returns true without doing anything, so going back cannot bypass Claimed.
    bool Back() final { return true; }

private:
    engine::Ref<ui::BaseButton> _button;
};

// Puts the prize of a stage on shelves. It does not open for a prize that holds nothing.
class StageCompletedDialog final : public StageOutcomeDialog {
public:
    static void Fields(auto& f) {
        StageOutcomeDialog::Fields(f);
        f("_title", &StageCompletedDialog::_title);
        f("_rewardsParent", &StageCompletedDialog::_rewardsParent);
        f("_shelfTemplate", &StageCompletedDialog::_shelfTemplate);
        f("_rewardTemplates", &StageCompletedDialog::_rewardTemplates);
        f("_rewardsPerShelf", &StageCompletedDialog::_rewardsPerShelf);
        f.Inject(&StageCompletedDialog::_instantiator);
    }

    // Adds the test for a prize to that of the base, because OnData counts on having one.
    bool CanOpen(const ui::ActivityDataPtr& data) override;
    void OnWillShow() override;

private:
    void OnData() override;
    std::string AnalyticsName() const override { return Data().EventName + "_stage_completed"; }

    engine::Ref<ui::LocalizedLabel> _title;
    engine::Ref<engine::Node> _rewardsParent;
    // Copied for each group of up to _rewardsPerShelf prizes.
    engine::Template _shelfTemplate;
    // A prize whose name fits none of these is not shown.
    std::vector<engine::TemplateOf<events::RewardView>> _rewardTemplates;  // each is named after its reward
    // Values below 1 work as 1. With 2, three prizes need two shelves, the second half empty.
    int _rewardsPerShelf = 2;
    engine::Container* _instantiator = nullptr;
};

// Tells of a stage that is lost, or of a race that is over without a trophy.
class StageFailedDialog final : public StageOutcomeDialog {
public:
    // The keys of the texts.
    struct Localization {
        std::string Title;
        std::string Button;

        static void Fields(auto& f) {
            f("Title", &Localization::Title);
            f("Button", &Localization::Button);
        }
    };

    static void Fields(auto& f) {
        StageOutcomeDialog::Fields(f);
        f("_title", &StageFailedDialog::_title);
        f("_buttonLabel", &StageFailedDialog::_buttonLabel);
        f("_retryIcon", &StageFailedDialog::_retryIcon);
        f("_flag", &StageFailedDialog::_flag);
        f("_stageFailed", &StageFailedDialog::_stageFailed);
        f("_eventFailed", &StageFailedDialog::_eventFailed);
    }

    void OnWillShow() override;

private:
    void OnData() override;
    // In this dialog a completed event means that the race is over, not that it was won. The
    // answer decides the texts, the retry icon and the analytics name together.
    bool EventFailed() const { return Data().Outcome.EventCompleted; }
    std::string AnalyticsName() const override {
        // For an event named cup this gives cup_failed when the race is over and cup_stage_failed
        // when only the stage is lost.
        return Data().EventName + (EventFailed() ? "_failed" : "_stage_failed");
    }

    engine::Ref<ui::LocalizedLabel> _title;
    engine::Ref<ui::LocalizedLabel> _buttonLabel;
    engine::Ref<engine::Node> _retryIcon;
    // Grows from zero size whenever the dialog is about to show.
    engine::Ref<engine::Node> _flag;
    // Used while the race goes on; _eventFailed takes over when it has ended.
    Localization _stageFailed;
    Localization _eventFailed;
};

// Hands over the trophy, with the prize of the last stage if that was won.
class StagedRaceCompletedDialog final : public StageOutcomeDialog {
public:
    static constexpr ui::DialogMetaData MetaData{.AllowDuplicates = {}, .SortingOrder = 100, .Layer = {}};

    static void Fields(auto& f) {
        StageOutcomeDialog::Fields(f);
        f("_trophy", &StagedRaceCompletedDialog::_trophy);
        f("_trophyMask", &StagedRaceCompletedDialog::_trophyMask);
        f("_trophyAnimation", &StagedRaceCompletedDialog::_trophyAnimation);
        f("_trophyName", &StagedRaceCompletedDialog::_trophyName);
        f("_rewards", &StagedRaceCompletedDialog::_rewards);
    }

    void OnWillShow() override;

private:
    // Accepts an outcome without a reward, unlike StageCompletedDialog, because the trophy is
    // shown either way.
    void OnData() override;
    std::string AnalyticsName() const override { return Data().EventName + "_completed"; }

    engine::Ref<engine::Image> _trophy;
    engine::Ref<engine::Image> _trophyMask;
    // Works in two steps: prepared with the data, started when the dialog is about to show.
    engine::Ref<events::TrophyAppearAnimation> _trophyAnimation;
    engine::Ref<events::CompetitionRewardTrophyName> _trophyName;
    engine::Ref<events::RewardViewContainer> _rewards;
};

}  // namespace races
