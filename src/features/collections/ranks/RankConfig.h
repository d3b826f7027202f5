#pragma once

#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/Owner.h"
#include "engine/render/text/TextMesh.h"
#include "engine/scene/Classes.h"

namespace engine {
class Sprite;
}

namespace ui {
class ILocalization;
}

namespace ranks {

// A band of the player's points with a name of its own.
struct RankItem {
    std::shared_ptr<const engine::Sprite> IconSprite;
    // Null keeps the sprite of the bar's template.
    std::shared_ptr<const engine::Sprite> ForegroundProgressBarSprite;
    std::string Value;                                          // stands on the icon
    std::optional<engine::VertexGradient> ValueVertexGradient;  // colours that value
    std::string KeyLocalized;
    std::string Step;  // tells the ranks of one name apart: "II"
    std::int64_t AmountPoints = 0;

    // These follow from the order of the ranks.
    std::int64_t StartPoints = 0;
    int Index = 0;

    // Returns the name as the player reads it: "Seedling II".
    std::string Name(const ui::ILocalization& localization) const;
    bool IsCurrent(std::int64_t points) const {
        return points >= StartPoints && points < StartPoints + AmountPoints;
    }
    static void Fields(auto& f) {
        f("IconSprite", &RankItem::IconSprite);
        f("ForegroundProgressBarSprite", &RankItem::ForegroundProgressBarSprite);
        f("Value", &RankItem::Value);
        f("ValueVertexGradient", &RankItem::ValueVertexGradient);
        f("KeyLocalized", &RankItem::KeyLocalized);
        f("Step", &RankItem::Step);
        f("AmountPoints", &RankItem::AmountPoints);
    }
};

// The ranks, lowest first, of which the last one has no end: assets/settings/RankConfig.xml.
class RankConfig final : public engine::Owner, public engine::IValidated {
public:
    static void Fields(auto& f) {
        f("Items", &RankConfig::_items);
        f("KeyPointsProgress", &RankConfig::_keyPointsProgress);
    }

    const std::vector<RankItem>& Items() const { return _items; }
    // The key of the text that shows the points within a rank.
    const std::string& KeyPointsProgress() const { return _keyPointsProgress; }

    // Returns the index of the rank for these points or, with `isNext`, that of the following rank if there
    // is one.
    int GetRankItemIndex(std::int64_t points, bool isNext = false) const;
    const RankItem& GetRankItem(std::int64_t points, bool isNext = false) const {
        return _items.at(static_cast<std::size_t>(GetRankItemIndex(points, isNext)));
    }
    bool IsLastItem(const RankItem& rank) const { return rank.Index == std::ssize(_items) - 1; }
    bool IsCurrentLastItem(std::int64_t points) const { return IsLastItem(GetRankItem(points)); }
    // Returns the points at which the next rank begins.
    std::int64_t GetMaxPointsRankItem(const RankItem& rank) const;

    void Validate() override;

private:
    std::vector<RankItem> _items;
    std::string _keyPointsProgress;
};

}  // namespace ranks
