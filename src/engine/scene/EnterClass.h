#pragma once

#include "engine/container/Container.h"
#include "engine/scene/FieldValues.h"

namespace engine {

void EnterClass(const std::type_info& type, ClassInfo info);

// Lets templates and assets name this class, and containers inject its objects. Each feature's installer
// enters its own classes; doing it twice does no harm. Include this header in source files only.
template <std::derived_from<Owner> T>
void EnterClass(std::string name = PlainNameOf<T>()) {
    ClassInfo info{.name = std::move(name)};
    info.make = []() -> Owner* { return new T(); };
    info.read = [](const Written& element, Owner& object) {
        FieldsReader<T>(element, static_cast<T&>(object)).Read({"enabled", "key"});
    };
    info.copy = [](const Owner& from, Owner& to) {
        FieldsCopier<T> copier{static_cast<const T&>(from), static_cast<T&>(to)};
        if constexpr (requires { T::Fields(copier); }) T::Fields(copier);
    };
    info.inject = [](Owner& object, Container& container) {
        FieldsInjector<T> injector{static_cast<T&>(object), container};
        T::Fields(injector);
    };
    info.isBaseOf = [](const Owner& object) { return dynamic_cast<const T*>(&object) != nullptr; };
    EnterClass(typeid(T), std::move(info));
}

template <class T>
template <class Base, class... Needs>
void FieldsInjector<T>::Inject(void (Base::*method)(Needs...)) const {
    container.Inject(static_cast<Base&>(object), method);
}

template <class T>
template <class... Members>
    requires(std::is_member_object_pointer_v<Members> && ...)
void FieldsInjector<T>::Inject(Members... members) const {
    const auto provide = [&]<class Service>(Service*& member) {
        member = &container.Provide<std::remove_const_t<Service>>();
    };
    (provide(object.*members), ...);
}

}  // namespace engine
