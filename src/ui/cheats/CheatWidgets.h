#pragma once

#include <functional>
#include <string_view>

#include "engine/scene/ViewPool.h"
#include "engine/ui/Label.h"

namespace ui {
class BaseButton;
class Dropdown;
class InputField;
class Toggle;
}  // namespace ui

namespace cheats {

// A piece of the debug screen with a label. It comes from a pool and goes back there when the screen hides.
class CheatScreenWidget : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_label", &CheatScreenWidget::_label);
        f("_card", &CheatScreenWidget::_card);
    }

    // The label of a widget that needs none is hidden when the text is blank.
    void SetLabel(std::string_view text);
    // A widget that is in no group lies on a card of its own.
    void ShowCard(bool isShown) { _card->SetActive(isShown); }

    void Dispose();
    void OnDespawned() { _giveBack = nullptr; }
    template <class T>
    void OnSpawned(engine::ViewPool<T>& pool) {
        _giveBack = [&pool, this] { pool.Despawn(static_cast<T&>(*this)); };
    }

protected:
    // Resets everything that the last debug section has set on the widget.
    virtual void OnDisposed() {}
    virtual bool NeedsLabel() const { return false; }

    engine::Ref<engine::Label> _label;

private:
    engine::Ref<engine::Node> _card;
    std::function<void()> _giveBack;
};

// A widget that shows only a text. Templates know it as `CheatLabel`.
class Label final : public CheatScreenWidget {
public:
    const std::string& Text() const { return _label->GetText(); }
    void SetText(std::string_view text) { _label->SetText(text); }
    engine::HorizontalAlignment Alignment() const { return _alignment; }
    void SetAlignment(engine::HorizontalAlignment alignment);

private:
    void OnDisposed() override { SetAlignment(engine::HorizontalAlignment::Left); }
    bool NeedsLabel() const override { return true; }

    engine::HorizontalAlignment _alignment = engine::HorizontalAlignment::Left;
};

// A label with a control at its right.
template <class T>
class LabeledControl : public CheatScreenWidget {
public:
    static void Fields(auto& f) {
        CheatScreenWidget::Fields(f);
        f("_control", &LabeledControl::_control);
    }

    T& Control() const { return *_control; }

private:
    engine::Ref<T> _control;
};

class LabeledToggle final : public LabeledControl<ui::Toggle> {
    void OnDisposed() override;
    bool NeedsLabel() const override { return true; }
};

class LabeledInputField final : public LabeledControl<ui::InputField> {
    void OnDisposed() override;
    bool NeedsLabel() const override { return true; }
};

class LabeledDropdown final : public LabeledControl<ui::Dropdown> {
    void OnDisposed() override;
};

class LabeledButton final : public LabeledControl<ui::BaseButton> {
public:
    static void Fields(auto& f) {
        LabeledControl::Fields(f);
        f("_caption", &LabeledButton::_caption);
    }

    void SetText(std::string_view text) { _caption->SetText(text); }

private:
    void OnDisposed() override;

    engine::Ref<engine::Label> _caption;
};

// Holds other widgets; its label is their title.
class WidgetsGroup : public CheatScreenWidget {
public:
    virtual engine::Node& Parent() const { return GetNode(); }
};

class VerticalGroup final : public WidgetsGroup {};

class HorizontalGroup final : public WidgetsGroup {
public:
    static void Fields(auto& f) {
        WidgetsGroup::Fields(f);
        f("_row", &HorizontalGroup::_row);
    }

    engine::Node& Parent() const override { return *_row; }

private:
    engine::Ref<engine::Node> _row;
};

}  // namespace cheats
