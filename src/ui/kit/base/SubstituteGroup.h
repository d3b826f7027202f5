#pragma once

#include <span>
#include <vector>

#include "engine/scene/Node.h"

namespace ui {

// Lifts elements out of their places, mostly above the darkened background of a dialog, and puts them back.
// Empty placeholders keep their places meanwhile.
class SubstituteGroup {
public:
    explicit SubstituteGroup(engine::Node& parent, std::span<engine::Node* const> elements = {});

    // An element added while the group is lifted is lifted at once. One that is removed goes back to its
    // place.
    void Add(engine::Node& element);
    void Remove(engine::Node& element);

    void Enable();
    // Puts all elements back. They stay in the group and can be lifted again.
    void Clear();

private:
    struct SubstituteData {
        engine::Ref<engine::Node> Element;
        engine::Ref<engine::Node> Substitute;
        int Index = 0;  // among the element's siblings
    };

    void CreateSubstitute(engine::Node& element);
    static void Restore(const SubstituteData& data);

    engine::Ref<engine::Node> _parent;
    std::vector<engine::Ref<engine::Node>> _toSubstitute;
    std::vector<SubstituteData> _substitutes;
    bool _enabled = false;
};

}  // namespace ui
