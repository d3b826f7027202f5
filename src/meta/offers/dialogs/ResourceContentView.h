#pragma once

#include <string_view>

#include "engine/async/Task.h"
#include "ui/kit/base/BaseUIBehaviour.h"
#include "ui/themes/ThemePlace.h"

namespace engine {
class CanvasGroup;
class Image;
class Label;
}  // namespace engine
namespace ui {
class ILocalization;
class IThemesManager;
}  // namespace ui

namespace meta {

class OfferDialogSettings;
struct ReceiveResourceDialogSettings;
struct ResourceViewSettings;

// The picture of something that players collect, and a sentence about an amount of it.
class ResourceContentView : public ui::BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_contentCanvasGroup", &ResourceContentView::_contentCanvasGroup);
        f("_resourceIcon", &ResourceContentView::_resourceIcon);
        f("_descriptionText", &ResourceContentView::_descriptionText);
        f("_highlightColor", &ResourceContentView::_highlightColor);
        f.Inject(&ResourceContentView::_themesManager, &ResourceContentView::_localization);
    }

protected:
    // In the text {0} is the amount; what stands between {1} and {2} is highlighted, keeps together and is
    // followed by the picture.
    void ShowResource(const ResourceViewSettings& resource, std::string_view descriptionKey, int amount);

    engine::Ref<engine::CanvasGroup> _contentCanvasGroup;
    engine::Ref<engine::Image> _resourceIcon;
    ui::IThemesManager* _themesManager = nullptr;

private:
    engine::Ref<engine::Label> _descriptionText;
    ui::ThemePlace _highlightColor;
    ui::ILocalization* _localization = nullptr;
};

// Says what is offered.
class OfferDialogContentView final : public ResourceContentView {
public:
    static void Fields(auto& f) {
        ResourceContentView::Fields(f);
        f("_amountText", &OfferDialogContentView::_amountText);
    }

    void SetupView(const ResourceViewSettings& view, const OfferDialogSettings& settings);

private:
    engine::Ref<engine::Label> _amountText;
};

// Says what the player has received.
class ResourceDialogContentView final : public ResourceContentView {
public:
    static void Fields(auto& f) {
        ResourceContentView::Fields(f);
        f("_particles", &ResourceDialogContentView::_particles);
        f("_flyingColor", &ResourceDialogContentView::_flyingColor);
        f.Inject(&ResourceDialogContentView::_instantiator);
    }

    void SetupView(const ResourceViewSettings& view, const ReceiveResourceDialogSettings& settings);
    // Returns a copy of the icon that takes its place and stays when the content goes.
    engine::Node& CloneResourceIcon();
    engine::Task<> HideContent();

private:
    engine::Ref<engine::Node> _particles;
    ui::ThemePlace _flyingColor;  // of the icon, when the panel is gone
    engine::Container* _instantiator = nullptr;
};

}  // namespace meta
