#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/base/Event.h"

namespace engine {
class Sprite;
class Texture;
}  // namespace engine

namespace data {

// The kinds in which a file is handed out. All holders share the one object.
using BytesFile = std::shared_ptr<const std::vector<char>>;
using TextFile = std::shared_ptr<const std::string>;
using TextureFile = std::shared_ptr<engine::Texture>;
using SpriteFile = std::shared_ptr<const engine::Sprite>;

// Keeps a loaded file in memory. Each holder returns its token once, and the file is freed with the last one.
class WebFileUsageToken {
public:
    using Returned = std::function<void(WebFileUsageToken& token)>;

    WebFileUsageToken(std::string fileLocalName, Returned onReturn)
        : FileLocalName(std::move(fileLocalName)), OnReturnInternal(std::move(onReturn)) {}

    void Return();

    const std::string FileLocalName;
    engine::Event<> OnReturn;

private:
    Returned OnReturnInternal;
};

// A file with its usage token, or neither.
template <class T>
struct WebFileRequestResult {
    T Value = {};
    std::shared_ptr<WebFileUsageToken> UsageToken;

    bool NotEmpty() const { return Value && UsageToken; }
};

namespace WebFileUsageTokenExtensions {

using Tokens = std::vector<std::shared_ptr<WebFileUsageToken>>;

// Keeps the token in the list and gives the file.
template <class T>
T RegisterRequestAndGetResult(const WebFileRequestResult<T>& requestResult, Tokens& registerTo) {
    registerTo.push_back(requestResult.UsageToken);
    return requestResult.Value;
}
void ReturnTokens(Tokens& tokens);

}  // namespace WebFileUsageTokenExtensions
}  // namespace data
