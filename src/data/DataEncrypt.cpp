#include "data/DataEncrypt.h"

#include <string_view>

#include "engine/base/Crypto.h"

namespace data::DataEncrypt {

using namespace engine;

namespace {

// Never change the salt: texts that are already encrypted could not be read any more.
constexpr std::string_view Salt = "\x4e\x91\x0d\xc7\x5a\x33\xe8\x26";
constexpr int Iterations = 1000;
constexpr int KeyLength = 32;
constexpr int VectorLength = 16;

struct Secrets {
    std::string key;
    std::string vector;

    explicit Secrets(const std::string& password) {
        const std::string bytes = DeriveKey(Sha256(password), Salt, Iterations, KeyLength + VectorLength);
        key = bytes.substr(0, KeyLength);
        vector = bytes.substr(KeyLength);
    }
};

}  // namespace

std::optional<std::string> Encrypt(const std::optional<std::string>& plainText, const std::string& password) {
    if (!plainText) return std::nullopt;
    const Secrets secrets(password);
    return ToBase64(EncryptAes(*plainText, secrets.key, secrets.vector));
}

std::optional<std::string> Decrypt(const std::optional<std::string>& encryptedText,
                                   const std::string& password) {
    if (!encryptedText) return std::nullopt;
    const Secrets secrets(password);
    return DecryptAes(FromBase64(*encryptedText), secrets.key, secrets.vector);
}

}  // namespace data::DataEncrypt
