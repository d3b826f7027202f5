#pragma once

#include "engine/scene/Component.h"
#include "ui/themes/IThemesManager.h"
#include "ui/themes/ThemePlace.h"

namespace engine {
class CanvasGroup;
class Graphic;
class Image;
class Label;
}  // namespace engine

namespace ui {

class UIGradient;

// Gives one property of its node, or of the one that the template names, the value that stands at a place of
// the current theme.
class ThemeBaseComponent : public engine::Component, public IThemeChangedListener {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("Place", &ThemeBaseComponent::Place);
        f.Inject(&ThemeBaseComponent::ThemesManager);
    }

    ThemePlace Place;
    void UpdatePlace(const ThemePlace& newPlace);

    void OnThemeChanged() override { UpdateTheme(); }
    virtual void UpdateTheme() = 0;

protected:
    IThemesManager* ThemesManager = nullptr;

    void WhenEnabled() override;
    void WhenDisabled() override;
};

template <class T>
class ThemeComponentOf : public ThemeBaseComponent {
public:
    void UpdateTheme() final {
        if (!HasEnded() && !Place.Place().empty()) UpdateTheme(ThemesManager->GetValue<T>(Place.Place()));
    }

protected:
    virtual void UpdateTheme(const T& value) = 0;
};

// Sets the opacity of a canvas group from the theme.
class ThemeCanvasGroupAlpha final : public ThemeComponentOf<float> {
public:
    static void Fields(auto& f) {
        ThemeBaseComponent::Fields(f);
        f("_component", &ThemeCanvasGroupAlpha::_component);
    }

private:
    void UpdateTheme(const float& value) override;
    engine::Ref<engine::CanvasGroup> _component;
};

// Sets the colour of a graphic from the theme.
class ThemeColorGraphicComponent final : public ThemeComponentOf<engine::Color> {
public:
    static void Fields(auto& f) {
        ThemeBaseComponent::Fields(f);
        f("_graphic", &ThemeColorGraphicComponent::_graphic);
    }

private:
    void UpdateTheme(const engine::Color& value) override;
    engine::Ref<engine::Graphic> _graphic;
};

// Shows or hides its own node by the theme. After hiding itself it listens again only once other code has
// shown it.
class ThemeObjectActivity final : public ThemeComponentOf<bool> {
private:
    void UpdateTheme(const bool& value) override;
};

class ThemeGradientImageComponent final : public ThemeComponentOf<Gradient> {
public:
    static void Fields(auto& f) {
        ThemeBaseComponent::Fields(f);
        f("_graphic", &ThemeGradientImageComponent::_graphic);
    }

private:
    void UpdateTheme(const Gradient& value) override;
    engine::Ref<UIGradient> _graphic;
};

// Sets the picture of an image from the theme. The image may then take the picture's own size.
class ThemeIconImageComponent final : public ThemeComponentOf<std::shared_ptr<const engine::Sprite>> {
public:
    static void Fields(auto& f) {
        ThemeBaseComponent::Fields(f);
        f("_isNativeSize", &ThemeIconImageComponent::_isNativeSize);
        f("_graphic", &ThemeIconImageComponent::_graphic);
    }

private:
    void UpdateTheme(const std::shared_ptr<const engine::Sprite>& value) override;
    bool _isNativeSize = false;
    engine::Ref<engine::Image> _graphic;
};

// Sets the text style of a label from the theme.
class ThemeTextStyleComponent final : public ThemeComponentOf<std::string> {
public:
    static void Fields(auto& f) {
        ThemeBaseComponent::Fields(f);
        f("_text", &ThemeTextStyleComponent::_text);
    }

private:
    void UpdateTheme(const std::string& value) override;
    engine::Ref<engine::Label> _text;
};

}  // namespace ui
