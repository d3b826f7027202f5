#pragma once

#include "engine/app/Input.h"
#include "engine/base/Event.h"
#include "engine/scene/Component.h"
#include "engine/ui/PointerHandlers.h"
#include "engine/ui/controls/TextEdit.h"

namespace engine {

class Label;
class Node;

// What the on-screen keyboard reports. Here that is the real one: Enter is done, Escape is cancelled.
enum class KeyboardStatus { Visible = 0, Done = 1, Canceled = 2, LostFocus = 3 };

// A field of one line that the player types into. A tap starts it; Enter, Escape or a touch elsewhere end it.
// It shows the text in a label, which slides sideways under a long text; the label, the caret and the
// background of the selection lie side by side in a node that clips them.
class TextInput final : public Component, public IPointerDownHandler, public IPointerClickHandler {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("label", &TextInput::_label);
        f("placeholder", &TextInput::_placeholder);
        f("caret", &TextInput::_caret);
        f("selection", &TextInput::_selection);
        f("focus", &TextInput::_focus);
        f("content", &TextInput::_content);
        f("limit", &TextInput::_limit);
        f("interactable", &TextInput::_isInteractable);
        f("restoresOnEscape", &TextInput::_restoresOnEscape);
        f.Inject(&TextInput::_input);
    }

    const std::string& Text() const { return _edit.Text(); }
    // An equal text changes nothing and raises nothing.
    void SetText(std::string_view text);
    void SetTextWithoutNotice(std::string_view text);
    void SetContent(TextEdit::Content content);
    // The limit is in UTF-16 units; 0 means no limit.
    void SetLimit(int units);
    void SetRestoresOnEscape(bool restores) { _restoresOnEscape = restores; }
    bool IsInteractable() const { return _isInteractable; }
    void SetInteractable(bool isInteractable);

    void StartEditing();
    void EndEditing() { End(KeyboardStatus::LostFocus); }
    bool IsEditing() const { return _isEditing; }

    // How wide the text would like to be, and the room it has.
    float TextWidth() const;
    float AreaWidth() const;

    Event<const std::string&> Selected;
    Event<const std::string&> Changed;
    Event<KeyboardStatus> KeyboardChanged;
    Event<const std::string&> Submitted;     // by Enter, before the end
    Event<const std::string&> EndedEditing;  // however it ended

    void OnPointerDown(const PointerData&) override { _wasTouched = true; }
    void OnPointerClick(const PointerData& pointer) override;

private:
    void WhenCreated() override;
    void WhenEnabled() override { Show(); }
    void WhenDisabled() override { EndEditing(); }

    void ReadInput();
    void Press(const KeyPress& press);
    void Type(const KeyPress& press);
    void Cut(bool removes);
    void End(KeyboardStatus status);
    void Notify(bool isChanged);
    void Show();
    void ShowCaret();
    void SlideTo(float caret);

    Ref<Label> _label;
    Ref<Node> _placeholder;
    Ref<Node> _caret;
    Ref<Node> _selection;
    Ref<Node> _focus;  // active while the player types
    TextEdit::Content _content = TextEdit::Content::Standard;
    int _limit = 0;
    bool _isInteractable = true;
    bool _restoresOnEscape = true;

    Input* _input = nullptr;
    TextEdit _edit;
    std::string _textAtStart;
    double _caretSince = 0;
    bool _isEditing = false;
    bool _isUnfinished = false;  // an input method still works on the selected text
    bool _wasTouched = false;
};

}  // namespace engine
