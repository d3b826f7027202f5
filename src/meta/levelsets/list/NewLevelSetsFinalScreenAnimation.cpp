/*
 * Puts a bubble about new sets into the toast queue and notes in the storage that it was shown.
 * Init and Play both ask HasNews, so the button and the bubble follow the same condition. The
 * bubble is kept in a member from Play on, which lets Disable take it back.
 */
#include "meta/levelsets/list/NewLevelSetsFinalScreenAnimation.h"

#include "engine/base/Guarded.h"
#include "engine/scene/Node.h"
#include "meta/levelsets/ILevelSetsManager.h"
#include "meta/levelsets/LevelSetAnalytics.h"
#include "meta/levelsets/LevelSetsStorage.h"
#include "services/analytics/AnalyticEvent.h"
#include "ui/kit/base/RectTransformExtensions.h"
#include "ui/toasts/BubbleToastView.h"
#include "ui/toasts/IToastsManager.h"

namespace levelsets {

void NewLevelSetsFinalScreenAnimation::Construct(ui::IToastsManager& toasts,
                                                 analytics::AnalyticEvents& analytics,
                                                 data::IDatabase& database, ILevelSetsManager& sets) {
    _toasts = &toasts;
    _analytics = &analytics;
    _storage = &database.Get<LevelSetsStorage>();
    _sets = &sets;
}

bool NewLevelSetsFinalScreenAnimation::HasNews() const {
    return _sets->Enabled() && _sets->HasNewSets() && !_storage->NewSetsMessageShown.Value();
}

void NewLevelSetsFinalScreenAnimation::Init() {
    _parent->SetActive(HasNews());
}

engine::Task<> NewLevelSetsFinalScreenAnimation::Play() {
    // Init may have hidden the button, or one of its parents may be inactive, and then the bubble
    // would point at nothing.
    if (!HasNews() || !_parent->IsActiveInHierarchy()) co_return;
    const auto data = std::make_shared<ui::TextBubbleToastData>();
    data->MinSize = _minSize;
    data->MaxSize = _maxSize;
    data->TriangleSize = _triangleSize;
    data->Text = _text.Value();
    data->OnShow = engine::Guarded(this, [this] { OnToastShown(); });
    data->Parent = _parent;
    data->Position = ui::RectTransformExtensions::GetWorldPosition(*_parent, {0.5F, 0});
    data->RelativePosition = ui::Bubble::RelativePosition::Bottom;
    data->Style = ui::BubbleToastView::Style::Main;
    _toast = ui::Toast::Of<ui::TextBubbleToastView>(data);
    _toasts->Enqueue(_toast);
}

void NewLevelSetsFinalScreenAnimation::OnToastShown() {
    // The message counts as shown only here, not when it is enqueued. A bubble removed while it
    // still waits in the queue can therefore be offered again.
    _analytics->GetEvent<NewLevelSetMessageEvent>().Send();
    _storage->NewSetsMessageShown.SetValue(true);
}

void NewLevelSetsFinalScreenAnimation::Disable() {
    // The member is emptied in the same step, so a second call removes nothing.
    if (_toast) _toasts->Remove(std::exchange(_toast, nullptr));
}

}  // namespace levelsets
