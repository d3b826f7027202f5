#include "engine/base/ErrorText.h"

namespace engine {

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

}  // namespace engine
