#pragma once

#include <optional>
#include <string_view>

namespace engine {

// The value of an arithmetic expression: numbers, + - * /, signs and parentheses. None for any other text and
// for a division by zero.
std::optional<double> EvaluateExpression(std::string_view text);

}  // namespace engine
