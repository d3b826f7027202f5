/*
 * Turns the XML of a view into a tree of nodes outside the world. One walk through the elements
 * makes the nodes and components and sets their places; a used view comes in as a copy of its
 * model, which the inner elements then change. Read fills the components' fields after that walk
 * and validates them last. Errors are gathered with Complain, so that one attempt can report
 * several, and thrown together by ThrowIfWrong.
 */
#include "engine/scene/TemplateReader.h"

#include <algorithm>

#include "engine/scene/FieldValues.h"
#include "engine/scene/Library.h"

namespace engine {

namespace {

const std::vector<std::string_view> NodeAttributes = {"id",   "active", "anchors",  "pivot", "pos",
                                                      "size", "rect",   "rotation", "scale"};

// The result tells whether the attribute is written, not whether its text made sense. A missing
// one leaves the value as it was, so callers set their default beforehand.
template <class T>
bool ReadAttribute(const Written& element, std::string_view name, T& value) {
    const Written written = element.Find(name);
    if (written) ReadValue(written, value);
    return static_cast<bool>(written);
}

}  // namespace

Node* TemplateReader::Read() {
    const Written root = _file.Root();
    const std::vector<Written> nodes = root.Elements();
    if (root.Name() != "template" || nodes.size() != 1) {
        root.Complain("a view is one node inside <template>");
        // Throws at once, because the code below needs nodes[0].
        _file.ThrowIfWrong();
    }
    Node* model = nodes[0].Name() == "use" ? ReadUse(nodes[0], nullptr) : ReadNode(nodes[0], nullptr);
    // Follows the order of the file. A component can be listed more than once, and then later
    // elements write over earlier ones; hence validation waits for a loop of its own.
    for (const auto& [element, component] : _components) ClassOf(*component).read(element, *component);
    for (const auto& [element, component] : _components) ValidateWritten(element, *component);
    try {
        _file.ThrowIfWrong();
    } catch (...) {
        // Nothing else owns the tree yet, so it goes before the error is passed on.
        Delete(model);
        throw;
    }
    return model;
}

void TemplateReader::Delete(Node* model) {
    delete model;
}

Node* TemplateReader::ReadNode(const Written& element, Node* parent) {
    element.AllowAttributes(NodeAttributes);
    return MakeNode(element, parent);
}

Node* TemplateReader::MakeNode(const Written& element, Node* parent) {
    Node* node = new Node();
    node->_parent = parent;
    if (parent) parent->_children.push_back(node);
    NameNode(element, *node);
    ReadContent(element, *node, false);
    return node;
}

Node* TemplateReader::ReadUse(const Written& element, Node* parent) {
    std::vector<std::string_view> attributes = NodeAttributes;
    attributes.emplace_back("template");
    element.AllowAttributes(attributes);
    Template view;
    if (!ReadAttribute(element, "template", view)) element.Complain("<use> needs the name of a template");
    const Node* model = nullptr;
    try {
        if (view) model = &view.Model();
    } catch (const std::exception& error) {
        // An error in the used view is reported at this element, and reading goes on.
        element.Complain(error.what());
    }
    if (!model) return MakeNode(element, parent);  // to find further errors
    Node& node = TreeCopy::Make(*model, parent);
    // Make leaves its root held for MakeAlive to release. This copy becomes part of a model and
    // does not pass through there.
    node._isHeld = false;
    NameNode(element, node);
    ReadContent(element, node, true);
    return &node;
}

// Reads <at id="label">, which changes a node inside a template that this view uses.
void TemplateReader::ReadPart(const Written& element, Node& used) {
    element.AllowAttributes(NodeAttributes);
    std::string id;
    ReadAttribute(element, "id", id);
    if (Node* node = used.FindNode(id)) {
        ReadContent(element, *node, true);
    } else {
        element.Complain("the template that is used has no node '" + id + "'");
    }
}

void TemplateReader::NameNode(const Written& element, Node& node) {
    if (!ReadAttribute(element, "id", node._name)) return;
    // Takes in just the ids written on <node> and <use> in this file, so names inside a used view
    // do not clash with them. On a duplicate the first node keeps the entry.
    if (!_file.nodes.emplace(node._name, &node).second) {
        element.Complain("there are two nodes '" + node._name + "'");
    }
}

// isUsed says that the node comes from a used view: then <at> is understood and a component
// element may change a present component. Elsewhere <at> is looked up as a component name like any
// other.
void TemplateReader::ReadContent(const Written& element, Node& node, bool isUsed) {
    ReadPlace(element, node);
    for (const Written& inner : element.Elements()) {
        if (inner.Name() == "node") {
            ReadNode(inner, &node);
        } else if (inner.Name() == "use") {
            ReadUse(inner, &node);
        } else if (inner.Name() == "at" && isUsed) {
            ReadPart(inner, node);
        } else {
            ReadComponent(inner, node, isUsed);
        }
    }
}

void TemplateReader::ReadComponent(const Written& element, Node& node, bool isUsed) {
    const ClassInfo* info = FindClass(element.Name());
    if (!info) {
        element.Complain("there is no component <" + std::string(element.Name()) + ">");
        return;
    }
    Component* component = nullptr;
    for (Component* present : node._components) {
        // In a used view, an element of a class that is already there changes that component. On a
        // new node, two such elements make two components.
        if (isUsed && &ClassOf(*present) == info) component = present;
    }
    if (!component) {
        Owner* made = info->make();
        // The class table makes Owners, and not every one of them has to be a component.
        component = dynamic_cast<Component*>(made);
        if (!component) {
            delete made;
            element.Complain("<" + info->name + "> is no component");
            return;
        }
        node.Attach(*component);
        if (Component* base = isUsed ? FindBase(*component) : nullptr) Replace(*base, *component);
    }
    // Comes after Replace, which would overwrite the flag with that of the replaced component.
    ReadAttribute(element, "enabled", component->_isEnabled);
    _components.emplace_back(element, component);
}

// Finds a component of this node from whose class the new one derives.
Component* TemplateReader::FindBase(const Component& made) {
    for (Component* present : made.GetNode()._components) {
        if (present != &made && ClassOf(*present).isBaseOf(made)) return present;
    }
    return nullptr;
}

// The new component takes over the place, the fields and all references of the present one.
void TemplateReader::Replace(Component& present, Component& made) {
    ClassOf(present).copy(present, made);
    made._isEnabled = present._isEnabled;
    auto& components = made.GetNode()._components;
    // Attach has put the new component last. It is taken from there and set into the old one's
    // place: [A, base, C, made] becomes [A, made, C].
    components.pop_back();
    std::ranges::replace(components, &present, &made);
    // Elements already noted for the old component now fill the new one; otherwise Read would
    // write into a deleted object.
    for (auto& [element, component] : _components) {
        if (component == &present) component = &made;
    }
    const Node* root = &made.GetNode();
    while (root->Parent()) root = root->Parent();
    present._twin = &made;
    // Copying a component onto itself sends its references through TreeCopy::Follow, which the
    // twin set above leads to the new component. The search starts at the topmost node, since
    // references may come from anywhere in the tree read so far.
    for (Component* other : root->FindAllDown<Component>()) ClassOf(*other).copy(*other, *other);
    delete &present;
}

void TemplateReader::ReadPlace(const Written& element, Node& node) {
    ReadAttribute(element, "active", node._isActiveInItself);

    if (const Written anchors = element.Find("anchors")) {
        Vector2 both;
        Rect corners;
        if (FromText(anchors.Text(), both)) {
            node.SetAnchors(both);
        } else if (FromText(anchors.Text(), corners)) {
            // Four numbers are the lower and the upper anchor, so width and height hold a point
            // here: "0 0 1 1" gives (0, 0) and (1, 1).
            node.SetAnchors({corners.x, corners.y}, {corners.width, corners.height});
        } else {
            anchors.Complain("anchors are two or four numbers");
        }
    }
    Vector2 value;
    if (ReadAttribute(element, "pivot", value)) node.SetPivot(value);
    if (ReadAttribute(element, "size", value)) node.SetSizeDelta(value);
    if (ReadAttribute(element, "pos", value)) node.SetAnchoredPosition(value);
    if (ReadAttribute(element, "scale", value)) node.SetLocalScale(value);
    float degrees = 0;
    if (ReadAttribute(element, "rotation", degrees)) node.SetLocalRotation(degrees);

    // The numbers are left, top, width and height from the upper left corner of the parent, as one measures
    // in a picture.
    Rect rect;
    if (!ReadAttribute(element, "rect", rect)) return;
    if (element.Find("anchors") || element.Find("pos") || element.Find("size")) {
        element.Complain("'rect' says all about the place; no anchors, pos or size beside it");
    }
    // Needs the pivot read above. "0 20 592 26" with pivot 0.5 gives both anchors (0, 1) and
    // position (296, -33).
    node.SetInset(Edge::Left, rect.x, rect.width);
    node.SetInset(Edge::Top, rect.y, rect.height);
}

}  // namespace engine
