#pragma once

#include "engine/scene/Component.h"

namespace engine {

// Makes all below its node transparent together, and decides whether pointers reach it. Alpha 0 alone does
// not keep pointers away.
class CanvasGroup final : public Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("alpha", &CanvasGroup::_alpha);
        f("interactable", &CanvasGroup::_isInteractable);
        f("blocksHits", &CanvasGroup::_blocksHits);
        f("ignoresParents", &CanvasGroup::_ignoresParents);
        f("fadesAsOne", &CanvasGroup::_fadesAsOne);
    }

    float Alpha() const { return _alpha; }
    void SetAlpha(float alpha) { Set(_alpha, alpha); }
    // Only text fields and drop-downs heed this.
    bool IsInteractable() const { return _isInteractable; }
    void SetInteractable(bool isInteractable) { _isInteractable = isInteractable; }
    bool BlocksHits() const { return _blocksHits; }
    void SetBlocksHits(bool blocksHits) { Set(_blocksHits, blocksHits); }
    // Returns whether the groups above this one are ignored.
    bool IgnoresParents() const { return _ignoresParents; }
    void SetIgnoresParents(bool ignoresParents) { Set(_ignoresParents, ignoresParents); }

    // Returns the combined setting of all groups from this node upwards.
    static bool IsInteractable(const Node& node);

private:
    void JoinDrawing(DrawScope& scope) override;
    template <class T>
    void Set(T& value, T newValue);

    float _alpha = 1;
    bool _isInteractable = true;
    bool _blocksHits = true;
    bool _ignoresParents = false;
    // While the group fades, what its parts cover does not shine through them. Each such group is drawn into
    // a picture of the whole frame first, so it is for screens only.
    bool _fadesAsOne = false;
};

}  // namespace engine
