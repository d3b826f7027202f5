/*
 * Fills a rank config with three point amounts and checks which rank a total falls in, which rank
 * comes next and where a rank ends.
 */
#include <gtest/gtest.h>
#include <limits>

#include "engine/base/Fields.h"
#include "engine/render/Sprite.h"
#include "meta/ranks/RankConfig.h"

namespace meta {
namespace {

TEST(Ranks, EachTotalBelongsToOneRank) {
    RankConfig ranks;
    engine::VisitFields(ranks, [](std::string_view, auto& member) {
        // The list is found by its shape, not by name. Its amounts add up: 1000 opens rank 1 and
        // 1000 + 2000 = 3000 opens rank 2, which has no upper end.
        if constexpr (requires { member.front().AmountPoints; }) {
            for (const std::int64_t amount : {1000, 2000, 1}) member.emplace_back().AmountPoints = amount;
        }
    });
    ranks.Validate();
    struct {
        std::int64_t points;
        int rank, next;
    } const cases[] = {{-5, 2, 2},   {0, 0, 1},    {999, 0, 1},    {1000, 1, 2},
                       {2999, 1, 2}, {3000, 2, 2}, {1000000, 2, 2}};
    for (const auto& [points, rank, next] : cases) {
        EXPECT_EQ(ranks.GetRankItemIndex(points), rank) << points;
        EXPECT_EQ(ranks.GetRankItem(points, true).Index, next) << points;
    }
    EXPECT_EQ(ranks.GetMaxPointsRankItem(ranks.GetRankItem(1000)), 3000);
    EXPECT_EQ(ranks.GetMaxPointsRankItem(ranks.GetRankItem(3000)), std::numeric_limits<std::int64_t>::max());
}

}  // namespace
}  // namespace meta
