/*
 * Draws a rank as an icon and a value on a plate. The `UpdateState` overloads form a chain from
 * the player's points to a rank item, and of them only the last touches the nodes.
 */
#include "features/collections/ranks/RankView.h"

#include "data/statistics/IGeneralStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "engine/tween/Motions.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "features/collections/ranks/RankConfig.h"

namespace ranks {

void RankView::WhenEnabled() {
    if (_isAutoInit) UpdateState();
}

void RankView::UpdateState() {
    UpdateState(_statistics->Get<statistics::IGeneralStatistics>()->Points());
}

void RankView::UpdateState(std::int64_t points, bool isNext) {
    // A rank found by its points is drawn unlocked, so a caller that wants a locked one must pass
    // the rank item itself.
    UpdateState(_rankConfig->GetRankItem(points, isNext), false);
}

void RankView::UpdateState(const RankItem& rank, bool isLocked) {
    _icon->SetSprite(rank.IconSprite);
    // A rank without a value gets no plate either, locked or not.
    _plate->SetActive(!isLocked && !rank.Value.empty());
    _valueText->SetText(rank.Value);
    _valueText->SetGradient(rank.ValueVertexGradient);
}

void RankView::UpdateIconMaterial(std::shared_ptr<const engine::Material> material) {
    _icon->SetMaterial(std::move(material));
}

engine::Tween RankView::DoScale(float scale, engine::Ease ease, double duration) {
    return engine::ScaleTo(GetNode(), scale, duration).SetEase(ease);
}

}  // namespace ranks
