#pragma once

#include <exception>
#include <string>
#include <vector>

namespace engine {

// Holds the errors of several tasks that ran side by side.
class AggregateError : public std::exception {
public:
    explicit AggregateError(std::vector<std::exception_ptr> errors);

    const char* what() const noexcept override { return _text.c_str(); }
    const std::vector<std::exception_ptr>& Errors() const { return _errors; }
    // Returns the errors in order, with each inner aggregate replaced by its own errors.
    std::vector<std::exception_ptr> Flatten() const;

private:
    std::vector<std::exception_ptr> _errors;
    std::string _text;
};

// Throws a single error as it is and several as an aggregate; an empty list throws nothing. Real errors take
// precedence over cancellations.
void ThrowErrors(const std::vector<std::exception_ptr>& errors);

}  // namespace engine
