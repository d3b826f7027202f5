/*
 * Plays two groups of lines, up and down, in alternating waves until a duration in game time has
 * passed.
 */
#include "meta/result/rank/BoostLineAnimation.h"

#include "engine/async/Combine.h"
#include "engine/async/FrameLoop.h"
#include "meta/result/rank/LineAnimation.h"

namespace result {

using namespace engine;

void BoostLineAnimation::InitAnimations(const Lines& lines, Running& running) {
    // One empty slot per line lets the same index serve for a line and its running task.
    running.assign(lines.size(), std::nullopt);
    for (const Ref<LineAnimation>& line : lines) line->Init();
}

Task<> BoostLineAnimation::Play(double duration, double lineDelay, double groupDelay) {
    InitAnimations(_upLineAnimations, _upRunning);
    InitAnimations(_downLineAnimations, _downRunning);
    const FrameLoop& loop = FrameLoop::Current();
    const double end = loop.Now(Clock::Game) + duration;
    // The time is checked between rounds, so a round that has begun is completed even past the
    // limit.
    while (loop.Now(Clock::Game) < end) {
        co_await AnimateLines(lineDelay, _upLineAnimations, _upRunning);
        co_await Delay(groupDelay);
        co_await AnimateLines(lineDelay, _downLineAnimations, _downRunning);
        co_await Delay(groupDelay);
    }
    for (const Running* running : {&_upRunning, &_downRunning}) {
        for (const auto& line : *running) {
            // A slot is still empty if its line was not started, for instance with duration 0.
            if (line) co_await line->End();
        }
    }
}

Task<> BoostLineAnimation::AnimateLines(double lineDelay, const Lines& lines, Running& running) {
    for (std::size_t i = 0; i < lines.size(); ++i) {
        // A line still busy from an earlier wave is passed over, without the delay that follows a
        // start.
        if (running[i] && !running[i]->IsDone()) continue;
        running[i] = Share(*lines[i], lines[i]->Animate());
        co_await Delay(lineDelay);
    }
}

}  // namespace result
