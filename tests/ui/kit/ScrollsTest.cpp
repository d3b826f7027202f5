/*
 * Checks two kinds of scrolling: a pager that always comes to rest on a whole page, and a list
 * that shows many elements with few rows. The pager's fixture nests a vertical scroll in each
 * page, so the direction of a drag decides who gets it. A slide takes time, so the tests look at
 * the index at once and at the place after a wait. The list is moved by setting the place of its
 * content, and the next frame hands its rows out anew.
 */
#include <gtest/gtest.h>

#include "engine/scene/EnterClass.h"
#include "engine/ui/controls/ScrollView.h"
#include "ui/kit/KitStage.h"
#include "ui/kit/scrolls/InfiniteScrollElementsView.h"
#include "ui/kit/scrolls/ScreensHorizontalScrollView.h"

namespace ui {
namespace {

using namespace engine;

class Pager final : public ScreensHorizontalScrollView<ScrollItemView> {
public:
    std::string moves;

private:
    void OnMoveToItem(int index, bool) override { moves += std::to_string(index) + " "; }
};

struct PagesTest : testing::Test {
    KitStage stage;
    Node* view = nullptr;
    Pager* pager = nullptr;

    // Enters Pager first, because the markup names it. The pages are given no size of their own:
    // they get that of the window, 400 by 300, and their texts of 900 are long enough to scroll.
    PagesTest() {
        EnterClass<Pager>();
        std::string pages;
        for (const char* name : {"a", "b", "c", "d"}) {
            const std::string id = name;
            pages += "<node id='" + id + "' anchors='0 1' pivot='0 1'><ScrollItemView _scrollRect='#" + id +
                     "'/><ScrollView content='#text_" + id + "'/><node id='text_" + id +
                     "' anchors='0 1 1 1' pivot='0.5 1' size='0 900'><Image/></node></node>";
        }
        view = &stage.Make(R"(
            <node id="pages" size="400 300">
              <Pager _scrollRect="#pages" _items="#a #b #c #d"/> <Image/>
              <ScrollView content="#content" horizontal="true" vertical="false"/>
              <node id="content" anchors="0 1" pivot="0 1">)" +
                           pages + "</node></node>");
        pager = view->Find<Pager>();
    }
    float ContentX() const { return view->FindNode("content")->AnchoredPosition().x; }
    // Moves in ten equal steps, as a finger does, so the way is seen to grow before the finger is
    // lifted at its end.
    void Drag(Vector2 from, Vector2 way) {
        stage.Touch(TouchEvent::Kind::Down, from);
        for (int i = 1; i <= 10; ++i) {
            stage.Touch(TouchEvent::Kind::Move, from + way * (static_cast<float>(i) / 10));
        }
        stage.Touch(TouchEvent::Kind::Up, from + way);
    }
};

TEST_F(PagesTest, ADragMovesOnePageAtMost) {
    // A tenth of the width, 40, springs back, while a fifth, 80, turns the page. Even 390 turns
    // one page, and beyond the first and the last there is nowhere to go.
    const struct {
        int from;
        float way;
        int to;
    } cases[] = {{0, 180, 0}, {0, -40, 0}, {0, -80, 1}, {1, -390, 2}, {2, 90, 1}, {3, -200, 3}};
    for (const auto& [from, way, to] : cases) {
        SCOPED_TRACE(testing::Message() << "from page " << from << " by " << way);
        pager->MoveToItem(from, true);
        EXPECT_EQ(ContentX(), -400.0F * static_cast<float>(from));
        // Starts near the side the finger moves away from, so that even a way of 390 fits the
        // window: 190 - 390 = -200. The 5 upwards makes the drag slightly slanted, as real ones
        // are.
        Drag({way > 0 ? -190.0F : 190.0F, 0}, {way, 5});
        EXPECT_EQ(pager->CurrentIndex, to);
        stage.Wait(0.4);
        EXPECT_EQ(ContentX(), -400.0F * static_cast<float>(to));
    }
    pager->MoveToItem(2, true);
    // An inactive page does not count as a neighbour, so page c is now the last one.
    view->FindNode("d")->SetActive(false);
    Drag({100, 0}, {-200, 0});
    EXPECT_EQ(pager->CurrentIndex, 2) << "there is no such page now";

    stage.Wait(0.4);
    const float atRest = ContentX();
    stage.input.Add(
        {.kind = TouchEvent::Kind::Scroll, .position = stage.screen.Size() / 2, .scroll = {0, 1}});
    stage.Frame();
    EXPECT_EQ(ContentX(), atRest) << "the wheel would leave it between two pages";
}

TEST_F(PagesTest, ThePageStaysInSightWhenTheWindowChanges) {
    pager->MoveToItem(2, true);
    // The pages take the new size and move apart with it, so the content must move too, or page c
    // would stand beside the window.
    view->SetSize({700, 500});
    stage.Wait(0.1);
    const Node& page = *view->FindNode("c");
    EXPECT_EQ(page.Size(), Vector2(700, 500));
    EXPECT_EQ(page.AnchoredPosition().x, -ContentX());
}

TEST_F(PagesTest, ADragUpwardsScrollsThePageUnderTheFinger) {
    pager->MoveToItem(1, true);
    const Node& text = *view->FindNode("text_b");
    // An upward drag belongs to the text of the page, which moves by more than 100 while the pager
    // keeps its index.
    Drag({0, -100}, {0, 150});
    EXPECT_GT(text.AnchoredPosition().y, 100);
    EXPECT_EQ(pager->CurrentIndex, 1);
    stage.Wait(0.4);
    const float position = text.AnchoredPosition().y;
    // This way is slanted but mostly horizontal, so it goes to the pager alone and the text must
    // not move along.
    Drag({100, 0}, {-200, 20});
    stage.Wait(0.4);
    EXPECT_EQ(text.AnchoredPosition().y, position) << "this one turned the page";
    EXPECT_EQ(pager->CurrentIndex, 2);

    pager->MoveToItem(1, true);
    // Pulls the text down further than it had been scrolled up, so it passes its start and has to
    // spring back to 0.
    Drag({0, 100}, {10, -240});
    stage.Wait(0.4);
    EXPECT_EQ(text.AnchoredPosition().y, 0) << "it comes back from beyond its end";
    EXPECT_EQ(ContentX(), -400);
}

TEST_F(PagesTest, WhatSlidesIsNotDragged) {
    Drag({100, 0}, {-200, 0});
    stage.Wait(0.1);
    // The first slide is still under way after 0.1 seconds, so this drag is ignored. If it were
    // taken, the content could stop off its page or move on to another one.
    Drag({100, 0}, {-60, 0});
    stage.Wait(0.4);
    EXPECT_EQ(pager->CurrentIndex, 1);
    EXPECT_EQ(ContentX(), -400);
}

TEST_F(PagesTest, ASlideThatIsCutShortLeavesThePagerSwitchedOn) {
    pager->MoveToItem(1, false);
    stage.Wait(0.1);
    // The immediate move interrupts the slide. A scroll that stayed disabled from it would take no
    // more drags.
    pager->MoveToItem(3, true);
    stage.Wait(0.4);
    EXPECT_TRUE(pager->ScrollRect()->IsEnabled());
    EXPECT_EQ(ContentX(), -1200);
}

struct Number final : IElement {
    explicit Number(int value) : value(value) {}
    int value;
};

// Counts its redraws in a counter shared by the rows, which a test sets back to 0 before it
// measures. Shown returns -1 for a row without an element, a value that no list here contains.
class Row final : public ElementBaseView {
public:
    inline static int drawn = 0;
    int Shown() const { return Element ? static_cast<const Number*>(Element)->value : -1; }

private:
    void UpdateStateState() override { ++drawn; }
};

TEST(InfiniteScrollTest, AFewRowsServeALongList) {
    KitStage stage;
    EnterClass<Row>();
    // The list names its row template, so the file has to be written before the view is made.
    WriteFile(stage.folder + "/views/Row.xml", R"(
        <template><node id="row" anchors="0 1 1 1" pivot="0.5 1" size="0 40"><Row/></node></template>)");
    Node& view = stage.Make(R"(
        <node id="list" size="200 500">
          <ScrollView content="#content"/>
          <InfiniteScrollElementsView _row="Row" _scrollRect="#list">
            <_scrollSetting _heightDefaultElement="40" _spacingBetweenElement="10" _addAdditionalElements="2"/>
          </InfiniteScrollElementsView>
          <node id="content" anchors="0 1 1 1" pivot="0.5 1"/>
        </node>)");
    auto& list = *view.Find<InfiniteScrollElementsView>();
    const auto& scroll = *view.Find<ScrollView>();
    Node& content = *view.FindNode("content");
    const auto fill = [&](int count) {
        std::vector<std::shared_ptr<const IElement>> elements;
        for (int i = 0; i < count; ++i) elements.push_back(std::make_shared<Number>(i));
        list.ReInit(std::move(elements));
        stage.Frame();
    };
    // Returns which numbers are seen, each at its place.
    const auto shown = [&] {
        // Gathers the numbers of the active rows and checks that each stands at its number times
        // 50, which is a height of 40 and a spacing of 10. Rows that are not in use are inactive
        // and left out.
        std::set<int> numbers;
        for (const Row* row : content.FindAllDown<Row>(Node::Among::Active)) {
            EXPECT_EQ(row->GetNode().AnchoredPosition().y, -50.0F * static_cast<float>(row->Shown()));
            numbers.insert(row->Shown());
        }
        return numbers;
    };
    const auto range = [](int from, int to) {
        std::set<int> numbers;
        for (int i = from; i <= to; ++i) numbers.insert(i);
        return numbers;
    };

    fill(20);
    // Twenty rows and the 19 gaps between them make 20 * 40 + 19 * 10 = 990. The window of 500
    // holds ten steps of 50, and the two additional ones make 12 rows.
    EXPECT_EQ(content.Size().y, 990);
    EXPECT_EQ(content.ChildCount(), 12);
    EXPECT_EQ(shown(), range(0, 11));
    // This is the far end, 990 - 500 = 490, where the last twelve numbers are shown.
    content.SetAnchoredPosition({0, 490});
    stage.Frame();
    EXPECT_EQ(shown(), range(8, 19));
    Row::drawn = 0;
    // Both 490 and 455 lie between 450 and 500, within the same step of 50, so no row gets a new
    // number. At 445 the step is left, and one row is redrawn for the number that comes in.
    content.SetAnchoredPosition({0, 455});
    stage.Frame();
    EXPECT_EQ(Row::drawn, 0) << "less than a row";
    content.SetAnchoredPosition({0, 445});
    stage.Frame();
    EXPECT_EQ(Row::drawn, 1);

    // Five rows take 240 and fit the window, so scrolling is switched off and the content goes
    // back to its start, though it had stood at 445.
    fill(5);
    EXPECT_EQ(shown(), range(0, 4));
    EXPECT_FALSE(scroll.IsEnabled());
    EXPECT_EQ(content.AnchoredPosition().y, 0);
    fill(0);
    EXPECT_EQ(shown(), std::set<int>());
    // After the empty list the old rows are used again, so there are still 12 children and not
    // more.
    fill(20);
    EXPECT_EQ(shown(), range(0, 11));
    EXPECT_EQ(content.ChildCount(), 12);
}

}  // namespace
}  // namespace ui
