/*
 * Carries values of the current theme onto scene objects. An enabled component listens to the
 * themes manager, and both a theme change and a new place lead through UpdateTheme() to the typed
 * overload, which writes the value to its target. An empty place stops this path, so the target
 * keeps what it had.
 */
#include "ui/themes/ThemeComponents.h"

#include "engine/scene/Node.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "ui/themes/UIGradient.h"

namespace ui {
namespace {

using namespace engine;

// Returns the component's target, which is looked up on its own node at the first use.
template <class T>
T* Target(Ref<T>& target, const Component& component) {
    // A failed search leaves the reference empty, so callers check for null and the next update
    // searches again.
    if (!target) target = component.GetNode().Find<T>();
    return target.Get();
}

}  // namespace

// Also takes effect while the component is disabled, so a new place can show a node that
// ThemeObjectActivity has hidden.
void ThemeBaseComponent::UpdatePlace(const ThemePlace& newPlace) {
    Place = newPlace;
    UpdateTheme();
}

// AddListener calls the component before it stores it, so a removal during that call finds no
// entry yet. The check afterwards takes the entry out.
void ThemeBaseComponent::WhenEnabled() {
    ThemesManager->AddListener(this, true);
    // The theme may have hidden the component's own node.
    if (!IsActive()) ThemesManager->RemoveListener(this);
}

void ThemeBaseComponent::WhenDisabled() {
    ThemesManager->RemoveListener(this);
}

void ThemeCanvasGroupAlpha::UpdateTheme(const float& value) {
    if (CanvasGroup* group = Target(_component, *this)) group->SetAlpha(value);
}

void ThemeColorGraphicComponent::UpdateTheme(const Color& value) {
    if (Graphic* graphic = Target(_graphic, *this)) graphic->SetColor(value);
}

void ThemeObjectActivity::UpdateTheme(const bool& value) {
    GetNode().SetActive(value);
}

void ThemeGradientImageComponent::UpdateTheme(const Gradient& value) {
    if (UIGradient* gradient = Target(_graphic, *this)) gradient->SetGradient(value);
}

void ThemeIconImageComponent::UpdateTheme(const std::shared_ptr<const Sprite>& value) {
    Image* image = Target(_graphic, *this);
    if (!image) return;
    image->SetSprite(value);
    // Comes after SetSprite, since the size is that of the new picture.
    if (_isNativeSize) image->SetNativeSize();
}

void ThemeTextStyleComponent::UpdateTheme(const std::string& value) {
    if (Label* label = Target(_text, *this)) label->SetStyle(value);
}

}  // namespace ui
