#include "engine/app/WindowEvents.h"

#include <SDL.h>
#include <optional>
#include <string_view>
#include <utility>

#include "engine/app/Application.h"
#include "engine/render/Window.h"

namespace engine {

namespace {

// SDL counts from the upper left corner, in units that need not be pixels.
Vector2 ToScreen(const Screen& screen, Uint32 windowId, Sint32 x, Sint32 y) {
    int width = 1, height = 1;
    if (SDL_Window* window = SDL_GetWindowFromID(windowId)) SDL_GetWindowSize(window, &width, &height);
    const Vector2 share{static_cast<float>(x) / static_cast<float>(width),
                        1 - static_cast<float>(y) / static_cast<float>(height)};
    return share * screen.Size();
}

std::optional<Key> FindKey(const SDL_Keysym& pressed) {
    if (pressed.mod & (KMOD_CTRL | KMOD_GUI)) {
        switch (pressed.sym) {
            case SDLK_a:
                return Key::SelectAll;
            case SDLK_c:
                return Key::Copy;
            case SDLK_x:
                return Key::Cut;
            case SDLK_v:
                return Key::Paste;
            default:
                return std::nullopt;
        }
    }
    switch (pressed.sym) {
        case SDLK_ESCAPE:
        case SDLK_AC_BACK:
            return Key::Escape;
        case SDLK_RETURN:
        case SDLK_KP_ENTER:
            return Key::Enter;
        case SDLK_BACKSPACE:
            return Key::Backspace;
        case SDLK_DELETE:
            return Key::Delete;
        case SDLK_LEFT:
            return Key::Left;
        case SDLK_RIGHT:
            return Key::Right;
        case SDLK_HOME:
            return Key::Home;
        case SDLK_END:
            return Key::End;
        case SDLK_F9:
            return Key::F9;
        default:
            return std::nullopt;
    }
}

void FollowWindow(Application& application, Uint8 event) {
    switch (event) {
        case SDL_WINDOWEVENT_MINIMIZED:
        case SDL_WINDOWEVENT_HIDDEN:
            return application.SetVisible(false);
        case SDL_WINDOWEVENT_SHOWN:
        case SDL_WINDOWEVENT_RESTORED:
        case SDL_WINDOWEVENT_MAXIMIZED:
            return application.SetVisible(true);
        case SDL_WINDOWEVENT_FOCUS_LOST:
            return application.SetFocused(false);
        case SDL_WINDOWEVENT_FOCUS_GAINED:
            return application.SetFocused(true);
        default:
            return;
    }
}

std::optional<TouchEvent> ReadMouse(const Screen& screen, const SDL_Event& event) {
    using Kind = TouchEvent::Kind;
    const auto at = [&](const auto& mouse) { return ToScreen(screen, mouse.windowID, mouse.x, mouse.y); };
    switch (event.type) {
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP: {
            if (event.button.button != SDL_BUTTON_LEFT) return std::nullopt;
            const bool isDown = event.type == SDL_MOUSEBUTTONDOWN;
            return TouchEvent{isDown ? Kind::Down : Kind::Up, 0, at(event.button)};
        }
        case SDL_MOUSEMOTION:
            // Mouse movement counts only while the button is down, as a finger has no position unless it
            // touches.
            if (!(event.motion.state & SDL_BUTTON_LMASK)) return std::nullopt;
            return TouchEvent{Kind::Move, 0, at(event.motion)};
        case SDL_MOUSEWHEEL: {
            int x = 0, y = 0;
            SDL_GetMouseState(&x, &y);
            const Vector2 position = ToScreen(screen, event.wheel.windowID, x, y);
            return TouchEvent{Kind::Scroll, 0, position, {event.wheel.preciseX, event.wheel.preciseY}};
        }
        default:
            return std::nullopt;
    }
}

}  // namespace

bool WindowEvents::Read() {
    // To ask again costs more than a frame at rest.
    if (std::exchange(_hasWaitedInVain, false)) return false;
    bool hasRead = false, isUncovered = false;
    SDL_Event event;
    while (SDL_PollEvent(&event)) {
        hasRead = true;
        Input& input = _application.GetInput();
        if (const auto touch = ReadMouse(_application.GetScreen(), event)) {
            input.Add(*touch);
        } else if (event.type == SDL_KEYDOWN) {
            const auto key = FindKey(event.key.keysym);
            if (key) input.Add({.key = *key, .isShiftHeld = (event.key.keysym.mod & KMOD_SHIFT) != 0});
        } else if (event.type == SDL_TEXTINPUT) {
            input.Add({.key = Key::Text, .text = event.text.text});
        } else if (event.type == SDL_WINDOWEVENT) {
            isUncovered = isUncovered || event.window.event == SDL_WINDOWEVENT_EXPOSED;
            FollowWindow(_application, event.window.event);
        } else if (event.type == SDL_QUIT) {
            _application.Quit();
        }
    }
    if (isUncovered) _window.PresentAgain();
    return hasRead;
}

void WindowEvents::WaitFor(double seconds) {
    const auto milliseconds = static_cast<int>(seconds * 1000);
    // Nobody can touch a window in memory, and SDL would look for events there every millisecond.
    if (std::string_view(SDL_GetCurrentVideoDriver()) == "offscreen") {
        SDL_Delay(static_cast<Uint32>(milliseconds));
    } else {
        _hasWaitedInVain = SDL_WaitEventTimeout(nullptr, milliseconds) == 0;
    }
}

}  // namespace engine
