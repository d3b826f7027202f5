#pragma once

#include <charconv>
#include <memory>
#include <optional>
#include <string>

#include "engine/base/Color.h"
#include "engine/base/EnumExtensions.h"
#include "engine/base/Fields.h"
#include "engine/container/Container.h"
#include "engine/scene/Classes.h"
#include "engine/scene/Template.h"
#include "engine/scene/TreeCopy.h"
#include "engine/scene/Written.h"

namespace engine {

// How the fields of components and assets are read from a file and copied to another object. Numbers, texts,
// enumerations, vectors, colours, references, templates, lists, maps and records with `Fields` work by
// themselves. Any other type joins in with a function beside it, which returns false for a text that it
// cannot read:
//
//     bool FromText(std::string_view text, ThemePlace& place);

template <class T>
    requires std::integral<T> || std::floating_point<T>
bool FromText(std::string_view text, T& value) {
    const char* end = std::to_address(text.end());
    const auto result = std::from_chars(std::to_address(text.begin()), end, value);
    return result.ec == std::errc() && result.ptr == end;
}
bool FromText(std::string_view text, bool& value);
bool FromText(std::string_view text, std::string& value);
bool FromText(std::string_view text, Vector2& value);
bool FromText(std::string_view text, Vector3& value);
bool FromText(std::string_view text, Rect& value);
bool FromText(std::string_view text, Color& value);
template <class T>
    requires std::is_enum_v<T>
bool FromText(std::string_view text, T& value) {
    if (!EnumExtensions<T>::HasEnumType(text)) return false;
    value = EnumExtensions<T>::GetEnumType(text);
    return true;
}

// The name of a class without its namespace.
template <class T>
std::string PlainNameOf() {
    const std::string_view name = NameOf<T>();
    return std::string(name.substr(name.rfind(':') + 1));
}

template <class T>
concept HasText = requires(std::string_view text, T& value) { FromText(text, value); };
template <class T>
concept IsMap = requires { typename T::mapped_type; };
template <class T>
concept IsList = !IsMap<T> && requires(T list) { list.emplace_back(); };
template <class T>
constexpr bool isReference = false;
template <class T>
constexpr bool isReference<Ref<T>> = true;
template <class T>
constexpr bool isShared = false;
template <class T>
constexpr bool isShared<std::shared_ptr<T>> = true;
template <class T>
constexpr bool isOptional = false;
template <class T>
constexpr bool isOptional<std::optional<T>> = true;

template <class T>
void ReadValue(const Written& written, T& value);

// Reads the named members of a record, a component or an asset; any other name is an error.
template <class T>
class FieldsReader {
public:
    FieldsReader(const Written& element, T& object) : _element(element), _object(object) {}

    void Read(std::vector<std::string_view> otherNames) {
        _names = std::move(otherNames);
        T::Fields(*this);
        _element.AllowOnly(_names);
    }

    template <class Member>
    void operator()(std::string_view name, Member member) {
        if constexpr (std::is_member_object_pointer_v<Member>) {
            _names.push_back(name);
            if (const Written written = _element.Find(name)) ReadValue(written, _object.*member);
        }
    }
    void Inject(auto...) {}

private:
    const Written& _element;
    T& _object;
    std::vector<std::string_view> _names;
};

// "#close" means a node of the same template or a component on it, anything else an asset.
template <class T>
void ReadReference(const Written& written, Ref<T>& reference) {
    static_assert(
        requires { sizeof(T); },
        "A view has a field Ref<T>, but here T is only declared: whoever enters the view includes T.");
    T* target = nullptr;
    if constexpr (std::same_as<T, Node>) {
        target = written.ToNode();
        if (!target) return;
    } else if (written.Text().starts_with('#') || std::derived_from<T, Component>) {
        const Node* node = written.ToNode();
        if (!node) return;
        target = node->Find<T>();
    } else {
        Owner* asset = written.ToAsset();
        if (!asset) return;
        target = dynamic_cast<T*>(asset);
    }
    if (!target) written.Complain("'" + std::string(written.Text()) + "' is no " + PlainNameOf<T>());
    reference = target;
}

// Reads an object whose class is named by an element, so that the field can be of an interface.
template <class T>
void ReadObject(const Written& written, std::shared_ptr<T>& object) {
    const std::shared_ptr<Owner> made = MakeWritten(written);
    if (!made) return;
    T* target = dynamic_cast<T*>(made.get());
    if (!target) written.Complain("the class is no " + PlainNameOf<T>());
    object = std::shared_ptr<T>(made, target);
}

template <class T>
void ReadList(const Written& written, T& list) {
    list.clear();
    const std::vector<Written> entries = written.IsElement() ? written.Elements() : written.Words();
    for (const Written& entry : entries) ReadValue(entry, list.emplace_back());
}

template <class T>
void ReadMap(const Written& written, T& map) {
    for (const Written& entry : written.Elements()) {
        typename T::key_type key{};
        if (const Written name = entry.Find("key")) {
            ReadValue(name, key);
        } else {
            entry.Complain("the entry has no key");
        }
        if (map.contains(key)) entry.Complain("the key is there twice");
        ReadValue(entry, map[key]);
    }
}

template <class T>
void ReadValue(const Written& written, T& value) {
    if constexpr (isReference<T>) {
        ReadReference(written, value);
    } else if constexpr (HasText<T>) {
        if (FromText(written.Text(), value)) return;
        written.Complain("'" + std::string(written.Text()) + "' makes no sense for '" +
                         std::string(written.Name()) + "'");
    } else if constexpr (std::derived_from<T, Template>) {
        static_cast<Template&>(value) = written.ToTemplate();
    } else if constexpr (isOptional<T>) {
        ReadValue(written, value.emplace());
    } else if constexpr (isShared<T>) {
        ReadObject(written, value);
    } else if constexpr (IsMap<T>) {
        ReadMap(written, value);
    } else if constexpr (IsList<T>) {
        ReadList(written, value);
    } else {
        FieldsReader<T>(written, value).Read({"key"});
    }
}

// Lets the references in a value that was copied with its tree lead to the copies.
template <class T>
void FollowCopies(T& value) {
    if constexpr (isReference<T>) {
        TreeCopy::Follow(value);
    } else if constexpr (HasText<T> || std::derived_from<T, Template>) {
        return;
    } else if constexpr (isOptional<T>) {
        if (value) FollowCopies(*value);
    } else if constexpr (isShared<T>) {
        using Target = typename T::element_type;
        if constexpr (std::is_polymorphic_v<Target> && !std::is_const_v<Target>) {
            const std::shared_ptr<Owner> copy = CopyShared(dynamic_cast<const Owner*>(value.get()));
            if (copy) value = T(copy, dynamic_cast<Target*>(copy.get()));
        }
    } else if constexpr (IsMap<T>) {
        for (auto& entry : value) FollowCopies(entry.second);
    } else if constexpr (IsList<T>) {
        if constexpr (!HasText<typename T::value_type>) {
            for (auto& entry : value) FollowCopies(entry);
        }
    } else if constexpr (HasFields<T>) {
        VisitFields(value, [](std::string_view, auto& member) { FollowCopies(member); });
    }
}

template <class T>
struct FieldsCopier {
    const T& from;
    T& to;

    template <class Member>
    void operator()(std::string_view, Member member) const {
        if constexpr (std::is_member_object_pointer_v<Member>) {
            to.*member = from.*member;
            FollowCopies(to.*member);
        }
    }
    void Inject(auto...) const {}
};

template <class T>
struct FieldsInjector {
    T& object;
    Container& container;

    void operator()(std::string_view, auto) const {}
    template <class Base, class... Needs>
    void Inject(void (Base::*method)(Needs...)) const;
    // Lets each of these pointers lead to its service.
    template <class... Members>
        requires(std::is_member_object_pointer_v<Members> && ...)
    void Inject(Members... members) const;
};

}  // namespace engine
