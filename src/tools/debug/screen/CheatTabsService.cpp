/*
 * Creates a tab when its name is first asked for, and shows one tab at a time.
 */
#include "tools/debug/screen/CheatTabsService.h"

namespace cheats {

engine::Node& CheatTabsService::GetTabContainer(const std::string& tabName) {
    if (!_tabs.contains(tabName)) {
        // Stored before the event, because the strip may open the tab at once and OpenTab ignores
        // unknown names.
        _tabs[tabName] = &_views.Spawn();
        OnTabCreated.Raise(tabName);
    }
    return _tabs[tabName]->Container();
}

void CheatTabsService::OpenTab(const std::string& tabName) {
    if (!_tabs.contains(tabName)) return;
    for (const auto& [name, view] : _tabs) view->GetNode().SetActive(name == tabName);
}

}  // namespace cheats
