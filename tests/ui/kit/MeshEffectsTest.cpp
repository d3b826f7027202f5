/*
 * Applies mesh effects to a plain image or a label and compares the resulting vertices with
 * expected ones. For images, a helper builds the node, copies its mesh and turns places, texture
 * coordinates or colours into short texts, so that a whole quad is compared in one line. The
 * curved label is compared with itself instead, once with the effect and once without it.
 */
#include <gtest/gtest.h>

#include "engine/base/Numbers.h"
#include "engine/ui/Label.h"
#include "ui/kit/KitStage.h"
#include "ui/kit/mesh/CurvedLabel.h"
#include "ui/kit/mesh/ShapeEffects.h"

namespace ui {
namespace {

using namespace engine;

// The corners of a plain image with this effect: lower left, upper left, upper right, lower right.
struct Corners : KitStage {
    std::vector<Vertex> vertices;
    // Puts the area into a parent of 200 by 100, so that effects measured against the parent have
    // a known frame. The vertices are copied, so they stay valid whatever happens to the mesh
    // later.
    explicit Corners(const std::string& effect, const std::string& place = "size='100 50'") {
        Node& view = Make("<node id='parent' size='200 100'><node id='area' " + place +
                          "><Image color='#FFFFFF'/>" + effect + "</node></node>");
        vertices = view.FindNode("area")->Find<Graphic>()->GetMesh().vertices;
    }
    std::string Texture() const {
        std::string text;
        for (const Vertex& vertex : vertices) text += Round(vertex.uv0.x) + "," + Round(vertex.uv0.y) + " ";
        return text;
    }
    std::string Places() const {
        std::string text;
        for (const Vertex& vertex : vertices) {
            text += Round(vertex.position.x) + "," + Round(vertex.position.y) + " ";
        }
        return text;
    }
    std::string Colors() const {
        std::string text;
        for (const Vertex& vertex : vertices) text += Color(vertex.color).ToHex().substr(0, 6) + " ";
        return text;
    }

private:
    // Rounds to two decimals and turns a negative zero into a plain one, which would otherwise be
    // written with a minus sign and fail the comparison of texts.
    static std::string Round(float value) {
        const float rounded = std::round(value * 100) / 100;
        return ShortText(rounded == 0 ? 0 : rounded);
    }
};

TEST(MeshEffects, MoveCornersAndTextures) {
    constexpr const char* Plain = "-50,-25 -50,25 50,25 50,-25 ";
    constexpr const char* Straight = "0,0 0,1 1,1 1,0 ";
    // A uniform skew of 20 is shared between the edges by their distance from the origin: from the
    // middle the lower edge moves by -10 and the upper by 10. From an origin at the bottom the
    // upper edge alone moves, by 0.2 of the height 50, which is 10. With _skewUVs off, the texture
    // follows the place within the skewed outline of -60 to 60, so a corner at -40 gets 20 / 120 =
    // 0.17.
    const struct {
        const char* effect;
        const char* places;
        const char* texture;
    } cases[] = {
        {"", Plain, Straight},
        {"<UIFlippable _horizontal='true'/>", "50,-25 50,25 -50,25 -50,-25 ", Straight},
        {"<UIFlippable _horizontal='true' _vertical='true'/>", "50,25 50,-25 -50,-25 -50,25 ", Straight},
        {"<UVRotor _rotation='90'/>", Plain, "1,0 0,0 0,1 1,1 "},
        {"<UVRotor _rotation='90' enabled='false'/>", Plain, Straight},
        {"<UVRotor _rotation='180' _origin='0 0'/>", Plain, "0,0 0,-1 -1,-1 -1,0 "},
        {"<UISkewer><_uniform _offset='20 0'/></UISkewer>", "-60,-25 -40,25 60,25 40,-25 ", Straight},
        {"<UISkewer _skewOrigin='0.5 0'><_uniform _offset='0.2 0' "
         "_skewType='NormalizedSwizzled'/></UISkewer>",
         "-50,-25 -40,25 60,25 50,-25 ", Straight},
        {"<UISkewer _skewUVs='false'><_uniform _offset='20 0'/></UISkewer>", "-60,-25 -40,25 60,25 40,-25 ",
         "0,0 0.17,1 1,1 0.83,0 "},
        {"<UISkewer _skewUVs='false'/>", Plain, Straight},
        {"<UISkewer _isUniform='false'><_upperRight _offset='0.1 0.5' _skewType='Normalized'/></UISkewer>",
         "-50,-25 -50,25 60,50 50,-25 ", Straight},
        {"<ScreenCoordsAsUV/>", Plain, "0.42,0.48 0.42,0.52 0.58,0.52 0.58,0.48 "},
    };
    for (const auto& [effect, places, texture] : cases) {
        SCOPED_TRACE(effect);
        const Corners corners(effect);
        EXPECT_EQ(corners.Places(), places);
        EXPECT_EQ(corners.Texture(), texture);
    }
    // The width and height are in the spare texture components even with the effect disabled,
    // unlike UVRotor, which leaves the plain mesh when it is off.
    const Corners sized("<RectSizeAsUV enabled='false'/>");
    for (const Vertex& vertex : sized.vertices) {
        EXPECT_EQ(vertex.uv0.z, 100);
        EXPECT_EQ(vertex.uv0.w, 50);
    }
}

TEST(MeshEffects, GradientsRunOverParentAndScreen) {
    const std::string colors = " _color1='#FF0000' _color2='#000000'";
    // An area 50 high, moved up by 25, covers the upper half of its parent of 100. Its lower
    // corners are therefore halfway between the colours, 800000, and its upper ones have reached
    // _color1.
    EXPECT_EQ(Corners("<PercentageGradient" + colors + "/>", "size='100 50' pos='0 25'").Colors(),
              "800000 FF0000 FF0000 800000 ");
    EXPECT_EQ(Corners("<ScreenSpaceGradient" + colors + "/>", "size='100 568' pos='0 284'").Colors(),
              "800000 FF0000 FF0000 800000 ");
    // At 90 degrees the gradient runs from left to right, and the image is as wide as the stage,
    // so both pure colours appear.
    EXPECT_EQ(Corners("<ScreenSpaceGradient" + colors + " _angle='90'/>", "size='640 50'").Colors(),
              "000000 000000 FF0000 FF0000 ");
}

TEST(MeshEffects, ACurvedLabelLiftsAndTurnsItsLetters) {
    KitStage stage;
    Node& view = stage.Make(R"(
        <node id="ribbon" size="400 60">
          <Label style="title" align="Center"/> <CurvedLabel _vertexCurve="0 0 0 2, 0.5 1 0 0, 1 0 -2 0"/>
        </node>)");
    auto& label = *view.Find<Label>();
    // Builds the mesh while the label is still empty, so the letters below prove that the curve is
    // applied again after a change of text.
    label.GetMesh();
    label.SetText("HHHHH");
    const auto letters = [&] {
        std::vector<std::array<Vector2, 2>> bottoms;  // left and right end of each letter's foot
        const Mesh& mesh = label.GetMesh();
        // A letter's four vertices follow the order of the image corners, so the first and the
        // fourth are the ends of its foot.
        for (const LetterQuad& letter : label.Letters()) {
            bottoms.push_back(
                {mesh.vertices[letter.firstVertex].position, mesh.vertices[letter.firstVertex + 3].position});
        }
        return bottoms;
    };
    const auto bent = letters();
    view.Find<CurvedLabel>()->SetEnabled(false);
    const auto straight = letters();
    ASSERT_EQ(bent.size(), 5u);
    EXPECT_EQ(straight[0][0].y, straight[4][1].y);
    // The third of five centred letters stands at the peak of the curve, where the value is 1 and
    // the slope 0: it is lifted by 100 and stays level.
    EXPECT_NEAR(bent[2][0].y, straight[2][0].y + 100, 0.5F);
    EXPECT_NEAR(bent[2][1].y, bent[2][0].y, 0.5F);
    EXPECT_GT(bent[0][1].y, bent[0][0].y + 5) << "it goes uphill";
    EXPECT_LT(bent[4][1].y, bent[4][0].y - 5);
}

}  // namespace
}  // namespace ui
