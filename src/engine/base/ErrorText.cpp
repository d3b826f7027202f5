#include "engine/base/ErrorText.h"

#include <cstdlib>
#include <cxxabi.h>
#include <fmt/format.h>
#include <memory>

namespace engine {

std::string DescriptionOf(const std::exception& error) {
    std::string text = fmt::format("{}: {}", ReadableName(typeid(error)), error.what());
    try {
        std::rethrow_if_nested(error);
    } catch (const std::exception& inner) {
        text += " <- " + DescriptionOf(inner);
    } catch (...) {
        text += " <- unknown error";
    }
    return text;
}

std::string TextOf(const std::exception_ptr& error) {
    try {
        std::rethrow_exception(error);
    } catch (const std::exception& known) {
        return known.what();
    } catch (...) {
        return "unknown error";
    }
}

std::exception_ptr InnerOf(const std::exception& error) {
    const auto* nested = dynamic_cast<const std::nested_exception*>(&error);
    return nested ? nested->nested_ptr() : nullptr;
}

std::string ReadableName(const std::type_info& type) {
    const std::unique_ptr<char, decltype(&std::free)> name(
        abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr), &std::free);
    return name ? name.get() : type.name();
}

}  // namespace engine
