#pragma once

#include <vector>

#include "engine/base/Geometry.h"
#include "engine/scene/Changes.h"

namespace engine {

class Canvas;
class CanvasGroup;
class DrawList;
class Graphic;
class Node;
class RectMask;
class Screen;

// How a node is drawn and hit. It begins with what holds for the parent; then the node's components join in.
struct DrawScope {
    const Canvas* canvas = nullptr;  // the nearest one; without any nothing is drawn
    int order = 0;                   // canvases add theirs: higher ones are drawn later
    float alpha = 1;                 // of all groups, but for one that fades as one picture
    // A group that fades as one picture, with the alpha of that picture.
    struct Layer {
        const CanvasGroup* group = nullptr;
        float alpha = 1;

        bool operator==(const Layer&) const = default;
    };
    Layer layer;
    bool blocksHits = true;          // as the groups say
    bool hasRaycaster = false;       // on the nearest canvas
    const RectMask* clip = nullptr;  // the innermost
    int maskDepth = 0;

    // The graphic of this node alone; children do not inherit it.
    Graphic* graphic = nullptr;
    // The graphic limits all below to its shape. A material modifier writes that shape into the stencil, and
    // the graphic's pop material takes it back after the children.
    bool masks = false;
};

// All visible graphics in the order in which they are drawn: by the sorting order of their canvases, then in
// tree order. Pointers meet them in exactly the reverse order.
class DrawOrder {
public:
    struct Step {
        Graphic* graphic;
        const Canvas* canvas;
        const RectMask* clip;
        int order;
        int place;  // in the tree
        float alpha;
        DrawScope::Layer layer;
        bool takesHits;
        bool isPop;  // after the children of a mask
    };

    explicit DrawOrder(const Screen& screen) : _screen(screen) {}

    const std::vector<Step>& Steps();
    // Returns all nodes that take pointers at a pixel of the screen, nearest first.
    std::vector<Node*> NodesAt(Vector2 pixel);
    // Adds everything to an empty list.
    void Draw(DrawList& list);
    // Returns whether `Draw` would give another picture than last time. If not, the frame need not be drawn.
    bool IsStale() const { return _isMoving || _drawn != changes || _drawnSize != PixelSize(); }

private:
    void Visit(const Node& node, DrawScope scope);
    void Add(const DrawScope& scope, bool isPop);
    Vector2 PixelSize() const;

    const Screen& _screen;
    std::vector<Step> _steps;
    std::uint64_t _order = ~0ull;
    Changes _drawn{~0ull, ~0ull, ~0ull};
    Vector2 _drawnSize;
    bool _isMoving = false;
};

}  // namespace engine
