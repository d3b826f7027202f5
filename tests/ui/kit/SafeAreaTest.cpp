/*
 * Checks how views, screen helpers and display measures turn pixels, insets and density into
 * layout units. The sizes are chosen so that the expected numbers can be worked out by hand from
 * the ratio of the screen to its logical size.
 */
#include <gtest/gtest.h>

#include "core/utils/DisplayUtil.h"
#include "engine/scene/EnterClass.h"
#include "engine/ui/ViewStage.h"
#include "ui/kit/SafeArea.h"
#include "ui/kit/ScreenDpiProvider.h"
#include "ui/kit/ScreenHelper.h"

namespace ui {
namespace {

using namespace engine;

TEST(SafeArea, ViewsKeepClearOfNotchesOrReachIntoThem) {
    ViewStage stage;
    EnterClass<SafeAreaComponent>();
    stage.container.Bind<SafeAreaManager>().As<ISafeAreaManager>();
    stage.screen.Resize({1080, 2400});
    stage.screen.SetInsets(0.05f, 0.1f);
    // The stage is 640 units wide, so this screen is about 1422 units high. An inset of 0.05 then
    // moves the lower edge up by about 71, and an inverted one moves it as far beyond the screen.
    const float height = 640 * 2400.0f / 1080;
    const struct {
        const char* fields;
        float bottom;
        float top;
    } cases[] = {
        {"_offsetTop='true' _offsetBottom='true'", 0.05f, -0.1f},
        {"_offsetBottom='true' _invertBottomOffset='true'", -0.05f, 0},
        {"_offsetTop='true' _invertTopOffset='true'", 0, 0.1f},
        {"", 0, 0},
    };
    for (const auto& each : cases) {
        Node& node = stage.Make("<node id='page' anchors='0 0 1 1'><SafeAreaComponent " +
                                std::string(each.fields) + "/></node>");
        stage.Frame();
        EXPECT_NEAR(node.OffsetMin().y, each.bottom * height, 0.1) << each.fields;
        EXPECT_NEAR(node.OffsetMax().y, each.top * height, 0.1) << each.fields;
    }
}

TEST(SafeArea, TheCutoutsOfAllSidesComeInTheUnitsThatAreAskedFor) {
    const auto offsets = [](const IScreenHelper& helper) {
        return std::vector{helper.OffsetLeft(), helper.OffsetBottom(), helper.OffsetRight(),
                           helper.OffsetTop()};
    };
    // Right and top are what remains of the screen: 1080 - (10 + 1040) = 30 and 2400 - (80 + 2220)
    // = 100.
    ScreenHelper phone({10, 80, 1040, 2220}, {1080, 2400}, "Example Phone 7");
    phone.ChangeRatio(0.5F, 0.25F);
    EXPECT_EQ(offsets(phone), (std::vector<float>{5, 20, 15, 25}));
    // A new ratio replaces the former one and does not multiply it, so 1 brings back the pixels.
    phone.ChangeRatio(1, 1);
    EXPECT_EQ(offsets(phone), (std::vector<float>{10, 80, 30, 100}));

    Screen screen;
    screen.Resize({1280, 2400});
    screen.SetInsets(0.125F, 0.125F);
    // Half of the 300 pixels at the top gives 150, but for this model name the bottom is 25.
    EXPECT_EQ(offsets(ScreenHelper::GetHelperInPoints(screen, {640, 1200}, "samsung SM-A115M")),
              (std::vector<float>{0, 25, 0, 150}));
}

TEST(DisplayUtil, MeasuresByTheDensityOfTheScreen) {
    struct Density final : IScreenDpiProvider {
        float GetDPI() const override { return dpi; }
        float dpi = 480;
    } density;
    ViewStage stage;
    stage.screen.Resize({1280, 2400});
    const core::DisplayUtil display(density);
    EXPECT_FALSE(display.DeviceIsTablet());
    // At 480 dots per inch 50 units take 50 * 480 / 160 = 150 pixels, and the rectangle has 2
    // pixels to a unit, which leaves 75.
    EXPECT_EQ(display.ToPixels({0, 0, 640, 1200}, 50), 75);
    density.dpi = 0;
    EXPECT_EQ(display.GetDPI(), 160);
    EXPECT_TRUE(display.DeviceIsTablet());
}

}  // namespace
}  // namespace ui
