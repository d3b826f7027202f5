/*
 * Positions, themes and reveals the enlarged digit and drives its progress bar. Show sets the text
 * before PlaceAt clamps the view, then applies the state's four themes and raises the alpha.
 * Visibility is alpha alone, so hiding leaves the text in place, and Hide(text) can still compare
 * it.
 */
#include "game/panel/SelectItemView.h"

#include <algorithm>

#include "engine/scene/Node.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "ui/themes/ThemeComponents.h"

namespace game {

using namespace engine;

void SelectItemView::Show(const std::string& text, Vector2 worldPosition,
                          const InputConfig::InputState& state) {
    _bodyText->SetText(text);
    PlaceAt(worldPosition);
    _backgroundComponent->UpdatePlace(state.InputBackgroundTheme);
    _bodyTextComponent->UpdatePlace(state.InputTextTheme);
    _progressBarBackground->UpdatePlace(state.InputProgressBarBackgroundTheme);
    _progressBarForeground->UpdatePlace(state.InputProgressBarForegroundTheme);
    _canvasGroup->SetAlpha(1);
    HideProgressBar();
}

// The view is kept on the screen, which it would leave above the outer keys.
void SelectItemView::PlaceAt(Vector2 worldPosition) {
    Node& node = GetNode();
    node.SetPosition(worldPosition);
    constexpr float Margin = 8;
    // With a parent 400 wide and a view 100 wide, x stays within -142 to 142. The floor of 0 keeps
    // the bounds of std::clamp in order when the view is wider than its parent.
    const float room = std::max(0.0F, (node.Parent()->Size().x - node.Size().x) / 2 - Margin);
    const Vector2 position = node.AnchoredPosition();
    node.SetAnchoredPosition({std::clamp(position.x, -room, room), position.y});
}

void SelectItemView::Hide() {
    _canvasGroup->SetAlpha(0);
}

void SelectItemView::Hide(const std::string& text) {
    if (_bodyText->GetText() == text) Hide();
}

void SelectItemView::ShowProgressBar() {
    _progressBar->SetAlpha(1);
}
void SelectItemView::HideProgressBar() {
    _progressBar->SetAlpha(0);
}

// The bar begins as a dot: as wide as it is high.
void SelectItemView::UpdateProgressBar(float progress) {
    Node& foreground = _progressBarForeground->GetNode();
    const float width = _progressBarBackground->GetNode().Size().x;
    const float height = foreground.Size().y;
    // For a width of 100 and a height of 10, progress 0, 0.5 and 1 give 10, 55 and 100.
    foreground.SetInset(Edge::Left, 0, height + (width - height) * progress);
}

}  // namespace game
