#pragma once

#include <exception>
#include <string>

namespace engine {

// The message of an error of any type.
std::string TextOf(const std::exception_ptr& error);
// The error that was caught when this one was thrown; mostly none.
std::exception_ptr InnerOf(const std::exception& error);

}  // namespace engine
