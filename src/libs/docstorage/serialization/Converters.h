#pragma once

#include "libs/docstorage/serialization/Encryptor.h"
#include "libs/docstorage/serialization/Serializers.h"

namespace docstorage {

// Turns objects into the text that is stored, and back. Failures reach the caller.
class IConverterStorageData {
public:
    virtual ~IConverterStorageData() = default;

    // An empty or absent text gives no object.
    template <class T>
    std::optional<T> Parse(const Text& text) const {
        if (!text || text->empty()) return std::nullopt;
        const Text plain = Decode(*text);
        return plain ? Serializer().Deserialize<T>(*plain) : std::nullopt;
    }
    template <class T>
    Text Serialize(const T& value) const {
        return Encode(Serializer().Serialize(value));
    }

private:
    virtual const ISerializer& Serializer() const = 0;
    virtual Text Encode(const std::string& serialized) const { return serialized; }
    virtual Text Decode(const std::string& stored) const { return stored; }
};

// Stores the serialized text as it is.
class ConverterStorageDataSerialized : public IConverterStorageData {
public:
    explicit ConverterStorageDataSerialized(const ISerializer& serializer) : _serializer(serializer) {}

private:
    const ISerializer& Serializer() const override { return _serializer; }

    const ISerializer& _serializer;
};

// Stores the serialized text encrypted.
class ConverterStorageDataSerializedEncrypted final : public ConverterStorageDataSerialized {
public:
    ConverterStorageDataSerializedEncrypted(const ISerializer& serializer, const IEncryptor& encryptor)
        : ConverterStorageDataSerialized(serializer), _encryptor(encryptor) {}

private:
    Text Encode(const std::string& serialized) const override { return _encryptor.Encrypt(serialized); }
    Text Decode(const std::string& stored) const override { return _encryptor.Decrypt(stored); }

    const IEncryptor& _encryptor;
};

}  // namespace docstorage
