#include "core/utils/VersionsComparer.h"

#include <algorithm>
#include <stdexcept>

#include "engine/base/Numbers.h"
#include "engine/base/Text.h"

namespace core {

using namespace engine;

namespace {

int Number(const std::string& part) {
    const auto number = ParseInt(part);
    if (!number) throw std::invalid_argument("not a part of a version: " + part);
    return *number;
}

}  // namespace

bool VersionsComparer::IsVersion(std::string_view text) {
    return std::ranges::all_of(Split(text, "."), [](const auto& part) { return ParseInt(part).has_value(); });
}

int VersionsComparer::Compare(std::string_view a, std::string_view b) {
    if (a.empty() || b.empty()) return static_cast<int>(!a.empty()) - static_cast<int>(!b.empty());
    const auto partsA = Split(a, ".");
    const auto partsB = Split(b, ".");
    for (std::size_t i = 0;; ++i) {
        if (i == partsA.size()) return i < partsB.size() ? -1 : 0;
        if (i == partsB.size()) return 1;
        const int numberA = Number(partsA[i]);
        const int numberB = Number(partsB[i]);
        if (numberA != numberB) return numberA < numberB ? -1 : 1;
    }
}

bool VersionsComparer::IsSameVersion(std::string_view a, std::string_view b, int parts) {
    if (a == b) return true;
    if (a.empty() || b.empty() || parts < 1) return false;
    const auto partsA = Split(a, ".");
    const auto partsB = Split(b, ".");
    for (std::size_t i = 0; i < partsA.size() && i < partsB.size(); ++i) {
        if (Number(partsA[i]) != Number(partsB[i])) return false;
        if (static_cast<int>(i) + 1 == parts) return true;
    }
    return false;
}

}  // namespace core
