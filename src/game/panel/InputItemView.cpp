/*
 * Draws one key of the number panel and passes its touches on. The panel first gives the key its
 * digit, then its game; on redraws it calls SetActive, and UpdateState for digits that are still
 * open. A hidden key keeps its node and only loses its alpha and its hits, with the empty place
 * shown instead. While the completion animation runs, _isCompleting keeps a redraw from hiding the
 * key early. The pointer methods move the face and the enlarged copy, then raise PointerEvent if
 * InputEnable is set.
 */
#include "game/panel/InputItemView.h"

#include "core/audio/IAudioManager.h"
#include "data/storage/SettingsStorage.h"
#include "engine/scene/Node.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "game/board/FontSizeConfig.h"
#include "game/level/GameState.h"
#include "game/panel/SelectItemView.h"
#include "model/BitOperations.h"
#include "model/saving/SaveHelper.h"
#include "ui/themes/IThemesManager.h"

namespace game {

using namespace engine;
using Event = engine::PointerEvent;

void InputItemView::Construct(ui::IThemesManager& themesManager, core::IAudioManager& audioManager,
                              const FontSizeConfig& fontSizeConfig, data::IDatabase& database) {
    _themesManager = &themesManager;
    _audioManager = &audioManager;
    _fontSizeConfig = &fontSizeConfig;
    _settings = &database.Get<data::SettingsStorage>();
}

void InputItemView::WhenStarted() {
    SetFontSize(_settings->IndexFontSize);
    // The event reports changes only, so the line above sets the size for the index already
    // stored.
    _settings->IndexFontSize.Changed.Subscribe(this, [this](int, int index) { SetFontSize(index); });
}

void InputItemView::SetFontSize(int index) {
    _bodyText->SetFontSize(_fontSizeConfig->GetInputSize(index));
}

void InputItemView::ReInit(int value, const InputConfig& inputConfig, SelectItemView& selectItemView) {
    Symbol = model::BitOperations::ToBits(value);
    _bodyText->SetText(model::SaveHelper::BitsToString(Symbol));
    _inputConfig = &inputConfig;
    _selectItemView = &selectItemView;
}

// Needs the other ReInit first, because hiding the enlarged copy goes through _selectItemView.
void InputItemView::ReInit(GameState& gameState, bool showsCount) {
    _gameState = &gameState;
    _completionMark->GetNode().SetActive(false);
    _infoText->GetNode().SetActive(showsCount || _settings->ShowNumbersCount);
    ChangeSelectBackground(false);
}

void InputItemView::UpdateState(const InputConfig::InputState& inputState) {
    const auto colorOf = [this](const ui::ThemePlace& place) {
        return _themesManager->GetValue<Color>(place.Place());
    };
    const InputConfig::KeyThemes themes = inputState.ThemesOf(State);
    const Color text = colorOf(themes.text);
    _bodyText->SetColor(text);
    // It appears without the key's own ground, on which the chosen digit is white.
    _completionMark->SetColor(colorOf(inputState.TextTheme));
    _background->SetColor(colorOf(themes.background));
    _edge->SetColor(colorOf(themes.edge));
    // Digits left are counted only for keys that show the count, so _gameState is not touched for
    // the others.
    if (!_infoText->GetNode().IsActiveInItself()) return;
    _infoText->SetColor(colorOf(themes.info));
    _infoText->SetText(std::to_string(_gameState->LevelInfo().ActiveGridData().CountRemaining(Symbol)));
}

void InputItemView::SetActive(bool isActive) {
    _key->SetBlocksHits(isActive);
    if (_isCompleting) {
        // The next tap redraws the panel, which must not cut the key's hide animation short.
        if (!isActive) return;
        // The digit is open again, as after a restart. The kill callback clears _isCompleting and
        // hides the key, so this must come before the lines below that show it.
        KillTweens(this);
    }
    _key->SetAlpha(isActive ? 1.0F : 0.0F);
    _emptyPlace->SetAlpha(isActive ? 0.0F : EmptyPlaceAlpha());
}

// An empty place must not look like one of the keys that fast input has dimmed.
float InputItemView::EmptyPlaceAlpha() const {
    return State == InputItemState::Default ? 1.0F : 0.6F;
}

void InputItemView::AnimateCompletion() {
    constexpr double Step = 0.2;
    // Ends an earlier run before the flag is set, since the callback of that run clears the flag.
    CompleteTweens(this);
    if (_gameState && _gameState->Activity) _audioManager->PlaySound(core::SoundType::SfxNumberComplete);
    _isCompleting = true;
    // A redraw may already have hidden the key, and the mark could not be seen on it then.
    _key->SetAlpha(1);
    _emptyPlace->SetAlpha(0);
    _background->SetAlpha(0);
    _edge->SetAlpha(0);
    Node& mark = _completionMark->GetNode();
    mark.SetActive(true);
    mark.SetLocalScale(1);
    // Three steps of 0.2, 0.6 in all: the digit fades out while the mark fades in and grows to
    // 1.2, the mark rests, then it shrinks and fades while the empty place appears.
    Sequence(this)
        .Append(FadeTo(*_bodyText, 0, Step))
        .Join(FadeTo(*_infoText, 0, Step))
        .Join(FadeTo(*_completionMark, 1, Step).From(0))
        .Join(ScaleTo(mark, 1.2F, Step))
        .AppendInterval(Step)
        .Append(ScaleTo(mark, 1, Step))
        .Join(FadeTo(*_completionMark, 0, Step))
        .Join(FadeTo(*_emptyPlace, EmptyPlaceAlpha(), Step))
        .OnKill(this, [this] {
            // Cleared before SetActive(false), which would otherwise return early and leave the
            // key shown.
            _isCompleting = false;
            _completionMark->GetNode().SetActive(false);
            SetActive(false);
        });
}

void InputItemView::ChangeSelectBackground(bool isShown) {
    if (!isShown) return _selectItemView->Hide(_bodyText->GetText());
    if (!_gameState) return;
    _selectItemView->Show(_bodyText->GetText(), GetNode().Position(),
                          _inputConfig->StateSettings(_gameState->IsNote));
}

void InputItemView::AnimatePressed(bool isPressed) {
    constexpr float Depth = 3;
    _isPressed = isPressed;
    // The press tween belongs to the face, not to this view, so stopping it leaves a completion
    // animation running. Without the stop, a quick tap would have the way down and the way up pull
    // against each other.
    KillTweens(_face.Get());
    MoveYTo(*_face, isPressed ? -Depth : 0, isPressed ? 0.08 : 0.14)
        .SetEase(isPressed ? Ease::OutQuad : Ease::OutBack);
}

void InputItemView::InvokePointerEvent(Event kind, const PointerData& pointer) {
    if (InputEnable) PointerEvent.Raise(kind, pointer, *this);
}

// The key comes up whatever InputEnable says, so one that is switched off while held does not stay
// pressed. Only the event is held back.
void InputItemView::OnPointerExit(const PointerData& pointer) {
    AnimatePressed(false);
    ChangeSelectBackground(false);
    InvokePointerEvent(Event::PointerExit, pointer);
}
void InputItemView::OnPointerDown(const PointerData& pointer) {
    if (!InputEnable) return;
    AnimatePressed(true);
    ChangeSelectBackground(true);
    InvokePointerEvent(Event::PointerDown, pointer);
}
void InputItemView::OnPointerUp(const PointerData& pointer) {
    AnimatePressed(false);
    ChangeSelectBackground(false);
    InvokePointerEvent(Event::PointerUp, pointer);
}
void InputItemView::OnPointerClick(const PointerData& pointer) {
    InvokePointerEvent(Event::PointerClick, pointer);
}
void InputItemView::OnBeginDrag(const PointerData& pointer) {
    InvokePointerEvent(Event::BeginDrag, pointer);
}
void InputItemView::OnDrag(const PointerData& pointer) {
    InvokePointerEvent(Event::Drag, pointer);
}
void InputItemView::OnEndDrag(const PointerData& pointer) {
    InvokePointerEvent(Event::EndDrag, pointer);
}

}  // namespace game
