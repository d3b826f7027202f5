#pragma once

#include <optional>
#include <string>

namespace docstorage {

// A text that may be absent, which is not the same as empty.
using Text = std::optional<std::string>;

}  // namespace docstorage
