/*
 * Declares the dialogs that go with a postcard event, from the wait for its start to its won or
 * lost end. Each lists its scene fields and injected services in Fields, and reacts to the calls
 * its base makes around showing and hiding. Only the win dialog takes data, the number of its
 * postcard, which sets off the loading of the picture.
 */
#pragma once

#include "engine/base/Event.h"
#include "features/collections/postcards/PostcardsLoader.h"
#include "ui/activities/WithData.h"

namespace core {
class IAudioManager;
class IReadOnlyEventsContainer;
class TimerView;
}  // namespace core
namespace data {
class IInternetManager;
}
namespace engine {
class Image;
}
namespace ui {
class BaseButton;
class IDialogsManager;
class IScreensManager;
class IToastsManager;
}  // namespace ui

namespace postcards {

// Counts down to the start.
class PostcardsSoonDialog final : public ui::SelfControlledDialog {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_timer", &PostcardsSoonDialog::_timer);
        // The pointer is null until it is injected, and OnWillShow uses it unchecked.
        f.Inject(&PostcardsSoonDialog::_events);
    }

    void OnWillShow() override;
    void OnHidden() override;

private:
    engine::Ref<core::TimerView> _timer;
    core::IReadOnlyEventsContainer* _events = nullptr;
};

// Announces a new postcard and leads to it.
class PostcardsStartedDialog final : public ui::SelfControlledDialog {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_timerView", &PostcardsStartedDialog::_timerView);
        f("_playButton", &PostcardsStartedDialog::_playButton);
        // A service added to this class has to be listed here as well, or its pointer keeps its
        // null default.
        f.Inject(&PostcardsStartedDialog::_internet, &PostcardsStartedDialog::_toasts,
                 &PostcardsStartedDialog::_screens, &PostcardsStartedDialog::_dialogs,
                 &PostcardsStartedDialog::_events);
    }

    void OnWillShow() override;
    void OnHidden() override;

private:
    // Runs for each press of _playButton; it closes the dialog only when there is a connection.
    void OnPlayClicked();

    engine::Ref<core::TimerView> _timerView;
    engine::Ref<ui::BaseButton> _playButton;

    data::IInternetManager* _internet = nullptr;
    ui::IToastsManager* _toasts = nullptr;
    ui::IScreensManager* _screens = nullptr;
    ui::IDialogsManager* _dialogs = nullptr;
    core::IReadOnlyEventsContainer* _events = nullptr;
};

// Adds nothing to its base, but gives this dialog a type of its own, by which the others here are
// opened and closed.
class HowToPlayPostcardsDialog final : public ui::SelfControlledDialog {};

struct PostcardsWinDialogSettings final : ui::DialogData {
    // There is no default constructor, so the settings cannot be made without naming a postcard.
    explicit PostcardsWinDialogSettings(int postcard) : Postcard(postcard) {}
    int Postcard;
};

// Shows the postcard that has just been won. Only its button closes it.
class PostcardsWinDialog final : public ui::DialogWith<PostcardsWinDialogSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_postcard", &PostcardsWinDialog::_postcard);
        f("_confetti", &PostcardsWinDialog::_confetti);
        f.Inject(&PostcardsWinDialog::_loader, &PostcardsWinDialog::_audio);
    }

    void OnWillShow() override;
    void OnShown() override;
    // Lets go of the picture, so that a hidden dialog does not keep it in memory.
    void OnHidden() override { _webFile = {}; }
    // True reports the press as handled, which keeps the dialog open.
    bool Back() override { return true; }

private:
    // The loading needs the postcard's number, so it starts when the data arrives and not in
    // OnWillShow. It is started on Showing(), and so belongs to this showing.
    void OnData() override { Showing()->Start(LoadPostcard(Data().Postcard)); }
    engine::Task<> LoadPostcard(int postcard);

    engine::Ref<engine::Image> _postcard;  // inactive until it has its picture
    engine::Ref<engine::Node> _confetti;   // falls as soon as it is active

    PostcardsLoader* _loader = nullptr;
    core::IAudioManager* _audio = nullptr;
    // Holds the file whose sprite _postcard displays, from the loading until OnHidden.
    HeldPicture _webFile;
};

// Says that the time is up. Only its button closes it.
class PostcardsLoseDialog final : public ui::SelfControlledDialog {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f.Inject(&PostcardsLoseDialog::_audio);
    }

    void OnWillShow() override;
    // Handled here without closing, as in the win dialog.
    bool Back() override { return true; }

private:
    core::IAudioManager* _audio = nullptr;
};

}  // namespace postcards
