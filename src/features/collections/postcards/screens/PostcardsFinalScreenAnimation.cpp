/*
 * Carries the postcard's widget through a result and back from the postcard's screen. The Init
 * that takes the result data has to come first, since TryGetEvent relies on the flag it sets. The
 * other Init then shows the widget at the points it last had, and Play counts up to the current
 * ones and may open the screen. OpenScreen keeps the event in _visited, with which OnShown
 * finishes an event that is over when the player returns. PostcardsStorage carries the points seen
 * from one result to the next.
 */
#include "features/collections/postcards/screens/PostcardsFinalScreenAnimation.h"

#include "core/eventmachine/IEventMachine.h"
#include "data/internet/IInternetManager.h"
#include "features/collections/postcards/PostcardsCompletionService.h"
#include "features/collections/postcards/PostcardsStorage.h"
#include "features/collections/postcards/screens/PostcardsScreen.h"
#include "features/collections/postcards/screens/PostcardsWidgetView.h"
#include "features/events/EventsStorage.h"
#include "game/result/ButtonController.h"
#include "game/result/FinalScreenData.h"
#include "ui/activities/IScreensManager.h"
#include "ui/toasts/InfoToasts.h"

namespace postcards {

using core::EventState;

void PostcardsFinalScreenAnimation::Construct(core::IReadOnlyEventsContainer& events,
                                              PostcardsCompletionService& completion,
                                              ui::IScreensManager& screens, data::IInternetManager& internet,
                                              ui::IToastsManager& toasts, data::IDatabase& database) {
    _events = &events;
    _completion = &completion;
    _screens = &screens;
    _internet = &internet;
    _toasts = &toasts;
    _storage = &database.Get<PostcardsStorage>();
    _eventsStorage = &database.Get<events::EventsStorage>();
}

void PostcardsFinalScreenAnimation::Init(const game::FinalScreenData& data) {
    // The postcard's screen gets this copy later. Null means that the result had no such button,
    // and that screen then shows its play group instead.
    _buttonController = data.ButtonController ? data.ButtonController->Copy() : nullptr;
    _available = HasPointsReward(data) != nullptr;
    _visited = nullptr;
}

std::shared_ptr<PostcardsEvent> PostcardsFinalScreenAnimation::TryGetEvent() const {
    if (!_available || !_eventsStorage->IsTutorialShown) return nullptr;
    const auto event = _events->TryGetEvent<PostcardsEvent>();
    return event && event->HasBegun() ? event : nullptr;
}

void PostcardsFinalScreenAnimation::Init() {
    const auto event = TryGetEvent();
    _widget->GetNode().SetActive(event != nullptr);
    if (!event) return;
    // Once in an event the widget slides in by itself, when its turn comes. Later it arrives with the other
    // cards.
    _storage->IsWidgetShown ? _widget->ShowWithoutAnimation() : _widget->HideWithoutAnimation();
    _widget->SetupView(event->Timer, event->TilesPoints.value(), _storage->PreviousWidgetPoints);
    _widget->Clicked().Subscribe(this, &PostcardsFinalScreenAnimation::OnWidgetClicked);
}

void PostcardsFinalScreenAnimation::Disable() {
    _widget->Clicked().Unsubscribe(this);
    _widget->Disable();
}

engine::Task<> PostcardsFinalScreenAnimation::Play() {
    const auto event = TryGetEvent();
    if (!event || !_widget->GetNode().IsActiveInItself()) co_return;
    if (!_storage->IsWidgetShown) {
        // Stored before the wait, so that a slide cut short is not repeated at the next result.
        _storage->IsWidgetShown.SetValue(true);
        co_await _widget->ShowAsync();
    }
    // Read before the store is overwritten below, because the animation starts from the old
    // points.
    const std::int64_t previous = _storage->PreviousWidgetPoints;
    if (previous != event->CollectedPoints) {
        _storage->PreviousWidgetPoints.SetValue(event->CollectedPoints);
        co_await _widget->PlayProgressAnimation(event->TilesPoints.value(), event->CollectedPoints, previous);
    }
    // Compared with the points that the postcard's screen last showed, as the widget's own were
    // just updated. A tile that opened while the player was offline thus still leads there after a
    // later result.
    const bool hasNewTile =
        event->GetTileIndex(_storage->PreviousScreenPoints) != event->GetCurrentTileIndex();
    if (_internet->IsActive() && (hasNewTile || event->State() == EventState::Completed)) OpenScreen();
}

void PostcardsFinalScreenAnimation::OnWidgetClicked() {
    if (ui::RequireConnection(*_internet, *_toasts)) OpenScreen();
}

void PostcardsFinalScreenAnimation::OpenScreen() {
    _visited = TryGetEvent();
    PostcardsScreenData data;
    data.ButtonController = _buttonController;
    _screens->Open<PostcardsScreen>(std::move(data));
}

void PostcardsFinalScreenAnimation::OnShown() {
    // The exchange clears _visited, so one visit is closed at most once, and being shown without a
    // visit does nothing.
    if (_visited) Start(CloseFinishedEvent(std::exchange(_visited, nullptr)));
}

// Usually the postcard's screen has claimed the event already.
engine::Task<> PostcardsFinalScreenAnimation::CloseFinishedEvent(std::shared_ptr<PostcardsEvent> event) {
    if (event->State() == EventState::Completed) co_await _completion->TryCompleteAsync();
    // The state is read again because the completion above may have changed it. An event that has
    // not ended keeps its widget.
    if (event->State() != EventState::Ended) co_return;
    co_await _widget->HideAsync();
    _widget->Disable();
}

}  // namespace postcards
