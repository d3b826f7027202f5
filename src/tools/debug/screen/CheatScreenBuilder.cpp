/*
 * Fills the debug screen by letting each section call the Add methods, and empties it again in
 * Clear. All widgets go through Place, which takes one from the pool of its type, remembers it for
 * Clear and hangs it under the innermost open group or, if none is open, in the tab of its
 * section. The stack of open groups is shared by all sections, so each BeginGroup needs its
 * EndGroup.
 */
#include "tools/debug/screen/CheatScreenBuilder.h"

#include <algorithm>
#include <stdexcept>

#include "tools/debug/screen/CheatTabsService.h"
#include "ui/cheats/CheatWidgets.h"
#include "ui/kit/inputs/Dropdown.h"
#include "ui/kit/inputs/InputField.h"
#include "ui/kit/inputs/Toggle.h"

namespace cheats {
namespace {

// This name also marks a row that still waits for its label. After "Sound" the row is called
// "Sound row", so a following "Music" leaves it alone.
constexpr const char* UnnamedRow = "row";

}  // namespace

CheatScreenBuilder::CheatScreenBuilder(ICheatTabsService& tabs, const engine::All<ICheatsBuilder>& sections,
                                       engine::Container& pools)
    : _tabs(tabs), _sections(sections), _pools(pools) {
    // A stable sort keeps sections of equal order as the container gave them.
    std::ranges::stable_sort(_sections, {}, &ICheatsBuilder::Order);
}

void CheatScreenBuilder::Build() {
    for (ICheatsBuilder* section : _sections) section->Build(*this);
}

void CheatScreenBuilder::Clear() {
    // Sections are disabled first, while their widgets are still in place.
    for (ICheatsBuilder* section : _sections) section->Disable();
    for (const auto& widget : _widgets) widget->Dispose();
    _widgets.clear();
}

template <class Widget>
Widget& CheatScreenBuilder::Place(const ICheatsBuilder& owner, std::string_view label) {
    // The pool is looked up by the widget's type, so a new kind of widget also needs a pool in
    // CheatScreenInstaller.
    Widget& widget = _pools.Resolve<engine::ViewPool<Widget>>().Spawn();
    _widgets.emplace_back(&widget);
    widget.SetLabel(label);
    widget.ShowCard(_openGroups.empty());
    engine::Node& node = widget.GetNode();
    node.SetName(label.empty() ? "widget" : std::string(label));  // by which the robot finds it
    // Asking for the container creates the tab if need be, so a tab appears with its first widget.
    // The parent must be set before the check for a row below.
    node.SetParent(_openGroups.empty() ? &_tabs.GetTabContainer(owner.Tab()) : _openGroups.back());
    node.SetActive(true);
    // A row has no title, so it is named after its first label: "Space race row".
    if (!label.empty() && node.Parent()->Name() == UnnamedRow)
        node.Parent()->SetName(std::string(label) + " row");
    return widget;
}

ui::Toggle& CheatScreenBuilder::AddToggle(const ICheatsBuilder& owner, std::string_view label) {
    return Place<LabeledToggle>(owner, label).Control();
}

ui::InputField& CheatScreenBuilder::AddInputField(const ICheatsBuilder& owner, std::string_view label) {
    return Place<LabeledInputField>(owner, label).Control();
}

ui::BaseButton& CheatScreenBuilder::AddButton(const ICheatsBuilder& owner, std::string_view text,
                                              std::string_view label) {
    // The node is named after the label, not the text; with an empty label it is called "widget".
    auto& button = Place<LabeledButton>(owner, label);
    button.SetText(text);
    return button.Control();
}

Label& CheatScreenBuilder::AddLabel(const ICheatsBuilder& owner, std::string_view text) {
    return Place<Label>(owner, text);
}

ui::Dropdown& CheatScreenBuilder::AddDropdown(const ICheatsBuilder& owner, std::string_view label) {
    return Place<LabeledDropdown>(owner, label).Control();
}

ICheatsGroupBuilder& CheatScreenBuilder::BeginGroup(const ICheatsBuilder& owner, std::string_view title,
                                                    Type type) {
    if (type == Type::Vertical) {
        // Place runs before the push, so the new group itself still lands in the group around it.
        _openGroups.push_back(&Place<VerticalGroup>(owner, title).Parent());
    } else if (type == Type::Horizontal) {
        _openGroups.push_back(&Place<HorizontalGroup>(owner, title).Parent());
        _openGroups.back()->SetName(UnnamedRow);
    } else {
        throw std::out_of_range("type");
    }
    return *this;
}

ICheatsGroupBuilder& CheatScreenBuilder::EndGroup() {
    // An EndGroup too many is ignored.
    if (!_openGroups.empty()) _openGroups.pop_back();
    return *this;
}

}  // namespace cheats
