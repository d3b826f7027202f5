/*
 * Tests in which order boxes are drawn and hit, how groups and masks affect both, and when a new
 * drawing is needed at all. The fixture turns the draw order into strings of node names, which
 * follow changes to the tree without any call to refresh them. DrawsAnew draws into a list of its
 * own, from which the mask test reads the clip.
 */
#include <gtest/gtest.h>

#include "UiStage.h"
#include "engine/render/DrawList.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/DrawOrder.h"
#include "engine/ui/RectMask.h"

namespace engine {
namespace {

struct DrawOrderTest : testing::Test {
    UiStage stage;
    DrawList list;

    // Takes a point counted from the middle of the screen, hence the added half size. The names
    // come topmost first, the reverse of the drawing order.
    std::string Hits(Vector2 point = {}) {
        std::string names;
        for (const Node* node : stage.ui.GetDrawOrder().NodesAt(point + stage.screen.Size() / 2)) {
            names += (names.empty() ? "" : " ") + node->Name();
        }
        return names;
    }
    // Draws as a side effect when the order is stale, so repeated calls are steps of a test and
    // may give different answers.
    bool DrawsAnew() {
        if (!stage.ui.GetDrawOrder().IsStale()) return false;
        list.Begin(stage.screen.Size(), {});
        stage.ui.GetDrawOrder().Draw(list);
        return true;
    }
};

TEST_F(DrawOrderTest, FollowsSortingOrdersThenTheTree) {
    // The dialogs' canvas lies before the screens in the tree, but is drawn above a screen in transition.
    Node& dialogs = UiStage::MakeCanvas("dialogs", &stage.root, 10);
    Node& screens = UiStage::MakeCanvas("screens", &stage.root);
    // The canvas "a" names no order and is drawn with its parent's 10. Likewise "c" stays at the
    // bottom with "last", while "b" rises above them with its own 1.
    UiStage::MakeBox("dialog", UiStage::MakeCanvas("a", &dialogs));
    UiStage::MakeBox("new screen", UiStage::MakeCanvas("b", &screens, 1));
    Node& old = UiStage::MakeBox("old screen", UiStage::MakeCanvas("c", &screens));
    UiStage::MakeBox("child", old);
    UiStage::MakeBox("last", stage.root);

    EXPECT_EQ(stage.Drawn(), "old screen child last new screen dialog");
    EXPECT_EQ(Hits(), "dialog new screen last child old screen");
    old.SetActive(false);
    EXPECT_EQ(stage.Drawn(), "last new screen dialog");
    stage.root.FindNode("last")->SetSiblingIndex(0);
    // Without a canvas above it a box is not drawn; it shows up once it gets a parent below the
    // root.
    Node& outside = UiStage::MakeBox("outside every canvas", Node::Create("no canvas"));
    EXPECT_EQ(stage.Drawn(), "last new screen dialog");
    outside.SetParent(&stage.root);
    EXPECT_EQ(stage.Drawn(), "last outside every canvas new screen dialog");
}

TEST_F(DrawOrderTest, GroupsMultiplyAlphaAndDecideOnHits) {
    Node& outer = UiStage::MakeBox("outer", stage.root);
    Node& inner = UiStage::MakeBox("inner", outer);
    auto& outerGroup = outer.Add<CanvasGroup>();
    auto& innerGroup = inner.Add<CanvasGroup>();
    outerGroup.SetAlpha(0.5f);
    innerGroup.SetAlpha(0.5f);
    // The inner box is drawn last, so the last step holds its alpha: 0.5 * 0.5 = 0.25 with both
    // groups, 0.5 once the inner one ignores its parents.
    const auto alpha = [&] { return stage.ui.GetDrawOrder().Steps().back().alpha; };
    EXPECT_EQ(alpha(), 0.25f);
    innerGroup.SetIgnoresParents(true);
    EXPECT_EQ(alpha(), 0.5f);

    // An invisible group still takes hits; SetBlocksHits decides on that, not the alpha.
    outerGroup.SetAlpha(0);
    EXPECT_EQ(Hits(), "inner outer");
    outerGroup.SetBlocksHits(false);
    outerGroup.SetInteractable(false);
    // The inner group ignores its parents, so neither setting of the outer one reaches it until
    // that is switched off again.
    EXPECT_EQ(Hits(), "inner");
    EXPECT_TRUE(CanvasGroup::IsInteractable(inner));
    innerGroup.SetIgnoresParents(false);
    EXPECT_EQ(Hits(), "");
    EXPECT_FALSE(CanvasGroup::IsInteractable(inner));
}

TEST_F(DrawOrderTest, RectMasksCutDrawingAndHits) {
    Node& view = UiStage::MakeNode("view", stage.root, {}, {100, 100});
    view.Add<RectMask>();
    UiStage::MakeBox("content", view, {}, {300, 300});
    // The view reaches 50 to each side, the content 150. At 40 both contain the point, at 60 the
    // mask cuts the content off.
    EXPECT_EQ(Hits({40, 0}), "content");
    EXPECT_EQ(Hits({60, 0}), "");
    EXPECT_TRUE(DrawsAnew());
    ASSERT_EQ(list.Batches().size(), 1u);
    // The clip is in pixels from the corner of the screen: on 640 by 1136, a centred square of 100
    // begins at (640 - 100) / 2 = 270 and (1136 - 100) / 2 = 518.
    EXPECT_EQ(list.Batches()[0].clip.pixels, (Rect{270, 518, 100, 100}));
}

TEST_F(DrawOrderTest, DrawsOnlyWhenSomethingChanged) {
    Node& node = UiStage::MakeBox("box", stage.root);
    Box& box = *node.Find<Box>();
    EXPECT_TRUE(DrawsAnew());
    EXPECT_TRUE(DrawsAnew());  // it is drawn once more after coming to rest
    stage.Frame();
    EXPECT_FALSE(DrawsAnew());

    // Counts how often the box makes its shape. Moving it or fading its tint must draw anew
    // without building; a new colour builds once.
    const int builds = box.builds;
    node.SetAnchoredPosition({10, 10});
    EXPECT_TRUE(DrawsAnew());
    EXPECT_TRUE(DrawsAnew());
    EXPECT_FALSE(DrawsAnew());
    EXPECT_EQ(box.builds, builds);
    box.SetColor({1, 0, 0});
    EXPECT_TRUE(DrawsAnew());
    EXPECT_EQ(box.builds, builds + 1);
    EXPECT_FALSE(DrawsAnew());

    box.FadeTint({0, 0, 0}, 1);
    // The later fade replaces the one still running, so after three frames the tint rests at this
    // grey instead of going on towards black.
    box.FadeTint({0.5f, 0.5f, 0.5f}, 0.03);
    for (int i = 0; i < 3; ++i) stage.Frame();
    EXPECT_EQ(box.Tint(), (Color{0.5f, 0.5f, 0.5f}));
    EXPECT_TRUE(DrawsAnew());
    EXPECT_EQ(box.builds, builds + 1);
}

TEST_F(DrawOrderTest, ARootCanvasFillsTheScreen) {
    stage.screen.Resize({1080, 1136});
    EXPECT_EQ(stage.root.Size(), (Vector2{1080, 1136}));
    stage.screen.Resize({540, 960});
    // The numbers fit a scale that is the smaller of width / 640 and height / 1136. Here 540 / 640
    // = 0.84375 wins, and 960 / 0.84375 gives 1137.78; in the size before, the height wins with 1.
    EXPECT_NEAR(stage.root.Size().x, 640, 0.001);
    EXPECT_NEAR(stage.root.Size().y, 1137.78, 0.01);
    EXPECT_EQ(stage.root.Position(), Vector2());
}

}  // namespace
}  // namespace engine
