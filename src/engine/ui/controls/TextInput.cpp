/*
 * Connects a `TextEdit`, which holds text, caret and selection, with the label that shows them and
 * the events that report them. During editing `ReadInput` is subscribed to the frame loop and
 * hands key presses to `Press`, one at a time. Edits go through `Notify`, which refreshes the
 * display before it tells listeners. `End` removes the subscription, settles the text and raises
 * the closing events. Listeners can change the text or end the editing in between, so the state is
 * read again after them.
 */
#include "engine/ui/controls/TextInput.h"

#include <algorithm>
#include <cmath>

#include "engine/app/Clipboard.h"
#include "engine/async/FrameLoop.h"
#include "engine/scene/Node.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"

namespace engine {
namespace {

constexpr double BlinkTime = 0.53;
constexpr float CaretWidth = 3;

}  // namespace

void TextInput::WhenCreated() {
    SetContent(_content);
    // The limit must be in place before the label's text is taken over, because the edit cuts to
    // it.
    SetLimit(_limit);
    if (!_label) return;
    _label->SetHasTags(false);
    _label->SetWraps(false);
    if (_edit.Text().empty()) _edit.SetText(_label->GetText());
}

void TextInput::SetContent(TextEdit::Content content) {
    _content = content;
    _edit.SetContent(content);
}

void TextInput::SetLimit(int units) {
    _limit = units;
    _edit.SetLimit(units);
}

void TextInput::SetInteractable(bool isInteractable) {
    _isInteractable = isInteractable;
    if (!isInteractable) EndEditing();
}

void TextInput::SetText(std::string_view text) {
    const std::string before = Text();
    SetTextWithoutNotice(text);
    // The result is compared, not the argument, because the limit may cut it: with a limit of 3
    // and "abc" in the field, setting "abcd" raises nothing.
    Notify(Text() != before);
}

void TextInput::SetTextWithoutNotice(std::string_view text) {
    // An equal text leaves caret and selection where they are.
    if (text == Text()) return;
    _edit.SetText(text);
    Show();
}

// A handler may set another text, which raises the event again, or end this field.
void TextInput::Notify(bool isChanged) {
    Show();
    if (!isChanged) return;
    // Listeners get a copy, since one of them may set another text while the rest are still being
    // called.
    const std::string text = Text();
    Changed.RaiseAll(text);
}

void TextInput::OnPointerClick(const PointerData& pointer) {
    // The first click only starts editing, with the caret behind the text; later ones place the
    // caret at the pointer.
    if (!_isEditing) return StartEditing();
    if (_label) _edit.PlaceCaret(_label->PlaceAt(pointer.worldPosition), false);
    Show();
}

void TextInput::StartEditing() {
    if (_isEditing || !IsActive() || !_isInteractable || !CanvasGroup::IsInteractable(GetNode())) return;
    _isEditing = true;
    _wasTouched = true;
    _textAtStart = Text();
    _edit.PlaceCaret(Text().size(), false);
    // The field reads the frame's keys before anything else does.
    FrameLoop::Current().At(FrameStep::Pointer).Subscribe(this, &TextInput::ReadInput);
    Show();
    Selected.RaiseAll(_textAtStart);
}

void TextInput::ReadInput() {
    // A press ends editing unless `_wasTouched` is set, as it is when editing starts. The flag is
    // cleared on each call, so it cannot excuse a press in a later frame.
    if (_input->WentDown() && !std::exchange(_wasTouched, false)) return EndEditing();
    _wasTouched = false;
    const std::vector<KeyPress> keys = _input->Keys();
    for (const KeyPress& press : keys) {
        // This is checked again for each key, because a listener called by the one before may have
        // ended the editing or the field.
        if (_isEditing && !HasEnded()) Press(press);
    }
    // Frames without keys do not call `Show`, so the blinking is driven from here.
    if (_isEditing && !HasEnded()) ShowCaret();
}

void TextInput::Press(const KeyPress& press) {
    using Step = TextEdit::Step;
    const auto move = [&](Step step) {
        _edit.Move(step, press.isShiftHeld);
        Show();
    };
    switch (press.key) {
        case Key::Text:
            return Type(press);
        case Key::Paste:
            // Pasted text passes the same filter and limit as typed text; line breaks drop out as
            // control characters.
            return Notify(_edit.Type(ReadClipboard()));
        case Key::Backspace:
            return Notify(_edit.EraseBack());
        case Key::Delete:
            return Notify(_edit.EraseAhead());
        case Key::Copy:
            return Cut(false);
        case Key::Cut:
            return Cut(true);
        case Key::Left:
            return move(Step::Left);
        case Key::Right:
            return move(Step::Right);
        case Key::Home:
            return move(Step::Home);
        case Key::End:
            return move(Step::End);
        case Key::SelectAll:
            _edit.SelectAll();
            return Show();
        case Key::Enter:
            return End(KeyboardStatus::Done);
        case Key::Escape:
            _input->UseEscape();
            return End(KeyboardStatus::Canceled);
        case Key::F9:
            return;
    }
}

// Listeners hear of a text once it is finished, or they might refuse half a letter.
void TextInput::Type(const KeyPress& press) {
    const bool wasUnfinished = std::exchange(_isUnfinished, press.isUnfinished);
    // Unfinished text stays selected, so the next press replaces it instead of adding to it.
    const bool isChanged = _edit.Type(press.text, _isUnfinished);
    // The finished text may equal the last unfinished one. The edit then reports no change, but
    // listeners have not heard of it yet.
    Notify(!_isUnfinished && (isChanged || wasUnfinished));
}

void TextInput::Cut(bool removes) {
    if (!_edit.HasSelection()) return;
    WriteClipboard(std::string(_edit.Selected()));
    // As there is a selection, this removes exactly that and not the character before the caret.
    if (removes) Notify(_edit.EraseBack());
}

void TextInput::End(KeyboardStatus status) {
    if (!_isEditing) return;
    // Cleared before the events, so a listener that ends the editing once more returns at once.
    _isEditing = false;
    FrameLoop::Current().At(FrameStep::Pointer).Unsubscribe(this, &TextInput::ReadInput);
    _edit.PlaceCaret(Text().size(), false);
    // Text that was still unfinished stays, and its event, held back by `Type`, is raised now.
    Notify(std::exchange(_isUnfinished, false));
    // The old text returns through `SetText`, so listeners hear of this change too.
    if (status == KeyboardStatus::Canceled && _restoresOnEscape) SetText(_textAtStart);
    Show();
    KeyboardChanged.RaiseAll(status);
    const std::string text = Text();
    if (status == KeyboardStatus::Done) Submitted.RaiseAll(text);
    // The text is read anew, since a listener of `Submitted` may have emptied the field.
    EndedEditing.RaiseAll(Text());
}

float TextInput::TextWidth() const {
    return _label ? _label->PreferredSize().x : 0;
}

float TextInput::AreaWidth() const {
    const Node* area = _label ? _label->GetNode().Parent() : nullptr;
    return area ? area->Size().x : 0;
}

void TextInput::Show() {
    if (_placeholder) _placeholder->SetActive(Text().empty());
    if (_focus) _focus->SetActive(_isEditing);
    if (!_label) return;
    _label->SetText(Text());
    // Restarts the blinking, so the caret is visible right after every change.
    _caretSince = FrameLoop::Current().Now(Clock::Real);
    const Rect caret = _label->CaretAt(_edit.Caret());
    // The label must slide first, because the world places of caret and selection are taken from
    // it below.
    SlideTo(caret.x);
    ShowCaret();
    if (_caret) {
        _caret->SetSize({CaretWidth, caret.height});
        _caret->SetPosition(_label->GetNode().ToWorld(caret.Center()));
    }
    if (!_selection) return;
    _selection->SetActive(_isEditing && _edit.HasSelection());
    const Rect start = _label->CaretAt(_edit.SelectionStart());
    const Rect end = _label->CaretAt(_edit.SelectionEnd());
    // One rectangle is enough for the selection because the label does not wrap.
    _selection->SetSize({end.x - start.x, start.height});
    _selection->SetPosition(_label->GetNode().ToWorld((start.Center() + end.Center()) / 2));
}

void TextInput::ShowCaret() {
    if (!_caret) return;
    const double time = FrameLoop::Current().Now(Clock::Real) - _caretSince;
    // Even phases show the caret: 0.4 seconds fall into phase 0, 0.6 into the hidden phase 1 and
    // 1.1 into phase 2.
    _caret->SetActive(_isEditing && static_cast<int>(time / BlinkTime) % 2 == 0);
}

// Keeps the caret inside the area; a text that fits stays at its place.
void TextInput::SlideTo(float caret) {
    Node& label = _label->GetNode();
    const Node* area = label.Parent();
    if (!area) return;
    Vector2 place = label.AnchoredPosition();
    if (TextWidth() <= AreaWidth()) {
        place.x = 0;
    } else {
        const Rect room = area->LocalRect();
        const float at = area->ToLocal(label.ToWorld({caret, 0})).x;
        // Moves the label by just as much as the caret sticks out: in a room from 0 to 200, a
        // caret at 230 is clamped to 197 and the label goes 33 to the left. A caret inside gives
        // 0.
        place.x += std::clamp(at, room.x + CaretWidth, room.Right() - CaretWidth) - at;
    }
    label.SetAnchoredPosition(place);
}

}  // namespace engine
