#pragma once

#include <map>
#include <string>

#include "engine/base/Event.h"
#include "engine/scene/ViewPool.h"

namespace cheats {

// The pages of the debug screen, of which one is in sight.
class ICheatTabsService {
public:
    virtual ~ICheatTabsService() = default;
    engine::Event<const std::string&> OnTabCreated;
    // Returns the node for the widgets of a tab. The first call with a name makes that tab, hidden.
    virtual engine::Node& GetTabContainer(const std::string& tabName) = 0;
    // An unknown name changes nothing.
    virtual void OpenTab(const std::string& tabName) = 0;
};

class CheatTabView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_container", &CheatTabView::_container);
    }

    engine::Node& Container() const { return *_container; }

private:
    engine::Ref<engine::Node> _container;
};

class CheatTabsService final : public ICheatTabsService {
public:
    explicit CheatTabsService(engine::ViewPool<CheatTabView>& views) : _views(views) {}

    engine::Node& GetTabContainer(const std::string& tabName) override;
    void OpenTab(const std::string& tabName) override;

private:
    engine::ViewPool<CheatTabView>& _views;
    std::map<std::string, engine::Ref<CheatTabView>> _tabs;
};

}  // namespace cheats
