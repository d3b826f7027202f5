#include "engine/base/Expression.h"

#include <cmath>

#include "engine/base/Numbers.h"

namespace engine {

namespace {

// Evaluates from left to right, and sets `_failed` once the text turns out to be no expression.
class Evaluator {
public:
    explicit Evaluator(std::string_view text) : _rest(text) {}

    std::optional<double> Run() {
        const double value = Sum();
        const bool isWhole = !_failed && Peek() == '\0' && std::isfinite(value);
        return isWhole ? std::optional(value) : std::nullopt;
    }

private:
    static constexpr int MaxDepth = 100;

    char Peek() {
        _rest.remove_prefix(std::min(_rest.find_first_not_of(" \t"), _rest.size()));
        return _rest.empty() ? '\0' : _rest[0];
    }
    bool Take(char expected) {
        if (Peek() != expected) return false;
        _rest.remove_prefix(1);
        return true;
    }
    double Fail() {
        _failed = true;
        return 0;
    }

    double Sum() {
        double value = Product();
        while (!_failed) {
            if (Take('+')) {
                value += Product();
            } else if (Take('-')) {
                value -= Product();
            } else {
                break;
            }
        }
        return value;
    }

    double Product() {
        double value = Factor();
        while (!_failed) {
            if (Take('*')) {
                value *= Factor();
            } else if (Take('/')) {
                value /= Factor();
            } else {
                break;
            }
        }
        return value;
    }

    double Factor() {
        if (++_depth > MaxDepth) return Fail();
        double value = 0;
        if (Take('-')) {
            value = -Factor();
        } else if (Take('+')) {
            value = Factor();
        } else if (Take('(')) {
            value = Sum();
            if (!Take(')')) Fail();
        } else {
            value = Number();
        }
        --_depth;
        // A number divided by an infinite one would be 0 and look like a result.
        return std::isfinite(value) ? value : Fail();
    }

    double Number() {
        Peek();
        const std::size_t length = std::min(_rest.find_first_not_of("0123456789."), _rest.size());
        const auto value = ParseDouble(_rest.substr(0, length));
        _rest.remove_prefix(length);
        return value ? *value : Fail();
    }

    std::string_view _rest;
    int _depth = 0;
    bool _failed = false;
};

}  // namespace

std::optional<double> EvaluateExpression(std::string_view text) {
    return Evaluator(text).Run();
}

}  // namespace engine
