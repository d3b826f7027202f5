#pragma once

#include <string>
#include <utility>
#include <vector>

#include "engine/scene/XmlFile.h"

namespace engine {

class Component;

// Builds the model of a view from its file: a tree of nodes that is no part of the world.
//
//     <template>
//       <use id="pause" template="activities/Dialog">           all of another view
//         <PauseDialog _title="#pause/title" _help="#help"/>    a component and its fields
//         <at id="title"><Label style="title"/></at>            changes a node of that other view
//         <node id="help" rect="0 20 592 26"/>                  a new node: left, top, width, height
//       </use>
//     </template>
//
// `rect` measures from the parent's upper left corner, where y goes down. `anchors` and `pos` place a node
// from any other point of its parent, and there y goes up: anchors="1 0.5" pos="-36 0" puts its middle (or
// its `pivot`) 36 units to the left of the middle of the right edge. "0 0" is the lower left corner and "1 1"
// the upper right one. Both together, "0 0 1 1", stretch the node with its parent; `size` then says how much
// larger it is.
class TemplateReader {
public:
    TemplateReader(Library& library, const std::string& path) : _file(library, path) {}

    // Throws when anything is wrong.
    Node* Read();
    static void Delete(Node* model);

private:
    Node* ReadNode(const Written& element, Node* parent);
    Node* MakeNode(const Written& element, Node* parent);
    Node* ReadUse(const Written& element, Node* parent);
    void ReadPart(const Written& element, Node& used);
    void ReadContent(const Written& element, Node& node, bool isUsed);
    void ReadComponent(const Written& element, Node& node, bool isUsed);
    static Component* FindBase(const Component& made);
    void Replace(Component& present, Component& made);
    void ReadPlace(const Written& element, Node& node);
    void NameNode(const Written& element, Node& node);

    XmlFile _file;
    // The components' fields are read last, since they may refer to anything in the file.
    std::vector<std::pair<Written, Component*>> _components;
};

}  // namespace engine
