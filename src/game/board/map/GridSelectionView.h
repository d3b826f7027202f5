#pragma once

#include "ui/kit/buttons/DisableableButton.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace game {

class GridView;

// Lies over a grid in the choice of grids and takes its taps. A solved grid is ticked and takes no taps.
class GridSelectionView final : public ui::DisableableButton {
public:
    static void Fields(auto& f) {
        DisableableButton::Fields(f);
        f("index", &GridSelectionView::_index);
        f("background", &GridSelectionView::_background);
        f("completedMark", &GridSelectionView::_completedMark);
    }

    engine::Event<GridView&> Clicked;

    // `index` counts from 0.
    void Init(GridView& grid, bool isSolved, int index);
    // Gives the cells of the grid their own colours back.
    void Release();

    void OnClick() override;
    void AnimatePressed(bool isPressed, double duration) override;

private:
    engine::Color GetPressedColor() const;
    void CopyRectTransform(const engine::Node& node);
    void PaintCells(bool isSolved) const;

    engine::Ref<engine::Label> _index;
    engine::Ref<engine::Image> _background;
    engine::Ref<engine::Node> _completedMark;
    engine::Ref<GridView> _grid;
};

}  // namespace game
