#include "game/board/zoom/StickyValueView.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "game/board/CellAdapter.h"
#include "game/board/GridsBuilder.h"
#include "ui/kit/base/RectTransformExtensions.h"

namespace game {

using namespace engine;

namespace Rects = ui::RectTransformExtensions;

void StickyValueView::Init(CellAdapter& cell, const GridsBuilder& board) {
    _cell = &cell;
    _board = &board;
    _text->SetText(cell.View.BodyText().GetText());
    Place();
}

void StickyValueView::OnDespawned() {
    _cell = nullptr;
    _board = nullptr;
}

// The label appears as the cell leaves the view, at the edge behind which the cell lies. Its colours are the
// cell's, which change with the theme.
void StickyValueView::Place() {
    if (!_cell || !_board) return;
    const CellVisibilityData data = _board->CalculateVisibilityData(*_cell);
    const float alpha = std::clamp(1 - (data.Visibility - 0.5F) * 2, 0.0F, 1.0F);
    _canvasGroup->SetAlpha(alpha);
    _background->SetColor(_cell->View.BackgroundImage().GetColor());
    // The digit fades in later than its background, or it would be seen beside the cell's own digit.
    _text->SetColor(_cell->View.BodyText().GetColor().WithAlpha(std::max(2 * alpha - 1, 0.0F)));
    if (data.FullyVisible) return;

    Node& node = GetNode();
    const Node& board = _board->View();
    const Rect cell = Rects::GetRectInAnotherSpace(_cell->View.GetNode(), board);
    const Vector2 way = cell.Center() - board.LocalRect().Center();
    const bool isLevel = std::abs(way.x) <= std::abs(way.y);  // at the upper or lower edge
    // Beyond the corner there is no edge to stand at, so the label shrinks there and fades.
    const Rect part = Intersection(cell, board.LocalRect());
    node.SetPosition(board.ToWorld(part.Center()));
    if (isLevel) {
        node.SetSize(Axis::Horizontal, std::max(part.width, _minSize));
        node.SetInset(way.y > 0 ? Edge::Top : Edge::Bottom, 0, _minSize);
    } else {
        node.SetSize(Axis::Vertical, std::max(part.height, _minSize));
        node.SetInset(way.x > 0 ? Edge::Right : Edge::Left, 0, _minSize);
    }
    _canvasGroup->SetAlpha(std::min(alpha, isLevel ? part.width / cell.width : part.height / cell.height));
}

}  // namespace game
