/*
 * Hashes, encodes and encrypts bytes, and makes keys and random values. OpenSSL does the work
 * except for the hexadecimal text and the random bytes. The functions share no state; both
 * directions of AES run through `RunAes`, and `NewUuid` is built from `SecureBytes` and `ToHex`.
 */
#include "engine/base/Crypto.h"

#include <algorithm>
#include <fmt/format.h>
#include <memory>
#include <openssl/evp.h>
#include <sys/random.h>

namespace engine {

namespace {

const unsigned char* BytesOf(std::string_view text) {
    return reinterpret_cast<const unsigned char*>(text.data());
}
unsigned char* BytesOf(std::string& text) {
    return reinterpret_cast<unsigned char*>(text.data());
}

// The OpenSSL calls wrapped in this return 1 for success; any other result is thrown with the
// given text.
void Check(int result, const char* what) {
    if (result != 1) throw CryptoError(what);
}

std::string Digest(std::string_view data, const EVP_MD* kind) {
    std::string digest(EVP_MD_get_size(kind), '\0');
    Check(EVP_Digest(data.data(), data.size(), BytesOf(digest), nullptr, kind, nullptr), "digest failed");
    return digest;
}

std::string RunAes(std::string_view data, std::string_view key, std::string_view vector, bool encrypts) {
    // The library gets bare pointers and reads 32 and 16 bytes whatever the strings hold, so the
    // sizes must be checked first.
    if (key.size() != 32 || vector.size() != 16) throw CryptoError("a key has 32 bytes, a vector 16");
    const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(),
                                                                                  &EVP_CIPHER_CTX_free);
    Check(
        EVP_CipherInit_ex(context.get(), EVP_aes_256_cbc(), nullptr, BytesOf(key), BytesOf(vector), encrypts),
        "the cipher did not start");
    // Padding adds 1 to 16 bytes, so one more block is always enough: 16 bytes of data become 32.
    std::string result(data.size() + 16, '\0');
    int length = 0;
    int rest = 0;
    Check(EVP_CipherUpdate(context.get(), BytesOf(result), &length, BytesOf(data),
                           static_cast<int>(data.size())),
          "the data cannot be read");
    // The last block goes behind the `length` bytes already written. When decrypting, this is the
    // step at which wrong padding shows.
    Check(EVP_CipherFinal_ex(context.get(), BytesOf(result) + length, &rest),
          "the data does not decrypt: wrong key, or damage");
    result.resize(length + rest);
    return result;
}

}  // namespace

std::string Sha256(std::string_view data) {
    return Digest(data, EVP_sha256());
}

std::string Md5Hex(std::string_view data) {
    std::string hex;
    for (const char byte : Digest(data, EVP_md5()))
        hex += fmt::format("{:02X}", static_cast<unsigned char>(byte));
    return hex;
}

std::string ToHex(std::string_view bytes) {
    std::string hex;
    for (const char byte : bytes) hex += fmt::format("{:02x}", static_cast<unsigned char>(byte));
    return hex;
}

std::string ToBase64(std::string_view bytes) {
    // Every three bytes, or the start of three, become four characters: 4 bytes give 8, plus one
    // place for the zero.
    std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0');  // the library ends it with a zero
    text.resize(EVP_EncodeBlock(BytesOf(text), BytesOf(bytes), static_cast<int>(bytes.size())));
    return text;
}

std::string FromBase64(std::string_view text) {
    if (text.empty()) return {};
    std::string bytes(text.size() / 4 * 3 + 3, '\0');
    const int length = EVP_DecodeBlock(BytesOf(bytes), BytesOf(text), static_cast<int>(text.size()));
    // The library skips white space at the ends of the text, which would upset the count of the
    // padding below, so such text is refused.
    const bool isWhole = text.size() % 4 == 0 && text.find_first_of(" \t\r\n") == std::string_view::npos;
    if (length < 0 || !isWhole) throw CryptoError("the text is not Base64");
    // The library counts the padding as bytes.
    bytes.resize(length - (text.ends_with("==") ? 2 : text.ends_with('=') ? 1 : 0));
    return bytes;
}

std::string DeriveKey(std::string_view password, std::string_view salt, int iterations, int length) {
    std::string key(length, '\0');
    Check(PKCS5_PBKDF2_HMAC(password.data(), static_cast<int>(password.size()), BytesOf(salt),
                            static_cast<int>(salt.size()), iterations, EVP_sha1(), length, BytesOf(key)),
          "no key could be made");
    return key;
}

std::string EncryptAes(std::string_view data, std::string_view key, std::string_view vector) {
    return RunAes(data, key, vector, true);
}
std::string DecryptAes(std::string_view data, std::string_view key, std::string_view vector) {
    return RunAes(data, key, vector, false);
}

// They come from the system, since the library's own generator takes milliseconds to start.
std::string SecureBytes(int count) {
    std::string bytes(count, '\0');
    // `getentropy` fails when asked for more than 256 bytes, so larger requests are split: 600
    // bytes take calls for 256, 256 and 88.
    constexpr std::size_t MostAtOnce = 256;
    for (std::size_t at = 0; at < bytes.size(); at += MostAtOnce) {
        if (getentropy(bytes.data() + at, std::min(MostAtOnce, bytes.size() - at)) != 0)
            throw CryptoError("the system gives no random bytes");
    }
    return bytes;
}

std::string NewUuid() {
    std::string bytes = SecureBytes(16);
    // The upper four bits become the version and the lower four stay random: 0xAB turns into 0x4B.
    bytes[6] = static_cast<char>((bytes[6] & 0x0F) | 0x40);  // version 4
    bytes[8] = static_cast<char>((bytes[8] & 0x3F) | 0x80);  // variant 1
    std::string text = ToHex(bytes);
    // The dashes go in from the back, so that none shifts the places still to come. The result has
    // groups of 8, 4, 4, 4 and 12 digits.
    for (const int place : {20, 16, 12, 8}) text.insert(place, 1, '-');
    return text;
}

}  // namespace engine
