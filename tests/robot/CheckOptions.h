#pragma once

namespace robot {

struct SessionOptions;

// The game puts up with a language or theme that it does not know, and with JSON that it cannot read. Whoever
// asks the robot for these has made a slip, so this throws `std::invalid_argument`.
void CheckOptions(const SessionOptions& options);

}  // namespace robot
