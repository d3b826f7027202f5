/*
 * Measures the processor time, waits and allocations of a game's frames within the game's process,
 * and adds them up in shared memory that the measuring process reads. The start of a game creates
 * a probe in it, which takes a fresh reading before commands and frames and books the difference
 * after a frame. The draw list tells whether the frame brought a new picture. Frames up to the
 * first drawn screen count as start-up, later ones as cost.
 */
#include "evening/Meter.h"

#include <array>
#include <ctime>
#include <fmt/format.h>
#include <fstream>
#include <malloc.h>
#include <optional>
#include <sstream>
#include <sys/mman.h>
#include <sys/resource.h>
#include <unistd.h>

#include "Allocations.h"
#include "app/Game.h"
#include "engine/app/Application.h"
#include "engine/app/SmoothFrames.h"
#include "engine/render/ChangedArea.h"
#include "engine/render/Painter.h"
#include "engine/render/Window.h"
#include "engine/ui/DrawOrder.h"
#include "robot/Questions.h"
#include "robot/Robot.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IScreensManager.h"

namespace evening {

using namespace engine;

namespace {

// Software OpenGL takes some milliseconds for each picture, so only a few are painted. It uses no less memory
// for that.
constexpr int PicturesPerPainting = 60;

// A reading of the calling thread's counters at one moment.
struct Reading {
    double seconds;
    long waits;
    std::size_t allocations;

    // Thread time stands still while the thread sleeps, so waiting shows only in `waits`: the
    // voluntary context switches, where the thread itself gave up the processor.
    static Reading Now() {
        timespec time{};
        clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
        rusage usage{};
        getrusage(RUSAGE_THREAD, &usage);
        return {static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) / 1e9, usage.ru_nvcsw,
                ::allocations};
    }
};

// The mapping stays common to parent and child after a fork, while heap memory would become two
// copies. So T must hold its data within itself: a std::string could point into the heap of one
// process.
template <class T>
T* MakeShared() {
    void* memory = mmap(nullptr, sizeof(T), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
    if (memory == MAP_FAILED) throw std::bad_alloc();
    return new (memory) T;
}

}  // namespace

struct Meter::Books {
    struct Page {
        std::array<char, 64> activity{};
        Cost cost;
    };

    Cost& CostOf(const std::string& activity) {
        // Pages fill from the front, so the first nameless page ends the search: it takes the name
        // and then matches it. A name may have up to 63 characters, which keeps the final zero. A
        // 257th name finds no page and throws.
        for (Page& page : pages) {
            if (page.activity[0] == 0) activity.copy(page.activity.data(), page.activity.size() - 1);
            if (activity == page.activity.data()) return page.cost;
        }
        throw std::length_error("the meter has no page for " + activity);
    }

    double startSeconds = 0;
    Cost untaken;
    std::array<Page, 256> pages;
};

// Draws the hidden game as a window would, and records the cost of each frame.
class Meter::Probe final : public Owner {
public:
    Probe(app::Game& game, Books& books, bool paints)
        : _game(game),
          _books(books),
          _screen(game.Services().Resolve<Application>().GetScreen()),
          _screens(game.Services().Resolve<ui::IScreensManager>()),
          _dialogs(game.Services().Resolve<ui::IDialogsManager>()) {
        // `_last` was read when the members were initialised, so this is the processor time the
        // thread used before the probe was ready. Book adds the first frames to it.
        _books.startSeconds = _last.seconds;
        if (paints) {
            const Vector2 size = PixelSize();
            const WindowOptions options{
                .width = static_cast<int>(size.x), .height = static_cast<int>(size.y), .isHidden = true};
            _painter.emplace(_window.emplace(options, _screen));
        }
        PrepareSmoothFrames(FrameLoop::Current());
        FrameLoop::Current().At(FrameStep::Draw).Subscribe(this, &Probe::FillList);
    }

    // The robot opens some screens and dialogs between two frames. That work counts towards the next frame.
    void Resume() {
        const Reading now = Reading::Now();
        // Time since the last reading counts only if the top activity has changed, and only its
        // seconds are carried, not its allocations or waits. A dialog that takes 2 ms to open
        // before a frame of 5 ms makes it a frame of 7 ms.
        if (Top() != _top) _carried += now.seconds - _last.seconds;
        _top = Top();
        _last = now;
    }

    void EndFrame() {
        // The counters are read before the lists are compared and painted, and again at the end,
        // so this work of the probe burdens neither this frame nor the next.
        const Reading now = Reading::Now();
        const double seconds = now.seconds - _last.seconds + std::exchange(_carried, 0);
        Cost cost{.frames = 1,
                  .allocating = now.allocations != _last.allocations,
                  .blocked = now.waits != _last.waits,
                  .seconds = seconds,
                  .longest = seconds};
        LookAtList(cost);
        Book(cost);
        _top = Top();
        _last = Reading::Now();
    }

private:
    Vector2 PixelSize() const { return _screen.Size() * _screen.WindowScale(); }

    const void* Top() const {
        const void* dialog = _dialogs.Current();
        return dialog ? dialog : _screens.CurrentScreen();
    }

    void FillList() {
        DrawOrder& order = Ui::Current().GetDrawOrder();
        _isListed = order.IsStale();
        if (!_isListed) return;
        // The swap must come before Begin: it keeps the former list in `_shown` for the comparison
        // and refills the older one.
        std::swap(_list, _shown);
        _list.Begin(PixelSize(), Color());
        order.Draw(_list);
    }

    // A single unchanged draw list is no waste: whatever has moved is drawn once more, to become sharp.
    void LookAtList(Cost& cost) {
        const Rect changed = _isListed ? ChangedArea(_shown, _list) : Rect();
        const bool isNew = changed.width * changed.height > 0;
        cost.pictures = isNew;
        const bool isInVain = _isListed && !isNew;
        // The exchange stands first so that it runs in every frame; behind the && it could be
        // skipped and leave an old answer. Three vain lists after a new picture give false, true,
        // true.
        cost.needless = std::exchange(_wasInVain, isInVain) && isInVain;
        cost.mostDrawCalls = _list.Batches().size();
        // The tests before the count cut the expression short, so it rises only for new pictures
        // and only with a painter. Pictures 60, 120 and so on are painted.
        if (!isNew || !_painter || ++_pictures % PicturesPerPainting != 0) return;
        _painter->Begin(Color()) = _list;
        if (_painter->End()) _window->Present();
    }

    void Book(const Cost& cost) {
        // The frame that first lists a screen still belongs to the start; costs begin with the one
        // after it.
        if (!_hasStarted) {
            _books.startSeconds += cost.seconds;
            _hasStarted = _screens.CurrentScreen() && _isListed;
            return;
        }
        _books.untaken += cost;
        const std::string activity =
            (_dialogs.Current() ? robot::CurrentDialog : robot::CurrentScreen)(_game);
        if (!activity.empty()) _books.CostOf(activity) += cost;
    }

    app::Game& _game;
    Books& _books;
    Screen& _screen;
    const ui::IScreensManager& _screens;
    const ui::IDialogsManager& _dialogs;

    std::optional<Window> _window;
    std::optional<Painter> _painter;
    DrawList _list;
    DrawList _shown;
    bool _isListed = false;
    bool _wasInVain = false;
    int _pictures = 0;

    bool _hasStarted = false;
    const void* _top = nullptr;
    double _carried = 0;
    Reading _last = Reading::Now();
};

Memory ReadMemory(robot::Robot& robot) {
    Memory memory;
    std::istringstream(robot.Ask([](app::Game&) {
        std::size_t pages = 0;
        // The second field of statm, the resident size in pages, overwrites the first, the total
        // size.
        std::ifstream("/proc/self/statm") >> pages >> pages;
        const struct mallinfo2 heap = mallinfo2();
        return fmt::format("{} {}", heap.uordblks + heap.hblkhd,
                           pages * static_cast<std::size_t>(getpagesize()));
    })) >>
        memory.heap >> memory.resident;
    return memory;
}

Meter::Meter(bool paints) : _paints(paints), _books(MakeShared<Books>()) {
    Current = this;
}

Meter::~Meter() {
    Current = nullptr;
    munmap(_books, sizeof(Books));
}

double Meter::StartSeconds() const {
    return _books->startSeconds;
}

Cost Meter::TakeCost() {
    return std::exchange(_books->untaken, {});
}

std::map<std::string, Cost> Meter::CostByActivity() const {
    std::map<std::string, Cost> costs;
    for (const Books::Page& page : _books->pages) {
        if (page.cost.frames > 0) costs[page.activity.data()] = page.cost;
    }
    return costs;
}

// The probe is a service, so that its window closes before the application ends.
void Meter::OnStart(app::Game& game) {
    game.Services().Bind<Probe>().From([&](Container&) { return new Probe(game, *_books, _paints); });
    // Resolving at once builds the probe now, while the references that the factory captured are
    // still valid.
    _probe = &game.Services().Resolve<Probe>();
}

void Meter::BeforeCommand() {
    _probe->Resume();
}

void Meter::BeforeFrame() {
    _probe->Resume();
}

void Meter::AfterFrame() {
    _probe->EndFrame();
}

}  // namespace evening
