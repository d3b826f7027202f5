#pragma once

#include "engine/scene/Component.h"
#include "game/header/IGameHeader.h"

namespace ui {
class LocalizedLabel;
}

namespace game {

// The header of the second lesson: a name alone.
class TutorialGridHeaderSmallView final : public engine::Component, public IGameHeader {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_difficulty", &TutorialGridHeaderSmallView::_difficulty);
    }

    ui::LocalizedLabel& Difficulty() const { return *_difficulty; }

private:
    engine::Ref<ui::LocalizedLabel> _difficulty;
};

}  // namespace game
