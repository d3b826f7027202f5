#pragma once

#include <optional>
#include <string>

// Turns a text into a printable one that only the password opens. The same text and password always give the
// same result, so it hides from curious eyes and protects no secrets that repeat.
namespace data::DataEncrypt {

// A missing text gives no result. A missing password counts as an empty one.
std::optional<std::string> Encrypt(const std::optional<std::string>& plainText, const std::string& password);
// Throws `engine::CryptoError` for a damaged text and, nearly always, for a wrong password.
std::optional<std::string> Decrypt(const std::optional<std::string>& encryptedText,
                                   const std::string& password);

}  // namespace data::DataEncrypt
