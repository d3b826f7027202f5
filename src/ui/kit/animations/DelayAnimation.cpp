/*
 * Hands the caller a pause of the set length as its task.
 */
#include "ui/kit/animations/DelayAnimation.h"

#include "engine/async/Combine.h"

namespace ui {

engine::Task<> DelayAnimation::Play() {
    return engine::Pause(_duration);
}

}  // namespace ui
