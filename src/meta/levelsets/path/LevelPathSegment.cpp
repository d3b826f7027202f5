/*
 * Places the picture of one piece of road and draws dots along its centre line. Init widens the
 * piece to the edges of the road, mirrors and sizes the picture, and hands the dots the unwidened
 * piece with the node's corner as origin.
 */
#include "meta/levelsets/path/LevelPathSegment.h"

#include <algorithm>
#include <cmath>

#include "engine/scene/Node.h"
#include "ui/kit/mesh/ShapeEffects.h"
#include "ui/themes/ThemeComponents.h"

namespace levelsets {

using engine::Vector2;

void LevelPathDots::Show(const PathSegment& segment, Vector2 origin) {
    _points.clear();
    const int count = static_cast<int>(segment.Length() / _spacing);
    for (int i = 0; i < count; ++i) {
        // Dots sit half a step in from the ends, so two pieces that meet do not both put one on
        // the joint. Length 10 and spacing 4 give two dots, at 0.25 and 0.75; a piece shorter than
        // the spacing gets none.
        _points.push_back(segment.GetPoint((static_cast<float>(i) + 0.5F) / static_cast<float>(count)) -
                          origin);
    }
    MarkMesh();
}

void LevelPathDots::BuildMesh(engine::Mesh& mesh) {
    engine::Fill dot;
    dot.size = {_size, _size};
    dot.radius = _size / 2;
    mesh.Use(dot);
    mesh.snap = engine::Snap::None;
    for (const Vector2 point : _points)
        mesh.AddQuad({point.x - _size / 2, point.y - _size / 2, _size, _size}, GetColor());
}

void LevelPathSegment::Init(const PathSegment& segment) {
    // The points are those of the centre line, and the picture reaches half the road's width beyond it.
    auto [start, end, isBendStart] = segment;
    const bool goesRight = end.x > start.x;
    const float half = _pathWidth / 2;
    const float outwards = goesRight ? half : -half;
    if (isBendStart) {
        // With a road 2 wide, a bend from x 0 to 5 now starts at -1, so the node is 6 wide with
        // its corner at 5.
        start.x -= outwards;
    } else {
        start.y -= half;
        end.x += outwards;
    }
    _flippable->SetHorizontal(isBendStart != goesRight);
    _flippable->SetVertical(!isBendStart);

    const Vector2 corner{std::max(start.x, end.x), start.y};
    GetNode().SetSize({std::abs(end.x - start.x), _segmentSize});
    GetNode().SetAnchoredPosition(corner);
    _dots->Show(segment, corner);
}

void LevelPathSegment::SetTheme(const ui::ThemePlace& road, const ui::ThemePlace& dots) {
    _theme->UpdatePlace(road);
    _dotsTheme->UpdatePlace(dots);
}

}  // namespace levelsets
