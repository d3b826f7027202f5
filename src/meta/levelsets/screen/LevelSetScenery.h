#pragma once

#include "engine/ui/Graphic.h"
#include "ui/themes/ThemeComponents.h"

namespace levelsets {

struct LevelSetViewData;

// Gives the grey drawing on its node the colours of a set.
class LevelSetScreenElement final : public ui::ThemeComponentOf<ui::Gradient> {
public:
    enum class GradientType { Default, Sudoku };

    static void Fields(auto& f) {
        ThemeBaseComponent::Fields(f);
        f("_gradientType", &LevelSetScreenElement::_gradientType);
    }

    void Init(const LevelSetViewData& view);
    void Disable();

private:
    void UpdateTheme(const ui::Gradient& gradient) override;

    GradientType _gradientType = GradientType::Default;
};

// The squared paper behind the path. Two of its lines cross in the middle of the node.
class LevelSetScreenGrid final : public engine::Graphic {
public:
    static void Fields(auto& f) {
        Graphic::Fields(f);
        f("_cellSize", &LevelSetScreenGrid::_cellSize);
        f("_lineWidth", &LevelSetScreenGrid::_lineWidth);
    }

private:
    void BuildMesh(engine::Mesh& mesh) override;

    float _cellSize = 100;
    float _lineWidth = 2;
};

}  // namespace levelsets
