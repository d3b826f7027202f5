/*
 * Builds the keys and pages for a level and keeps them in step with the game. Build must run
 * before OnGameInitialized, which hands the game to the keys that exist by then and subscribes to
 * its events. Changes of the game, the note mode and the theme all end in UpdateState, which
 * redraws the keys and picks the page to show. It does nothing while _autoUpdate is off or no game
 * is set. OnSuccess stands apart and starts the animation of a digit that has just been completed.
 */
#include "game/panel/InputPanelView.h"

#include <algorithm>

#include "engine/scene/Node.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/LayoutElement.h"
#include "game/level/FeatureFlagsContainer.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "game/panel/InputItemGridView.h"
#include "game/panel/InputItemView.h"
#include "game/panel/SelectItemView.h"
#include "game/panel/pages/InputPageButton.h"
#include "game/panel/pages/InputPageView.h"
#include "ui/kit/pages/PagesView.h"
#include "ui/themes/ThemeComponents.h"

namespace game {

using namespace engine;

namespace {

void Show(CanvasGroup& group, bool isShown) {
    group.SetAlpha(isShown ? 1.0F : 0.0F);
    group.SetBlocksHits(isShown);
}

// Returns the first open page from `start` on, wrapping around, or `start` itself if no page is open.
int FirstOpenFrom(int start, const std::vector<bool>& isOpen) {
    const int count = static_cast<int>(isOpen.size());
    for (int i = 0; i < count; ++i) {
        // With three pages, start 2 and only page 0 open, this tries page 2, then (2 + 1) % 3 = 0,
        // and returns 0.
        const int page = (start + i) % count;
        if (isOpen[static_cast<std::size_t>(page)]) return page;
    }
    return start;
}

}  // namespace

void InputPanelView::Build(GameContext& context) {
    Clear();
    // The largest grid sets the number of keys, so one panel serves all grids of the level.
    // Starting at 1 gives at least one key and one page.
    int values = 1;
    for (const model::PerGridData& grid : context.LevelInfo().AllGrids())
        values = std::max(values, grid.Size());
    _inputItemGridView->SetActive(false);
    // Rounds up: with 9 keys per page, 9 values give 17 / 9 = 1 page and 16 values give 24 / 9 =
    // 2.
    _pagesCount = (values + _maxItemsPerPage - 1) / _maxItemsPerPage;
    const bool hasPages = _pagesCount > 1;
    _layout->SetPreferredSize(Axis::Vertical,
                              hasPages ? _preferredHeightMultiplePages : _preferredHeightOnePage);
    BuildPages(values);
    _pagesView->SetEnabled(hasPages);
    _pageButtonsParent->GetNode().SetActive(hasPages);
    if (hasPages) BuildPageButtons();
}

void InputPanelView::BuildPages(int values) {
    const InputConfig::KeySize& size = _inputConfig->KeySizeFor(values);
    std::vector<Ref<Node>> pages;
    InputPageView* page = nullptr;
    for (int i = 0; i < values; ++i) {
        // True for i = 0 as well, so page is set before the first key is placed on it.
        if (i % _maxItemsPerPage == 0) {
            page = &_pageTemplate.Create(*_instantiator, &_pagesView->GetNode());
            page->SetSpacing(size._spacing);
            pages.push_back(&page->GetNode());
        }
        InputItemView& item = _inputTemplate.Create(*_instantiator, &page->GetNode());
        item.GetNode().SetSizeDelta(size._size);
        item.ReInit(i + 1, *_inputConfig, *_selectItemView);
        item.SetActive(true);
        page->AddElement();
        _inputs.push_back(&item);
    }
    _pagesView->SetPages(std::move(pages));
}

void InputPanelView::BuildPageButtons() {
    for (int i = 0; i < _pagesCount; ++i) {
        InputPageButton& button = _pageButtonTemplate.Create(*_instantiator, &_pageButtonsParent->GetNode());
        button.Init(i, *_pagesView);
        const int values = static_cast<int>(_inputs.size());
        // Values count from 1. With 16 values and 9 per page the buttons get 1 to 9 and 10 to 16,
        // where min cuts the 18 down. BuildPages must have filled _inputs by now.
        button.SetValues(i * _maxItemsPerPage + 1, std::min((i + 1) * _maxItemsPerPage, values));
        _pageButtons.push_back(&button);
    }
    SetPagesButtonsActive(true);
}

void InputPanelView::Clear() {
    // The lists are emptied before their nodes are destroyed, so _inputs and _pageButtons do not
    // hold keys that are going away.
    for (const Ref<InputPageButton>& button : std::exchange(_pageButtons, {})) button->GetNode().Destroy();
    for (const Ref<InputItemView>& item : std::exchange(_inputs, {})) item->GetNode().Destroy();
    // Copied because the next call takes the pages away from the view, and they still have to be
    // destroyed.
    const std::vector<Ref<Node>> pages = _pagesView->Pages();
    _pagesView->SetPages({});
    for (const Ref<Node>& page : pages) page->Destroy();
    SetPagesButtonsActive(false);
}

void InputPanelView::SetPagesButtonsActive(bool isActive) {
    Show(*_pageButtonsParent, isActive);
}

void InputPanelView::SetAutoUpdateEnabled(bool isEnabled) {
    // Only the change from off to on redraws, to catch up on what was skipped; repeated calls with
    // the same value cost nothing. The exchange stores the flag first, as UpdateState reads it.
    if (std::exchange(_autoUpdate, isEnabled) != isEnabled && isEnabled) UpdateState();
}

void InputPanelView::Enable(GameContext& context) {
    _inputItemInfoTextForceEnabled = context.FeatureFlags.Get(InputItemView::Flags::Enabled, false);
}

void InputPanelView::OnGameInitialized(GameState& gameState) {
    // Leaves the previous game first, or its events would go on redrawing this panel.
    if (_gameState) OnGameStopped(*_gameState);
    _gameState = &gameState;
    gameState.IsNote.Changed.Subscribe(this, [this](bool, bool isNote) { OnNoteModeChanged(isNote); });
    gameState.UpdateStateEvent.Subscribe(this, &InputPanelView::UpdateState);
    gameState.SuccessItemEvent.Subscribe(this, &InputPanelView::OnSuccess);
    gameState.SuccessGameEvent.Subscribe(this, &InputPanelView::OnSuccess);
    _themesManager->AddListener(this, false);
    // Must be on before OnNoteModeChanged below, whose UpdateState makes the first drawing for
    // this game.
    _autoUpdate = true;
    for (const Ref<InputItemView>& item : _inputs) item->ReInit(gameState, _inputItemInfoTextForceEnabled);
    if (!_pageButtons.empty()) {
        // A restart opens the pages again that were complete.
        _pagesView->SetEnabled(true);
        SetPagesButtonsActive(true);
    }
    OnNoteModeChanged(gameState.IsNote);
}

void InputPanelView::OnGameStopped(GameState& gameState) {
    gameState.IsNote.Changed.Unsubscribe(this);
    gameState.UpdateStateEvent.Unsubscribe(this);
    gameState.SuccessItemEvent.Unsubscribe(this);
    gameState.SuccessGameEvent.Unsubscribe(this);
    _themesManager->RemoveListener(this);
    // From here on UpdateState returns early and FindOpenPages reports all pages closed. The keys
    // themselves stay until Clear.
    _gameState = nullptr;
}

void InputPanelView::OnNoteModeChanged(bool isNote) {
    for (const Ref<InputPageButton>& button : _pageButtons) button->SetNotes(isNote);
    UpdateState();
}

// The digit may be complete now.
void InputPanelView::OnSuccess(model::LevelCell& cell) {
    const int solution = cell.SymbolInfo().solution;
    // Copies of the digit are still to be placed, so its key stays.
    if (_gameState->LevelInfo().ActiveGridData().CountRemaining(solution) > 0) return;
    const auto found = std::ranges::find(_inputs, solution, [](const auto& item) { return item->Symbol; });
    if (found != _inputs.end()) (*found)->AnimateCompletion();
}

std::vector<bool> InputPanelView::FindOpenPages() const {
    std::vector<bool> isOpen(static_cast<std::size_t>(_pagesCount));
    // All flags are still false here, so without a game ActivePagesCount is 0 and a swipe turns no
    // page.
    if (!_gameState) return isOpen;
    const model::PerGridData& grid = _gameState->LevelInfo().ActiveGridData();
    for (std::size_t i = 0; i < _inputs.size(); ++i) {
        // One unfinished digit is enough to keep its page open.
        if (!grid.IsAllFoundSymbols(_inputs[i]->Symbol)) isOpen[static_cast<std::size_t>(PageOf(i))] = true;
    }
    return isOpen;
}

int InputPanelView::ActivePagesCount() const {
    return static_cast<int>(std::ranges::count(FindOpenPages(), true));
}

// Switches each key on or off before colouring it, because SetActive(true) may first have to end a
// completion animation. Finished keys keep their old colours, as they are not seen.
void InputPanelView::UpdateState() {
    if (!_autoUpdate || _inputs.empty() || !_gameState) return;
    const InputConfig::InputState& state = _inputConfig->StateSettings(_gameState->IsNote);
    _backgroundComponent->UpdatePlace(state.UnderlayTheme);
    model::LevelInfo& level = _gameState->LevelInfo();
    // Stays -1 if no key holds the selected value; ShowOpenPage then starts from the current page.
    int selectedPage = -1;
    for (std::size_t i = 0; i < _inputs.size(); ++i) {
        InputItemView& item = *_inputs[i];
        const bool isDone = level.ActiveGridData().IsAllFoundSymbols(item.Symbol);
        item.SetActive(!isDone);
        if (!isDone) item.UpdateState(state);
        if (item.Symbol == level.SelectedValue()) selectedPage = PageOf(i);
    }
    if (!_pageButtons.empty()) ShowOpenPage(FindOpenPages(), selectedPage);
}

// Turns to the page of the selected digit; a page without open digits cannot be reached any more.
void InputPanelView::ShowOpenPage(const std::vector<bool>& isOpen, int selectedPage) {
    for (std::size_t i = 0; i < _pageButtons.size(); ++i) _pageButtons[i]->SetShown(isOpen[i]);
    const int current = _pagesView->PageIndex();
    // If the selected digit is on page 1 and only pages 0 and 2 are open, this gives 2. With no
    // page open it gives the start page.
    const int target = FirstOpenFrom(selectedPage < 0 ? current : selectedPage, isOpen);
    if (target != current) _pagesView->ChangePage(target);
    // With fewer than two open pages there is nothing to turn to, so paging is switched off once.
    // Later redraws stop here, and OnGameInitialized or Build switches it on again.
    if (std::ranges::count(isOpen, true) >= 2 || !_pagesView->IsEnabled()) return;
    _pagesView->SetEnabled(false);
    SetPagesButtonsActive(false);
}

}  // namespace game
