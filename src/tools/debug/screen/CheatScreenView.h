/*
 * Declares the debug screen and the installer of its scope. The installer carries the widget
 * templates and parent nodes, and turns them into pools; the screen gets a builder that draws on
 * these pools. Both list their members in Fields, where the engine learns which to fill by name
 * and which to inject.
 */
#pragma once

#include "engine/container/Installer.h"
#include "tools/debug/screen/CheatTabsService.h"
#include "ui/activities/SelfControlledActivity.h"
#include "ui/cheats/CheatWidgets.h"

namespace cheats {

class CheatScreenBuilder;

// Gathers the testers' controls of all features.
class CheatScreenView final : public ui::SelfControlledScreen {
public:
    static void Fields(auto& f) {
        // The base class lists its own fields first; without this call they would be left out.
        SelfControlledScreen::Fields(f);
        f.Inject(&CheatScreenView::_builder);
    }

    void OnWillShow() override;
    void OnWillHide() override;

private:
    // Both OnWillShow and OnWillHide use this without a check, so it must be injected before the
    // screen is first shown.
    CheatScreenBuilder* _builder = nullptr;
};

// The scope of the debug screen: its tabs, and a pool for each kind of widget.
class CheatScreenInstaller final : public engine::Component, public engine::IInstaller {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        // The strings are separate from the member names, so renaming a member does not change the
        // name the engine sees.
        f("_pool", &CheatScreenInstaller::_pool);
        f("_tabs", &CheatScreenInstaller::_tabs);
        f("_tabTemplate", &CheatScreenInstaller::_tabTemplate);
        f("_label", &CheatScreenInstaller::_label);
        f("_toggle", &CheatScreenInstaller::_toggle);
        f("_button", &CheatScreenInstaller::_button);
        f("_dropdown", &CheatScreenInstaller::_dropdown);
        f("_inputField", &CheatScreenInstaller::_inputField);
        f("_horizontalGroup", &CheatScreenInstaller::_horizontalGroup);
        f("_verticalGroup", &CheatScreenInstaller::_verticalGroup);
    }

    void InstallBindings(engine::Container& container) override;

private:
    engine::Ref<engine::Node> _pool;  // where widgets wait
    // The parent of the spawned tabs, in contrast to _pool, which serves all the other templates.
    engine::Ref<engine::Node> _tabs;
    engine::TemplateOf<CheatTabView> _tabTemplate;
    engine::TemplateOf<Label> _label;
    engine::TemplateOf<LabeledToggle> _toggle;
    engine::TemplateOf<LabeledButton> _button;
    engine::TemplateOf<LabeledDropdown> _dropdown;
    engine::TemplateOf<LabeledInputField> _inputField;
    engine::TemplateOf<HorizontalGroup> _horizontalGroup;
    engine::TemplateOf<VerticalGroup> _verticalGroup;
};

// CheatsInstaller calls this before it binds anything.
void EnterCheatScreenClasses();

}  // namespace cheats
