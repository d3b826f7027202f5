#pragma once

#include "engine/scene/Component.h"
#include "engine/tween/Tween.h"
#include "features/battle/BattleTrophyType.h"

namespace engine {
class CanvasGroup;
class Image;
class Label;
}  // namespace engine

namespace battle {

class BattleEvent;
class BattleTrophyStyleConfig;

// A trophy, wherever one stands. The gold one carries a count: 1 for the win that earned it, and one more for
// each after it.
class BattleTrophyView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_image", &BattleTrophyView::_image);
        f("_mask", &BattleTrophyView::_mask);
        f("_counter", &BattleTrophyView::_counter);
        f("_counterText", &BattleTrophyView::_counterText);
        f.Inject(&BattleTrophyView::_styles);
    }

    engine::Image& Image() const { return *_image; }

    void Show(BattleTrophyType trophy, int count);
    // Shows what so many wins earn in this week.
    void UpdateView(int wins, const BattleEvent& event);
    // Fades the count in, if the trophy has one.
    engine::Tween AnimateShowCounter();

private:
    void WhenDisabled() override;

    engine::Ref<engine::Image> _image;
    engine::Ref<engine::Image> _mask;  // optional, for a shine
    engine::Ref<engine::CanvasGroup> _counter;
    engine::Ref<engine::Label> _counterText;
    const BattleTrophyStyleConfig* _styles = nullptr;
};

}  // namespace battle
