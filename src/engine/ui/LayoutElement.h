/*
 * Holds size wishes for one node and hands them to the layout by axis. The setters go through Set,
 * which marks the node only when a value really changes and the component is active. Switching the
 * component on or off marks the node as well, since its wishes then begin or cease to count.
 */
#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Layout.h"

namespace engine {

// Says how large its node wants to be; a value below 0 means no preference.
class LayoutElement : public Component, public ILayoutElement, public ILayoutIgnorer {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("minWidth", &LayoutElement::_minWidth);
        f("minHeight", &LayoutElement::_minHeight);
        f("preferredWidth", &LayoutElement::_preferredWidth);
        f("preferredHeight", &LayoutElement::_preferredHeight);
        f("flexibleWidth", &LayoutElement::_flexibleWidth);
        f("flexibleHeight", &LayoutElement::_flexibleHeight);
        f("priority", &LayoutElement::_priority);
        f("ignoresLayout", &LayoutElement::_ignoresLayout);
    }

    void SetMinSize(Axis axis, float size) { Set(IsWidth(axis) ? _minWidth : _minHeight, size); }
    void SetPreferredSize(Axis axis, float size) {
        Set(IsWidth(axis) ? _preferredWidth : _preferredHeight, size);
    }
    void SetFlexibleSize(Axis axis, float size) {
        Set(IsWidth(axis) ? _flexibleWidth : _flexibleHeight, size);
    }
    void SetIgnoresLayout(bool ignoresLayout) { Set(_ignoresLayout, ignoresLayout); }

    LayoutSize GetLayoutSize(Axis axis) const override {
        return IsWidth(axis) ? LayoutSize{_minWidth, _preferredWidth, _flexibleWidth}
                             : LayoutSize{_minHeight, _preferredHeight, _flexibleHeight};
    }
    int LayoutPriority() const override { return _priority; }
    bool IgnoresLayout() const override { return _ignoresLayout; }

protected:
    template <class T>
    void Set(T& field, T value) {
        // Setting the same value again costs no new layout, so callers need not compare first.
        if (field == value) return;
        field = value;
        MarkLayout();
    }
    void MarkLayout() {
        // Changes to an inactive component can wait, because WhenEnabled marks the node later.
        if (IsActive()) Layout::Mark(GetNode());
    }

    void WhenEnabled() override { Layout::Mark(GetNode()); }
    // This does not go through MarkLayout, so the node is marked whatever IsActive says at this
    // moment.
    void WhenDisabled() override { Layout::Mark(GetNode()); }

private:
    static bool IsWidth(Axis axis) { return axis == Axis::Horizontal; }

    // Sizes start below 0, so each one left alone is decided by the node's other components.
    float _minWidth = -1;
    float _minHeight = -1;
    float _preferredWidth = -1;
    float _preferredHeight = -1;
    float _flexibleWidth = -1;
    float _flexibleHeight = -1;
    // This is above the default of 0 in ILayoutElement. A group on the same node that prefers a
    // width of 200 gives way to a preferred width of 150 here, provided that no minimum is larger.
    int _priority = 1;
    bool _ignoresLayout = false;
};

}  // namespace engine
