#pragma once

#include <string>
#include <vector>

namespace engine {
class Container;
}

namespace fuzz {

// A reader of one kind of text that comes from outside the game. An entry that stands for several small
// readers takes the name of one in the first line of its text.
struct Reader {
    const char* name;
    // Returns real texts, which the reader must accept.
    std::vector<std::string> (*seeds)();
    // Reads the text and uses what it got. Returns false if the text is refused in the way that the reader
    // promises; any error that comes out of here is a fault.
    bool (*read)(engine::Container& game, const std::string& text);
};

std::vector<Reader> TextReaders();
std::vector<Reader> SaveReaders();

struct NamedText {
    explicit NamedText(const std::string& text)
        : name(text.substr(0, text.find('\n'))), body(text.substr(std::min(text.size(), name.size() + 1))) {}

    std::string name;
    std::string body;
};

// Runs a reader that refuses a text by throwing `Error`. Returns false if it has thrown that.
template <class Error, class Read>
bool Accepts(const Read& read) {
    try {
        read();
        return true;
    } catch (const Error&) {
        return false;
    }
}

// Ends the program if the condition does not hold, so that the fuzzer keeps the text.
void Expect(bool holds, const char* what);

}  // namespace fuzz
