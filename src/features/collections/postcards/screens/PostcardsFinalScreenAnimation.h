#pragma once

#include "game/result/IFinalScreenElement.h"
#include "ui/kit/animations/BaseAnimation.h"

namespace core {
class IReadOnlyEventsContainer;
}
namespace data {
class IDatabase;
class IInternetManager;
}  // namespace data
namespace events {
class EventsStorage;
}
namespace game {
class ButtonController;
}
namespace ui {
class IScreensManager;
class IToastsManager;
}  // namespace ui

namespace postcards {

class PostcardsCompletionService;
class PostcardsEvent;
class PostcardsStorage;
class PostcardsWidgetView;

// Counts the points of a win into the postcard's widget, and leads to the postcard when a tile has opened.
//
// The celebration of the result, and its hold on the input, end when that screen opens. What is left to do
// here happens when the player comes back.
class PostcardsFinalScreenAnimation final : public ui::BaseAnimation, public game::IFinalScreenElement {
public:
    static void Fields(auto& f) {
        BaseAnimation::Fields(f);
        f("_widget", &PostcardsFinalScreenAnimation::_widget);
        f.Inject(&PostcardsFinalScreenAnimation::Construct);
    }
    void Construct(core::IReadOnlyEventsContainer& events, PostcardsCompletionService& completion,
                   ui::IScreensManager& screens, data::IInternetManager& internet, ui::IToastsManager& toasts,
                   data::IDatabase& database);

    void Init(const game::FinalScreenData& data) override;
    void OnShown() override;

    void Init() override;
    engine::Task<> Play() override;
    void Disable() override;

private:
    std::shared_ptr<PostcardsEvent> TryGetEvent() const;
    void OnWidgetClicked();
    void OpenScreen();
    engine::Task<> CloseFinishedEvent(std::shared_ptr<PostcardsEvent> event);

    engine::Ref<PostcardsWidgetView> _widget;

    core::IReadOnlyEventsContainer* _events = nullptr;
    PostcardsCompletionService* _completion = nullptr;
    ui::IScreensManager* _screens = nullptr;
    data::IInternetManager* _internet = nullptr;
    ui::IToastsManager* _toasts = nullptr;
    PostcardsStorage* _storage = nullptr;
    events::EventsStorage* _eventsStorage = nullptr;

    std::shared_ptr<game::ButtonController> _buttonController;
    bool _available = false;                   // the result has points
    std::shared_ptr<PostcardsEvent> _visited;  // the player is away on its screen
};

}  // namespace postcards
