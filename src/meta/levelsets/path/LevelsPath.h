#pragma once

#include <map>
#include <optional>

#include "engine/async/Task.h"
#include "engine/scene/Component.h"
#include "engine/scene/Template.h"
#include "meta/levelsets/path/PathLayout.h"

namespace levelsets {

class ILevelSet;
class LevelPathSegment;
class LevelPathWidget;
struct LevelSetViewData;

// The winding road of a set with its levels. Only what is in sight around the current level is built, so a
// long set costs no more than a short one. Indices count from 0.
class LevelsPath final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_viewport", &LevelsPath::_viewport);
        f("_scrollArea", &LevelsPath::_scrollArea);
        f("_road", &LevelsPath::_road);
        f("_content", &LevelsPath::_content);
        f("_segmentTemplate", &LevelsPath::_segmentTemplate);
        f("_minSegmentLength", &LevelsPath::_minSegmentLength);
        f("_widgetTemplate", &LevelsPath::_widgetTemplate);
        f("_widgetRandomization", &LevelsPath::_widgetRandomization);
        f("_cellSize", &LevelsPath::_cellSize);
        f.Inject(&LevelsPath::_container);
    }

    // Builds the page of the level `from`, with all levels as the player has left them.
    void Build(const ILevelSet& set, const LevelSetViewData& view, int from, int levelsCount);
    // Extends the path and scrolls this level into sight. Call it once after each `Build`.
    engine::Task<> ScrollTo(int index);
    // Returns null for a level that is not built.
    LevelPathWidget* GetWidget(int index) const;
    void Clear();

private:
    PathLayout::Measures Measure() const;
    float GetStartHeight() const;
    void BuildSegments(int from, int to);
    void BuildWidgets(int from, int to);

    engine::Ref<engine::Node> _viewport;
    engine::Ref<engine::Node> _scrollArea;  // it is one page high
    // These two fill the scroll area, with their pivots in the middle of its lower edge.
    engine::Ref<engine::Node> _road;
    engine::Ref<engine::Node> _content;
    engine::TemplateOf<LevelPathSegment> _segmentTemplate;
    float _minSegmentLength = 0;
    engine::TemplateOf<LevelPathWidget> _widgetTemplate;
    float _widgetRandomization = 0;
    float _cellSize = 1;  // of the grid behind the path
    engine::Container* _container = nullptr;

    std::optional<engine::Vector2> _contentDefaultPosition;
    std::optional<PathLayout> _layout;
    const LevelSetViewData* _view = nullptr;
    std::int64_t _activeIndex = 0;
    std::map<int, engine::Ref<LevelPathWidget>> _widgets;
};

}  // namespace levelsets
