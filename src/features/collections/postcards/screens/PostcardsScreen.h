/*
 * Declares the postcard's screen, which is set up afresh each time it is shown. The state of a
 * showing is the event, the held picture and the completion flag; what the player has already seen
 * lies in PostcardsStorage and outlasts the screen. OnWillShow must have run before the private
 * tasks, as they use _event directly. OnWillHide and OnHidden then take down the button, the timer
 * and the picture.
 */
#pragma once

#include "features/collections/postcards/PostcardsLoader.h"
#include "ui/activities/WithData.h"

namespace core {
class IAudioManager;
class IReadOnlyEventsContainer;
class TimerView;
}  // namespace core
namespace data {
class IDatabase;
class IInternetManager;
class ILevelInfosManager;
}  // namespace data
namespace events {
class EventsStorage;
}
namespace game {
class ButtonController;
}
namespace ui {
class BaseButton;
class IDialogsManager;
class IInputBlock;
class IScreensManager;
class LocalizedLabel;
}  // namespace ui

namespace postcards {

class PostcardsCompletionService;
class PostcardsEvent;
class PostcardsStorage;
class PostcardTilesView;

// A null controller is a normal case: the screen then shows its play group, and Back returns
// false.
struct PostcardsScreenData final : ui::ScreenData {
    static constexpr bool IsOptional = true;
    // The one button of the result from which the player comes, if that had only one.
    std::shared_ptr<game::ButtonController> ButtonController;
};

// Shows the postcard under its tiles, and opens those that were filled since the player last looked. When the
// event is over, it has the result shown and goes back.
class PostcardsScreen final : public ui::ScreenWith<PostcardsScreenData> {
public:
    // The names in quotes tie the members to the parts of the view, so renaming one here means
    // renaming it there too. The services come through Construct.
    static void Fields(auto& f) {
        SelfControlledScreen::Fields(f);
        f("_timerView", &PostcardsScreen::_timerView);
        f("_tilesView", &PostcardsScreen::_tilesView);
        f("_helpButton", &PostcardsScreen::_helpButton);
        f("_playGroup", &PostcardsScreen::_playGroup);
        f("_statusText", &PostcardsScreen::_statusText);
        f("_customButton", &PostcardsScreen::_customButton);
        f("_customButtonText", &PostcardsScreen::_customButtonText);
        f.Inject(&PostcardsScreen::Construct);
    }
    void Construct(core::IReadOnlyEventsContainer& events, PostcardsLoader& loader,
                   PostcardsCompletionService& completion, data::ILevelInfosManager& levels,
                   ui::IScreensManager& screens, ui::IDialogsManager& dialogs,
                   data::IInternetManager& internet, core::IAudioManager& audio, ui::IInputBlock& inputBlock,
                   data::IDatabase& database);

    // Refuses without a connection or without an event that has begun, before the base class
    // checks the data.
    bool CanOpen(const ui::ActivityDataPtr& data) override;
    bool Back() override;
    void OnWillShow() override;
    void OnShown() override;
    void OnWillHide() override;
    // The picture goes here rather than in OnWillHide, so that it stays on the tiles while the
    // screen is leaving.
    void OnHidden() override { _picture = {}; }

private:
    void UpdateButtons();
    void ShowHelp();
    engine::Task<> LoadPostcard();
    engine::Task<> OnShownAsync();
    engine::Task<> OpenNewTiles();
    void OnEventTimerUpdated(std::int64_t seconds);
    void CompleteEvent();
    engine::Task<> CompleteEventAsync();

    engine::Ref<core::TimerView> _timerView;
    engine::Ref<PostcardTilesView> _tilesView;
    engine::Ref<ui::BaseButton> _helpButton;
    engine::Ref<engine::Node> _playGroup;  // "Continue" and "New game", which need no code here
    engine::Ref<engine::Node> _statusText;
    engine::Ref<ui::BaseButton> _customButton;
    engine::Ref<ui::LocalizedLabel> _customButtonText;

    // These pointers are not owned. They are null until Construct has run, and what they point to
    // must outlive the screen.
    core::IReadOnlyEventsContainer* _events = nullptr;
    PostcardsLoader* _loader = nullptr;
    PostcardsCompletionService* _completion = nullptr;
    data::ILevelInfosManager* _levels = nullptr;
    ui::IScreensManager* _screens = nullptr;
    ui::IDialogsManager* _dialogs = nullptr;
    data::IInternetManager* _internet = nullptr;
    core::IAudioManager* _audio = nullptr;
    ui::IInputBlock* _inputBlock = nullptr;
    PostcardsStorage* _storage = nullptr;
    events::EventsStorage* _eventsStorage = nullptr;

    // Null if there was no event in OnWillShow, in which case OnShown does nothing. Sharing it
    // keeps the event usable for the running tasks even if the container drops it.
    std::shared_ptr<PostcardsEvent> _event;
    HeldPicture _picture;
    // Set by the first CompleteEvent of a showing, to keep the completion from starting twice.
    bool _isCompleting = false;
};

}  // namespace postcards
