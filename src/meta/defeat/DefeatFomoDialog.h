/*
 * Declares the dialog that warns of losses, together with the views it fills. The data arrives as
 * shared `DefeatDialogSettings`; the dialog itself uses the list of casualties and hands the whole
 * object to its button controller. The layout supplies the containers, the text templates and the
 * highlight colour, while localization, themes and analytics are injected.
 */
#pragma once

#include "game/play/DefeatDialogSettings.h"
#include "game/play/ICasualtiesController.h"
#include "ui/activities/WithData.h"
#include "ui/themes/ThemePlace.h"

namespace analytics {
class AnalyticEvents;
}
namespace engine {
class Image;
class Label;
}  // namespace engine
namespace ui {
class ILocalization;
class IThemesManager;
}  // namespace ui

namespace meta {

class DefeatDialogButtonController;

// Names what the player loses by giving up. It lies over the defeat dialog, and each choice closes both.
class DefeatFomoDialog final : public ui::DialogWith<game::DefeatDialogSettings> {
public:
    // The place for one casualty. The frame is switched on or off as a whole, and the icon is set
    // only when the frame is on.
    struct Container {
        engine::Ref<engine::Node> _frame;
        engine::Ref<engine::Image> _icon;

        static void Fields(auto& f) {
            f("_frame", &Container::_frame);
            f("_icon", &Container::_icon);
        }
    };

    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_descriptionText", &DefeatFomoDialog::_descriptionText);
        f("_containers", &DefeatFomoDialog::_containers);
        f("_highlightColor", &DefeatFomoDialog::_highlightColor);
        f("_descriptionTemplateOneEntry", &DefeatFomoDialog::_descriptionTemplateOneEntry);
        f("_descriptionTemplateTwoEntry", &DefeatFomoDialog::_descriptionTemplateTwoEntry);
        f("_buttonController", &DefeatFomoDialog::_buttonController);
        f.Inject(&DefeatFomoDialog::_localization, &DefeatFomoDialog::_themesManager,
                 &DefeatFomoDialog::_analytics);
    }

    void OnWillShow() override;
    void OnWillHide() override;
    // Does nothing but return true: it closes no dialog and calls no callback.
    bool Back() override { return true; }

private:
    void SendOpenAnalytics() override;
    void SendCloseAnalytics() override;
    void SetCasualties(const std::vector<game::Casualty>& casualties);

    engine::Ref<engine::Label> _descriptionText;
    // Its size is the limit on how many casualties are named. They are filled from the front, so
    // the order of the list decides which ones are left out.
    std::vector<Container> _containers;
    ui::ThemePlace _highlightColor;
    // Localization keys, not finished texts. This one is used for exactly one description, the
    // next one for any other number.
    std::string _descriptionTemplateOneEntry;
    std::string _descriptionTemplateTwoEntry;
    engine::Ref<DefeatDialogButtonController> _buttonController;
    ui::ILocalization* _localization = nullptr;
    ui::IThemesManager* _themesManager = nullptr;
    analytics::AnalyticEvents* _analytics = nullptr;
};

}  // namespace meta
