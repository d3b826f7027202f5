/*
 * Shows a fixed table of ranks in a scrolling list. GalleryRanks wraps each table index in a Rank
 * element and hands the elements to the list, and each row reads the index back to choose its
 * picture, texts and marks. Ranks before OwnRank count as done, those after it as locked.
 */
#include "ui/gallery/GalleryRanks.h"

#include "engine/base/Numbers.h"
#include "engine/render/Material.h"

using namespace engine;

namespace ui {
namespace {

constexpr int OwnRank = 1;
// Points must ascend, because each entry's points also end the range of the entry before it.
constexpr struct {
    const char* name;
    int points;
} Ranks[] = {{"Seedling", 0},        {"Gardener", 1000},         {"Florist", 6000},
             {"Rose grower", 15000}, {"Tulip keeper", 30000},    {"Hedge master", 50000},
             {"Planter", 80000},     {"Forester", 120000},       {"Blossom keeper", 180000},
             {"Orchardist", 260000}, {"Keeper of oaks", 400000}, {"Master of gardens", 600000}};

struct Rank final : IElement {
    explicit Rank(int index) : index(index) {}
    int index;
};

}  // namespace

void GalleryRankRow::UpdateStateState() {
    // The cast is unchecked, so the list may hold nothing but Rank elements.
    const int index = static_cast<const Rank*>(Element)->index;
    const bool isLocked = index > OwnRank;
    // Picture names count from one: index 0 shows rank-1.
    _picture->SetSprite(Sprites::Shared().Find("rank-" + std::to_string(index + 1)));
    // In shades of grey.
    _picture->SetMaterial(isLocked ? std::make_shared<const Material>(Material{.themeColor = Color()})
                                   : nullptr);
    _picture->SetAlpha(isLocked ? 0.5F : 1);
    _name->SetText(Ranks[index].name);
    _nameColor->UpdatePlace({isLocked ? "text.secondary" : "text.primary"});
    // Index 1 runs from 1000 to 6000 points; the last rank has no successor and shows 600000
    // alone.
    std::string range = ToStringWithDivision(Ranks[index].points);
    if (index + 1 < static_cast<int>(std::size(Ranks))) {
        range += " – " + ToStringWithDivision(Ranks[index + 1].points);
    }
    _range->SetText(range);
    _own->SetActive(index == OwnRank);
    _done->SetActive(index < OwnRank);
    _locked->SetActive(isLocked);
}

void GalleryRanks::WhenStarted() {
    std::vector<std::shared_ptr<const IElement>> ranks;
    for (int i = 0; i < static_cast<int>(std::size(Ranks)); ++i) ranks.push_back(std::make_shared<Rank>(i));
    GetNode().Find<InfiniteScrollElementsView>()->ReInit(std::move(ranks));
}

}  // namespace ui
