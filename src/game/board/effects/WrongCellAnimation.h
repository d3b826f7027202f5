#pragma once

#include "engine/tween/Tween.h"
#include "game/board/effects/GridAnimation.h"

namespace game {

class CellView;

// Shakes a digit that is wrong.
class WrongCellAnimation final : public GridAnimation {
public:
    explicit WrongCellAnimation(CellView& view) : _view(view) {}

    void Play() override;
    void Kill() override { _tween.Complete(); }

private:
    CellView& _view;
    engine::Tween _tween;
};

}  // namespace game
