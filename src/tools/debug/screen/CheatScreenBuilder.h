#pragma once

#include <vector>

#include "engine/container/Container.h"
#include "ui/cheats/ICheatsBuilder.h"

namespace engine {
class Node;
}

namespace cheats {

class CheatScreenWidget;
class ICheatTabsService;

// Lets all sections fill the debug screen. It knows none of them, and takes their widgets from the pools of
// its scope.
class CheatScreenBuilder final : public ICheatsGroupBuilder {
public:
    CheatScreenBuilder(ICheatTabsService& tabs, const engine::All<ICheatsBuilder>& sections,
                       engine::Container& pools);

    // The failure of a section ends the building.
    void Build();
    void Clear();

    ui::Toggle& AddToggle(const ICheatsBuilder& owner, std::string_view label) override;
    ui::InputField& AddInputField(const ICheatsBuilder& owner, std::string_view label) override;
    ui::BaseButton& AddButton(const ICheatsBuilder& owner, std::string_view text,
                              std::string_view label) override;
    Label& AddLabel(const ICheatsBuilder& owner, std::string_view text) override;
    ui::Dropdown& AddDropdown(const ICheatsBuilder& owner, std::string_view label) override;
    ICheatsGroupBuilder& BeginGroup(const ICheatsBuilder& owner, std::string_view title, Type type) override;
    ICheatsGroupBuilder& EndGroup() override;

private:
    template <class Widget>
    Widget& Place(const ICheatsBuilder& owner, std::string_view label);

    ICheatTabsService& _tabs;
    std::vector<ICheatsBuilder*> _sections;  // in their order
    engine::Container& _pools;
    std::vector<engine::Node*> _openGroups;  // where the children of each go, the innermost last
    std::vector<engine::Ref<CheatScreenWidget>> _widgets;
};

}  // namespace cheats
