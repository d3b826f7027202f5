#pragma once

namespace robot {

struct SessionOptions;

// The game puts up with a language or theme that it does not know, and with JSON that it cannot read. In the
// robot's options these are mistakes, so this function throws `std::invalid_argument`.
void CheckOptions(const SessionOptions& options);

}  // namespace robot
