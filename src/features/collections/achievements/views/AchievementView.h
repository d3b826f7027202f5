#pragma once

#include "engine/scene/Node.h"
#include "features/collections/achievements/views/AchievementViewModel.h"

namespace achievements {

class IAchievementViewDataService;

// Draws one aspect of the achievement in the `AchievementView` above it, or adds a behaviour to that view.
class AchievementViewComponent : public engine::Component {
public:
    virtual void UpdateView(const AchievementViewModel& /*viewModel*/) {}
};

// The base of the components that need texts or pictures.
class AchievementViewBase : public AchievementViewComponent {
public:
    static void Fields(auto& f) {
        AchievementViewComponent::Fields(f);
        f.Inject(&AchievementViewBase::DataService);
    }

protected:
    const IAchievementViewDataService* DataService = nullptr;
};

// The root of any view of an achievement. What it shows depends on the components that its template puts on
// and below it; assets/views/collections/achievements has ready ones.
class AchievementView final : public engine::Component {
public:
    engine::Event<AchievementView&> ViewUpdated;

    // Redraws everything.
    void UpdateView(AchievementViewModel::Ptr viewModel);
    void UpdateView(AchievementPtr achievement) {
        UpdateView(std::make_shared<AchievementViewModel>(std::move(achievement)));
    }
    // This is null before the first update.
    const AchievementViewModel::Ptr& ViewModel() const { return _viewModel; }

    // Returns the first component of this class, or null.
    template <std::derived_from<AchievementViewComponent> T>
    T* GetViewComponent() {
        for (const auto& component : Components()) {
            if (auto* found = dynamic_cast<T*>(component.Get())) return found;
        }
        return nullptr;
    }

private:
    const std::vector<engine::Ref<AchievementViewComponent>>& Components();

    std::vector<engine::Ref<AchievementViewComponent>> _components;
    AchievementViewModel::Ptr _viewModel;
};

}  // namespace achievements
