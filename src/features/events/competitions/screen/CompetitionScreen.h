/*
 * Lets the player watch a race, play on and take the result, and offers a button that opens the
 * rules. The screen opens only while a competition of its Type() is current. OnWillShow prepares
 * buttons and tracks, OnShown starts the animation, and OnWillHide takes the timer and the custom
 * button down again. A derived screen can serve another type by overriding Type(), since
 * Competition() filters by it. The services are injected raw pointers that the screen does not
 * own.
 */
#pragma once

#include "engine/async/Task.h"
#include "features/events/competitions/ICompetitive.h"
#include "ui/activities/WithData.h"
#include "ui/kit/buttons/BaseButton.h"

namespace core {
class IEventMachine;
class TimerView;
}  // namespace core
namespace data {
class IDatabase;
class ILevelInfosManager;
}  // namespace data
namespace engine {
class Application;
}
namespace social {
class IProfile;
}
namespace ui {
class IDialogsManager;
class IInputBlock;
class IScreensManager;
class LocalizedLabel;
class StyleSwitch;
}  // namespace ui

namespace events {

class CompetitionAnalytics;
class CompetitionView;
class Medal;
class MessageView;

// Shows a paper race and leads on to the next level. When the time is over, the result is taken here.
class CompetitionScreen : public ui::ScreenWith<CompetitiveScreenData> {
public:
    // Registers the parts of the screen by name and then the services to inject. A new service
    // must be listed here as well, or its pointer keeps its null default.
    static void Fields(auto& f) {
        SelfControlledScreen::Fields(f);
        f("_status", &CompetitionScreen::_status);
        f("_messageView", &CompetitionScreen::_messageView);
        f("_competitionView", &CompetitionScreen::_competitionView);
        f("_continueButton", &CompetitionScreen::_continueButton);
        f("_newGameButton", &CompetitionScreen::_newGameButton);
        f("_claimButton", &CompetitionScreen::_claimButton);
        f("_customButton", &CompetitionScreen::_customButton);
        f("_customButtonText", &CompetitionScreen::_customButtonText);
        f.Inject(&CompetitionScreen::_competitive, &CompetitionScreen::_screensManager,
                 &CompetitionScreen::_dialogsManager, &CompetitionScreen::_profile,
                 &CompetitionScreen::_levelInfosManager, &CompetitionScreen::_inputBlock,
                 &CompetitionScreen::_audioManager, &CompetitionScreen::_eventMachine,
                 &CompetitionScreen::_database, &CompetitionScreen::_analytics,
                 &CompetitionScreen::_application);
    }

    // The competition is checked first, so the base class looks at the data only when there is
    // something to show.
    bool CanOpen(const ui::ActivityDataPtr& data) override {
        return Competition() && WithData::CanOpen(data);
    }
    void OnWillShow() override;
    // Needs OnWillShow to have run: it sets _animate, without which the animation returns at once,
    // and gives the view its competition.
    void OnShown() override { Showing()->Start(AnimateCompetition()); }
    void OnWillHide() override;
    bool Back() override;

protected:
    // Decides which competitions the screen accepts, and is also passed to the reward dialogs.
    virtual CompetitionType Type() const { return CompetitionType::PaperRace; }

private:
    // Returns the current competition if it is one for this screen.
    std::shared_ptr<ICompetition> Competition() const;
    void MarkAsSeen();
    void UpdateButtons();
    void UpdateMessage(const ICompetition& competition);
    void CatchUp();
    // For a running competition this ends after the delay. For a completed one it waits for the
    // full duration and then claims or leaves.
    engine::Task<> AnimateCompetition();
    void OnCompetitionCompleted();
    void OnMedalClicked(Medal& medal);
    void ClaimOrLeave();
    bool IsResultOpen() const;
    // Returns false without a completed competition of this type, without a runner, or when the
    // runner is finished already, so a result that was taken is not opened again.
    bool TryClaimReward();

    engine::Ref<core::TimerView> _status;
    engine::Ref<MessageView> _messageView;
    engine::Ref<CompetitionView> _competitionView;
    engine::Ref<engine::Node> _continueButton;
    engine::Ref<ui::StyleSwitch> _newGameButton;  // style 1 is for when it stands alone
    engine::Ref<ui::BaseButton> _claimButton;
    engine::Ref<ui::BaseButton> _customButton;
    engine::Ref<ui::LocalizedLabel> _customButtonText;

    ICompetitive* _competitive = nullptr;
    ui::IScreensManager* _screensManager = nullptr;
    ui::IDialogsManager* _dialogsManager = nullptr;
    social::IProfile* _profile = nullptr;
    data::ILevelInfosManager* _levelInfosManager = nullptr;
    ui::IInputBlock* _inputBlock = nullptr;
    core::IAudioManager* _audioManager = nullptr;
    core::IEventMachine* _eventMachine = nullptr;
    data::IDatabase* _database = nullptr;
    CompetitionAnalytics* _analytics = nullptr;
    engine::Application* _application = nullptr;

    // Each showing sets this to true, and it stays so while the competition runs, so that every
    // return to the app can move the tracks again.
    bool _animate = false;  // a completed competition plays its end only once
};

// Explains the current competition.
class CompetitionInfoButton final : public ui::BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f.Inject(&CompetitionInfoButton::_dialogsManager, &CompetitionInfoButton::_competitive);
    }

    void OnClick() override;

private:
    ui::IDialogsManager* _dialogsManager = nullptr;
    ICompetitive* _competitive = nullptr;
};

}  // namespace events
