/*
 * Colours the scenery of a set's screen: an element turns a theme's gradient into a small texture
 * for its graphic's material, and the grid draws its lines as quads. Init picks one of the view's
 * two gradient maps by the element's type and hands it to UpdatePlace; the material itself is made
 * in UpdateTheme, and Disable clears both again.
 */
#include "meta/levelsets/screen/LevelSetScenery.h"

#include <cmath>

#include "engine/render/Material.h"
#include "engine/render/Texture.h"
#include "engine/scene/Node.h"
#include "meta/levelsets/LevelSetsConfig.h"

namespace levelsets {

namespace {

std::shared_ptr<engine::Texture> GradientMapOf(const ui::Gradient& gradient) {
    constexpr int Shades = 32;
    engine::Picture picture(Shades, 1);
    for (int x = 0; x < Shades; ++x) {
        const engine::Color color = gradient.Evaluate(static_cast<float>(x) / (Shades - 1));
        std::uint8_t* channel = picture.At(x, 0);
        // Colours are stored multiplied by alpha, and the 1 in fourth place leaves alpha itself:
        // red 1 at alpha 0.5 gives lround(127.5) = 128 in both bytes.
        for (const float value : {color.r, color.g, color.b, 1.0F}) {
            *channel++ = static_cast<std::uint8_t>(std::lround(value * color.a * 255));
        }
    }
    return std::make_shared<engine::Texture>("gradient map", std::move(picture));
}

}  // namespace

void LevelSetScreenElement::Init(const LevelSetViewData& view) {
    UpdatePlace(_gradientType == GradientType::Sudoku ? view.SudokuGradientMap : view.ElementsGradientMap);
}

void LevelSetScreenElement::Disable() {
    Place = {};
    GetNode().Find<engine::Graphic>()->SetMaterial(nullptr);
}

void LevelSetScreenElement::UpdateTheme(const ui::Gradient& gradient) {
    const auto material = std::make_shared<engine::Material>();
    material->gradientMap = GradientMapOf(gradient);
    GetNode().Find<engine::Graphic>()->SetMaterial(material);
}

void LevelSetScreenGrid::BuildMesh(engine::Mesh& mesh) {
    const engine::Rect area = GetNode().LocalRect();
    const auto forLines = [this](float middle, float length, const auto& add) {
        // The cast drops the fraction, so no line has its middle outside the area: a width of 1080
        // with cells of 100 gives 5.4, hence 5, and 11 lines from -5 to 5.
        const int count = static_cast<int>(length / 2 / _cellSize);
        for (int i = -count; i <= count; ++i)
            add(middle + static_cast<float>(i) * _cellSize - _lineWidth / 2);
    };
    forLines(area.Center().x, area.width,
             [&](float x) { mesh.AddQuad({x, area.y, _lineWidth, area.height}, GetColor()); });
    forLines(area.Center().y, area.height,
             [&](float y) { mesh.AddQuad({area.x, y, area.width, _lineWidth}, GetColor()); });
}

}  // namespace levelsets
