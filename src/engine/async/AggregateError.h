#pragma once

#include <exception>
#include <string>
#include <vector>

namespace engine {

// Several things failed side by side.
class AggregateError : public std::exception {
public:
    explicit AggregateError(std::vector<std::exception_ptr> errors);

    const char* what() const noexcept override { return _text.c_str(); }
    const std::vector<std::exception_ptr>& Errors() const { return _errors; }
    // In order, with the errors of each inner aggregate in its place.
    std::vector<std::exception_ptr> Flatten() const;

private:
    std::vector<std::exception_ptr> _errors;
    std::string _text;
};

// Nothing for none, the error itself for one, else an aggregate. Errors go before cancellations.
void ThrowErrors(const std::vector<std::exception_ptr>& errors);

}  // namespace engine
