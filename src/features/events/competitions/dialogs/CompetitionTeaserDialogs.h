/*
 * Declares the dialogs that announce a competition, with the view and the settings they share. The
 * settings carry nothing but a type; OnData passes it to the view and asks ICompetitive for the
 * timer. The managers are injected pointers, null until then, so a dialog must not get its data
 * before injection.
 */
#pragma once

#include <map>

#include "features/events/CompetitionType.h"
#include "ui/activities/WithData.h"
#include "ui/localization/LocalizedString.h"

namespace core {
class TimerView;
}
namespace data {
class IInternetManager;
}
namespace engine {
class Image;
class Label;
class Sprite;
}  // namespace engine
namespace ui {
class BaseButton;
class IDialogsManager;
class IScreensManager;
class IToastsManager;
}  // namespace ui

namespace events {

class CompetitionAnalytics;
class ICompetitive;

// What differs between types in CompetitiveView: the picture, how far it is moved sideways and the
// name.
struct CompetitionViewSettings {
    std::shared_ptr<const engine::Sprite> Sprite;
    // The anchored x of the icon, not an offset: Setup replaces the old x with it, so repeated
    // calls do not add up.
    float XPosition = 0;
    ui::LocalizedString Key;

    static void Fields(auto& f) {
        f("Sprite", &CompetitionViewSettings::Sprite);
        f("XPosition", &CompetitionViewSettings::XPosition);
        f("Key", &CompetitionViewSettings::Key);
    }
};

// Shows the picture and the name of a type of competition.
class CompetitiveView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_settings", &CompetitiveView::_settings);
        f("_icon", &CompetitiveView::_icon);
        f("_title", &CompetitiveView::_title);
    }

    void Setup(CompetitionType type);

private:
    // Looked up with at, so a new competition type needs an entry here before its dialogs can be
    // opened.
    std::map<CompetitionType, CompetitionViewSettings> _settings;
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Label> _title;
};

struct CompetitionTeaserSettings final : ui::DialogData {
    // Takes a type alone because CompetitiveButtonClickHandler builds the settings of its dialogs
    // from just that.
    explicit CompetitionTeaserSettings(CompetitionType type) : Type(type) {}
    CompetitionType Type;
};

// Counts down to the start of the next competition.
class CompetitionSoonDialog final : public ui::DialogWith<CompetitionTeaserSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_view", &CompetitionSoonDialog::_view);
        f("_timerView", &CompetitionSoonDialog::_timerView);
        f.Inject(&CompetitionSoonDialog::_competitive, &CompetitionSoonDialog::_analytics);
    }

    void OnWillShow() override;
    void OnWillHide() override;

private:
    // Runs the setup that depends on the type; OnWillShow and OnWillHide then only report, with
    // the same type, so the two reports match.
    void OnData() override;

    engine::Ref<CompetitiveView> _view;
    engine::Ref<core::TimerView> _timerView;
    // Asked for the next competition, which may be null even while this dialog has a type to show.
    ICompetitive* _competitive = nullptr;
    CompetitionAnalytics* _analytics = nullptr;
};

// Invites the player to a competition that has begun.
class CompetitionStartedDialog final : public ui::DialogWith<CompetitionTeaserSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_view", &CompetitionStartedDialog::_view);
        f("_timerView", &CompetitionStartedDialog::_timerView);
        f("_playButton", &CompetitionStartedDialog::_playButton);
        f.Inject(&CompetitionStartedDialog::_competitive, &CompetitionStartedDialog::_analytics,
                 &CompetitionStartedDialog::_screensManager, &CompetitionStartedDialog::_dialogsManager,
                 &CompetitionStartedDialog::_internetManager, &CompetitionStartedDialog::_toastsManager);
    }

    void OnWillShow() override;
    void OnWillHide() override;

private:
    void OnData() override;
    // Closes this dialog before it opens the screen, and does neither when the connection check
    // fails.
    void OnPlayClicked();

    engine::Ref<CompetitiveView> _view;
    engine::Ref<core::TimerView> _timerView;
    engine::Ref<ui::BaseButton> _playButton;
    // Asked for the current competition, unlike in CompetitionSoonDialog, so the timer here is the
    // one of the running competition.
    ICompetitive* _competitive = nullptr;
    CompetitionAnalytics* _analytics = nullptr;
    ui::IScreensManager* _screensManager = nullptr;
    ui::IDialogsManager* _dialogsManager = nullptr;
    data::IInternetManager* _internetManager = nullptr;
    ui::IToastsManager* _toastsManager = nullptr;
};

}  // namespace events
