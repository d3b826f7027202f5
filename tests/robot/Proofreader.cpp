/*
 * Goes once through the steps of the current draw order and sorts what is visible into pictures
 * and texts. Each text is measured in world space and then checked against its own node, the masks
 * above it, the picture behind it, the screen and the texts noted before it. Both lists grow along
 * the way, so a text is compared only with what was drawn earlier. The flaws gather in one string,
 * which stays empty when nothing is wrong.
 */
#include "robot/Proofreader.h"

#include <fmt/format.h>
#include <ranges>

#include "app/Game.h"
#include "engine/base/Text.h"
#include "engine/render/text/Fonts.h"
#include "engine/scene/Node.h"
#include "engine/ui/DrawOrder.h"
#include "engine/ui/Label.h"
#include "engine/ui/RectMask.h"
#include "engine/ui/Ui.h"
#include "robot/Stage.h"
#include "ui/activities/IActivity.h"
#include "ui/activities/IDialogsManager.h"

namespace robot {

using namespace engine;

namespace {

// An overlap of up to this many canvas units is too small to be seen.
constexpr float Slack = 1.5F;

// `Slack` applies to the width and the height as a whole, not to each side: a text 100 wide still
// fits when 98.5 of it lie inside.
bool Holds(const Rect& room, const Rect& text) {
    const Rect within = Intersection(room, text);
    return within.width >= text.width - Slack && within.height >= text.height - Slack;
}

// Returns the text's bounds from the top of the capitals to the last baseline, in the label's space.
Rect InkOf(Label& label) {
    const Rect lines = label.Bounds();
    const FontFace& face = label.Setting().MainFace();
    const float size = label.FontSize();
    // `Descent` counts as negative here, so `below` comes out positive. With a descent of -0.25
    // and a size of 40, the lower edge moves up by 10.
    const float below = -face.Descent() * size;
    const float above = (face.Ascent() - TextLayout::CapHeight) * size;
    return {lines.x, lines.y + below, lines.width, lines.height - below - above};
}

Rect InWorld(const Node& node, const Rect& local) {
    return Rect::FromCorners(node.ToWorld({local.x, local.y}), node.ToWorld({local.Right(), local.Top()}));
}

// Serves for one pass: nothing clears the lists, so a second `Read` would find every text running
// into itself.
class Proofreader {
public:
    Proofreader(const Rect& screen, const Node* dialog) : _screen(screen), _dialog(dialog) {}

    std::string Read() {
        for (const DrawOrder::Step& step : Ui::Current().GetDrawOrder().Steps()) {
            const Node& node = step.graphic->GetNode();
            // The three opacities multiply, so 0.8 * 0.8 * 0.7 = 0.448 is skipped. Such an element
            // is not checked and is no ground or obstacle for others either.
            if (step.alpha * step.graphic->GetColor().a * step.graphic->Tint().a < 0.5F) continue;
            if (_dialog && !node.IsWithin(*_dialog)) continue;
            auto* label = dynamic_cast<Label*>(step.graphic);
            if (!label) {
                _grounds.push_back({&node, InWorld(node, node.LocalRect())});
            } else if (!label->GetText().empty()) {
                ReadLabel(*label, step.clip);
            }
        }
        return _flaws;
    }

private:
    struct Seen {
        const Node* node;
        Rect place;
    };

    void ReadLabel(Label& label, const RectMask* clip) {
        const Node& node = label.GetNode();
        // Line breaks in the text become spaces, so that each flaw stays on one line.
        const auto complain = [&](const std::string& flaw) {
            _flaws += fmt::format("{} '{}' {}\n", node.Name(),
                                  Replace(label.Setting().Text().text, "\n", " "), flaw);
        };
        const Rect ink = InkOf(label);
        const Rect place = InWorld(node, ink);
        const Rect room = node.LocalRect();
        const Seen* ground = GroundOf(node, place);

        if (label.GetText().starts_with('[')) complain("is missing");
        if (label.Setting().BreaksAWord()) complain("is broken within a word");
        // A node without width sets no limit to its text.
        if (room.width > 0 && ink.width > room.width + Slack) complain("is wider than its room");
        // The height counts only from two lines on; a single line may be taller than its node.
        if (label.Setting().Lines().size() > 1 && ink.height > room.height + Slack) {
            complain("has more lines than there is room for");
        }
        // A text in a list may be partly scrolled out of sight. All masks above it are checked, because a
        // text field in the list has a mask of its own.
        for (const Node* above = clip ? &clip->GetNode() : nullptr; above; above = above->Parent()) {
            // A text that is partly hidden leaves here before it is noted in `_texts`, so later
            // texts cannot run into it.
            if (above->Find<RectMask>() && !Holds(InWorld(*above, above->LocalRect()), place)) return;
        }
        if (ground && !Holds(ground->place, place)) complain("leaves '" + ground->node->Name() + "'");
        if (!Holds(_screen, place)) complain("leaves the screen");
        for (const Seen& other : _texts) {
            const Rect both = Intersection(other.place, place);
            // The earlier text counts as hidden where the two overlap if it belongs to another
            // part of the tree than this text's ground and the overlap lies on that ground.
            const bool isCovered =
                ground && !other.node->IsWithin(*ground->node->Parent()) && Holds(ground->place, both);
            if (both.width > Slack && both.height > Slack && !isCovered) {
                complain("runs into '" + other.node->Name() + "'");
            }
        }
        _texts.push_back({&node, place});
    }

    // Returns the nearest picture behind the text whose node is an ancestor or a sibling of the text's node.
    const Seen* GroundOf(const Node& node, const Rect& place) const {
        // Goes from the last drawn picture to the first. Only the text's center must lie on the
        // picture, so that a text sticking out still finds its ground and can be reported for
        // leaving it.
        for (const Seen& ground : _grounds | std::views::reverse) {
            const bool isRelated = node.IsWithin(*ground.node) || ground.node->Parent() == node.Parent();
            if (isRelated && ground.place.Contains(place.Center())) return &ground;
        }
        return nullptr;
    }

    const Rect _screen;
    const Node* _dialog;
    std::vector<Seen> _grounds;
    std::vector<Seen> _texts;
    std::string _flaws;
};

}  // namespace

std::string Proofread(const Stage& stage, app::Game& game) {
    // The cast gives null when there is no dialog, and then the whole screen is read.
    const auto* dialog = dynamic_cast<Component*>(game.Services().Resolve<ui::IDialogsManager>().Current());
    return Proofreader(stage.ScreenInWorld(), dialog ? &dialog->GetNode() : nullptr).Read();
}

}  // namespace robot
