/*
 * Lays out the levels of a set as a road that scrolls, with a widget at each level. Build clears
 * the old path, measures the templates and creates the first range of the road. ScrollTo adds
 * further pieces while the road is still open, then moves the scroll area. Positions and range
 * come from the layout, so without one ScrollTo does nothing.
 */
#include "meta/levelsets/path/LevelsPath.h"

#include <cmath>

#include "engine/scene/Node.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Tweens.h"
#include "meta/levelsets/ILevelSetStatistics.h"
#include "meta/levelsets/ILevelSetsManager.h"
#include "meta/levelsets/LevelSetsConfig.h"
#include "meta/levelsets/path/LevelPathSegment.h"
#include "meta/levelsets/path/LevelPathWidget.h"
#include "ui/kit/base/RectTransformExtensions.h"

namespace levelsets {

namespace {

constexpr double ScrollDuration = 0.5;

}  // namespace

void LevelsPath::Build(const ILevelSet& set, const LevelSetViewData& view, int from, int levelsCount) {
    Clear();
    // Kept from the first build, since later ones find the area where ScrollTo left it.
    if (!_contentDefaultPosition) _contentDefaultPosition = _scrollArea->AnchoredPosition();
    _scrollArea->SetAnchoredPosition(*_contentDefaultPosition);
    if (levelsCount <= 0) return;

    // Only the address is kept, and ScrollTo builds from it later, so the view must live as long
    // as the path is in use.
    _view = &view;
    // With 3 levels finished the index is 3, which is shown as level 4.
    _activeIndex = set.Statistics().FinishedCount();
    const auto [first, last] = _layout.emplace(set.ID(), Measure(), from, levelsCount).NodesRange();
    // For nodes 0 to 5 of a longer road, this makes pieces 0 to 4, and the call below makes
    // widgets 0 to 4.
    BuildSegments(first, last);
    // The level at the open end gets its place when the road goes on.
    BuildWidgets(first, last < _layout->Max() ? last - 1 : last);
}

PathLayout::Measures LevelsPath::Measure() const {
    const auto& segment = *_segmentTemplate.Model().Find<LevelPathSegment>();
    const engine::Rect widget = _widgetTemplate.Model().LocalRect();
    return {.Step = segment.Radius(),
            .MinSwing = _minSegmentLength,
            .MaxSwing = _content->Size().x / 2 - segment.PathWidth(),
            .Randomization = _widgetRandomization,
            .NodeTop = widget.y + widget.height,
            .StartHeight = GetStartHeight(),
            .PageHeight = _scrollArea->Size().y,
            .RoomBelow = _scrollArea->OffsetMin().y,
            .RoomAbove = -_scrollArea->OffsetMax().y};
}

// The grid has a line through the middle of the viewport, and a page begins on one of its lines.
float LevelsPath::GetStartHeight() const {
    // A middle at 250 with cells of 100 gives 50. The result keeps the sign of the middle, so -250
    // gives -50, which is a line of the same grid.
    return std::fmod(
        _content->ToLocal(ui::RectTransformExtensions::GetWorldPosition(*_viewport, {0.5F, 0.5F})).y,
        _cellSize);
}

void LevelsPath::BuildSegments(int from, int to) {
    for (int index = from; index < to; ++index) {
        LevelPathSegment& segment = _segmentTemplate.Create(*_container, _road.Get());
        segment.SetTheme(_view->PathTheme, _view->NodeLockedSettings.BackgroundTheme);
        segment.Init(_layout->GetSegment(index));
    }
}

void LevelsPath::BuildWidgets(int from, int to) {
    using enum LevelPathWidget::State;
    for (int index = from; index <= to; ++index) {
        LevelPathWidget& widget = _widgetTemplate.Create(*_container, _content.Get());
        widget.GetNode().SetLocalPosition(_layout->GetWidgetPosition(index));
        widget.Init(index + 1,
                    index < _activeIndex    ? Completed
                    : index == _activeIndex ? Active
                                            : Locked,
                    *_view);
        _widgets[index] = &widget;
    }
}

engine::Task<> LevelsPath::ScrollTo(int index) {
    if (!_layout) co_return;
    // The road still has an open end, and the node there has no widget yet. Pieces and widgets
    // therefore both go on from the old last node.
    if (const int last = _layout->NodesRange().Last; last != _layout->Max()) {
        _layout->ExtendTo(index + 1);
        BuildSegments(last, _layout->NodesRange().Last);
        BuildWidgets(last, _layout->NodesRange().Last);
    }
    const float shift = _layout->GetScrollTo(index);
    if (shift != 0) co_await MoveYTo(*_scrollArea, _scrollArea->AnchoredPosition().y - shift, ScrollDuration);
}

LevelPathWidget* LevelsPath::GetWidget(int index) const {
    // An index whose widget has not been built yet gives null.
    const auto found = _widgets.find(index);
    return found == _widgets.end() ? nullptr : found->second.Get();
}

void LevelsPath::Clear() {
    // A scroll still running would otherwise go on moving the area after Build has put it back.
    engine::KillTweens(_scrollArea.Get());
    for (engine::Node* segment : _road->Children()) segment->Destroy();
    for (engine::Node* widget : _content->Children()) widget->Destroy();
    _widgets.clear();
    _layout.reset();
}

}  // namespace levelsets
