#include "evening/Meter.h"

#include <algorithm>
#include <cstring>
#include <ctime>
#include <fstream>
#include <malloc.h>
#include <optional>
#include <sys/resource.h>
#include <unistd.h>

#include "Allocations.h"
#include "app/Game.h"
#include "engine/app/Application.h"
#include "engine/render/Painter.h"
#include "engine/render/Window.h"
#include "engine/ui/DrawOrder.h"
#include "robot/Robot.h"

namespace evening {

using namespace engine;

namespace {

// How far the calling thread has come.
struct Reading {
    double seconds;
    long waits;
    std::size_t allocations;

    static Reading Now() {
        timespec time{};
        clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
        rusage usage{};
        getrusage(RUSAGE_THREAD, &usage);
        return {static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) / 1e9, usage.ru_nvcsw,
                ::allocations};
    }
};

// Draws the hidden game as a window would, and measures each of its frames.
class Probe final : public Owner {
public:
    Probe(bool paints, Application& application) : _screen(application.GetScreen()) {
        if (paints) {
            const Vector2 size = _screen.Size() * _screen.WindowScale();
            const WindowOptions options{
                .width = static_cast<int>(size.x), .height = static_cast<int>(size.y), .isHidden = true};
            _painter.emplace(_window.emplace(options, _screen));
        }
        FrameLoop& frames = application.Frames();
        frames.At(FrameStep::Input).Subscribe(this, [this] { _start = Reading::Now(); });
        frames.At(FrameStep::Draw).Subscribe(this, &Probe::FillList);
        frames.At(FrameStep::Commit).Subscribe(this, &Probe::EndFrame);
    }

    Cost TakeCost() { return std::exchange(_cost, {}); }

private:
    void FillList() {
        DrawOrder& order = Ui::Current().GetDrawOrder();
        _isDrawn = order.IsStale();
        if (!_isDrawn) return;
        _list.Begin(_screen.Size() * _screen.WindowScale(), Color());
        DrawList& list = _painter ? _painter->Begin(Color()) : _list;
        order.Draw(list);
        _cost.mostDrawCalls = std::max(_cost.mostDrawCalls, list.Batches().size());
    }

    void EndFrame() {
        const Reading end = Reading::Now();
        _cost += {.frames = 1,
                  .pictures = _isDrawn,
                  .allocating = end.allocations != _start.allocations,
                  .blocked = end.waits != _start.waits,
                  .seconds = end.seconds - _start.seconds,
                  .longest = end.seconds - _start.seconds};
        if (_isDrawn && _painter && _painter->End()) _window->Present();
    }

    Screen& _screen;
    std::optional<Window> _window;
    std::optional<Painter> _painter;
    DrawList _list;
    bool _isDrawn = false;
    Reading _start{};
    Cost _cost;
};

template <bool Paints>
std::string Install(app::Game& game) {
    game.Services().Bind<Probe>().With(Paints);
    game.Services().Resolve<Probe>();
    return {};
}

// Figures come from the game's process as their bytes.
template <class T>
std::string Pack(const T& value) {
    return {reinterpret_cast<const char*>(&value), sizeof(T)};
}
template <class T>
T Unpack(const std::string& bytes) {
    T value;
    std::memcpy(&value, bytes.data(), sizeof(T));
    return value;
}

}  // namespace

Cost& Cost::operator+=(const Cost& other) {
    frames += other.frames;
    pictures += other.pictures;
    blocked += other.blocked;
    allocating += other.allocating;
    mostDrawCalls = std::max(mostDrawCalls, other.mostDrawCalls);
    seconds += other.seconds;
    longest = std::max(longest, other.longest);
    return *this;
}

Meter::Meter(robot::Robot& robot, bool paints) : _robot(robot) {
    _robot.Ask(paints ? Install<true> : Install<false>);
}

Cost Meter::TakeCost() {
    return Unpack<Cost>(
        _robot.Ask([](app::Game& game) { return Pack(game.Services().Resolve<Probe>().TakeCost()); }));
}

Memory Meter::ReadMemory() {
    return Unpack<Memory>(_robot.Ask([](app::Game&) {
        std::size_t pages = 0;
        std::ifstream("/proc/self/statm") >> pages >> pages;
        const struct mallinfo2 heap = mallinfo2();
        return Pack(Memory{heap.uordblks + heap.hblkhd, pages * static_cast<std::size_t>(getpagesize())});
    }));
}

}  // namespace evening
