/*
 * Checks how a base, a step and an optional limit give a font size, and what stray stored numbers
 * lead to.
 */
#include <gtest/gtest.h>

#include "engine/scene/Library.h"
#include "game/board/FontSizeConfig.h"
#include "game/panel/PanelClasses.h"

namespace game {
namespace {

using Sizes = FontSizeConfig::InputSizeSettings;

TEST(FontSizeConfig, StepsStayApartUnderALimit) {
    const Sizes limited{._default = 0.5F, ._sizes = {0.4F, 0.6F, 0.8F}, ._maxSize = 50};
    EXPECT_FLOAT_EQ(limited.GetSize(50, 1), 30);
    // The limit caps the base, so 100 counts as 50 and gives 0.6 * 50 = 30. Capping the results
    // would turn 60 and 80 both into 50.
    EXPECT_FLOAT_EQ(limited.GetSize(100, 1), 30);
    EXPECT_FLOAT_EQ(limited.GetSize(100, 2), 40);
    // Step 7 is not in the list, so the default applies: 0.5 * 50 = 25.
    EXPECT_FLOAT_EQ(limited.GetSize(50, 7), 25);
    const Sizes single{._default = 0.5F, ._maxSize = 40};
    // Without a list the result is capped: 0.5 * 100 = 50 becomes 40.
    EXPECT_FLOAT_EQ(single.GetSize(100, 0), 40);
    EXPECT_FLOAT_EQ((Sizes{._default = 0.5F}.GetSize(1000, 0)), 500);
}

TEST(FontSizeConfig, KnowsASizeForEveryStoredNumber) {
    EnterPanelClasses();
    engine::Library library;
    const auto& config = library.GetAsset<FontSizeConfig>("settings/FontSizes");
    EXPECT_LT(config.GetInputSize(0), config.GetInputSize(1));
    EXPECT_LT(config.GetInputSize(1), config.GetInputSize(2));
    EXPECT_EQ(config.GetInputSize(1), config.GetInputSize(-3));
}

}  // namespace
}  // namespace game
