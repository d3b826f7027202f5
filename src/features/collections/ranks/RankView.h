#pragma once

#include <memory>

#include "engine/tween/Tween.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace engine {
class Image;
class Label;
struct Material;
}  // namespace engine
namespace statistics {
class IStatisticsManager;
}

namespace ranks {

class RankConfig;
struct RankItem;

// The picture of a rank, with its number on a plate: `collections/ranks/Rank`.
class RankView final : public ui::BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_icon", &RankView::_icon);
        f("_plate", &RankView::_plate);
        f("_valueText", &RankView::_valueText);
        f("_isAutoInit", &RankView::_isAutoInit);
        f.Inject(&RankView::_rankConfig, &RankView::_statistics);
    }

    // Shows the player's own rank.
    void UpdateState();
    // Shows the rank to which so many points belong or, with `isNext`, the following one.
    void UpdateState(std::int64_t points, bool isNext = false);
    // The number of a locked rank stays a secret.
    void UpdateState(const RankItem& rank, bool isLocked);
    // A null material shows the picture in its own colours.
    void UpdateIconMaterial(std::shared_ptr<const engine::Material> material);
    engine::Tween DoScale(float scale, engine::Ease ease, double duration);

private:
    void WhenEnabled() override;

    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Node> _plate;
    engine::Ref<engine::Label> _valueText;
    bool _isAutoInit = true;  // the view shows the player's own rank whenever it appears
    const RankConfig* _rankConfig = nullptr;
    statistics::IStatisticsManager* _statistics = nullptr;
};

// Lets a template show a fixed rank.
class RankViewInitializer final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_view", &RankViewInitializer::_view);
        f("_points", &RankViewInitializer::_points);
        f("_isNext", &RankViewInitializer::_isNext);
    }

private:
    void WhenEnabled() override { _view->UpdateState(_points, _isNext); }

    engine::Ref<RankView> _view;
    std::int64_t _points = 0;
    bool _isNext = false;
};

}  // namespace ranks
