/*
 * Sends touches to a stage and checks which nodes hear which pointer events, in which order. The
 * listeners write "node.event" into one shared string, and the fixture's Touch returns what has
 * been added since the last call and empties it. A touch whose result is ignored therefore just
 * sets the scene. In most tests a button takes taps while the list behind it takes drags, so the
 * two compete for the same finger.
 */
#include <functional>
#include <gtest/gtest.h>

#include "UiStage.h"
#include "engine/ui/PointerEvents.h"

namespace engine {
namespace {

std::string events;

struct Listener : Component {
    std::function<void(std::string_view)> inside;

    void Note(std::string_view event) {
        events.append(events.empty() ? "" : " ").append(GetNode().Name()).append(".").append(event);
        // The event is written down before the hook runs, so it is recorded even if the hook
        // destroys the node.
        if (inside) inside(event);
    }
};

struct Tapped : Listener,
                IPointerEnterHandler,
                IPointerExitHandler,
                IPointerDownHandler,
                IPointerUpHandler,
                IPointerClickHandler {
    void OnPointerEnter(const PointerData&) override { Note("enter"); }
    void OnPointerExit(const PointerData&) override { Note("exit"); }
    void OnPointerDown(const PointerData&) override { Note("down"); }
    void OnPointerUp(const PointerData&) override { Note("up"); }
    void OnPointerClick(const PointerData&) override { Note("click"); }
};

struct Dragged : Listener,
                 IPotentialDragHandler,
                 IBeginDragHandler,
                 IDragHandler,
                 IEndDragHandler,
                 IDropHandler {
    void OnPotentialDrag(const PointerData&) override { Note("potential"); }
    void OnBeginDrag(const PointerData&) override { Note("begin"); }
    void OnDrag(const PointerData&) override { Note("drag"); }
    void OnEndDrag(const PointerData&) override { Note("end"); }
    void OnDrop(const PointerData&) override { Note("drop"); }
};

struct PointerEventsTest : testing::Test {
    using Kind = TouchEvent::Kind;

    UiStage stage;
    Node& list = UiStage::MakeBox("list", stage.root, {}, {300, 300});
    Node& button = UiStage::MakeBox("button", list);

    // The string outlives each test, so leftovers of the previous one are dropped here.
    PointerEventsTest() { events.clear(); }
    std::string Touch(Kind kind, Vector2 point, int finger = 0) {
        stage.Touch(kind, point, finger);
        return std::exchange(events, {});
    }
};

TEST_F(PointerEventsTest, ATapEntersPressesClicksAndLeaves) {
    button.Add<Tapped>();
    list.Add<Dragged>();
    UiStage::MakeBox("label", button, {}, {20, 20});
    // The label on top handles nothing, so the press goes up to the button and the possible drag
    // further up to the list.
    EXPECT_EQ(Touch(Kind::Down, {}), "button.enter button.down list.potential");
    // The finger moved about 7 units, too little for a drag, so the tap stays a tap.
    EXPECT_EQ(Touch(Kind::Move, {5, 5}), "");
    EXPECT_EQ(Touch(Kind::Up, {5, 5}), "button.up button.click button.exit");

    // Twice the pixels for the same stage makes two pixels one unit. The drag threshold is thus
    // measured in units, not pixels.
    stage.screen.Resize({1280, 2272});
    Touch(Kind::Down, {});
    EXPECT_EQ(Touch(Kind::Move, {0, 15}), "") << "15 pixels are only 7.5 units now";
}

TEST_F(PointerEventsTest, AListTakesTheFingerFromAButton) {
    button.Add<Tapped>();
    list.Add<Dragged>();
    Touch(Kind::Down, {});
    // When the list takes over, the button gets its up early and no click will follow. It is not
    // left yet, as the finger is still above it.
    EXPECT_EQ(Touch(Kind::Move, {0, 30}), "list.begin button.up list.drag");
    EXPECT_EQ(Touch(Kind::Move, {0, 90}), "button.exit list.drag");
    // The release point counts as a last move: the button is entered and the list dragged once
    // more before the drop.
    EXPECT_EQ(Touch(Kind::Up, {}), "button.enter list.drag list.drop list.end button.exit");
}

TEST_F(PointerEventsTest, WhoIsPressedAndDraggedGetsTheClickBeforeTheEnd) {
    button.Add<Tapped>();
    button.Add<Dragged>();
    Touch(Kind::Down, {});
    Touch(Kind::Move, {0, 30});
    // The drag does not cost the button its click, because the same node is pressed and dragged.
    EXPECT_EQ(Touch(Kind::Up, {0, 30}), "button.up button.click button.drop button.end button.exit");
    Touch(Kind::Down, {});
    // The finger jumps straight from press to release at 70, outside the button. The whole drag is
    // made up for, but there is no click and nobody to take a drop.
    EXPECT_EQ(Touch(Kind::Up, {0, 70}), "button.exit button.begin button.drag button.up button.end");

    for (const int finger : {0, 1}) Touch(Kind::Down, {}, finger);
    for (const int finger : {0, 1}) Touch(Kind::Move, {0, 30}, finger);
    EXPECT_EQ(Touch(Kind::Up, {0, 30}, 1), "button.up button.exit") << "two fingers push it and none taps";
}

TEST_F(PointerEventsTest, WhatVanishesMeanwhileDropsOutQuietly) {
    Tapped& tapped = button.Add<Tapped>();
    list.Add<Tapped>();
    Touch(Kind::Down, {});
    button.SetActive(false);
    // An inactive button gets no up, click or exit for the press it had taken.
    EXPECT_EQ(Touch(Kind::Up, {}), "");

    button.SetActive(true);
    Touch(Kind::Down, {});
    tapped.inside = [&](std::string_view event) {
        if (event == "up") button.Destroy();
    };
    // The button destroys itself during its up, so the click and exit that would follow are not
    // sent. The next press reaches the list behind.
    EXPECT_EQ(Touch(Kind::Up, {}), "button.up");
    EXPECT_EQ(Touch(Kind::Down, {}), "list.enter list.down");
}

TEST_F(PointerEventsTest, FingersDoNotMix) {
    button.Add<Tapped>();
    Node& other = UiStage::MakeBox("other", stage.root, {200, 0});
    other.Add<Tapped>();
    Touch(Kind::Down, {}, 0);
    Touch(Kind::Down, {200, 0}, 1);
    // Finger 0 is released over the other node, which it enters and leaves without a click, as its
    // press was on the button. Finger 1 still completes its own tap there.
    EXPECT_EQ(Touch(Kind::Up, {200, 0}, 0), "button.exit other.enter button.up other.exit");
    EXPECT_EQ(Touch(Kind::Up, {200, 0}, 1), "other.up other.click other.exit");

    Touch(Kind::Down, {}, 0);
    Touch(Kind::Down, {20, 0}, 1);
    EXPECT_EQ(Touch(Kind::Up, {}, 0), "button.up button.click button.exit");
    EXPECT_EQ(Touch(Kind::Up, {20, 0}, 1), "button.up button.exit") << "two fingertips are one tap";
}

TEST_F(PointerEventsTest, ANodeIsDraggedByOneFingerAtATime) {
    button.Add<Tapped>();
    list.Add<Dragged>();
    Touch(Kind::Down, {100, 0}, 0);
    Touch(Kind::Move, {100, 30}, 0);
    Touch(Kind::Down, {}, 1);
    // Finger 0 already drags the list, so finger 1 loses its tap but cannot begin a drag. Once
    // finger 0 lets go, the next move of finger 1 takes the list over.
    EXPECT_EQ(Touch(Kind::Move, {0, 30}, 1), "button.up") << "who drags does not tap";
    EXPECT_EQ(Touch(Kind::Up, {100, 30}, 0), "list.drop list.end");
    EXPECT_EQ(Touch(Kind::Move, {0, 40}, 1), "list.begin list.drag");
}

TEST_F(PointerEventsTest, NothingComesOfALostTouch) {
    button.Add<Tapped>();
    list.Add<Dragged>();
    Touch(Kind::Down, {});
    EXPECT_EQ(Touch(Kind::Lost, {}), "button.up button.exit");
    Touch(Kind::Down, {});
    Touch(Kind::Move, {0, 30});
    // The button had its up when the drag began. A lost drag ends without a drop, just as a lost
    // press ends without a click.
    EXPECT_EQ(Touch(Kind::Lost, {}), "list.end button.exit");
    EXPECT_EQ(Touch(Kind::Up, {}), "");
}

TEST_F(PointerEventsTest, EventsCanBeSentByCode) {
    button.Add<Tapped>();
    Node& label = Node::Create("label", &button);
    // SendTo tries the given node alone, while SendUp climbs until a node handles the event and
    // returns that node, or null if there is none.
    EXPECT_FALSE(SendTo(&label, PointerEvent::PointerClick, {}));
    EXPECT_EQ(SendUp(&label, PointerEvent::PointerClick, {}), &button);
    EXPECT_EQ(events, "button.click");
    EXPECT_EQ(SendUp(&label, PointerEvent::Drop, {}), nullptr);
    EXPECT_FALSE(SendTo(nullptr, PointerEvent::PointerClick, {}));
}

TEST_F(PointerEventsTest, KnowsWhereInTheWorldTheFingerIs) {
    struct Watcher : Component, IPointerDownHandler {
        // The data is copied, since the test reads it after the call has returned.
        void OnPointerDown(const PointerData& pointer) override { seen = pointer; }
        PointerData seen;
    };
    Watcher& watcher = button.Add<Watcher>();
    Camera& camera = stage.root.Add<Camera>();
    stage.root.Find<Canvas>()->SetCamera(&camera);
    stage.screen.Resize({1280, 2272});
    stage.Touch(Kind::Down, {20, 40});
    // At two pixels a unit, the touch at (20, 40) is (10, 20) in the world. The camera must
    // convert both ways with the same result.
    EXPECT_EQ(watcher.seen.worldPosition, (Vector2{10, 20}));
    EXPECT_EQ(watcher.seen.pressCamera->ScreenToWorld(watcher.seen.position), (Vector2{10, 20}));
    EXPECT_EQ(camera.WorldToScreen({10, 20}), watcher.seen.position);
}

}  // namespace
}  // namespace engine
