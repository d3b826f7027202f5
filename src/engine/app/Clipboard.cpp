#include "engine/app/Clipboard.h"

#include <SDL.h>
#include <memory>

namespace engine {
namespace {

// Without a window there is only what the game itself copied.
std::string& OwnText() {
    static std::string text;
    return text;
}

bool HasWindow() {
    return SDL_WasInit(SDL_INIT_VIDEO) != 0;
}

}  // namespace

std::string ReadClipboard() {
    if (!HasWindow()) return OwnText();
    const std::unique_ptr<char, decltype(&SDL_free)> text(SDL_GetClipboardText(), &SDL_free);
    return text ? text.get() : std::string();
}

void WriteClipboard(const std::string& text) {
    OwnText() = text;
    if (HasWindow()) SDL_SetClipboardText(text.c_str());
}

}  // namespace engine
