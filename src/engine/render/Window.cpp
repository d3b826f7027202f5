#include "engine/render/Window.h"

#include <GLES3/gl3.h>
#include <SDL.h>
#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <dlfcn.h>
#include <optional>
#include <stdexcept>

#include "engine/data/Files.h"
#include "engine/render/Frame.h"
#include "engine/render/Picture.h"
#include "engine/render/Screen.h"

namespace engine {
namespace {

[[noreturn]] void Fail(const char* what) {
    throw std::runtime_error(std::string(what) + ": " + SDL_GetError());
}

// SDL unloads the drivers at the end. The leak check runs later and could not name what they hold, so test
// builds keep them loaded.
void KeepDriversLoaded() {
#ifdef SANITIZED
    void* egl = dlopen("libEGL_mesa.so.0", RTLD_NOW | RTLD_NODELETE);
    if (!egl) return;
    void* symbol = dlsym(egl, "__egl_Main");
    Dl_info info;
    if (!symbol || dladdr(symbol, &info) == 0) return;
    const std::string path = info.dli_fname;
    dlopen((path.substr(0, path.rfind('/')) + "/dri/swrast_dri.so").c_str(), RTLD_NOW | RTLD_NODELETE);
#endif
}

// Returns where the window lies on the display, with its title bar and beside the panels. It shrinks where it
// has no room. One of the usual size also grows, by whole steps: a 4K display would show it as small as a
// stamp.
SDL_Rect FindPlace(const WindowOptions& options) {
    constexpr int TitleBar = 40;
    SDL_Rect room;
    if (SDL_GetDisplayUsableBounds(0, &room) != 0)
        return {SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, options.width, options.height};
    room.h -= TitleBar;
    const float fitting = std::min(static_cast<float>(room.w) / static_cast<float>(options.width),
                                   static_cast<float>(room.h) / static_cast<float>(options.height));
    const WindowOptions usual;
    const bool isUsual = options.width == usual.width && options.height == usual.height;
    const float share = std::min(fitting, isUsual ? std::max(std::floor(fitting), 1.0F) : 1.0F);
    const auto fit = [share](int length) { return static_cast<int>(static_cast<float>(length) * share); };
    const int width = fit(options.width), height = fit(options.height);
    return {room.x + (room.w - width) / 2, room.y + (room.h - height) / 2, width, height};
}

void SetIcon(SDL_Window* window, const std::string& path) {
    const auto bytes = ReadFile(path);
    auto icon = bytes ? DecodePicture(*bytes) : std::nullopt;
    if (!icon) return;
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(icon->pixels.data(), icon->width, icon->height,
                                                              32, icon->width * 4, SDL_PIXELFORMAT_RGBA32);
    SDL_SetWindowIcon(window, surface);
    SDL_FreeSurface(surface);
}

}  // namespace

struct Window::State {
    SDL_Window* window = nullptr;
    SDL_GLContext context = nullptr;
    std::optional<Frame> frame;
    bool isPresented = false;  // else the frame holds no picture yet

    State(const WindowOptions& options) {
        KeepDriversLoaded();
        if (options.isHidden) SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
        // The click that brings the player back from another window counts, too.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        // Otherwise a long text that an input method works on comes in pieces, each as if it were the whole.
        SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1");
        if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) Fail("There is no display to open a window on");
        // Without a display SDL draws into memory, where no player would find the game.
        const bool isSeen = std::string(SDL_GetCurrentVideoDriver()) != "offscreen";
        if (!isSeen && !options.isHidden && !std::getenv("SDL_VIDEODRIVER")) {
            SDL_QuitSubSystem(SDL_INIT_VIDEO);
            throw std::runtime_error("There is no display to open a window on.");
        }
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
        const SDL_Rect place = isSeen ? FindPlace(options) : SDL_Rect{0, 0, options.width, options.height};
        window = SDL_CreateWindow(options.title.c_str(), place.x, place.y, place.w, place.h,
                                  SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
        if (window) context = SDL_GL_CreateContext(window);
        if (!context) {
            Close();
            Fail("The window could not be opened. The game needs OpenGL ES 3");
        }
        SDL_GL_SetSwapInterval(1);
        if (!isSeen) return;
        // In a smaller window no digit could be read.
        SDL_SetWindowMinimumSize(window, 270, 480);
        SetIcon(window, options.icon);
    }
    ~State() {
        frame.reset();
        Close();
    }
    State(const State&) = delete;
    State& operator=(const State&) = delete;

    void Close() {
        if (context) SDL_GL_DeleteContext(context);
        if (window) SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
    }
};

Window::Window(const WindowOptions& options, Screen& screen)
    : _screen(screen), _state(std::make_unique<State>(options)) {
    Update();
}

Window::~Window() = default;

void Window::Update() {
    int width = 0, height = 0;
    SDL_GL_GetDrawableSize(_state->window, &width, &height);
    width = std::max(width, 1);
    height = std::max(height, 1);
    const std::optional<Frame>& frame = _state->frame;
    if (!frame || width != frame->Width() || height != frame->Height()) {
        _state->frame.emplace(width, height);
        _state->isPresented = false;
    }
    _screen.Resize(PixelSize());
}

void Window::Resize(int width, int height) {
    SDL_SetWindowSize(_state->window, width, height);
    Update();
}

Vector2 Window::PixelSize() const {
    return {static_cast<float>(_state->frame->Width()), static_cast<float>(_state->frame->Height())};
}

void Window::Raise() {
    SDL_RestoreWindow(_state->window);
    SDL_RaiseWindow(_state->window);
}

const Frame& Window::GetFrame() const {
    return *_state->frame;
}

void Window::Present() {
    const int width = _state->frame->Width(), height = _state->frame->Height();
    glBindFramebuffer(GL_READ_FRAMEBUFFER, _state->frame->Id());
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
    glBlitFramebuffer(0, 0, width, height, 0, 0, width, height, GL_COLOR_BUFFER_BIT, GL_NEAREST);
    SDL_GL_SwapWindow(_state->window);
    _state->isPresented = true;
}

void Window::PresentAgain() {
    if (_state->isPresented) Present();
}

Picture Window::Capture() const {
    Picture upsideDown(_state->frame->Width(), _state->frame->Height());
    glBindFramebuffer(GL_READ_FRAMEBUFFER, _state->frame->Id());
    glReadPixels(0, 0, upsideDown.width, upsideDown.height, GL_RGBA, GL_UNSIGNED_BYTE,
                 upsideDown.pixels.data());
    Picture picture(upsideDown.width, upsideDown.height);
    for (int y = 0; y < picture.height; ++y) {
        std::copy_n(upsideDown.At(0, picture.height - 1 - y), picture.width * 4, picture.At(0, y));
    }
    return picture;
}

}  // namespace engine
