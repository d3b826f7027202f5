#pragma once

#include <string>

namespace engine {

// Returns what was copied last, here or in another program.
std::string ReadClipboard();
void WriteClipboard(const std::string& text);

}  // namespace engine
