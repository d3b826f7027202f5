#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>
#include <vector>

namespace engine {

// The members among the given values of an enumeration, with their names. The compiler knows the names: it
// writes them into the name of this very class.
template <auto... Values>
struct EnumMembers {
    static std::string_view Text() { return __PRETTY_FUNCTION__; }
    static std::vector<std::uint64_t> Numbers() { return {static_cast<std::uint64_t>(Values)...}; }
};

template <class E, int... I>
EnumMembers<static_cast<E>(I)..., static_cast<E>(-1)> MembersUpTo(std::integer_sequence<int, I...>);

// Where the members of an enumeration are looked for: -1 to 126. One with members elsewhere lists them all:
//     template <>
//     struct engine::MembersOf<LoadError> : engine::EnumMembers<LoadError::None, LoadError::NoFill> {};
template <class E>
struct MembersOf : decltype(MembersUpTo<E>(std::make_integer_sequence<int, 127>())) {};

class EnumTable {
public:
    EnumTable(std::string_view members, const std::vector<std::uint64_t>& numbers);

    bool Has(std::uint64_t number) const { return _names.contains(number); }
    const std::string& NameOf(std::uint64_t number) const;
    // Returns null for a name that the enumeration does not have.
    const std::uint64_t* Find(std::string_view name) const { return FindIn(_byName, name); }
    const std::uint64_t* FindLower(std::string_view name) const { return FindIn(_byLowerName, name); }

    std::vector<std::uint64_t> numbers;
    std::vector<std::string> names;

private:
    using Numbers = std::unordered_map<std::string, std::uint64_t>;
    static const std::uint64_t* FindIn(const Numbers& numbers, std::string_view name);

    std::unordered_map<std::uint64_t, std::string> _names;
    Numbers _byName;
    Numbers _byLowerName;
};

[[noreturn]] void ThrowNoSuchName(std::string_view name);

// Names and values of an enumeration. Lists are in ascending order of the values taken as unsigned numbers,
// so a member with the value -1 comes last. What is not a member throws `std::out_of_range`.
template <class E>
class EnumExtensions {
public:
    static const std::vector<E>& EnumsArray() {
        static const std::vector<E> members = [] {
            std::vector<E> list;
            for (const std::uint64_t number : Table().numbers) list.push_back(static_cast<E>(number));
            return list;
        }();
        return members;
    }
    static const std::vector<std::string>& ValuesArray() { return Table().names; }
    static const std::string& ToString(E value) { return Table().NameOf(static_cast<std::uint64_t>(value)); }

    static bool IsMember(E value) { return Table().Has(static_cast<std::uint64_t>(value)); }

    static bool HasEnumType(std::string_view name) { return Table().Find(name) != nullptr; }
    static E GetEnumType(std::string_view name) { return ValueOf(Table().Find(name), name); }

    // Compares with the members' names in lower case; the given name is used as it is.
    static bool HasEnumTypeLowerKey(std::string_view name) { return Table().FindLower(name) != nullptr; }
    static E GetEnumTypeLowerKey(std::string_view name) { return ValueOf(Table().FindLower(name), name); }

private:
    static const EnumTable& Table() {
        static const EnumTable table(MembersOf<E>::Text(), MembersOf<E>::Numbers());
        return table;
    }
    static E ValueOf(const std::uint64_t* number, std::string_view name) {
        if (!number) ThrowNoSuchName(name);
        return static_cast<E>(*number);
    }
};

}  // namespace engine
