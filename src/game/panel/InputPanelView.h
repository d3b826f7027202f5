#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "engine/scene/Template.h"
#include "game/level/GameServices.h"
#include "game/level/IGameScreen.h"
#include "game/panel/InputConfig.h"
#include "ui/themes/IThemesManager.h"

namespace engine {
class CanvasGroup;
class LayoutElement;
}  // namespace engine
namespace model {
class LevelCell;
}
namespace ui {
class PagesView;
class ThemeBaseComponent;
}  // namespace ui

namespace game {

class InputItemGridView;
class InputItemView;
class InputPageButton;
class InputPageView;
class SelectItemView;

// The keys under the board, one for each value of the level; large levels have several pages of them. A
// digit that is complete leaves its place empty. What a touch on a key means is for the input handlers to
// say.
class InputPanelView final : public engine::Component,
                             public virtual IGameScreenElement,
                             public virtual IGameService,
                             public IGameInitializedListener,
                             public IGameStoppedListener,
                             public ui::IThemeChangedListener {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_backgroundComponent", &InputPanelView::_backgroundComponent);
        f("_inputItemGridView", &InputPanelView::_inputItemGridView);
        f("_selectItemView", &InputPanelView::_selectItemView);
        f("_pagesView", &InputPanelView::_pagesView);
        f("_pageButtonsParent", &InputPanelView::_pageButtonsParent);
        f("_maxItemsPerPage", &InputPanelView::_maxItemsPerPage);
        f("_layout", &InputPanelView::_layout);
        f("_preferredHeightOnePage", &InputPanelView::_preferredHeightOnePage);
        f("_preferredHeightMultiplePages", &InputPanelView::_preferredHeightMultiplePages);
        f("_pageButtonTemplate", &InputPanelView::_pageButtonTemplate);
        f("_pageTemplate", &InputPanelView::_pageTemplate);
        f("_inputTemplate", &InputPanelView::_inputTemplate);
        f.Inject(&InputPanelView::_instantiator, &InputPanelView::_inputConfig,
                 &InputPanelView::_themesManager);
    }

    void Build(GameContext& context);
    void Clear();

    void UpdateState();
    // Updates are switched off while a key is dragged, so that no key changes under the finger.
    void SetAutoUpdateEnabled(bool isEnabled);
    bool IsAutoUpdateEnabled() const { return _autoUpdate; }

    // The key of value v has the index v - 1.
    const std::vector<engine::Ref<InputItemView>>& Inputs() const { return _inputs; }
    int PagesCount() const { return _pagesCount; }
    // Counts the pages with a digit that is not complete in the active grid.
    int ActivePagesCount() const;
    void SetPagesButtonsActive(bool isActive);

    InputItemGridView& Ghost() const { return *_inputItemGridView; }
    game::SelectItemView& SelectItemView() const { return *_selectItemView; }
    ui::PagesView& PagesView() const { return *_pagesView; }

    void Enable(GameContext& context) override;
    void Disable(GameContext&) override { _inputItemInfoTextForceEnabled = false; }
    void OnGameInitialized(GameState& gameState) override;
    void OnGameStopped(GameState& gameState) override;
    void OnThemeChanged() override { UpdateState(); }

private:
    void BuildPages(int values);
    void BuildPageButtons();
    int PageOf(std::size_t item) const { return static_cast<int>(item) / _maxItemsPerPage; }
    std::vector<bool> FindOpenPages() const;
    void ShowOpenPage(const std::vector<bool>& isOpen, int selectedPage);
    void OnNoteModeChanged(bool isNote);
    void OnSuccess(model::LevelCell& cell);

    engine::Ref<ui::ThemeBaseComponent> _backgroundComponent;
    engine::Ref<InputItemGridView> _inputItemGridView;
    engine::Ref<game::SelectItemView> _selectItemView;
    engine::Ref<ui::PagesView> _pagesView;
    engine::Ref<engine::CanvasGroup> _pageButtonsParent;
    int _maxItemsPerPage = 9;
    engine::Ref<engine::LayoutElement> _layout;
    float _preferredHeightOnePage = 0;
    float _preferredHeightMultiplePages = 0;
    engine::TemplateOf<InputPageButton> _pageButtonTemplate;
    engine::TemplateOf<InputPageView> _pageTemplate;
    engine::TemplateOf<InputItemView> _inputTemplate;

    engine::Container* _instantiator = nullptr;
    const InputConfig* _inputConfig = nullptr;
    ui::IThemesManager* _themesManager = nullptr;
    GameState* _gameState = nullptr;
    std::vector<engine::Ref<InputItemView>> _inputs;
    std::vector<engine::Ref<InputPageButton>> _pageButtons;  // empty for a single page
    int _pagesCount = 0;
    bool _autoUpdate = false;
    bool _inputItemInfoTextForceEnabled = false;
};

}  // namespace game
