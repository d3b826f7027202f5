/*
 * Plays a check mark on every unblocked cell whose solution equals the origin's current one, all
 * within one sequence. Without the digit scaling it counts as completed at once; otherwise it
 * completes when the sequence is killed.
 */
#include "game/board/effects/CollectAnimation.h"

#include "engine/tween/Motions.h"
#include "engine/ui/Label.h"
#include "game/board/CellAdapter.h"
#include "game/board/CellView.h"
#include "game/board/effects/GridAnimationsConfig.h"

namespace game {

using namespace engine;

void CollectAnimation::Play() {
    SetCompleted(!_config._useTextScaleAnimation);
    const double duration = _config._collectNumbersDuration;
    const int value = _origin.SymbolInfo().currentSolution;
    Sequence sequence(&_parent);
    for (const Owned<CellAdapter>& cell : _cells) {
        if (cell->Data.IsBlocked() || cell->Data.SymbolInfo().solution != value) continue;
        sequence.Insert(0, _checkmarkFactory.Spawn().Play(cell->View, _parent, _config));
        if (!_config._useTextScaleAnimation) continue;
        Node& digit = cell->View.BodyText().GetNode();
        // With the default times a digit grows from 0 to 0.3 s, rests, and shrinks from 0.5 to 0.8
        // s.
        sequence.Insert(0, ScaleTo(digit, _config._numberScale, duration))
            .Insert(duration + _config._delay, ScaleTo(digit, 1, duration));
    }
    sequence.OnKill(this, [this] { SetCompleted(true); });
    _sequence = sequence;
}

}  // namespace game
