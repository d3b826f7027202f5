#pragma once

#include <vector>

#include "engine/ui/Graphic.h"
#include "meta/levelsets/path/PathLayout.h"

namespace ui {
class ThemeBaseComponent;
struct ThemePlace;
class UIFlippable;
}  // namespace ui

namespace levelsets {

// The dots along the middle of a piece of road.
class LevelPathDots final : public engine::Graphic {
public:
    static void Fields(auto& f) {
        Graphic::Fields(f);
        f("_size", &LevelPathDots::_size);
        f("_spacing", &LevelPathDots::_spacing);
    }

    // `origin` is where this node lies among the points of the segment.
    void Show(const PathSegment& segment, engine::Vector2 origin);

private:
    void BuildMesh(engine::Mesh& mesh) override;

    float _size = 1;
    float _spacing = 1;
    std::vector<engine::Vector2> _points;
};

// Shows a piece of road. Its picture rises from the lower left in a quarter circle and then runs to the
// right; it is stretched and mirrored to fit. The pivot is the lower right corner.
class LevelPathSegment final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_theme", &LevelPathSegment::_theme);
        f("_segmentSize", &LevelPathSegment::_segmentSize);
        f("_pathWidth", &LevelPathSegment::_pathWidth);
        f("_flippable", &LevelPathSegment::_flippable);
        f("_dots", &LevelPathSegment::_dots);
        f("_dotsTheme", &LevelPathSegment::_dotsTheme);
    }

    float PathWidth() const { return _pathWidth; }
    float Radius() const { return _segmentSize - _pathWidth / 2; }

    void Init(const PathSegment& segment);
    void SetTheme(const ui::ThemePlace& road, const ui::ThemePlace& dots);

private:
    engine::Ref<ui::ThemeBaseComponent> _theme;
    float _segmentSize = 1;  // the height of the picture
    float _pathWidth = 0;
    engine::Ref<ui::UIFlippable> _flippable;
    engine::Ref<LevelPathDots> _dots;
    engine::Ref<ui::ThemeBaseComponent> _dotsTheme;
};

}  // namespace levelsets
