/*
 * Finds the elements a player can see, and tells where they are and whether a finger reaches them.
 * VisibleNodes takes them from the draw order, and Find, Describe and Texts all build on its list.
 * Three systems of coordinates meet here: the world has its origin in the middle of the screen
 * with y upwards, places count from the upper left corner with y downwards, and pixels count y
 * from the lower edge. PlaceOf leads from the first to the second, ToPixel from the second to the
 * third.
 */
#include "robot/Stage.h"

#include <algorithm>
#include <charconv>
#include <fmt/format.h>
#include <ranges>
#include <set>
#include <vector>

#include "engine/app/Application.h"
#include "engine/ui/DrawOrder.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/PointerEvents.h"
#include "ui/kit/inputs/PointerRelay.h"

namespace robot {

using namespace engine;

namespace {

// Line breaks become spaces, so that a text can be named and printed on one line:
// "<b>Big</b>\nwin" becomes "Big win". A '>' outside of a tag is kept.
std::string WithoutTags(std::string_view text) {
    std::string plain;
    bool isInTag = false;
    for (const char c : text) {
        if (c == '<') isInTag = true;
        if (!isInTag) plain += c == '\n' ? ' ' : c;
        if (c == '>') isInTag = false;
    }
    return plain;
}

// The last part of the path must be the node's own name. The parts before it may match any
// ancestors in the same order, not just direct parents: "dialog/ok" also finds an "ok" that lies
// in a row of the dialog. Every ancestor is tried, since the nearest one with the right name may
// lie in the wrong place.
bool MatchesPath(const Node& node, std::string_view path) {
    const std::size_t slash = path.rfind('/');
    if (node.Name() != path.substr(slash == std::string_view::npos ? 0 : slash + 1)) return false;
    if (slash == std::string_view::npos) return true;
    for (const Node* above = node.Parent(); above; above = above->Parent()) {
        if (MatchesPath(*above, path.substr(0, slash))) return true;
    }
    return false;
}

// The path is a label's text, or "parent/text".
bool MatchesText(const Node& node, std::string_view path) {
    const auto* label = node.Find<Label>();
    if (!label) return false;
    const std::string text = WithoutTags(label->GetText());
    if (path == text) return true;
    // The text is compared as a whole instead of cutting the path at its last slash, because a
    // text may hold slashes itself. For the text "1/3" the path "panel/1/3" leaves "panel", which
    // an ancestor must match.
    if (!path.ends_with("/" + text)) return false;
    path.remove_suffix(text.size() + 1);
    for (const Node* above = node.Parent(); above; above = above->Parent()) {
        if (MatchesPath(*above, path)) return true;
    }
    return false;
}

// Returns all nodes that are at least partly visible, topmost first.
std::vector<Node*> VisibleNodes(const Rect& screen) {
    std::vector<Node*> nodes;
    std::set<Node*> known;
    // What is drawn last lies on top, hence the reverse order.
    for (const DrawOrder::Step& step : Ui::Current().GetDrawOrder().Steps() | std::views::reverse) {
        Node& node = step.graphic->GetNode();
        const auto corners = node.WorldCorners();
        const Rect place = Rect::FromCorners(corners[0], corners[2]);
        const Rect seen = Intersection(place, screen);
        const bool isClear = step.alpha * step.graphic->GetColor().a * step.graphic->Tint().a < 0.02f;
        if (isClear || seen.width * seen.height == 0) continue;
        // The ancestors of a visible graphic count as visible too, even if they draw nothing
        // themselves. The climb stops at the first known node, because everything above it is
        // already in the list. So each node appears once, at the place of its topmost visible
        // part.
        for (Node* above = &node; above && known.insert(above).second; above = above->Parent()) {
            nodes.push_back(above);
        }
    }
    return nodes;
}

}  // namespace

Vector2 Stage::CanvasSize() const {
    const Screen& screen = _application.GetScreen();
    return screen.Size() / screen.CanvasScale();
}

Rect Stage::ScreenInWorld() const {
    const Vector2 size = CanvasSize();
    return {-size.x / 2, -size.y / 2, size.x, size.y};
}

// The part after '#' counts as a number only if it consists of digits up to the end. Otherwise it
// stays part of the name.
Node* Stage::Find(std::string_view name) const {
    std::size_t number = 0;
    if (const std::size_t hash = name.rfind('#'); hash != std::string_view::npos) {
        const char* end = name.data() + name.size();
        const auto read = std::from_chars(name.data() + hash + 1, end, number);
        if (read.ec == std::errc() && read.ptr == end) name = name.substr(0, hash);
    }
    const std::vector<Node*> visible = VisibleNodes(ScreenInWorld());

    std::vector<Node*> found;
    std::ranges::copy_if(visible, std::back_inserter(found),
                         [&](const Node* node) { return MatchesPath(*node, name); });
    // Texts are tried only if no name matches, so a name always wins over an equal text.
    if (found.empty()) {
        std::ranges::copy_if(visible, std::back_inserter(found),
                             [&](const Node* node) { return MatchesText(*node, name); });
    }
    if (number == 0) return found.empty() ? nullptr : found.front();
    // The list runs from the topmost node down, so the numbers count from its back: of three
    // matches, #1 is found[2] and #3 is found[0]. A number beyond the last match finds nothing.
    return number > found.size() ? nullptr : found[found.size() - number];
}

// Takes the extremes of all corners, so a turned node gets the upright box around it. On a canvas
// of 640x1136 the world's point (-320, 568) becomes the place (0, 0).
Rect Stage::PlaceOf(const Node& node) const {
    const auto corners = node.WorldCorners();
    Vector2 min = corners[0];
    Vector2 max = corners[0];
    for (const Vector2 corner : corners) {
        min = {std::min(min.x, corner.x), std::min(min.y, corner.y)};
        max = {std::max(max.x, corner.x), std::max(max.y, corner.y)};
    }
    const Vector2 half = CanvasSize() / 2;
    return {min.x + half.x, half.y - max.y, max.x - min.x, max.y - min.y};
}

// At a canvas height of 1136 and a scale of 2, the place (10, 20) becomes the pixel (20, 2232).
Vector2 Stage::ToPixel(Vector2 place) const {
    return Vector2{place.x, CanvasSize().y - place.y} * _application.GetScreen().CanvasScale();
}

std::optional<Vector2> Stage::FindReachablePixel(Node& node, std::string& reason) const {
    const Vector2 size = CanvasSize();
    const Rect seen = Intersection(PlaceOf(node), {0, 0, size.x, size.y});
    if (seen.width <= 0 || seen.height <= 0) {
        reason = "is outside the screen";
        return std::nullopt;
    }
    // The finger aims at the middle of the part on the screen, since the middle of the whole node
    // may lie outside.
    const Vector2 pixel = ToPixel(seen.Center());
    std::vector<Node*> hits = NodesAt(pixel);
    // Pointer relays lie over other nodes and pass every touch on to them, so they cover nothing.
    std::erase_if(hits, [](const Node* hit) { return hit->Find<ui::PointerRelay>(); });
    if (hits.empty()) {
        reason = "takes no touches";
        return std::nullopt;
    }
    // A touch on a part of the node reaches it, and so does one on a surface around it, such as
    // the button around a label.
    if (hits.front()->IsWithin(node) || node.IsWithin(*hits.front())) return pixel;
    // The text of a row lies beside the surface that takes the row's touches.
    const Node* handler = HandlerAbove(&node, PointerEvent::PointerClick);
    // Without the check for null, two nodes that both lack a click handler would pass as one row.
    if (handler && handler == HandlerAbove(hits.front(), PointerEvent::PointerClick)) return pixel;
    reason = "is covered by '" + hits.front()->Name() + "'";
    return std::nullopt;
}

std::string Stage::TextOf(const Node& node) const {
    std::string text;
    for (const Label* label : node.FindAllDown<Label>(Node::Among::Active)) {
        if (!text.empty()) text += ' ';
        text += WithoutTags(label->GetText());
    }
    return text;
}

std::string Stage::Describe(const Node* root) const {
    const std::vector<Node*> visible = VisibleNodes(ScreenInWorld());
    const std::set<const Node*> seen(visible.begin(), visible.end());

    std::string text;
    const auto describe = [&](const auto& self, const Node& node, int depth) -> void {
        // A node that is not in the set has no visible node below it, because VisibleNodes adds
        // all ancestors. So the whole branch can be skipped.
        if (!seen.contains(&node)) return;
        const Rect place = PlaceOf(node);
        text += fmt::format("{:{}}{}", "", depth * 2, node.Name());
        if (const auto* label = node.Find<Label>())
            text += fmt::format(" '{}'", WithoutTags(label->GetText()));
        text += fmt::format("  {:.0f},{:.0f} {:.0f}x{:.0f}\n", place.x, place.y, place.width, place.height);
        for (int i = 0; i < node.ChildCount(); ++i) self(self, node.Child(i), depth + 1);
    };
    if (root) {
        describe(describe, *root, 0);
    } else {
        for (const Node* node : World::Current().Roots()) describe(describe, *node, 0);
    }
    return text;
}

std::string Stage::Texts() const {
    struct Line {
        Rect place;
        std::string text;
    };
    std::vector<Line> lines;
    for (const Node* node : VisibleNodes(ScreenInWorld())) {
        const auto* label = node->Find<Label>();
        if (label && !label->GetText().empty())
            lines.push_back({PlaceOf(*node), WithoutTags(label->GetText())});
    }
    // Comparing the middles keeps a large and a small text of one row together, where their upper
    // edges would differ. Within a row the left one comes first.
    std::ranges::stable_sort(lines, [](const Line& a, const Line& b) {
        const float aMiddle = a.place.Center().y;
        const float bMiddle = b.place.Center().y;
        return aMiddle != bMiddle ? aMiddle < bMiddle : a.place.x < b.place.x;
    });
    std::string text;
    for (const Line& line : lines) text += line.text + "\n";
    return text;
}

}  // namespace robot
