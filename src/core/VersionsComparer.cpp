/*
 * Compares versions number by number, reading both texts in step and only as far as the answer
 * needs. Numbers count and not characters, so "1.10" is greater than "1.9".
 */
#include "core/VersionsComparer.h"

#include <optional>
#include <stdexcept>
#include <string>

#include "engine/base/Numbers.h"

namespace core::VersionsComparer {

namespace {

// Gives the numbers one after the other, since a text may be decided before an odd part is reached.
class Parts {
public:
    explicit Parts(std::string_view text) : _rest(text) {}

    // For "1.2" the calls give 1, then 2, then none. The flag is set with the last part, since an
    // empty rest alone could also mean that the text ended with a dot.
    std::optional<int> Next() {
        if (_isAtEnd) return std::nullopt;
        const std::size_t dot = _rest.find('.');
        const std::string_view part = _rest.substr(0, dot);
        _isAtEnd = dot == std::string_view::npos;
        if (!_isAtEnd) _rest.remove_prefix(dot + 1);
        const std::optional<int> number = engine::ParseInt(part);
        if (!number) throw std::invalid_argument("not a part of a version: \"" + std::string(part) + "\"");
        return number;
    }

private:
    std::string_view _rest;
    bool _isAtEnd = false;
};

}  // namespace

int Compare(std::string_view a, std::string_view b) {
    // An empty text has no number to parse, so it is decided here: 0 if both are empty, -1 if only
    // `a` is, 1 if only `b` is.
    if (a.empty() || b.empty()) return static_cast<int>(b.empty()) - static_cast<int>(a.empty());
    Parts partsOfA(a);
    Parts partsOfB(b);
    while (true) {
        const std::optional<int> partOfA = partsOfA.Next();
        const std::optional<int> partOfB = partsOfB.Next();
        if (!partOfA && !partOfB) return 0;
        // For "1.2" and "1.2.0" the third step compares none with 0 and gives -1.
        if (partOfA != partOfB) return partOfA < partOfB ? -1 : 1;  // none is less than any number
    }
}

bool IsSameVersion(std::string_view a, std::string_view b, int parts) {
    if (a == b) return true;
    if (a.empty() || b.empty() || parts < 1) return false;
    Parts partsOfA(a);
    Parts partsOfB(b);
    // With `parts` 2, "1.2.3" and "1.2.9" are the same, as the third numbers are not read.
    for (int i = 0; i < parts; ++i) {
        const std::optional<int> part = partsOfA.Next();
        if (!part || part != partsOfB.Next()) return false;
    }
    return true;
}

}  // namespace core::VersionsComparer
