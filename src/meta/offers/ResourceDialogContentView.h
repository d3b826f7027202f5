/*
 * Declares the part of the receiving dialog that shows what was gained. SetupView fills it,
 * CloneResourceIcon swaps the icon for a free copy, and HideContent fades what remains. The copy
 * has to be taken before the fade if the icon is to stay on screen.
 */
#pragma once

#include "engine/async/Task.h"
#include "ui/kit/base/BaseUIBehaviour.h"
#include "ui/themes/ThemePlace.h"

namespace engine {
class Image;
class Label;
}  // namespace engine
namespace ui {
class ILocalization;
class IThemesManager;
}  // namespace ui

namespace meta {

struct ReceiveResourceDialogSettings;
struct ResourceViewSettings;

// Says what the player has received.
class ResourceDialogContentView final : public ui::BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_contentCanvasGroup", &ResourceDialogContentView::_contentCanvasGroup);
        f("_particles", &ResourceDialogContentView::_particles);
        f("_resourceIcon", &ResourceDialogContentView::_resourceIcon);
        f("_flyingColor", &ResourceDialogContentView::_flyingColor);
        f("_highlightColor", &ResourceDialogContentView::_highlightColor);
        f("_descriptionText", &ResourceDialogContentView::_descriptionText);
        // Construct is called by injection and provides the three pointers that are not named
        // fields.
        f.Inject(&ResourceDialogContentView::Construct);
    }
    // The container is kept because cloning a node needs it. All three objects must outlive the
    // view.
    void Construct(engine::Container& instantiator, ui::IThemesManager& themesManager,
                   ui::ILocalization& localization) {
        _instantiator = &instantiator;
        _themesManager = &themesManager;
        _localization = &localization;
    }

    void SetupView(const ResourceViewSettings& view, const ReceiveResourceDialogSettings& settings);
    // A copy that stays when the content goes. It takes the place of the icon.
    engine::Node& CloneResourceIcon();
    // Await this to go on when the fade is over. The view is not destroyed, and SetupView makes it
    // visible again.
    engine::Task<> HideContent();

private:
    // Its alpha governs the whole content, except for the copied icon, which ignores parent
    // groups.
    engine::Ref<engine::CanvasGroup> _contentCanvasGroup;
    engine::Ref<engine::Node> _particles;
    // Disabled once it has been cloned, so that two icons don't lie on top of each other.
    engine::Ref<engine::Image> _resourceIcon;
    ui::ThemePlace _flyingColor;  // of the icon, when the panel is gone
    // Marks words in the description; the themes manager is passed along with it.
    ui::ThemePlace _highlightColor;
    engine::Ref<engine::Label> _descriptionText;
    // Null until Construct has run, like the two below, and used without a check.
    engine::Container* _instantiator = nullptr;
    ui::IThemesManager* _themesManager = nullptr;
    ui::ILocalization* _localization = nullptr;
};

}  // namespace meta
