/*
 * Renders small user interface scenes into a hidden window and checks the colours of single
 * pixels, or compares whole pictures. PictureStage carries most tests: images are put below its
 * root, Draw runs a frame, paints it and captures the window, and At reads a pixel. The scenes
 * cover image filling, slicing and sharpening, masks and the number of draw calls. The label tests
 * need no pixels, so they use a plain UiStage and ask the label for its measurements.
 */
#include <gtest/gtest.h>

#include "engine/async/WorkerPool.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/render/Atlas.h"
#include "engine/render/DrawingBoard.h"
#include "engine/render/Material.h"
#include "engine/render/Texture.h"
#include "engine/ui/GameLook.h"
#include "engine/ui/Mask.h"
#include "engine/ui/UiStage.h"

namespace engine {
namespace {

const Color Red{1, 0, 0};
const Color Blue{0, 0, 1};

// A stage that can be looked at: 640 x 1136 pixels, white.
struct PictureStage : UiStage {
    // The order of these members matters: the window needs the screen of the base class, and the
    // painter needs the window.
    Window window{{.width = 640, .height = 1136, .isHidden = true}, screen};
    Painter painter{window};
    Picture picture;

    static Image& MakeImage(Node& parent, Vector2 position, Vector2 size, const Color& color,
                            std::string_view sprite = {}) {
        Image& image = MakeNode("image", parent, position, size).Add<Image>();
        image.SetColor(color);
        if (!sprite.empty()) image.SetSprite(Sprites::Shared().Find(sprite));
        return image;
    }
    void Draw() {
        Frame();
        // Frame has to come first so that layout and meshes are up to date. The list is then drawn
        // again for as long as End returns true, and the picture is captured after the last pass.
        do ui.GetDrawOrder().Draw(painter.Begin(Color()));
        while (painter.End());
        picture = window.Capture();
    }
    // The coordinates are counted from the middle of the screen.
    std::string At(int x, int y) const { return ColorAt(picture, 320 + x, 568 + y); }
};

TEST(Image, FillsItsShare) {
    struct Case {
        FillMethod method;
        int origin;
        float amount;
        std::string filled;  // lower left, upper left, upper right, lower right
    };
    // Each mark tells whether one quarter is painted. Radial360 with origin 2 starts at the top
    // and turns clockwise: 0.25 paints the upper right quarter, and 0.75 leaves out just the upper
    // left one.
    const Case cases[] = {
        {FillMethod::Horizontal, 0, 0.5f, "##.."}, {FillMethod::Horizontal, 1, 0.5f, "..##"},
        {FillMethod::Vertical, 0, 0.5f, "#..#"},   {FillMethod::Vertical, 1, 0.5f, ".##."},
        {FillMethod::Radial360, 2, 0.25f, "..#."}, {FillMethod::Radial360, 2, 0.75f, "#.##"},
        {FillMethod::Radial180, 0, 0.5f, "##.."},  {FillMethod::Radial90, 0, 0, "...."},
        {FillMethod::Radial90, 0, 1, "####"},
    };
    // One stage serves all cases, so each change of method, origin or amount must also reach an
    // image that was drawn before.
    PictureStage stage;
    Image& image = PictureStage::MakeImage(stage.root, {}, {100, 100}, Red);
    image.SetType(ImageType::Filled);
    for (const Case& c : cases) {
        image.SetFillMethod(c.method);
        image.SetFillOrigin(c.origin);
        image.SetFillAmount(c.amount);
        stage.Draw();
        std::string filled;
        // The points lie 20 units from the centre, well inside their quarters, so soft edges
        // cannot blur the answer.
        for (const auto& [x, y] : {std::pair{-20, -20}, {-20, 20}, {20, 20}, {20, -20}}) {
            filled += stage.At(x, y) == "FF0000" ? '#' : '.';
        }
        EXPECT_EQ(filled, c.filled) << static_cast<int>(c.method) << " from " << c.origin << ": " << c.amount;
    }
}

TEST(Image, KeepsCornersRoundAtAnySizeAndDrawsPicturesAndDrawings) {
    PictureStage stage;
    Image& round = PictureStage::MakeImage(stage.root, {0, 200}, {200, 40}, Red, "round-20");
    Image& icon = PictureStage::MakeImage(stage.root, {}, {96, 96}, Blue, "icon-heart-full");
    Picture twoRows(1, 2);
    // A pixel has four bytes, red, green, blue and alpha. Bytes 0 and 3 make the first pixel
    // opaque red, bytes 6 and 7 the second opaque blue. The first row is the upper one.
    for (int i : {0, 3, 6, 7}) twoRows.pixels[i] = 255;  // red above blue
    const auto texture = std::make_shared<Texture>("flag", twoRows);
    Image& photo = PictureStage::MakeImage(stage.root, {0, -200}, {40, 40}, Color());
    photo.SetSprite(Sprite::Of(texture));
    stage.Draw();
    // The image spans -100 to 100 and 180 to 220, so this point is one unit from both edges and
    // falls outside the rounded corner. The next one is half-way up the edge, where nothing is
    // cut.
    EXPECT_EQ(stage.At(-99, 181), "FFFFFF");
    EXPECT_EQ(stage.At(-99, 200), "FF0000");
    EXPECT_EQ(stage.At(0, 0), "0000FF");
    EXPECT_EQ(stage.At(-45, -45), "FFFFFF");
    EXPECT_EQ(stage.At(0, -182), "FF0000");
    EXPECT_EQ(stage.At(0, -218), "0000FF");

    // The multiplier makes the corners ten times smaller, so the same point is now covered. The
    // photo vanishes with its texture, though the image still has the sprite.
    round.SetPixelsPerUnitMultiplier(10);
    texture->Destroy();
    stage.Draw();
    EXPECT_EQ(stage.At(-99, 181), "FF0000");
    EXPECT_EQ(stage.At(0, -182), "FFFFFF");

    icon.SetNativeSize();
    EXPECT_EQ(icon.GetNode().Size(), (Vector2{48, 48}));
    EXPECT_FALSE(Sprite::Of(texture));
    EXPECT_FALSE(Sprites::Shared().Find("no-such-picture"));
}

TEST(Image, ALargeDrawingIsSketchedAndBecomesSharpByItself) {
    PictureStage stage;
    Image& heart = PictureStage::MakeImage(stage.root, {}, {600, 600}, Blue, "icon-heart-full");
    Texture::SharpensLater = true;
    stage.Draw();
    // The flag is static and would otherwise carry over into later draws and tests.
    Texture::SharpensLater = false;
    EXPECT_EQ(stage.At(0, 0), "0000FF");
    const Picture sketch = stage.picture;

    // The sharp version is made by the workers. Once they are done, a frame takes it over and
    // marks the draw order as stale, which tells that a new drawing is due although the scene did
    // not change.
    FrameLoop::Current().Workers().WaitUntilDone();
    stage.Frame();
    EXPECT_TRUE(stage.ui.GetDrawOrder().IsStale());
    stage.Draw();
    const Picture sharp = stage.picture;
    EXPECT_TRUE(sharp.pixels != sketch.pixels);

    // With the atlas renewed and the mesh marked, the heart is made afresh, this time with the
    // flag off and so without a sketch. Both ways must end in the same pixels.
    Atlas::Shared().Renew();
    heart.MarkMesh();
    stage.Draw();
    EXPECT_TRUE(stage.picture.pixels == sharp.pixels) << "it differs from one that was drawn at once";
}

TEST(Image, APreviewIsAsSharpAsItsFileWhenItIsShownLarge) {
    const std::string jpeg = ReadFile("assets/services/content/postcards/lakes/lakes_5.jpg").value();
    PictureStage stage;
    Image& photo = PictureStage::MakeImage(stage.root, {}, {1200, 800}, Color());
    photo.SetSprite(Sprite::Of(std::make_shared<Texture>("whole", jpeg)));
    stage.Draw();
    const Picture whole = stage.picture;

    for (const bool isLater : {false, true}) {
        photo.SetSprite(Sprite::Of(Texture::Preview("preview", jpeg)));
        Texture::SharpensLater = isLater;
        // The small size is drawn first, so the large one cannot be served by what was enough for
        // 240 x 160.
        for (const Vector2 size : {Vector2{240, 160}, Vector2{1200, 800}}) {
            photo.GetNode().SetSize(size);
            stage.Draw();
        }
        Texture::SharpensLater = false;
        // With isLater the draws above may still show a coarser version, so the comparison waits
        // for the workers and draws once more.
        FrameLoop::Current().Workers().WaitUntilDone();
        stage.Draw();
        EXPECT_TRUE(stage.picture.pixels == whole.pixels) << isLater;
    }
}

TEST(Image, IsNotMadeUntilItComesNearTheScreen) {
    PictureStage stage;
    Image& heart = PictureStage::MakeImage(stage.root, {0, -900}, {96, 96}, Blue, "icon-heart-full");
    stage.Draw();
    // The heart reaches up to -900 + 48 = -852, far below the screen's lower edge at -568, so it
    // gets no vertices. At -560 its middle is 8 units inside.
    EXPECT_TRUE(heart.Renderer().mesh.vertices.empty());
    heart.GetNode().SetAnchoredPosition({0, -560});
    stage.Draw();
    EXPECT_EQ(stage.At(0, -560), "0000FF");
}

TEST(Image, ShowsItsDrawingInEveryWindow) {
    // The first stage and its window are gone when the second round starts, so whatever outlives
    // them, such as the shared atlas, must work with a new window too.
    for (int i = 0; i < 2; ++i) {
        PictureStage stage;
        PictureStage::MakeImage(stage.root, {0, 260}, {600, 600}, Blue, "icon-heart-full");
        PictureStage::MakeImage(stage.root, {0, -200}, {100, 100}, Blue, "icon-heart-full");
        stage.Draw();
        EXPECT_EQ(stage.At(0, 260), "0000FF");
        EXPECT_EQ(stage.At(0, -200), "0000FF");
    }
}

TEST(Image, StretchesOnlyWhatLiesBetweenTheBorders) {
    PictureStage stage;
    Image& ribbon = PictureStage::MakeImage(stage.root, {}, {600, 96}, Color(), "ribbon-me");
    ribbon.SetType(ImageType::Sliced);
    stage.Draw();
    // The fold keeps its width however long the ribbon is: 40 units from either end is still fold,
    // 50 units is already the band. Stretching the whole drawing would move that boundary.
    EXPECT_EQ(stage.At(-300 + 40, 0), "0A5A4F") << "the folded end, as far from the edge as in the drawing";
    EXPECT_EQ(stage.At(-300 + 50, 0), "0E7C6B");
    EXPECT_EQ(stage.At(300 - 50, 0), "0E7C6B");
    EXPECT_EQ(stage.At(300 - 40, 0), "0A5A4F");
}

TEST(Mask, CutsToShapesInsideShapes) {
    PictureStage stage;
    // A disc masks its right half, which masks a blue area that covers everything. Then the disc gets another
    // child.
    Image& disc = PictureStage::MakeImage(stage.root, {}, {100, 100}, Red, "pill");
    disc.GetNode().Add<Mask>();
    Image& half = PictureStage::MakeImage(disc.GetNode(), {50, 0}, {100, 100}, Red);
    half.GetNode().Add<Mask>().SetShowsGraphic(false);
    // The offset of -50 undoes the one of half, so the blue area is centred on the disc and
    // reaches beyond it on all sides. What cuts it are the two masks: the disc, and half, which
    // begins at x = 0.
    PictureStage::MakeImage(half.GetNode(), {-50, 0}, {200, 200}, Blue);
    PictureStage::MakeImage(disc.GetNode(), {0, -45}, {200, 20}, Blue);
    stage.Draw();
    EXPECT_EQ(stage.At(20, 0), "0000FF");
    EXPECT_EQ(stage.At(-20, 0), "FF0000");
    // The point is about 64 units from the centre, outside the disc's radius of 50, though inside
    // half and the blue area. It turns blue below, once the disc no longer masks and half still
    // does.
    EXPECT_EQ(stage.At(45, 45), "FFFFFF");
    EXPECT_EQ(stage.At(-10, -45), "0000FF") << "the inner mask has left its bits behind";
    EXPECT_EQ(stage.At(-45, -45), "FFFFFF");

    disc.GetNode().Find<Mask>()->SetEnabled(false);
    stage.Draw();
    EXPECT_EQ(stage.At(45, 45), "0000FF");
}

// Leaves its shape in the stencil, and a child that draws only where it is not.
struct Hole final : Mask {
    // The shape writes 1 into the stencil but no colour, so the disc itself stays unseen. The pop
    // material has a compare that never passes and paints nothing either.
    std::shared_ptr<const Material> ModifyMaterial(std::shared_ptr<const Material> material) override {
        const Stencil never{
            .reference = 2, .operation = StencilOperation::Zero, .compare = StencilCompare::Never};
        GetGraphic()->SetPopMaterial(WithStencil(material, never, false));
        return WithStencil(material, {.reference = 1, .operation = StencilOperation::Replace}, false);
    }
};
struct OutsideHole final : Component, IMaterialModifier {
    std::shared_ptr<const Material> ModifyMaterial(std::shared_ptr<const Material> material) override {
        // The material is const and may be shared, so a copy is changed. Hole writes 1; with 2 as
        // its reference the child is drawn where that 1 is missing.
        Material outside = *material;
        outside.stencil.reference = 2;
        return std::make_shared<const Material>(outside);
    }
};

TEST(Mask, CanBeTurnedInsideOut) {
    PictureStage stage;
    Image& disc = PictureStage::MakeImage(stage.root, {}, {100, 100}, Red, "pill");
    disc.GetNode().Add<Hole>();
    PictureStage::MakeImage(disc.GetNode(), {}, {200, 200}, Blue).GetNode().Add<OutsideHole>();
    stage.Draw();
    EXPECT_EQ(stage.At(0, 0), "FFFFFF");
    EXPECT_EQ(stage.At(45, 45), "0000FF");
}

TEST(Mask, WarnsWhereMasksNestTooDeep) {
    PictureStage stage;
    Node* parent = &stage.root;
    // Nine masks are nested, one more than the limit in the warning. The innermost image is the
    // blue one, and it must still be drawn.
    for (int i = 0; i < 9; ++i) {
        Image& image = PictureStage::MakeImage(*parent, {}, {100, 100}, i < 8 ? Red : Blue);
        image.GetNode().Add<Mask>();
        parent = &image.GetNode();
    }
    const LogCapture log;
    stage.Draw();
    EXPECT_TRUE(log.Has("Attempting to use a stencil mask with depth > 8"));
    EXPECT_EQ(stage.At(0, 0), "0000FF");
}

TEST(Label, FindsLinksAndPlacesInItsText) {
    UiStage stage;
    Label& label = UiStage::MakeNode("label", stage.root, {}, {300, 80}).Add<Label>();
    label.SetText(
        "Read our <link=\"terms\"><u>terms of service</u></link> and <link=\"privacy\">privacy "
        "policy</link>");
    const auto linkAt = [&](float x, float y) { return label.LinkAt({x, y}); };
    // The text wraps into two lines, around y = 17 and y = -17. The first point hits "Read", which
    // is no link, and the last lies above the box, which ends at 40.
    EXPECT_EQ(linkAt(-140, 17), "");
    EXPECT_EQ(linkAt(0, 17), "terms");
    EXPECT_EQ(linkAt(0, -17), "privacy");
    EXPECT_EQ(linkAt(0, 60), "");
    // Tags do not count: 9 for "Read our ", 16 for the first link, 5 for " and " and 14 for the
    // second.
    EXPECT_EQ(label.CharacterCount(), 44);

    label.SetHasTags(false);
    // With tags switched off, "<b>" is plain text. Places are byte offsets: ñ takes two bytes in
    // UTF-8, so 3 is the place right after it.
    label.SetText("añ<b>");
    EXPECT_EQ(label.PlaceAt({-150, 0}), 0u);
    EXPECT_EQ(label.PlaceAt({150, 0}), label.GetText().size());
    EXPECT_EQ(label.PlaceAt({label.CaretAt(3).x + 1, 0}), 3u);
}

TEST(Label, MakesRoomForItsTextOrShrinksIt) {
    UiStage stage;
    Label& label = UiStage::MakeNode("label", stage.root, {}, {200, 34}).Add<Label>();
    label.SetText("A sentence that is too long");
    label.MeasureLayout(Axis::Horizontal);
    const LayoutSize width = label.GetLayoutSize(Axis::Horizontal);
    EXPECT_GT(width.preferred, 200);
    EXPECT_LT(width.min, 120) << "the widest word";
    // The width is measured before the height, since the height depends on where the lines break.
    // Here 68 is two lines of 34.
    label.MeasureLayout(Axis::Vertical);
    EXPECT_FLOAT_EQ(label.GetLayoutSize(Axis::Vertical).preferred, 68);

    // The label may now choose a size from 10 to 24, and it returns to 24 as soon as a shorter
    // text fits.
    label.SetFontSizes(10, 24);
    EXPECT_LT(label.FontSize(), 24);
    EXPECT_LE(label.Bounds().width, 200);
    label.SetText("Short");
    EXPECT_FLOAT_EQ(label.FontSize(), 24);
}

TEST(Looks, TheBusiestScreenTakesFewDrawCalls) {
    PictureStage stage;
    const GameLook look(stage.root);
    // The lower bound keeps the test meaningful: a nearly empty screen would need few batches
    // anyway.
    EXPECT_GE(stage.ui.GetDrawOrder().Steps().size(), 700u);
    DrawList& list = stage.painter.Begin(Color());
    stage.ui.GetDrawOrder().Draw(list);
    EXPECT_LE(list.Batches().size(), 20u);
}

}  // namespace
}  // namespace engine
