/*
 * Picks cells for the board's effects and plays sounds and animations over them. The waves, the
 * collect effect and the wrong-cell effect all go through `PlayAnimationAsync`, which records an
 * animation in `_animations`, starts it and waits for it. `WaitForAnimationsCompletion` and
 * `KillAnimations` work on that same list, so they do not reach the outlines, which `Outline`
 * spawns directly. `Enable` has to run first: without the grids builder nothing is shown, though
 * the sounds of `StartAnimation` and `WinAnimation` still play.
 */
#include "game/board/GridAnimator.h"

#include <algorithm>
#include <limits>

#include "core/audio/IAudioManager.h"
#include "game/board/CellAdapter.h"
#include "game/board/CellThemes.h"
#include "game/board/GridEffectsView.h"
#include "game/board/GridsBuilder.h"
#include "game/board/effects/CollectAnimation.h"
#include "game/board/effects/GridAnimationsConfig.h"
#include "game/board/effects/WrongCellAnimation.h"
#include "game/level/GameContext.h"
#include "model/PerGridData.h"
#include "model/SudokuGrid.h"
#include "ui/themes/IThemesManager.h"

namespace game {

using namespace engine;
using core::SoundType;
using model::ISudokuUnit;
using model::LevelCell;

namespace {

// The grid keeps owning these adapters; it destroys them in `Clear` and replaces them in
// `UpdateData`.
GridWave::CellList CellsOf(const GridView& grid) {
    GridWave::CellList cells;
    for (const Owned<CellAdapter>& cell : grid.GetItems()) cells.emplace_back(cell.get());
    return cells;
}

bool Holds(const ISudokuUnit& unit, int cell) {
    for (const int other : unit.GetEnumerator()) {
        if (other == cell) return true;
    }
    return false;
}

// Returns the units that contain the cell: rows, columns and boxes first, then a pattern.
std::vector<const ISudokuUnit*> UnitsWith(int cell, const model::SudokuGrid& grid) {
    std::vector<const ISudokuUnit*> units;
    for (const auto& constraint : grid.Constraints()) {
        const auto* group = dynamic_cast<const model::IUnitsGroup*>(constraint.get());
        // Null covers two cases: the constraint is not a group, or the group returned no unit for
        // this cell.
        if (const ISudokuUnit* unit = group ? group->GetUnit(cell) : nullptr) units.push_back(unit);
    }
    // The second pass takes constraints that are a single unit themselves. These offer no lookup
    // by cell, so their cells are searched.
    for (const auto& constraint : grid.Constraints()) {
        const auto* unit = dynamic_cast<const ISudokuUnit*>(constraint.get());
        if (unit && Holds(*unit, cell)) units.push_back(unit);
    }
    return units;
}

// Returns all cells of the units that this cell has completed, without the cell itself.
GridWave::CellList GetConnectedFilledCells(const GridView& grid, const LevelCell& origin) {
    const model::PerGridData& data = *grid.GridData();
    // Marks the cells already taken, so that one shared by two completed units is added once. In a
    // 9x9 grid with 3x3 boxes, origin 4 completing its row and its box yields 8 cells from the row
    // and 6 more from the box, because 3 and 5 are already listed.
    std::vector<bool> isListed(static_cast<std::size_t>(data.TotalElements()));
    isListed[static_cast<std::size_t>(origin.Index())] = true;
    GridWave::CellList cells;
    for (const ISudokuUnit* unit : UnitsWith(origin.Index(), data.Problem())) {
        bool isComplete = true;
        for (const int cell : unit->GetEnumerator())
            isComplete &= grid.GetCell(cell)->Data.SymbolInfo().IsRightSolution();
        if (!isComplete) continue;
        for (const int cell : unit->GetEnumerator()) {
            if (isListed[static_cast<std::size_t>(cell)]) continue;
            isListed[static_cast<std::size_t>(cell)] = true;
            cells.emplace_back(grid.GetCell(cell));
        }
    }
    return cells;
}

}  // namespace

void GridAnimator::Enable(GameContext& gameContext) {
    // Animations of an earlier level must not hold up `WaitForAnimationsCompletion` in this one.
    _animations.clear();
    _gridsBuilder = gameContext.GameScreen.GetElement<GridsBuilder>();
}
void GridAnimator::Disable(GameContext&) {
    // This also ends a pending `WaitForAnimationsCompletion`, whose condition tests the pointer.
    _gridsBuilder = nullptr;
}

GridView* GridAnimator::GetGrid(const LevelCell& cell) const {
    return _gridsBuilder ? _gridsBuilder->GetGrid(cell) : nullptr;
}

// The animation is taken by value so that the coroutine keeps its own reference while it waits,
// even after `KillAnimations` has emptied the list.
Task<> GridAnimator::PlayAnimationAsync(GridAnimationPtr animation) {
    if (!_gridsBuilder) co_return;
    // Finished animations are dropped only here and in `Enable`, which keeps the list from growing
    // with every effect.
    std::erase_if(_animations, [](const GridAnimationPtr& other) { return other->IsCompleted(); });
    _animations.push_back(animation);
    animation->Play();
    co_await animation->Completion();
}

Task<> GridAnimator::WaitForAnimationsCompletion() {
    if (!_gridsBuilder) co_return;
    co_await Until([this] {
        // The list is read anew at each check, so animations added during the wait are waited for
        // too. An empty list counts as completed.
        return !_gridsBuilder || std::ranges::all_of(_animations, [](const GridAnimationPtr& animation) {
            return animation->IsCompleted();
        });
    });
}

void GridAnimator::KillAnimations() {
    // The member is emptied before the first `Kill`. If a kill leads to a new animation being
    // added, the list being walked does not change.
    for (const GridAnimationPtr& animation : std::exchange(_animations, {})) animation->Kill();
}

Color GridAnimator::PlainGround() const {
    return _themesManager.GetValue<Color>(CellThemes::Of(model::SelectType::None));
}

// The tint multiplies a cell's colour. The colour of a plain cell is therefore divided out, so that such a
// cell shows exactly the theme's wave colour even where it is dark.
std::vector<Color> GridAnimator::GetWaveColors(bool isOneColor) const {
    const Color plain = PlainGround();
    // A wanted 0.3 on a plain 0.6 gives a tint of 0.5, and a wanted 0.8 on 0.2 gives 4, so tints
    // may exceed 1. A plain channel of 0 cannot be divided by, and its value is passed on as it
    // is.
    const auto share = [](float channel, float ofPlain) { return ofPlain > 0 ? channel / ofPlain : channel; };
    std::vector<Color> colors;
    for (const ui::ThemePlace& place : _config.WaveAnimation()._rippleColors) {
        const auto color = _themesManager.GetValue<Color>(place.Place());
        colors.push_back({share(color.r, plain.r), share(color.g, plain.g), share(color.b, plain.b)});
        if (isOneColor) break;
    }
    return colors;
}

GridAnimationPtr GridAnimator::Wave(GridWave wave) {
    if (wave.Colors.empty()) wave.Colors = GetWaveColors(false);
    // Overwrites whatever the caller has set. It must be the same colour that `GetWaveColors`
    // divides by.
    wave.PlainGround = PlainGround();
    std::shared_ptr<GridWaveAnimation> animation = _instantiator.Create<GridWaveAnimation>();
    animation->Init(std::move(wave), _config.WaveAnimation());
    return animation;
}

Task<> GridAnimator::PlayWaveAnimationAsync(GridWave wave) {
    return PlayAnimationAsync(Wave(std::move(wave)));
}

Task<> GridAnimator::StartAnimation() {
    _audioManager.PlaySound(SoundType::SfxWaveIntro);
    if (!_gridsBuilder) co_return;
    // The waves of all grids form one group, so the list and the wait deal with a single
    // animation.
    const std::shared_ptr<GridAnimationsGroup> waves = MakeOwned<GridAnimationsGroup>();
    for (const GridView* grid : _gridsBuilder->Grids())
        waves->Add(Wave(GridWave::Open(CellsOf(*grid), GetWaveColors(false))));
    co_await PlayAnimationAsync(waves);
}

Task<> GridAnimator::WinAnimation(LevelCell& cell) {
    _audioManager.PlaySound(SoundType::SfxWaveFinal);
    if (!_gridsBuilder || _gridsBuilder->Grids().empty()) co_return;
    const std::vector<GridView*>& grids = _gridsBuilder->Grids();
    if (grids.size() == 1) {
        CellAdapter* origin = grids[0]->GetCell(cell.Index());
        co_await PlayWaveAnimationAsync(GridWave::Finish(CellsOf(*grids[0]), origin, GetWaveColors(false)));
        co_return;
    }

    // The extremes are swapped so that the first grid replaces both. Grids of 9 cells at offsets
    // (0, 0) and (6, 6) end with (0, 0) and (15, 15), an extent of 15 by 15 cells.
    model::Point min{std::numeric_limits<int>::max(), std::numeric_limits<int>::max()};
    model::Point max{std::numeric_limits<int>::min(), std::numeric_limits<int>::min()};
    GridWave::CellList cells;
    for (const GridView* grid : grids) {
        const model::Point offset = grid->GridData()->Offset();
        const int size = grid->GridData()->Size();
        min = {std::min(min.x, offset.x), std::min(min.y, offset.y)};
        max = {std::max(max.x, offset.x + size), std::max(max.y, offset.y + size)};
        for (const Owned<CellAdapter>& item : grid->GetItems()) {
            const auto& twins = item->Data.Twins();
            // Where grids overlap, each has its own cell for the same place, linked as twins.
            // Taking just the first twin puts the place into the wave once, which relies on all
            // twins listing each other in the same order.
            if (twins.empty() || twins.front() == &item->Data) cells.emplace_back(item.get());
        }
    }
    // An index counts within one grid, so with several grids the builder has to find the adapter.
    CellAdapter* origin = _gridsBuilder->GetCell(cell);
    co_await PlayWaveAnimationAsync(
        GridWave::Finish(std::move(cells), origin, GetWaveColors(false), max - min));
    co_await Delay(0.5);
}

Task<> GridAnimator::SuccessGroupAnimation(LevelCell& cell) {
    const GridView* grid = GetGrid(cell);
    if (!grid) co_return;
    CellAdapter* origin = grid->GetCell(cell.Index());
    // A solved grid gets the final wave over all its cells instead of a highlight of the completed
    // units.
    if (grid->GridData()->IsSolved()) {
        _audioManager.PlaySound(SoundType::SfxWaveFinal);
        co_await PlayWaveAnimationAsync(GridWave::Finish(CellsOf(*grid), origin, GetWaveColors(false)));
        co_return;
    }
    GridWave::CellList cells = GetConnectedFilledCells(*grid, cell);
    // The digit completed no unit, so there is neither a sound nor a wave.
    if (cells.empty()) co_return;
    _audioManager.PlaySound(SoundType::SfxMatchFx);
    co_await PlayWaveAnimationAsync(GridWave::Highlight(std::move(cells), origin, GetWaveColors(true)));
}

Task<> GridAnimator::CollectAnimation(LevelCell& cell) {
    const GridView* grid = GetGrid(cell);
    if (!grid || !grid->Effects) co_return;
    // The prefix `game::` is needed because the plain name means this method here.
    co_await PlayAnimationAsync(
        MakeOwned<game::CollectAnimation>(cell, grid->GetItems(), grid->Effects->GetNode(),
                                          _config.CollectNumbersAnimation(), _checkmarkFactory));
}

Task<> GridAnimator::WrongAnimation(LevelCell& cell) {
    const GridView* grid = GetGrid(cell);
    if (!grid) co_return;
    co_await PlayAnimationAsync(MakeOwned<WrongCellAnimation>(grid->GetCell(cell.Index())->View));
}

void GridAnimator::Outline(LevelCell& cell) {
    const GridView* grid = GetGrid(cell);
    if (!grid || !grid->Effects || cell.IsBlocked() || cell.SymbolInfo().IsEmpty()) return;
    const int value = cell.SymbolInfo().currentSolution;
    for (const Owned<CellAdapter>& item : grid->GetItems()) {
        const LevelCell& other = item->Data;
        if (other.IsBlocked() || other.SymbolInfo().currentSolution != value) continue;
        const model::SelectType type = other.SelectType();
        // The choice depends on the current selection, which must therefore be up to date before
        // the call. The given cell has to pass the same tests to get an outline.
        if (type == model::SelectType::None || type == model::SelectType::Intersection) continue;
        _outlineFactory.Spawn().Show(item->View, grid->Effects->GetNode());
    }
}

void GridAnimator::ShowCells() {
    if (!_gridsBuilder) return;
    for (GridView* grid : _gridsBuilder->Grids()) grid->ShowCells();
}
void GridAnimator::HideCells() {
    if (!_gridsBuilder) return;
    for (GridView* grid : _gridsBuilder->Grids()) grid->HideCells();
}

}  // namespace game
