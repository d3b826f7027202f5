#include "libs/docstorage/serialization/Encryptor.h"

#include <algorithm>
#include <fmt/format.h>
#include <vector>

#include "data/DataEncrypt.h"
#include "engine/scene/EnterClass.h"
#include "engine/scene/Library.h"
#include "services/analytics/pipeline/IInternalLogger.h"

namespace docstorage {

namespace {

constexpr std::size_t ShownSymbols = 16;

// Shows the length and both ends of a text, which is enough to tell a cut-off text from a foreign one.
std::string DescribeUndecryptable(const std::string& text) {
    std::vector<std::size_t> starts;  // of the characters, in bytes
    for (std::size_t i = 0; i < text.size(); ++i) {
        if ((text[i] & 0xC0) != 0x80) starts.push_back(i);
    }
    const std::size_t length = starts.size();
    const std::size_t shown = std::min(length, ShownSymbols);
    starts.push_back(text.size());
    return fmt::format("Decrypt exception: str length: {}; first symbols: {}; last symbols: {}; ", length,
                       text.substr(0, starts[shown]), text.substr(starts[length - shown]));
}

}  // namespace

Text EncryptorBase64::Encrypt(const Text& plainText) const {
    return data::DataEncrypt::Encrypt(plainText, _password);
}

Text EncryptorBase64::Decrypt(const Text& encryptedText) const {
    if (!encryptedText) return std::nullopt;
    try {
        return data::DataEncrypt::Decrypt(encryptedText, _password);
    } catch (const std::exception& error) {
        _logger.LogException(std::runtime_error(DescribeUndecryptable(*encryptedText)));
        _logger.LogException(error);
        throw;
    }
}

const ConfigEncryptor& ConfigEncryptor::Load(engine::Library& library, std::string_view path) {
    engine::EnterClass<ConfigEncryptor>();
    return library.GetAsset<ConfigEncryptor>(path);
}

}  // namespace docstorage
