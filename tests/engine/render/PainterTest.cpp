/*
 * Draws small shapes on a hidden board and compares the captured pixels, then checks draw lists,
 * sprite memory, broken textures and screen scaling. Area makes a renderer with one quad, and Add
 * places it and appends it to a list. DrawingBoard::Draw repeats the fill until End returns false,
 * so its pictures show things at rest; tests that call Begin and End themselves look at a single
 * frame. ColorAt counts its pixels from the lower left corner.
 */
#include <gtest/gtest.h>

#include "engine/base/Random.h"
#include "engine/render/ChangedArea.h"
#include "engine/render/DrawingBoard.h"
#include "engine/render/Material.h"
#include "engine/render/Sprite.h"
#include "engine/render/Texture.h"

namespace engine {
namespace {

const Color PureRed{1, 0, 0};
const Color PureBlue{0, 0, 1};

CanvasRenderer Area(const Rect& area, const Color& color, float radius = 0) {
    CanvasRenderer renderer;
    renderer.mesh.Use({.size = area.Size(), .radius = radius});
    renderer.mesh.AddQuad(area, color);
    return renderer;
}

void Add(DrawList& list, CanvasRenderer& renderer, const Affine& place = {}) {
    renderer.Place(place, 1);
    list.Add(renderer, 1);
}

TEST(Painter, MeetsPixelsAtRestAndSlidesBetweenThemInMotion) {
    DrawingBoard board(40, 40);
    CanvasRenderer thing = Area({0, 0, 10, 10}, PureRed);
    // At rest 10.4 is drawn as 10, so the square fills pixels 10 to 19 and leaves pixel 20 white.
    // Left between the pixels, it would colour pixel 20 by four tenths.
    const Affine place{.origin = {10.4f, 10}};
    const Picture atRest = board.Draw([&](DrawList& list) { Add(list, thing, place); });
    EXPECT_EQ(ColorAt(atRest, 10, 15), "FF0000");
    EXPECT_EQ(ColorAt(atRest, 20, 15), "FFFFFF");

    // This is one frame only, just after a move from 10.4 to 10.5. The square now ends at 20.5 and
    // covers half of pixel 20: red over white gives 127.5 for green and blue, which may be rounded
    // either way.
    Add(board.painter.Begin(Color()), thing, {.origin = {10.5f, 10}});
    EXPECT_TRUE(board.painter.End());
    const std::string edge = ColorAt(board.window.Capture(), 20, 15);
    EXPECT_TRUE(edge == "FF8080" || edge == "FF7F7F") << edge;
}

TEST(Painter, DrawsAFrameOnlyWhenItShowsSomethingNew) {
    DrawingBoard board(40, 40);
    CanvasRenderer thing = Area({0, 0, 10, 10}, PureRed);
    const auto drawAgain = [&] {
        Add(board.painter.Begin(Color()), thing);
        return board.painter.End();
    };
    EXPECT_TRUE(drawAgain());
    EXPECT_FALSE(drawAgain());
    thing.color.a = 0.5f;
    EXPECT_TRUE(drawAgain());
    // The list is the same as in the last frame; the new size of the window alone makes a frame
    // necessary.
    board.window.Resize(50, 50);
    EXPECT_TRUE(drawAgain());
}

TEST(Painter, DrawsAgainOnlyWhereSomethingHasChanged) {
    // The renderers are copies that die with this call, so the comparison below can use only what
    // the list itself has kept.
    const auto list = [](std::vector<CanvasRenderer> things) {
        DrawList result;
        result.Begin({40, 40}, Color());
        for (CanvasRenderer& thing : things) Add(result, thing);
        return result;
    };
    const CanvasRenderer ground = Area({0, 0, 40, 40}, PureBlue);
    const CanvasRenderer digit = Area({10, 10, 8, 8}, PureRed);
    const Rect aroundDigit{9, 9, 10, 10};  // with its soft edge
    const DrawList shown = list({ground, digit, ground});
    EXPECT_EQ(ChangedArea(shown, list({ground, Area({10, 10, 8, 8}, PureBlue), ground})), aroundDigit);
    // Without the digit the second ground moves up one place in the list. It must still be
    // recognised as the same, or the whole board would count as changed.
    EXPECT_EQ(ChangedArea(shown, list({ground, ground})), aroundDigit);
    EXPECT_EQ(ChangedArea(list({ground, ground}), shown), aroundDigit);
}

TEST(Painter, ShowsAfterAnyChangeWhatItWouldDrawFromNothing) {
    struct Thing {
        CanvasRenderer renderer;
        Clip clip;
    };
    DrawingBoard board(40, 40);
    // The fixed seed repeats the same steps in each run, so the step and change in a failure
    // message lead back to the same state.
    Random random(1);
    const auto place = [&] { return static_cast<float>(random.Range(-20, 140)) / 4; };
    const auto someArea = [&] { return Rect{place(), place(), 9.5f, 12}; };
    const auto tinted = std::make_shared<Material>(Material{.themeColor = PureBlue});
    std::vector<Thing> things;
    // Both are indexes and the end belongs to the layer: 0 and 0 put just the first thing into it.
    std::size_t firstInLayer = 0, endOfLayer = 0;
    const auto fill = [&](DrawList& list) {
        for (std::size_t i = 0; i < things.size(); ++i) {
            if (i == firstInLayer) list.BeginLayer();
            list.SetClip(things[i].clip);
            Add(list, things[i].renderer);
            if (i == endOfLayer) list.EndLayer(0.5f);
        }
    };
    for (int step = 0; step < 200; ++step) {
        const auto chosen = things.begin() + random.Range(0, std::max(1, static_cast<int>(things.size())));
        // With fewer than six things a step can only insert, so chosen points to a real thing
        // whenever it is changed or erased. On an empty list it is the end, which insert accepts.
        // Just one change runs in a step, so chosen is not used again once insert or erase has
        // made it invalid.
        const int change = things.size() < 6 ? 0 : random.Range(0, 8);
        if (change == 0)
            things.insert(chosen, {Area(someArea(), step % 2 ? PureRed : PureBlue, 3), {{0, 0, 40, 40}}});
        if (change == 1) things.erase(chosen);
        if (change == 2) std::swap(*chosen, things.back());
        if (change == 3) chosen->renderer.color.a *= 0.8f;
        if (change == 4) chosen->clip = {{place() / 2, place() / 2, 25, 25}, 8};
        if (change == 5) chosen->renderer.material = tinted;
        if (change == 6) {
            Picture dot(1, 1);
            // The step becomes the green value, so textures of the same name differ in colour from
            // step to step.
            dot.pixels = {0, static_cast<std::uint8_t>(step), 0, 255};
            chosen->renderer.mesh.parts[0].fill.texture = std::make_shared<Texture>("dot", dot);
        }
        if (change == 7) {
            firstInLayer = static_cast<std::size_t>(random.Range(0, 6));
            endOfLayer = firstInLayer + static_cast<std::size_t>(random.Range(0, 4));
        }
        const Picture changed = board.Draw(fill);
        // An empty red frame wipes out what was shown, so the next Draw has to build the picture
        // from nothing. The picture captured before it was built on top of earlier frames; a
        // difference means that a changed place was not drawn again.
        board.painter.Begin(PureRed);
        board.painter.End();
        ASSERT_TRUE(changed.pixels == board.Draw(fill).pixels) << "step " << step << ", change " << change;
    }
}

TEST(Painter, FadesALayerAsOnePicture) {
    DrawingBoard board(40, 40);
    CanvasRenderer behind = Area({0, 0, 40, 40}, PureRed);
    CanvasRenderer ground = Area({0, 0, 40, 20}, Color());
    CanvasRenderer thing = Area({0, 0, 20, 20}, PureRed);
    const Picture picture = board.Draw([&](DrawList& list) {
        Add(list, behind);
        list.BeginLayer();
        Add(list, ground);
        Add(list, thing);
        list.EndLayer(0.5f);
    });
    // Faded one by one, the ground would turn this pixel to about FF8080 and the thing would bring
    // it back only to about FF4040. In one picture the thing hides the ground before the fade.
    EXPECT_EQ(ColorAt(picture, 10, 10), "FF0000");  // the same before and behind the ground
    const std::string half = ColorAt(picture, 30, 10);
    EXPECT_TRUE(half == "FF8080" || half == "FF7F7F") << half;
    EXPECT_EQ(ColorAt(picture, 30, 30), "FF0000");
}

TEST(Painter, CutsCornersOfShapesAndClips) {
    DrawingBoard board(40, 40);
    // A radius of 10 on sides of 20 makes a circle around 10, 10. Pixel 0, 0 lies outside it,
    // while pixel 10, 2 is only about 7.5 away from the centre.
    CanvasRenderer shape = Area({0, 0, 20, 20}, PureRed, 10);
    CanvasRenderer clipped = Area({20, 20, 20, 20}, PureBlue);
    CanvasRenderer free = Area({30, 0, 10, 10}, PureBlue);
    // The clip is still set when this one is added, so it shows at 35, 5 only because it ignores
    // clips.
    free.isClipped = false;
    const Picture picture = board.Draw([&](DrawList& list) {
        Add(list, shape);
        list.SetClip({{20, 20, 10, 10}, 5});
        Add(list, clipped);
        Add(list, free);
    });
    EXPECT_EQ(ColorAt(picture, 0, 0), "FFFFFF");
    EXPECT_EQ(ColorAt(picture, 10, 2), "FF0000");
    EXPECT_EQ(ColorAt(picture, 20, 20), "FFFFFF");
    EXPECT_EQ(ColorAt(picture, 25, 25), "0000FF");
    EXPECT_EQ(ColorAt(picture, 31, 25), "FFFFFF");
    EXPECT_EQ(ColorAt(picture, 35, 5), "0000FF");
}

TEST(Painter, DrawsChildrenOnlyInsideTheShapeOfTheirMask) {
    DrawingBoard board(40, 40);
    CanvasRenderer mask = Area({0, 0, 20, 20}, PureRed, 10);
    CanvasRenderer child = Area({0, 0, 40, 10}, PureBlue);
    CanvasRenderer after = Area({0, 30, 40, 10}, PureBlue);
    const auto material = [](Stencil stencil, bool writesColor) {
        return std::make_shared<Material>(Material{.stencil = stencil, .writesColor = writesColor});
    };
    using enum StencilOperation;
    // The mask writes 1 into the stencil inside its circle and no colour, the child is drawn only
    // where it reads 1, and the pop sets the circle back to zero. The pop must therefore be added
    // after the child: before it, the child would find no 1 and vanish.
    mask.material = material({.reference = 1, .operation = Replace}, false);
    child.material = material({.reference = 1, .compare = StencilCompare::Equal, .readMask = 1}, true);
    mask.popMaterial = material({.reference = 1, .operation = Zero}, false);
    const Picture picture = board.Draw([&](DrawList& list) {
        Add(list, mask);
        Add(list, child);
        list.AddPop(mask);
        after.material = child.material;
        Add(list, after);
    });
    EXPECT_EQ(ColorAt(picture, 0, 0), "FFFFFF");
    EXPECT_EQ(ColorAt(picture, 10, 5), "0000FF");
    EXPECT_EQ(ColorAt(picture, 10, 15), "FFFFFF");
    EXPECT_EQ(ColorAt(picture, 25, 5), "FFFFFF");
    EXPECT_EQ(ColorAt(picture, 10, 35), "FFFFFF");
}

TEST(Painter, ShowsATextureTheRightWayUpInEveryWindow) {
    Picture twoRows(1, 2);
    // A pixel has four bytes: 0 and 3 are red and alpha of the upper one, 6 and 7 are blue and
    // alpha of the lower one.
    for (int i : {0, 3, 6, 7}) twoRows.pixels[i] = 255;  // red above blue
    const auto texture = std::make_shared<Texture>("flag", EncodePng(twoRows));
    CanvasRenderer thing;
    thing.mesh.Use({.texture = texture});
    thing.mesh.AddQuad({0, 0, 20, 20}, Color32());
    // Each round opens a new window but draws the same texture, which must outlast the window it
    // was first shown in.
    for (int i = 0; i < 2; ++i) {
        DrawingBoard board(20, 20);
        const Picture picture = board.Draw([&](DrawList& list) { Add(list, thing); });
        EXPECT_EQ(ColorAt(picture, 10, 19), "FF0000");
        EXPECT_EQ(ColorAt(picture, 10, 0), "0000FF");
    }
    texture->Destroy();
    DrawingBoard board(20, 20);
    EXPECT_EQ(ColorAt(board.Draw([&](DrawList& list) { Add(list, thing); }), 10, 10), "FFFFFF");
}

TEST(Sprite, KeepsOnlyTheLastLargeDrawingsAndThoseThatAreShown) {
    const auto sprite = Sprites::Shared().Find("icon-clock");
    // A weak pointer tells whether a drawing is still kept without keeping it alive itself.
    const auto draw = [&](int width) { return std::weak_ptr(sprite->FillFor(width, 1000).texture); };
    const auto shown = draw(600).lock();
    const auto first = draw(700);
    const auto second = draw(800);
    // Asking for 700 again makes 800 the one used longest ago, so drawing 790 pushes out 800 and
    // not 700. The drawing of 600 outlasts them because shown holds it, as something on the screen
    // would.
    EXPECT_EQ(draw(700).lock(), first.lock());
    draw(790);
    EXPECT_FALSE(first.expired());
    EXPECT_TRUE(second.expired()) << "pulling at the window's edge must not fill the memory";
    EXPECT_EQ(draw(600).lock(), shown);
}

TEST(Texture, IsAGreySquareWhenItsBytesAreNoPicture) {
    for (const std::string bytes : {"", "no picture", "\x89PNG\r\n\x1a\nbroken", "\xFF\xD8\xFF broken"}) {
        EXPECT_EQ(Texture("broken", bytes).Width(), 8);
    }
}

TEST(Screen, SmallWindowsCountAsFullSizedPhones) {
    Screen screen;
    screen.Resize({540, 960});
    // The height of 960 counts as 1136, a scale of about 0.845, and the width of 540 counts as
    // 639.
    EXPECT_FLOAT_EQ(screen.Size().y, 1136);
    EXPECT_FLOAT_EQ(screen.Size().x * screen.WindowScale(), 540);
    screen.Resize({1080, 2400});
    EXPECT_EQ(screen.Size(), (Vector2{1080, 2400}));
    EXPECT_FLOAT_EQ(screen.CanvasScale(), 1080 / 640.0f);
    screen.SetInsets(80 / 2400.0f, 100 / 2400.0f);
    EXPECT_FLOAT_EQ(screen.SafeArea().y, 80);
    EXPECT_FLOAT_EQ(screen.SafeArea().height, 2220);
}

TEST(Screen, NotchesLeaveRoomForTheWholeDesign) {
    Screen screen;
    screen.SetInsets(0.04f, 0.06f);
    for (const Vector2 window : {Vector2{640, 1136}, {540, 960}, {1280, 2272}}) {
        // The insets take a tenth of the height. Of 1136 that leaves 1022.4, so the canvas scale
        // must fall to 0.9 for the design's 1136 to fit, and the width of 640 then holds about 711
        // units.
        screen.Resize(window);
        EXPECT_FLOAT_EQ(screen.SafeArea().height / screen.CanvasScale(), 1136) << window.y;
        EXPECT_GE(screen.Size().x / screen.CanvasScale(), 640) << window.y;
    }
}

}  // namespace
}  // namespace engine
