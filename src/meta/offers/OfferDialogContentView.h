/*
 * Holds the widgets of an offer dialog that show the offered resource. The widgets come in through
 * Fields and the two services through Construct; SetupView then combines both, so it has to be
 * called last.
 */
#pragma once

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
struct ResourceViewSettings;

// Says what is offered.
class OfferDialogContentView final : public ui::BaseUIBehaviour {
public:
    // The service pointers are not listed among the named fields, because the injected Construct
    // sets them.
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_offerIcon", &OfferDialogContentView::_offerIcon);
        f("_contentCanvasGroup", &OfferDialogContentView::_contentCanvasGroup);
        f("_amountText", &OfferDialogContentView::_amountText);
        f("_descriptionText", &OfferDialogContentView::_descriptionText);
        f("_highlightColor", &OfferDialogContentView::_highlightColor);
        f.Inject(&OfferDialogContentView::Construct);
    }
    // Keeps plain pointers, so both services must outlive this view. SetupView dereferences them
    // without a check.
    void Construct(ui::IThemesManager& themesManager, ui::ILocalization& localization) {
        _themesManager = &themesManager;
        _localization = &localization;
    }

    void SetupView(const ResourceViewSettings& view, const OfferDialogSettings& settings);

private:
    engine::Ref<engine::Image> _offerIcon;
    engine::Ref<engine::CanvasGroup> _contentCanvasGroup;
    engine::Ref<engine::Label> _amountText;
    engine::Ref<engine::Label> _descriptionText;
    // Names a place in the theme and not a fixed colour, so it is passed on together with the
    // themes manager.
    ui::ThemePlace _highlightColor;
    ui::IThemesManager* _themesManager = nullptr;
    ui::ILocalization* _localization = nullptr;
};

}  // namespace meta
