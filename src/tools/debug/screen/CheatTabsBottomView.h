#pragma once

#include <string>
#include <vector>

#include "engine/scene/Template.h"
#include "engine/tween/Tween.h"
#include "ui/kit/buttons/BaseButton.h"

namespace engine {
class Label;
class ScrollView;
}  // namespace engine
namespace ui {
class StyleSwitch;
}

namespace cheats {

class ICheatTabsService;

// The button of one tab.
class CheatTabHolderItemView final : public ui::BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_caption", &CheatTabHolderItemView::_caption);
        f("_style", &CheatTabHolderItemView::_style);
    }

    engine::Event<CheatTabHolderItemView&> OnTabSelected;

    void Init(int index, const std::string& name);
    int TabIndex() const { return _index; }
    const std::string& TabName() const;
    // The selected tab takes no taps.
    void UpdateState(bool isSelected);
    void OnClick() override { OnTabSelected.Raise(*this); }

private:
    engine::Ref<engine::Label> _caption;
    engine::Ref<ui::StyleSwitch> _style;  // 1 for the selected tab
    int _index = 0;
};

// The strip of tabs. The selected one stands in the middle, as far as the strip allows.
class CheatTabsBottomView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_itemTemplate", &CheatTabsBottomView::_itemTemplate);
        f("_scrollView", &CheatTabsBottomView::_scrollView);
        f.Inject(&CheatTabsBottomView::Construct);
    }
    void Construct(ICheatTabsService& tabs, engine::Container& container);

private:
    void WhenEnabled() override;
    void AddItem(const std::string& name);
    void SelectTab(CheatTabHolderItemView& item);
    void MoveToItem(int index);

    engine::TemplateOf<CheatTabHolderItemView> _itemTemplate;
    engine::Ref<engine::ScrollView> _scrollView;  // its content holds the items

    ICheatTabsService* _tabs = nullptr;
    engine::Container* _container = nullptr;
    std::vector<engine::Ref<CheatTabHolderItemView>> _items;
    engine::Tween _slide;
};

}  // namespace cheats
