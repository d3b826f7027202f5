#pragma once

#include <exception>
#include <string>
#include <typeinfo>

namespace engine {

// The message of an error of any type.
std::string TextOf(const std::exception_ptr& error);
// Its type, its message and those of its inner errors, as the log shows them.
std::string DescriptionOf(const std::exception& error);
// The error that was caught when this one was thrown; mostly none.
std::exception_ptr InnerOf(const std::exception& error);
// "events::TimedEvent"
std::string ReadableName(const std::type_info& type);

}  // namespace engine
