#include "data/files/WebFileRequestResult.h"

#include <utility>

namespace data {

void WebFileUsageToken::Return() {
    // Only the first return counts.
    const Returned returned = std::exchange(OnReturnInternal, nullptr);
    if (!returned) return;
    OnReturn.Raise();
    returned(*this);
}

void WebFileUsageTokenExtensions::ReturnTokens(Tokens& tokens) {
    for (const auto& token : std::exchange(tokens, {})) {
        if (token) token->Return();
    }
}

}  // namespace data
