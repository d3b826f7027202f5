/*
 * Picks the rank's sprite from the injected config, and hands the scaling tween to the caller
 * instead of keeping it.
 */
#include "meta/ranks/RankView.h"

#include "engine/tween/Motions.h"
#include "engine/ui/Image.h"
#include "meta/ranks/RankConfig.h"

namespace meta {

// `Construct` must have run before, as `_rankConfig` is null until then.
void RankView::UpdateState(std::int64_t points, bool isNext) {
    _icon->SetSprite(_rankConfig->GetRankItem(points, isNext).IconSprite);
}

engine::Tween RankView::DoScale(float scale, engine::Ease ease, double duration) {
    return engine::ScaleTo(GetNode(), scale, duration).SetEase(ease);
}

}  // namespace meta
