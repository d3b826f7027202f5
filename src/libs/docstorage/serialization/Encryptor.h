#pragma once

#include <string>
#include <string_view>

#include "engine/base/Owner.h"
#include "libs/docstorage/Text.h"

namespace bi {
class IInternalLogger;
}
namespace engine {
class Library;
}

namespace docstorage {

// An absent text stays absent in both directions.
class IEncryptor {
public:
    virtual ~IEncryptor() = default;
    virtual Text Encrypt(const Text& plainText) const = 0;
    virtual Text Decrypt(const Text& encryptedText) const = 0;
};

// Encrypts with AES and writes Base64, in the format of `data::DataEncrypt`.
class EncryptorBase64 final : public IEncryptor {
public:
    EncryptorBase64(const Text& password, bi::IInternalLogger& logger)
        : _password(password.value_or("")), _logger(logger) {}

    Text Encrypt(const Text& plainText) const override;
    // A failure is logged and then thrown on.
    Text Decrypt(const Text& encryptedText) const override;

private:
    std::string _password;
    bi::IInternalLogger& _logger;
};

// The settings in which a program keeps its password: `<ConfigEncryptor password="…"/>`.
class ConfigEncryptor final : public engine::Owner {
public:
    static const ConfigEncryptor& Load(engine::Library& library, std::string_view path);
    static void Fields(auto& f) { f("password", &ConfigEncryptor::_password); }

    const std::string& Password() const { return _password; }

private:
    std::string _password;
};

}  // namespace docstorage
