/*
 * Drives a list view 250 units high through scrolling and changes of its items, and checks which
 * rows are bound, where they stand and how many views were made. Rows is the list under test: it
 * makes and binds a Row for an item, and the Row learns its height from the item while being
 * bound. ListStage wires view, content and list together, and Shown turns the visible rows into
 * text such as "1@100", the item's text and its distance from the top.
 */
#include <gtest/gtest.h>
#include <stdexcept>

#include "engine/ui/UiStage.h"
#include "engine/ui/controls/ListView.h"

namespace engine {
namespace {

struct Item {
    std::string text;
    float size = 100;
    bool isTitle = false;
};

struct Row final : ViewsHolder {
    std::string text;
    bool isTitle = false;
    // Counts binds of this view, not of one item, so a view that is used again keeps counting.
    int binds = 0;
};

// Shows items of their own size, which it learns only by binding them.
struct Rows final : ListView {
    ListData<Item> Data{*this};
    int made = 0;
    std::string log;

    Owned<ViewsHolder> CreateViewsHolder(int index) override {
        ++made;
        auto row = MakeHolder<Row>(UiStage::MakeNode("row", *Content(), {}, {400, 100}));
        row->isTitle = Data[index].isTitle;
        return row;
    }
    void UpdateViewsHolder(ViewsHolder& holder) override {
        Row& row = static_cast<Row&>(holder);
        const Item& item = Data[row.ItemIndex()];
        // The two special texts make binding fail on purpose: one throws, the other tries to
        // change the items while the list is busy binding them.
        if (item.text == "bad") throw std::runtime_error("no such item");
        if (item.text == "greedy") Data.RemoveItems(0, 1);
        row.text = item.text;
        ++row.binds;
        row.Root().SetSize(Axis::Vertical, item.size);
        // The height set above replaces the assumed 100 once the row is measured; the list has no
        // other way to learn it.
        MeasureLater(row);
    }
    bool CanReuse(const ViewsHolder& holder, int index) const override {
        return static_cast<const Row&>(holder).isTitle == Data.Items().at(index).isTitle;
    }
    // The row still holds the text of the item it is leaving, so the log tells which items gave up
    // their views and in which order.
    void BeforeRecycle(ViewsHolder& holder) override { log += static_cast<Row&>(holder).text + "-"; }
    float AssumedSize(int) const override { return 100; }

    std::string Shown() const {
        std::string texts;
        for (int i = 0; i < VisibleCount(); ++i) {
            const Row& row = static_cast<const Row&>(VisibleHolder(i));
            texts += row.text + "@" + std::to_string(static_cast<int>(std::lround(Top(row)))) + " ";
        }
        return texts;
    }
    // Returns the row's distance from the view's upper edge.
    float Top(const ViewsHolder& row) const {
        return GetNode().WorldCorners()[1].y - row.Root().WorldCorners()[1].y;
    }
};

struct ListStage : UiStage {
    Node& view = MakeBox("view", root, {}, {400, 250});
    Rows& rows = view.Add<Rows>();

    ListStage() {
        Node& content = MakeNode("content", view, {}, {0, 0});
        // The content fills the view, and it has to be set before Init.
        content.SetAnchors({0, 0}, {1, 1});
        rows.SetContent(&content);
        rows.Init();
    }
    void Fill(int count) {
        std::vector<Item> items;
        for (int i = 0; i < count; ++i) items.push_back({std::to_string(i)});
        rows.Data.ResetItems(std::move(items));
    }
};

TEST(ListView, HasViewsOnlyForItemsInSightAndUsesThemAgain) {
    ListStage stage;
    stage.Fill(1000);
    EXPECT_EQ(stage.rows.Shown(), "0@0 1@100 2@200 ");
    stage.rows.ScrollTo(500, 0.5F, 0.5F);
    // The middle of item 500 is put at the middle of the view: 125 - 50 = 75. Its neighbours are
    // cut off by the edges but still in sight.
    EXPECT_EQ(stage.rows.Shown(), "499@-25 500@75 501@175 ");
    EXPECT_EQ(stage.rows.log, "2-1-0-");
    stage.rows.ScrollTo(999);
    // Item 999 cannot go to the top, as the list ends with it: 250 - 100 = 150. A normalized
    // position of 0 is therefore the end and 1 the start.
    EXPECT_EQ(stage.rows.Shown(), "997@-50 998@50 999@150 ");
    EXPECT_EQ(stage.rows.made, 3);
    EXPECT_EQ(stage.rows.NormalizedPosition(Axis::Vertical), 0);

    stage.rows.SetNormalizedPosition(Axis::Vertical, 1);
    stage.Frame();
    EXPECT_EQ(stage.rows.Shown(), "0@0 1@100 2@200 ");
    EXPECT_EQ(stage.rows.HolderOf(3), nullptr);
}

TEST(ListView, UsesAViewOnlyForItsOwnKind) {
    ListStage stage;
    stage.rows.Data.ResetItems({{"a", 250, true}, {"b", 250}, {"c", 250}, {"d", 250, true}});
    stage.rows.ScrollTo(1);
    stage.rows.ScrollTo(2);
    stage.rows.ScrollTo(3);
    // Each item fills the whole view. CanReuse keeps b and c off the title view that a gave up,
    // and d, a title too, can take it.
    EXPECT_EQ(stage.rows.Shown(), "d@0 ");
    EXPECT_EQ(stage.rows.made, 3) << "d took the view of a";
}

TEST(ListView, LearnsSizesWhileItScrollsWithoutAJump) {
    ListStage stage;
    std::vector<Item> items;
    for (int i = 0; i < 20; ++i) items.push_back({std::to_string(i), i % 2 ? 60.0F : 180.0F});
    stage.rows.Data.ResetItems(items);
    EXPECT_EQ(stage.rows.Shown(), "0@0 1@180 2@240 ");
    stage.rows.ScrollTo(12);
    EXPECT_EQ(stage.rows.Shown(), "12@0 13@180 14@240 ");
    // The row above comes into sight 20 units deep and is 60 high, not 100.
    const Row& twelve = static_cast<Row&>(stage.rows.VisibleHolder(0));
    const int binds = twelve.binds;
    // The content moves down by 20, so row 11 ends at 20 and starts at 20 - 60 = -40. With the
    // assumed height it would start at -80. Row 12 moves along without being bound again.
    stage.rows.Content()->SetAnchoredPosition(stage.rows.Content()->AnchoredPosition() - Vector2{0, 20});
    stage.Frame();
    EXPECT_EQ(stage.rows.Shown(), "11@-40 12@20 13@200 ");
    EXPECT_EQ(twelve.binds, binds);
}

TEST(ListView, FollowsChangesOfItsItems) {
    ListStage stage;
    stage.Fill(5);
    stage.rows.Data.InsertItems(1, {{"new", 50}});
    EXPECT_EQ(stage.rows.Shown(), "0@0 new@100 1@150 ");
    stage.rows.Data.RemoveItems(0, 2);
    EXPECT_EQ(stage.rows.Shown(), "1@0 2@100 3@200 ");
    EXPECT_EQ(static_cast<Row&>(stage.rows.VisibleHolder(0)).binds, 1) << "it only moved";

    // A row at the end folds up: the rows above follow.
    stage.rows.ScrollTo(3);
    // The list holds 1 to 4, 400 units in all, so it can scroll by 400 - 250 = 150 at most. With
    // the last row at 40 the total is 340 and the limit 90, which brings row 1 back at -90.
    EXPECT_EQ(stage.rows.Shown(), "2@-50 3@50 4@150 ");
    stage.rows.ResizeItem(3, 40);
    EXPECT_EQ(stage.rows.Shown(), "1@-90 2@10 3@110 4@210 ");
    stage.rows.Data.RemoveItems(0, 4);
    EXPECT_EQ(stage.rows.Shown(), "");
    EXPECT_EQ(stage.rows.ItemCount(), 0);
}

TEST(ListView, StandsStillWhileItIsSwitchedOff) {
    ListStage stage;
    stage.Fill(5);
    stage.rows.SetEnabled(false);
    stage.rows.VisibleHolder(0).Root().SetAnchoredPosition({0, -500});
    stage.rows.Data.RemoveItems(0, 1);
    stage.Frame();
    // Row 0 goes away with its item even while the list is off, but the gap is not filled with
    // item 3 until the list is on again.
    EXPECT_EQ(stage.rows.VisibleCount(), 2);
    stage.rows.SetEnabled(true);
    stage.Frame();
    EXPECT_EQ(stage.rows.Shown(), "1@0 2@100 3@200 ");
}

TEST(ListView, SurvivesItemsThatCannotBeShown) {
    ListStage stage;
    stage.rows.Data.ResetItems({{"bad"}, {"greedy"}, {"good"}});
    // Both failing items keep their assumed 100 units, which puts the good one at 200. What they
    // show themselves is left open by searching for "good". The count of 3 means that the removal
    // during binding had no effect.
    EXPECT_EQ(stage.rows.Shown().substr(stage.rows.Shown().find("good")), "good@200 ");
    EXPECT_EQ(stage.rows.ItemCount(), 3);
}

}  // namespace
}  // namespace engine
