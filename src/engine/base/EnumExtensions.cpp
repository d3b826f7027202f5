#include "engine/base/EnumExtensions.h"

#include <algorithm>
#include <cctype>
#include <fmt/format.h>
#include <stdexcept>

namespace engine {

namespace {

// The compiler writes a member as "model::Kind::Easy" and any other value as "(model::Kind)7".
std::string_view NameIn(std::string_view value) {
    const std::string_view name = value.substr(value.find_last_of(":)") + 1);
    const bool isMember =
        !name.empty() && (std::isalpha(static_cast<unsigned char>(name[0])) || name[0] == '_');
    return isMember ? name : std::string_view();
}

}  // namespace

EnumTable::EnumTable(std::string_view members, const std::vector<std::uint64_t>& all) {
    members.remove_prefix(members.find("Values = <") + 10);
    members = members.substr(0, members.rfind('>'));
    std::vector<std::pair<std::uint64_t, std::string>> found;
    for (const std::uint64_t number : all) {
        const std::size_t end = members.find(", ");
        if (const std::string_view name = NameIn(members.substr(0, end)); !name.empty()) {
            found.emplace_back(number, name);
        }
        members.remove_prefix(end == std::string_view::npos ? members.size() : end + 2);
    }
    std::ranges::sort(found);
    for (const auto& [number, name] : found) {
        numbers.push_back(number);
        names.push_back(name);
        _names[number] = name;
        _byName[name] = number;
        std::string lower = name;
        std::ranges::transform(lower, lower.begin(), [](unsigned char c) { return std::tolower(c); });
        _byLowerName[lower] = number;
    }
}

const std::string& EnumTable::NameOf(std::uint64_t number) const {
    const auto found = _names.find(number);
    if (found == _names.end()) {
        throw std::out_of_range(
            fmt::format("{} is no member of the enumeration", static_cast<std::int64_t>(number)));
    }
    return found->second;
}

const std::uint64_t* EnumTable::FindIn(const Numbers& numbers, std::string_view name) {
    const auto found = numbers.find(std::string(name));
    return found == numbers.end() ? nullptr : &found->second;
}

void ThrowNoSuchName(std::string_view name) {
    throw std::out_of_range(fmt::format("the enumeration has no member '{}'", name));
}

}  // namespace engine
