#pragma once

#include "engine/tween/Tween.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace engine {
class Image;
}

namespace meta {

class RankConfig;

// The picture of a rank.
class RankView final : public ui::BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_icon", &RankView::_icon);
        f.Inject(&RankView::Construct);
    }
    void Construct(const RankConfig& rankConfig) { _rankConfig = &rankConfig; }

    // Of the rank to which so many points belong, or of the one behind it.
    void UpdateState(std::int64_t points, bool isNext = false);
    engine::Tween DoScale(float scale, engine::Ease ease, double duration);

private:
    engine::Ref<engine::Image> _icon;
    const RankConfig* _rankConfig = nullptr;
};

}  // namespace meta
