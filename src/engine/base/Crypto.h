#pragma once

#include <stdexcept>
#include <string>
#include <string_view>

namespace engine {

// Bytes are kept in strings.

// Thrown for a text that is not Base64, and for bytes that do not decrypt because of a wrong key or damage.
class CryptoError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

std::string Sha256(std::string_view data);  // 32 bytes
std::string Md5Hex(std::string_view data);  // in upper case; names cached files, protects nothing

std::string ToHex(std::string_view bytes);  // in lower case
std::string ToBase64(std::string_view bytes);
std::string FromBase64(std::string_view text);

// PBKDF2 with HMAC-SHA1.
std::string DeriveKey(std::string_view password, std::string_view salt, int iterations, int length);

// AES-256 in CBC mode with PKCS #7 padding: a key of 32 bytes, a vector of 16.
std::string EncryptAes(std::string_view data, std::string_view key, std::string_view vector);
std::string DecryptAes(std::string_view data, std::string_view key, std::string_view vector);

// Returns random bytes that are good enough for secrets.
std::string SecureBytes(int count);
// Returns a random (version 4) UUID such as "b0f7c9c2-3f0e-4c6a-9d53-0c1f6f2b8a11".
std::string NewUuid();

}  // namespace engine
