#pragma once

#include <memory>

#include "engine/tween/Tween.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace engine {
class Image;
class Label;
struct Material;
}  // namespace engine

namespace meta {

class RankConfig;
struct RankItem;

// The picture of a rank, with its number on a plate: `meta/ranks/Rank`.
class RankView final : public ui::BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_icon", &RankView::_icon);
        f("_plate", &RankView::_plate);
        f("_valueText", &RankView::_valueText);
        f.Inject(&RankView::Construct);
    }
    void Construct(const RankConfig& rankConfig) { _rankConfig = &rankConfig; }

    // Of the rank to which so many points belong, or of the one behind it.
    void UpdateState(std::int64_t points, bool isNext = false);
    // The number of a locked rank stays a secret.
    void UpdateState(const RankItem& rank, bool isLocked);
    // None for the picture's own colours.
    void UpdateIconMaterial(std::shared_ptr<const engine::Material> material);
    engine::Tween DoScale(float scale, engine::Ease ease, double duration);

private:
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Node> _plate;
    engine::Ref<engine::Label> _valueText;
    const RankConfig* _rankConfig = nullptr;
};

}  // namespace meta
