#include <gtest/gtest.h>

#include "engine/scene/EnterClass.h"
#include "engine/ui/ViewStage.h"
#include "ui/kit/SafeArea.h"

using namespace engine;

namespace ui {
namespace {

TEST(SafeArea, ViewsKeepClearOfNotchesOrReachIntoThem) {
    ViewStage stage;
    EnterClass<SafeAreaComponent>();
    stage.container.Bind<SafeAreaManager>().As<ISafeAreaManager>();
    stage.screen.Resize({1080, 2400});
    stage.screen.SetInsets(0.05f, 0.1f);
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

}  // namespace
}  // namespace ui
