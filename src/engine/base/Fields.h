#pragma once

#include <string_view>
#include <type_traits>

namespace engine {

// A class that is filled from outside (a component from its template, a record from JSON) names its members
// once, in the order in which they are written:
//
//     static void Fields(auto& f) {
//         Base::Fields(f);
//         f("_close", &ExampleDialog::_close);
//     }
//
// A getter in place of a member, `f("Name", &Event::Name)`, is written but never read.
struct AnyField {
    void operator()(std::string_view, auto) {}
};
template <class T>
concept HasFields = requires(AnyField field) { T::Fields(field); };

// Calls `visit(name, member)` for each member that can be set.
template <HasFields T, class Visit>
void VisitFields(T& object, const Visit& visit) {
    auto field = [&](std::string_view name, auto member) {
        if constexpr (std::is_member_object_pointer_v<decltype(member)>) visit(name, object.*member);
    };
    T::Fields(field);
}

// Calls `visit(name, value)` for each member and getter.
template <HasFields T, class Visit>
void VisitValues(const T& object, const Visit& visit) {
    auto field = [&](std::string_view name, auto member) {
        if constexpr (std::is_member_object_pointer_v<decltype(member)>) {
            visit(name, object.*member);
        } else {
            visit(name, (object.*member)());
        }
    };
    T::Fields(field);
}

}  // namespace engine
