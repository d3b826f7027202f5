/*
 * Ties the debug screen's content to its visibility: the builder fills it before each showing and
 * clears it before each hiding. The installer supplies what the builder needs, which is a pool for
 * each type of widget, the pool of tabs and the tabs service.
 */
#include "tools/debug/screen/CheatScreenView.h"

#include "engine/ui/controls/ScrollView.h"
#include "tools/debug/screen/CheatScreenBuilder.h"
#include "tools/debug/screen/CheatTabsBottomView.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/inputs/Dropdown.h"
#include "ui/kit/inputs/InputField.h"
#include "ui/kit/inputs/Toggle.h"
#include "ui/themes/StyleSwitch.h"

namespace cheats {

void CheatScreenView::OnWillShow() {
    _builder->Build();
}

void CheatScreenView::OnWillHide() {
    _builder->Clear();
}

void CheatScreenInstaller::InstallBindings(engine::Container& container) {
    // T is deduced from the template, so each pool is bound under the very type by which Place
    // resolves it.
    const auto bindPool = [&]<class T>(const engine::TemplateOf<T>& view,
                                       const engine::Ref<engine::Node>& parent) {
        container.Bind<engine::ViewPool<T>>().With(view, parent);
    };
    bindPool(_label, _pool);
    bindPool(_toggle, _pool);
    bindPool(_button, _pool);
    bindPool(_dropdown, _pool);
    bindPool(_inputField, _pool);
    bindPool(_horizontalGroup, _pool);
    bindPool(_verticalGroup, _pool);
    // Tabs spawn directly under their final parent, because the tabs service does not move them as
    // Place does with widgets.
    bindPool(_tabTemplate, _tabs);
    container.Bind<CheatTabsService>().As<ICheatTabsService>();
    // Bound as itself, since CheatScreenView asks for the class and not for an interface.
    container.Bind<CheatScreenBuilder>();
}

void EnterCheatScreenClasses() {
    // The explicit name tells this label from engine::Label.
    engine::EnterClass<Label>("CheatLabel");
    engine::EnterClass<LabeledToggle>();
    engine::EnterClass<LabeledButton>();
    engine::EnterClass<LabeledDropdown>();
    engine::EnterClass<LabeledInputField>();
    engine::EnterClass<HorizontalGroup>();
    engine::EnterClass<VerticalGroup>();
    engine::EnterClass<CheatTabView>();
    engine::EnterClass<CheatTabHolderItemView>();
    engine::EnterClass<CheatTabsBottomView>();
    engine::EnterClass<CheatScreenInstaller>();
    ui::EnterActivity<CheatScreenView>();
}

}  // namespace cheats
