/*
 * Builds a numbered button over each grid, places a message below them and lifts the grids
 * themselves through a substitute group. OnData prepares all of this, and LiftGrids enables the
 * group a frame after the dialog starts to show. A resize rebuilds everything through PlaceAgain,
 * and hiding clears it. The flag _followsResize is set only while the grids are lifted, so resizes
 * at other times are ignored.
 */
#include "game/board/map/SelectGridDialog.h"

#include <algorithm>
#include <utility>

#include "engine/async/Waits.h"
#include "game/board/GridView.h"
#include "game/board/map/GridSelectionView.h"
#include "model/PerGridData.h"
#include "model/SudokuGrid.h"
#include "ui/kit/base/RectTransformExtensions.h"
#include "ui/kit/base/RectTransformFollower.h"

namespace game {

using namespace engine;

namespace Rects = ui::RectTransformExtensions;

void SelectGridDialog::OnData() {
    // PlaceAgain calls this method again, so earlier buttons and the old group have to go first.
    Clear();
    ui::RectTransformFollower::MatchTransform(*_parent, Data().GridsContainer.Get(),
                                              ui::FollowProperties::All);
    AddViews();
    PositionMessage();
}

// Grids are numbered from the upper left. Where they overlap, an unsolved one takes the taps, and among those
// the one with the most neighbours.
void SelectGridDialog::AddViews() {
    std::vector<GridView*> grids = Data().Grids;
    // Sorts by row, then by column: offsets (6, 0), (0, 6) and (0, 0) come out as (0, 0), (6, 0),
    // (0, 6). The list is a copy, so the dialog's data keeps its order.
    std::ranges::stable_sort(grids, {}, [](const GridView* grid) {
        return std::pair(grid->GridData()->Offset().y, grid->GridData()->Offset().x);
    });
    struct SelectionViewData {
        bool IsSolved;
        int ExtraGridsCount;
        Node* View;
    };
    std::vector<SelectionViewData> places;
    _substituteGroup.emplace(*_parent);
    for (GridView* grid : grids) {
        _substituteGroup->Add(grid->GetNode());
        const bool isSolved = grid->GridData()->IsSolved();
        GridSelectionView& view = _selectionView.Create(*_instantiator, &GetNode());
        view.Init(*grid, isSolved, static_cast<int>(_selectionViews.size()));
        view.Clicked.Subscribe(this, [this](GridView& chosen) {
            if (Data().Clicked) Data().Clicked(chosen);
        });
        _selectionViews.push_back(&view);
        int neighbours = 0;
        for ([[maybe_unused]] const auto* link :
             grid->GridData()->Grid().GetConstraints<model::IExtraGridConstraint>(true)) {
            ++neighbours;
        }
        places.push_back({isSolved, neighbours, &view.GetNode()});
    }
    // Later siblings lie on top, so the order runs from bottom to top: solved grids first, then
    // unsolved ones by rising neighbour count. A solved grid with 4 neighbours thus lies below
    // unsolved ones with 1 and 3, in that order.
    std::ranges::stable_sort(places, {}, [](const SelectionViewData& place) {
        return std::pair(!place.IsSolved, place.ExtraGridsCount);
    });
    for (const SelectionViewData& place : places) place.View->SetSiblingIndex(GetNode().ChildCount());
}

// Centres the message below the lowest grid.
void SelectGridDialog::PositionMessage() {
    if (_selectionViews.empty()) return;
    Rect all = Rects::GetRectInAnotherSpace(_selectionViews.front()->GetNode(), GetNode());
    for (const GridSelectionView* view : _selectionViews) {
        Rects::Encapsulate(all, Rects::GetRectInAnotherSpace(view->GetNode(), GetNode()));
    }
    const Rect room = GetNode().LocalRect();
    // Turns a distance into a share of the room, held between 0 and 1 so that the message's anchor
    // point stays inside the dialog.
    const auto share = [](float way, float length) {
        return length == 0 ? 0 : std::clamp(way / length, 0.0F, 1.0F);
    };
    // The point lies below the grids by a twentieth of their common height: 40 for a height of
    // 800.
    const Vector2 place{share(all.Center().x - room.x, room.width),
                        share(all.y - 0.05F * all.height - room.y, room.height)};
    _message->SetPosition(Rects::GetWorldPosition(GetNode(), place));
    // Shifts the message so that its top centre, not its pivot, meets the point. With a central
    // pivot and a height of 80 it moves down by 40.
    _message->SetAnchoredPosition(_message->AnchoredPosition() -
                                  Rects::GetLocalPosition(*_message, {0.5F, 1}));
}

void SelectGridDialog::OnWillShow() {
    Showing()->Start(LiftGrids());
}

Task<> SelectGridDialog::LiftGrids() {
    co_await NextFrame();
    // The dialog may have been hidden during the wait, and Clear then removed the group.
    if (!_substituteGroup) co_return;
    _substituteGroup->Enable();
    _followsResize = true;
}

void SelectGridDialog::WhenResized() {
    // Taking the flag down at once keeps further resizes from starting a second PlaceAgain before
    // this one has finished.
    if (std::exchange(_followsResize, false)) Showing()->Start(PlaceAgain());
}

// The board is back at its place for a moment, where its own screen has given it a new one.
Task<> SelectGridDialog::PlaceAgain() {
    co_await NextFrame();
    OnData();
    _substituteGroup->Enable();
    _followsResize = true;
}

void SelectGridDialog::OnHidden() {
    _followsResize = false;
    Clear();
}

void SelectGridDialog::Clear() {
    // The group is cleared before it is destroyed, and each button releases its grid before its
    // node goes, which gives solved cells their colours back.
    if (_substituteGroup) _substituteGroup->Clear();
    _substituteGroup.reset();
    for (GridSelectionView* view : std::exchange(_selectionViews, {})) {
        view->Release();
        view->GetNode().Destroy();
    }
}

}  // namespace game
