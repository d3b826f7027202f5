/*
 * Hands a view model to the components of a view and then raises `ViewUpdated`, when all of them
 * are up to date.
 */
#include "features/collections/achievements/views/AchievementView.h"

namespace achievements {

void AchievementView::UpdateView(AchievementViewModel::Ptr viewModel) {
    _viewModel = std::move(viewModel);
    // Each component gets a reference, so the view model must not be null.
    for (const auto& component : Components()) component->UpdateView(*_viewModel);
    ViewUpdated.Raise(*this);
}

const std::vector<engine::Ref<AchievementViewComponent>>& AchievementView::Components() {
    // The search result is kept, so components added later are not found unless the list was still
    // empty.
    if (_components.empty()) {
        const auto found = GetNode().FindAllDown<AchievementViewComponent>();
        _components.assign(found.begin(), found.end());
    }
    return _components;
}

}  // namespace achievements
