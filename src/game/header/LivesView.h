#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "engine/scene/Template.h"
#include "game/level/IGameScreen.h"

namespace model {
class LevelLivesComponent;
}

namespace game {

class HeartView;

// The lives of a level as a row of hearts: its extra lives first, then those of the player's bonus, then the
// others. The last full one is lost first. In a grid they begin a new row where the width ends.
class LivesView final : public engine::Component, public virtual IGameScreenElement {
public:
    // The hearts get smaller the more of them there are.
    struct HeartSize {
        int _hearts = 0;
        engine::Vector2 _size;

        static void Fields(auto& f) {
            f("_hearts", &HeartSize::_hearts);
            f("_size", &HeartSize::_size);
        }
    };

    static void Fields(auto& f) {
        Component::Fields(f);
        f("_heartTemplate", &LivesView::_heartTemplate);
        f("_heartsParent", &LivesView::_heartsParent);
        f("_heartSizes", &LivesView::_heartSizes);
        f.Inject(&LivesView::_instantiator);
    }

    // `lives` is null for a level with unlimited lives.
    void UpdateLives(const model::LevelLivesComponent* lives, bool animate);

private:
    engine::Vector2 SizeFor(int hearts) const;

    engine::TemplateOf<HeartView> _heartTemplate;
    engine::Ref<engine::Node> _heartsParent;
    std::vector<HeartSize> _heartSizes;  // up to so many; the last one is for all that are more
    engine::Container* _instantiator = nullptr;
    std::vector<HeartView*> _hearts;
};

}  // namespace game
