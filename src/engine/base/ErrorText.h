#pragma once

#include <exception>
#include <string>
#include <typeinfo>

namespace engine {

// The message of an error of any type.
std::string TextOf(const std::exception_ptr& error);
// Returns the error's type, its message and those of its inner errors, as the log shows them.
std::string DescriptionOf(const std::exception& error);
// Returns the nested error that was being handled when this one was thrown, or null, as is usual.
std::exception_ptr InnerOf(const std::exception& error);
// Returns the type's name as it is written in code, such as "core::TimedEvent".
std::string ReadableName(const std::type_info& type);

}  // namespace engine
