#pragma once

#include <optional>
#include <vector>

#include "engine/async/Completion.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace result {

class LineAnimation;

// Lets lines with stars fly from the booster to the points: some above, then some below, for a while.
class BoostLineAnimation final : public ui::BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_upLineAnimations", &BoostLineAnimation::_upLineAnimations);
        f("_downLineAnimations", &BoostLineAnimation::_downLineAnimations);
    }

    // Starts new lines for so many seconds. The task ends when the last line has arrived.
    engine::Task<> Play(double duration, double lineDelay, double groupDelay);

private:
    using Lines = std::vector<engine::Ref<LineAnimation>>;
    using Running = std::vector<std::optional<engine::Completion<>>>;  // one for each line

    static void InitAnimations(const Lines& lines, Running& running);
    static engine::Task<> AnimateLines(double lineDelay, const Lines& lines, Running& running);

    Lines _upLineAnimations;
    Lines _downLineAnimations;
    Running _upRunning;
    Running _downRunning;
};

}  // namespace result
