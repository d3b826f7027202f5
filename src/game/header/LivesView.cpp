/*
 * Shows the lives as hearts. UpdateLives creates hearts until there are enough, keeps surplus ones
 * inactive for later, and sets the size, type and state of those in use. A null component hides
 * the whole view.
 */
#include "game/header/LivesView.h"

#include <algorithm>

#include "engine/scene/Node.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/LayoutGroups.h"
#include "game/header/HeartView.h"
#include "model/LevelLivesComponent.h"

namespace game {

using namespace engine;

Vector2 LivesView::SizeFor(int hearts) const {
    // The entries must be in rising order, and there must be at least one. With entries for 3 and
    // 5, four hearts take the size for 5, and six hearts take it too because it is the last.
    const auto found =
        std::ranges::find_if(_heartSizes, [&](const HeartSize& size) { return size._hearts >= hearts; });
    return found == _heartSizes.end() ? _heartSizes.back()._size : found->_size;
}

void LivesView::UpdateLives(const model::LevelLivesComponent* lives, bool animate) {
    GetNode().SetActive(lives != nullptr);
    if (!lives) return;
    const int total = lives->TotalLives();
    while (static_cast<int>(_hearts.size()) < total) {
        _hearts.push_back(&_heartTemplate.Create(*_instantiator, _heartsParent.Get()));
    }
    const Vector2 size = SizeFor(total);
    if (auto* rows = _heartsParent->Find<GridLayout>()) rows->SetCellSize(size);
    for (int i = 0; i < static_cast<int>(_hearts.size()); ++i) {
        HeartView& heart = *_hearts[static_cast<std::size_t>(i)];
        heart.GetNode().SetActive(i < total);
        if (i >= total) continue;
        if (auto* element = heart.GetNode().Find<LayoutElement>()) {
            // If room is short, a long level name shrinks and the hearts keep their size.
            element->SetMinSize(Axis::Horizontal, size.x);
            element->SetPreferredSize(Axis::Vertical, size.y);
        }
        // With 5 lives, 1 of them perk and 1 bonus, and 3 left, heart 0 is Perk, 1 is Bonus and 2
        // to 4 are Default, while 0 to 2 are full.
        const bool isPerk = i < lives->PerkLives();
        const bool isBonus = i < lives->PerkLives() + lives->BonusLives();
        heart.SetType(isPerk ? ResourceType::Perk : isBonus ? ResourceType::Bonus : ResourceType::Default);
        heart.SetState(i < lives->LivesLeft(), animate);
    }
}

}  // namespace game
