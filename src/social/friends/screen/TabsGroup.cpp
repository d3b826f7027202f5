/*
 * Switches tabs by closing the open entry before the next one opens, so button clicks and calls
 * from code take the same path.
 */
#include "social/friends/screen/TabsGroup.h"

#include <utility>

namespace social {

void TabsGroup::Init() {
    if (std::exchange(_initialized, true)) return;
    for (std::size_t index = 0; index < _tabs.size(); ++index) {
        if (_tabs[index].Button)
            _tabs[index].Button->OnClickEvent.Subscribe(this, [this, index] { Open(index); });
    }
}

void TabsGroup::Open(std::size_t index) {
    // While nothing is open the current tab is null, so an entry without a tab equals it and is
    // skipped too.
    if (index >= _tabs.size() || _tabs[index].Tab == _currentTab.Tab) return;
    Close();
    _currentTab = _tabs[index];
    if (_currentTab.Tab) _currentTab.Tab->Open();
    if (_currentTab.Button) _currentTab.Button->SetSelected(true);
}

void TabsGroup::Close() {
    const Entry open = std::exchange(_currentTab, {});
    if (open.Tab) open.Tab->Close();
    if (open.Button) open.Button->SetSelected(false);
}

}  // namespace social
