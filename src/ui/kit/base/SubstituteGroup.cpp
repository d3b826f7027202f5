/*
 * Lifts elements out of their parents into a common one and leaves a placeholder in each old slot,
 * so that the siblings keep their order. Enable swaps all listed elements, and Clear puts them
 * back but keeps the list, so the group can be enabled again. Elements added while it is enabled
 * are swapped at once.
 */
#include "ui/kit/base/SubstituteGroup.h"

#include "engine/ui/Layout.h"
#include "ui/kit/base/RectTransformFollower.h"

namespace ui {
namespace {

using namespace engine;

// Moves the node under another parent, with the model's position and size. The placeholder has followed its
// parent, whose size may have changed while the element was away.
void Move(Node& node, Node& parent, const Node& model) {
    // Read before the change of parent, so that nothing it sets off can alter the values to be
    // copied.
    const Vector2 position = model.Position();
    const Vector2 size = model.Size();
    node.SetParent(&parent);
    node.SetSize(size);
    node.SetPosition(position);
}

}  // namespace

SubstituteGroup::SubstituteGroup(Node& parent, std::span<Node* const> elements)
    : _parent(&parent), _toSubstitute(elements.begin(), elements.end()) {}

void SubstituteGroup::Add(Node& element) {
    _toSubstitute.emplace_back(&element);
    // Until Enable is called, the element is only listed.
    if (!_enabled) return;
    Layout::Rebuild(element);
    CreateSubstitute(element);
}

void SubstituteGroup::Remove(Node& element) {
    std::erase(_toSubstitute, Ref<Node>(&element));
    std::erase_if(_substitutes, [&](const SubstituteData& data) {
        if (data.Element.Get() != &element) return false;
        Restore(data);
        return true;
    });
}

void SubstituteGroup::Enable() {
    // A second pass would replace elements that have already been moved.
    if (_enabled) return;
    _enabled = true;
    // Drops empty references, since the loops below dereference each one.
    std::erase(_toSubstitute, Ref<Node>());
    // All layouts are settled before the first element moves, so each placeholder copies a
    // finished size and position.
    for (const Ref<Node>& element : _toSubstitute) Layout::Rebuild(*element);
    for (const Ref<Node>& element : _toSubstitute) CreateSubstitute(*element);
}

void SubstituteGroup::Clear() {
    _enabled = false;
    for (const SubstituteData& data : _substitutes) Restore(data);
    _substitutes.clear();
}

void SubstituteGroup::CreateSubstitute(Node& element) {
    const int index = element.SiblingIndex();
    Node& substitute = Node::Create("Substitute");
    RectTransformFollower::MatchTransform(substitute, &element, FollowProperties::All);
    // The first match ran before the placeholder had this parent, so size and position are set
    // again under it.
    Move(substitute, *element.Parent(), element);
    Move(element, *_parent, substitute);
    // Done once the element has left: with siblings A, B, C and B lifted out, index 1 puts the
    // placeholder between A and C.
    substitute.SetSiblingIndex(index);
    _substitutes.push_back({&element, &substitute, index});
}

void SubstituteGroup::Restore(const SubstituteData& data) {
    // If the element, the placeholder or its parent is gone, there is no slot to return to.
    if (!data.Element || !data.Substitute || !data.Substitute->Parent()) return;
    Move(*data.Element, *data.Substitute->Parent(), *data.Substitute);
    data.Element->SetSiblingIndex(data.Index);
    data.Substitute->Destroy();
}

}  // namespace ui
