#pragma once

#include <array>
#include <cstdint>
#include <functional>
#include <memory>
#include <mutex>
#include <vector>

#include "engine/async/Cancellation.h"
#include "engine/base/Event.h"

namespace engine {

class Wait;
class WorkerPool;

// The points of a frame at which waiting tasks go on.
enum class FramePoint { Update, LastUpdate, LateUpdate, EndOfFrame };

// `Game` stands while the game is paused and gains at most a third of a second in a frame; `Real` always goes
// on.
enum class Clock { Game, Real };

// What happens in a frame, in this order. Waiting tasks go on before `Pointer` (Update), after `Tweens`
// (LastUpdate, then LateUpdate) and after `Draw` (EndOfFrame).
enum class FrameStep { Input, Pointer, Ticks, Starts, Updates, Tweens, LateUpdates, Layout, Draw, Commit };

// Runs the frames of the main thread and keeps their clocks.
class FrameLoop {
public:
    FrameLoop();
    ~FrameLoop();
    FrameLoop(const FrameLoop&) = delete;
    FrameLoop& operator=(const FrameLoop&) = delete;

    // Returns the loop of the main thread, which the waits use. Only one exists at a time.
    static FrameLoop& Current();
    static bool IsMainThread();

    // Other parts of the engine do their share of each frame here. An error is logged and the frame goes on.
    Event<>& At(FrameStep step) { return _steps[static_cast<std::size_t>(step)]; }

    // Runs one frame that comes `seconds` after the last one.
    void RunFrame(double seconds);

    double Now(Clock clock) const;
    // Returns the seconds by which the game's clock advanced in this frame.
    double Delta() const { return _delta; }
    std::uint64_t Frame() const { return _frame; }

    // Runs the action on the main thread, in the next Update, in the order of the calls. Any thread may call.
    void Post(std::function<void()> action);

    // Returns the threads for work that would hold up a frame. They start with the first such work.
    WorkerPool& Workers();

    // This source is cancelled when the game begins to quit. Tasks that loop for the whole run wait with its
    // token.
    CancellationSource& Exit() { return _exit; }

    // Keeps an object whose lifetime has ended until nothing of this frame can be inside it any more.
    void DeleteAtEndOfFrame(std::shared_ptr<void> object);

private:
    friend class Wait;

    // The waits of one point, oldest first.
    struct Waits {
        Wait* first = nullptr;
        Wait* last = nullptr;
        Wait* next = nullptr;  // where the running visit goes on
    };

    void RunPosted();
    bool TakePosted();
    void Visit(FramePoint point);
    void DeleteEnded();

    std::array<Event<>, 10> _steps;
    std::array<Waits, 4> _waits;
    std::uint64_t _waitsMade = 0;

    std::uint64_t _frame = 0;
    double _now = 0;
    double _delta = 0;

    std::mutex _postedGuard;
    std::vector<std::function<void()>> _posted;
    std::vector<std::function<void()>> _running;
    std::vector<std::shared_ptr<void>> _ended;

    CancellationSource _exit;
    std::unique_ptr<WorkerPool> _workers;
};

}  // namespace engine
