#pragma once

#include <string>
#include <vector>

namespace engine {
class Container;
}

namespace fuzz {

// What reads one kind of text from outside. An entry that stands for several small readers takes the name of
// one in the first line of its text.
struct Reader {
    const char* name;
    // Real texts, which it must accept.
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

// For a reader that refuses a text by throwing this.
template <class Error, class Read>
bool Accepts(const Read& read) {
    try {
        read();
        return true;
    } catch (const Error&) {
        return false;
    }
}

// Ends the program, so that the fuzzer keeps the text.
void Expect(bool holds, const char* what);

}  // namespace fuzz
