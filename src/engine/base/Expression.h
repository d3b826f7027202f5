#pragma once

#include <optional>
#include <string_view>

namespace engine {

// Returns the value of an arithmetic expression: numbers, + - * /, signs and parentheses. Returns nothing for
// any other text and for a division by zero.
std::optional<double> EvaluateExpression(std::string_view text);

}  // namespace engine
