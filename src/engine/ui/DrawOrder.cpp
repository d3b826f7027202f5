/*
 * Flattens the node tree into a sorted list of steps, which is kept until `changes.order` moves.
 * `Visit` carries a `DrawScope` down the tree, and the components of each active node adjust it in
 * `JoinDrawing` before the node's graphic becomes a step. `Draw` plays the steps forwards into a
 * `DrawList`; `NodesAt` reads the same steps backwards, so what is drawn last is hit first.
 */
#include "engine/ui/DrawOrder.h"

#include <algorithm>
#include <cmath>
#include <ranges>

#include "engine/render/DrawList.h"
#include "engine/render/Screen.h"
#include "engine/scene/World.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/PointerHandlers.h"
#include "engine/ui/RectMask.h"

namespace engine {

namespace {

// Returns true if no hit filter on the node or above rejects the point, up to a canvas that is drawn apart.
bool IsLetThrough(const Node& node, Vector2 point) {
    for (const Node* here = &node; here; here = here->Parent()) {
        for (const IHitFilter* filter : here->FindAll<IHitFilter>()) {
            if (!filter->IsHitValid(point)) return false;
        }
        const auto* canvas = here->Find<Canvas>();
        // The filters on the canvas's own node have been asked by now. `Canvas::JoinDrawing` drops
        // clip and masks under the same condition.
        if (canvas && canvas->SortingOrder() != 0) return true;
    }
    return true;
}

// Pictures and texts cost much to make, and long lists have hundreds that are out of sight. Unlike particles
// and lines they keep close to their rectangles.
bool IsOutOfSight(const Graphic& graphic, const Affine& toPixels, const Rect& sight, float scale) {
    constexpr float MostOverhang = 64;  // in units of the canvas
    const Rect rect = graphic.GetNode().LocalRect();
    const Vector2 across = toPixels.right * (rect.width / 2), upwards = toPixels.up * (rect.height / 2);
    const Vector2 distance = toPixels * rect.Center() - sight.Center();
    const auto isApart = [&](float centers, float a, float b, float sightLength) {
        // Compares the distance of the centers with the sum of both half extents, which holds for
        // turned rectangles too. At scale 2, an upright rectangle 100 wide and a sight of 800
        // pixels are apart beyond 100 + 0 + 400 + 128 = 628 pixels.
        return std::abs(centers) > std::abs(a) + std::abs(b) + sightLength / 2 + MostOverhang * scale;
    };
    if (!isApart(distance.x, across.x, upwards.x, sight.width) &&
        !isApart(distance.y, across.y, upwards.y, sight.height)) {
        return false;
    }
    // `Draw` adds the pop step without asking for sight, so the step that it undoes must not be
    // left out either.
    if (graphic.Renderer().popMaterial) return false;
    return dynamic_cast<const Image*>(&graphic) || dynamic_cast<const Label*>(&graphic);
}

}  // namespace

const std::vector<DrawOrder::Step>& DrawOrder::Steps() {
    if (_order != changes.order) {
        _order = changes.order;
        _steps.clear();
        for (const Node* root : World::Current()._roots) Visit(*root, {});
        std::ranges::sort(_steps, [](const Step& a, const Step& b) {
            // The sort is not stable, so `place` keeps steps of equal order in the order of the
            // tree.
            return a.order != b.order ? a.order < b.order : a.place < b.place;
        });
    }
    return _steps;
}

// The scope is passed by value, so what a node changes reaches its children but not its siblings.
void DrawOrder::Visit(const Node& node, DrawScope scope) {
    if (!node._isActiveInHierarchy) return;
    scope.graphic = nullptr;
    scope.masks = false;
    const Canvas* outer = scope.canvas;
    const bool outerRaycaster = std::exchange(scope.hasRaycaster, false);
    for (Component* component : node._components) {
        if (component->_isActive) component->JoinDrawing(scope);
    }
    // A node with a new canvas needs a raycaster of its own; others inherit the answer. Deciding
    // after the loop makes the order of the two components irrelevant.
    if (scope.canvas == outer) scope.hasRaycaster |= outerRaycaster;

    const bool isDrawn = scope.canvas && scope.graphic;
    if (isDrawn) {
        scope.graphic->FollowMasks(scope.maskDepth);
        Add(scope, false);
    }
    const bool masks = scope.masks && isDrawn;
    // Raised only after the node's own step, so a mask's graphic follows the masks above it and
    // just its children follow the mask itself.
    if (masks) ++scope.maskDepth;
    for (const Node* child : node._children) Visit(*child, scope);
    // Added after the children, so that its `place` puts it behind those of the same order.
    if (masks) Add(scope, true);
}

void DrawOrder::Add(const DrawScope& scope, bool isPop) {
    _steps.push_back({.graphic = scope.graphic,
                      .canvas = scope.canvas,
                      .clip = scope.clip,
                      .order = scope.order,
                      .place = static_cast<int>(_steps.size()),
                      .alpha = scope.alpha,
                      .layer = scope.layer,
                      .takesHits = scope.hasRaycaster && scope.blocksHits && !isPop,
                      .isPop = isPop});
}

std::vector<Node*> DrawOrder::NodesAt(Vector2 pixel) {
    const Vector2 point = _screen.ToWorld(pixel);
    std::vector<Node*> nodes;
    for (const Step& step : Steps() | std::views::reverse) {
        if (!step.takesHits || !step.graphic->IsTarget()) continue;
        Node& node = step.graphic->GetNode();
        // Testing in the node's own space makes turned and scaled nodes work with a plain
        // rectangle.
        if (!node.LocalRect().Contains(node.ToLocal(point))) continue;
        if (step.clip && step.graphic->IsMaskable() && !step.clip->Contains(point)) continue;
        // Asked last, since it walks up the tree and most steps have dropped out by then.
        if (IsLetThrough(node, point)) nodes.push_back(&node);
    }
    return nodes;
}

Vector2 DrawOrder::PixelSize() const {
    return _screen.Size() * _screen.WindowScale();
}

void DrawOrder::Draw(DrawList& list) {
    // After a movement one more frame is drawn, in which everything is snapped to pixels again.
    _isMoving = _drawn.places != changes.places;
    _drawnSize = PixelSize();
    const float scale = _screen.CanvasScale() * _screen.WindowScale();
    // The origin of the world lands in the middle of the picture: at scale 2 and 800 by 600
    // pixels, the point (10, 0) becomes (420, 300).
    const Affine toPixels{{scale, 0}, {0, scale}, _drawnSize / 2};

    const RectMask* clip = nullptr;
    DrawScope::Layer layer;
    // Layers never nest here: the open one is closed with its alpha before the next begins, and
    // neighbouring steps of the same layer share one.
    const auto enter = [&](const DrawScope::Layer& next) {
        if (next == layer) return;
        if (layer.group) list.EndLayer(layer.alpha);
        if (next.group) list.BeginLayer();
        layer = next;
    };
    list.SetClip(list.WholeFrame());
    for (const Step& step : Steps()) {
        enter(step.layer);
        if (step.clip != clip) {
            clip = step.clip;
            list.SetClip(clip ? clip->InPixels(toPixels, list.WholeFrame()) : list.WholeFrame());
        }
        Graphic& graphic = *step.graphic;
        if (step.isPop) {
            // Uses the renderer as the graphic's earlier step left it, so material and place are
            // not updated again.
            list.AddPop(graphic._renderer);
            continue;
        }
        graphic.UpdateMaterial();
        const Affine place = toPixels * graphic.GetNode().WorldMatrix();
        // Marked before the test for sight, so a graphic that is skipped now keeps the mark for
        // later.
        if (graphic._renderer.Place(place, scale)) graphic._isMeshMarked = true;
        // The clip does not apply to graphics that are not maskable, so they are tested against
        // the whole frame.
        const Clip sight = graphic.IsMaskable() ? list.CurrentClip() : list.WholeFrame();
        if (IsOutOfSight(graphic, place, sight.pixels, scale)) continue;
        graphic.GetMesh();
        list.Add(graphic._renderer, step.alpha);
    }
    // Closes a layer that is still open after the last step.
    enter({});
    _drawn = changes;
}

}  // namespace engine
