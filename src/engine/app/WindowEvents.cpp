#include "engine/app/WindowEvents.h"

#include <SDL.h>
#include <memory>
#include <optional>
#include <string_view>
#include <utility>

#include "engine/app/Application.h"
#include "engine/render/Window.h"

namespace engine {

namespace {

constexpr std::int64_t Mouse = 0;  // no touch screen has this number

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

// Returns whether the player can no longer touch the window.
bool IsLeft(Uint8 event) {
    return event == SDL_WINDOWEVENT_MINIMIZED || event == SDL_WINDOWEVENT_HIDDEN ||
           event == SDL_WINDOWEVENT_FOCUS_LOST;
}

TouchEvent ReadWheel(const Screen& screen, const SDL_MouseWheelEvent& wheel) {
    int x = 0, y = 0;
    SDL_GetMouseState(&x, &y);
    const Vector2 position = ToScreen(screen, wheel.windowID, x, y);
    return {TouchEvent::Kind::Scroll, 0, position, {wheel.preciseX, wheel.preciseY}};
}

}  // namespace

bool WindowEvents::Read() {
    // To ask again costs more than a frame at rest.
    if (std::exchange(_hasWaitedInVain, false)) return false;
    bool hasRead = false, isUncovered = false;
    SDL_Event event;
    while (SDL_PollEvent(&event)) {
        hasRead = true;
        ReadTouch(event);
        Input& input = _application.GetInput();
        if (event.type == SDL_MOUSEWHEEL) {
            input.Add(ReadWheel(_application.GetScreen(), event.wheel));
        } else if (event.type == SDL_KEYDOWN) {
            const auto key = FindKey(event.key.keysym);
            // While an input method works on a text, such a key only makes it finish that.
            if (key && _unfinishedText.empty())
                input.Add({.key = *key, .isShiftHeld = (event.key.keysym.mod & KMOD_SHIFT) != 0});
        } else if (event.type == SDL_TEXTINPUT) {
            _unfinishedText.clear();
            input.Add({.key = Key::Text, .text = event.text.text});
        } else if (event.type == SDL_TEXTEDITING) {
            ReadUnfinishedText(event.edit.text);
        } else if (event.type == SDL_TEXTEDITING_EXT) {
            // A text that is too long for the event comes in memory that is ours to free.
            const std::unique_ptr<char, decltype(&SDL_free)> text(event.editExt.text, &SDL_free);
            ReadUnfinishedText(text.get());
        } else if (event.type == SDL_WINDOWEVENT) {
            isUncovered = isUncovered || event.window.event == SDL_WINDOWEVENT_EXPOSED;
            FollowWindow(_application, event.window.event);
            if (IsLeft(event.window.event)) LoseFingers();
        } else if (event.type == SDL_QUIT) {
            _application.Quit();
        }
    }
    if (isUncovered) _window.PresentAgain();
    return hasRead;
}

void WindowEvents::ReadUnfinishedText(const char* text) {
    if (_unfinishedText == text) return;
    _unfinishedText = text;
    _application.GetInput().Add({.text = _unfinishedText, .isUnfinished = !_unfinishedText.empty()});
}

void WindowEvents::ReadTouch(const SDL_Event& event) {
    using Kind = TouchEvent::Kind;
    const Screen& screen = _application.GetScreen();
    const auto mouse = [&](Kind kind, const auto& mouse) {
        // SDL also reports the first finger as a mouse.
        if (mouse.which == SDL_TOUCH_MOUSEID) return;
        Follow(kind, {Mouse, 0}, ToScreen(screen, mouse.windowID, mouse.x, mouse.y));
    };
    const auto finger = [&](Kind kind) {
        const SDL_TouchFingerEvent& touch = event.tfinger;
        Follow(kind, {touch.touchId, touch.fingerId}, Vector2{touch.x, 1 - touch.y} * screen.Size());
    };
    switch (event.type) {
        case SDL_MOUSEBUTTONDOWN:
            // An input method would go on with its text in the next field, so it has to finish now.
            if (!_unfinishedText.empty()) {
                _unfinishedText.clear();
                SDL_StopTextInput();
                SDL_StartTextInput();
            }
            // Once a mouse is pressed, X says no more of the fingers that were down.
            if (event.button.which != SDL_TOUCH_MOUSEID) LoseFingers();
            if (event.button.button == SDL_BUTTON_LEFT) mouse(Kind::Down, event.button);
            return;
        case SDL_MOUSEBUTTONUP:
            if (event.button.button == SDL_BUTTON_LEFT) mouse(Kind::Up, event.button);
            return;
        case SDL_MOUSEMOTION:
            return mouse(Kind::Move, event.motion);
        case SDL_FINGERDOWN:
            // Some touchpads report their fingers, too, but those move the mouse.
            if (SDL_GetTouchDeviceType(event.tfinger.touchId) != SDL_TOUCH_DEVICE_DIRECT) return;
            return finger(Kind::Down);
        case SDL_FINGERMOTION:
            return finger(Kind::Move);
        case SDL_FINGERUP:
            return finger(Kind::Up);
        default:
            return;
    }
}

void WindowEvents::Follow(TouchEvent::Kind kind, const Pointer& pointer, Vector2 position) {
    const auto find = [&](const std::optional<Pointer>& what) { return std::ranges::find(_pointers, what); };
    auto place = find(pointer);
    if (kind == TouchEvent::Kind::Down && place == _pointers.end()) {
        place = find(std::nullopt);
        if (place == _pointers.end()) place = _pointers.emplace(place);
        *place = pointer;
    }
    // The mouse has no position unless its button is down, as a finger has none unless it touches.
    if (place == _pointers.end()) return;
    const auto finger = static_cast<int>(place - _pointers.begin());
    _application.GetInput().Add({.kind = kind, .finger = finger, .position = position});
    if (kind == TouchEvent::Kind::Up) place->reset();
}

void WindowEvents::LoseFingers() {
    for (std::optional<Pointer>& pointer : _pointers) {
        if (!pointer || pointer->device == Mouse) continue;
        const auto finger = static_cast<int>(&pointer - _pointers.data());
        _application.GetInput().Add({.kind = TouchEvent::Kind::Lost, .finger = finger});
        pointer.reset();
    }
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
