#pragma once

#include <string>
#include <vector>

#include "engine/base/Event.h"
#include "engine/scene/Component.h"
#include "engine/ui/PointerHandlers.h"

namespace engine {

class Container;
class Label;
class Node;

// An entry of an open drop-down list.
class DropDownItem final : public Component, public IPointerClickHandler {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("label", &DropDownItem::_label);
        f("mark", &DropDownItem::_mark);
    }

    void Show(const std::string& text, bool isChosen);
    void OnPointerClick(const PointerData&) override { Chosen.Raise(); }
    Event<> Chosen;

private:
    Ref<Label> _label;
    Ref<Node> _mark;  // only on the chosen entry
};

// Shows one of several texts; a tap opens the list of all. `list` is a node with a canvas of its own that is
// off at first. In it `panel`, as high as the list may become, scrolls copies of `item`, one for each option.
// A touch on anything else in it, as on a background that fills the screen, closes it.
class DropDown : public Component, public IPointerClickHandler {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("caption", &DropDown::_caption);
        f("list", &DropDown::_list);
        f("panel", &DropDown::_panel);
        f("item", &DropDown::_item);
        f("interactable", &DropDown::_isInteractable);
        f.Inject(&DropDown::_container);
    }

    const std::vector<std::string>& Options() const { return _options; }
    void AddOption(std::string text);
    void ClearOptions();

    // Returns the index of the chosen option, or -1 while there are no options.
    int Value() const { return _value; }
    // An equal value changes nothing and raises nothing; others are brought into the range of the options.
    void SetValue(int value);
    void SetValueWithoutNotice(int value);
    Event<int> ValueChanged;

    bool IsInteractable() const { return _isInteractable; }
    void SetInteractable(bool isInteractable);

    void OnPointerClick(const PointerData& pointer) override;
    // Opens the list without a pointer, as a key would.
    virtual void OnSubmit() { Open(); }

    void Open();
    void Close();
    bool IsOpen() const;

protected:
    void WhenDisabled() override { Close(); }

private:
    void ShowCaption();
    void PlacePanel(float length);

    Ref<Label> _caption;
    Ref<Node> _list;
    Ref<DropDownItem> _item;
    Ref<Node> _panel;
    bool _isInteractable = true;

    Container* _container = nullptr;
    std::vector<std::string> _options;
    std::vector<Ref<Node>> _rows;
    int _value = -1;
    float _longestPanel = 0;
};

}  // namespace engine
