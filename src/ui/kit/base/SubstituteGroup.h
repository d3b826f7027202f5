#pragma once

#include <span>
#include <vector>

#include "engine/scene/Node.h"

namespace ui {

// Lifts elements out of their places, mostly above the darkened ground of a dialog, and puts them back. Empty
// placeholders keep their places meanwhile.
class SubstituteGroup {
public:
    explicit SubstituteGroup(engine::Node& parent, std::span<engine::Node* const> elements = {});

    // What is added to a group that is lifted is lifted at once; what is removed goes back.
    void Add(engine::Node& element);
    void Remove(engine::Node& element);

    void Enable();
    // Puts all back. They stay in the group and can be lifted again.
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
