/*
 * Keeps the options and the chosen index, and has rows only while the list is open. `Open` clones
 * the model once for each option, lays the rows out and places the panel. A tap on a row closes
 * the list and sets the value, and `Close` destroys the rows.
 */
#include "engine/ui/controls/DropDown.h"

#include <algorithm>

#include "engine/scene/Node.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "engine/ui/Layout.h"

namespace engine {
namespace {

constexpr float GapToField = 8;

}  // namespace

void DropDownItem::Show(const std::string& text, bool isChosen) {
    if (_label) _label->SetText(text);
    if (_mark) _mark->SetActive(isChosen);
}

void DropDown::AddOption(std::string text) {
    _options.push_back(std::move(text));
    if (_value < 0) _value = 0;
    ShowCaption();
}

void DropDown::ClearOptions() {
    Close();
    _options.clear();
    _value = -1;
    ShowCaption();
}

void DropDown::SetValue(int value) {
    const int before = _value;
    SetValueWithoutNotice(value);
    if (_value != before) ValueChanged.RaiseAll(_value);
}

void DropDown::SetValueWithoutNotice(int value) {
    // Without options both bounds are -1, so the value becomes -1. With three options the bounds
    // are 0 and 2, and 7 becomes 2.
    _value = std::clamp(value, std::min(0, static_cast<int>(_options.size()) - 1),
                        static_cast<int>(_options.size()) - 1);
    ShowCaption();
}

void DropDown::ShowCaption() {
    if (_caption)
        _caption->SetText(_value < 0 ? std::string() : _options.at(static_cast<std::size_t>(_value)));
}

void DropDown::SetInteractable(bool isInteractable) {
    _isInteractable = isInteractable;
    if (!isInteractable) Close();
}

// The open list lies below this node, so a touch beside its entries comes here, too.
void DropDown::OnPointerClick(const PointerData&) {
    if (IsOpen()) {
        Close();
    } else {
        Open();
    }
}

bool DropDown::IsOpen() const {
    return _list && _list->IsActiveInItself();
}

void DropDown::Open() {
    if (IsOpen() || !_list || !_item || !_panel || !IsActive()) return;
    if (!_isInteractable || !CanvasGroup::IsInteractable(GetNode())) return;
    Node& model = _item->GetNode();
    Node& content = *model.Parent();
    // The model is switched off so that it does not show as an entry itself; each clone is
    // switched on.
    model.SetActive(false);
    for (int i = 0; i < static_cast<int>(_options.size()); ++i) {
        Node& row = model.Clone(*_container, &content);
        row.SetActive(true);
        auto& item = *row.Find<DropDownItem>();
        item.Show(_options[static_cast<std::size_t>(i)], i == _value);
        item.Chosen.Subscribe(this, [this, i] {
            // The list is closed first, so handlers of `ValueChanged` find it closed.
            Close();
            SetValue(i);
        });
        _rows.emplace_back(&row);
    }
    _list->SetActive(true);
    // The content's length depends on its rows, so it is laid out before the panel is fitted to
    // it.
    Layout::Rebuild(content);
    PlacePanel(content.Size().y);
}

// Places the list below the field, or above it where the screen ends. A list that is longer than the panel
// scrolls.
void DropDown::PlacePanel(float length) {
    // The height is read before the panel is first shrunk, and then kept. Otherwise a panel of 300
    // that was shrunk to 120 for a short list could not grow again.
    if (_longestPanel == 0) _longestPanel = _panel->Size().y;
    const float height = std::min(length, _longestPanel);
    _panel->SetSize(Axis::Vertical, height);
    const auto field = GetNode().WorldCorners();
    auto* canvas = GetNode().FindUp<Canvas>();
    // A field with its bottom at 100 and a height of 150 give 100 - 8 - 150 = -58, so with the
    // screen's bottom at 0 the list goes above.
    const bool isAbove =
        canvas && field[0].y - GapToField - height < canvas->Root().GetNode().WorldCorners()[0].y;
    const float middle =
        isAbove ? field[1].y + GapToField + height / 2 : field[0].y - GapToField - height / 2;
    const Vector2 offset = _panel->LocalRect().Center();
    _panel->SetPosition({_panel->Position().x, middle - offset.y});
}

void DropDown::Close() {
    if (!IsOpen()) return;
    for (const Ref<Node>& row : std::exchange(_rows, {})) {
        if (row) row->Destroy();
    }
    _list->SetActive(false);
}

}  // namespace engine
