#pragma once

#include <algorithm>
#include <optional>
#include <vector>

#include "engine/scene/Node.h"
#include "ui/kit/buttons/BaseButton.h"

namespace social {

class Tab : public engine::Component {
public:
    virtual void Open() { GetNode().SetActive(true); }
    virtual void Close() { GetNode().SetActive(false); }
};

class TabButton : public ui::BaseButton {
public:
    virtual void SetSelected(bool /*isSelected*/) {}
};

// Has at most one of its tabs open.
class TabsGroup final : public engine::Component {
public:
    // A tab with its button. Either may be missing.
    struct Entry {
        engine::Ref<social::Tab> Tab;
        engine::Ref<TabButton> Button;

        static void Fields(auto& f) {
            f("Tab", &Entry::Tab);
            f("Button", &Entry::Button);
        }
    };

    static void Fields(auto& f) {
        Component::Fields(f);
        f("_tabs", &TabsGroup::_tabs);
    }

    // Lets the buttons open their tabs.
    void Init();
    // An index past the end does nothing.
    void Open(std::size_t index);
    template <std::derived_from<Tab> T>
    void Open() {
        const auto isWanted = [](const Entry& entry) { return dynamic_cast<T*>(entry.Tab.Get()) != nullptr; };
        Open(static_cast<std::size_t>(std::ranges::find_if(_tabs, isWanted) - _tabs.begin()));
    }
    void Close();
    bool HasOpenTab() const { return bool(_currentTab.Tab); }

private:
    std::vector<Entry> _tabs;
    bool _initialized = false;
    Entry _currentTab;
};

}  // namespace social
