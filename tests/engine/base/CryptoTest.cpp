/*
 * Pins hashing, key derivation, Base64, AES, UUIDs and the seeded random generator to fixed
 * expectations. Encrypted text goes through Base64 and back before it is decrypted, so the two
 * steps are tested as a chain.
 */
#include <gtest/gtest.h>
#include <set>

#include "engine/base/Crypto.h"
#include "engine/base/Random.h"

namespace engine {
namespace {

// The expected values are the published test vectors.
TEST(Crypto, AgreesWithPublishedValues) {
    EXPECT_EQ(Md5Hex("abc"), "900150983CD24FB0D6963F7D28E17F72");
    EXPECT_EQ(ToHex(Sha256("abc")), "ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad");
    EXPECT_EQ(ToHex(DeriveKey("password", "salt", 4096, 20)), "4b26e5f19ecd8cad1b1bff6b7839d8b12183b633");
    EXPECT_EQ(ToBase64("foobar"), "Zm9vYmFy");
    EXPECT_EQ(ToBase64("foob"), "Zm9vYg==");
}

TEST(Crypto, DecryptsWhatItEncryptedAndNothingElse) {
    const std::string key(32, 'k');
    const std::string vector(16, 'v');
    // The texts are 0, 1, 16 and 12 bytes long, so both partial and exactly full blocks occur;
    // padding must bring each result to a multiple of 16.
    for (const std::string text : {"", "a", "exactly 16 bytes", "Привет"}) {
        const std::string secret = EncryptAes(text, key, vector);
        EXPECT_EQ(secret.size() % 16, 0u);
        EXPECT_EQ(DecryptAes(FromBase64(ToBase64(secret)), key, vector), text);
    }
    EXPECT_THROW(DecryptAes("short", key, vector), CryptoError);
    EXPECT_THROW(EncryptAes("a", "short", vector), CryptoError);
    for (const char* text : {"a", "Zm9", "Zm9v\n", "Z*9v"})
        EXPECT_THROW(FromBase64(text), CryptoError) << text;
}

TEST(Crypto, MakesUuidsOfVersion4) {
    const std::string uuid = NewUuid();
    EXPECT_EQ(uuid.size(), 36u);
    EXPECT_EQ(uuid[14], '4');
    // Character 19 holds the variant bits 10xx, which leaves the hex digits 8, 9, a and b.
    EXPECT_TRUE(std::string("89ab").contains(uuid[19])) << uuid;
    EXPECT_NE(NewUuid(), uuid);
}

TEST(Random, RepeatsWithItsSeedAndKeepsItsRange) {
    Random random(5);
    EXPECT_EQ(random.Next(), 12415856028556828342u) << "stored seeds need the same numbers for ever";
    std::set<int> drawn;
    for (int i = 0; i < 200; ++i) drawn.insert(random.Range(-1, 2));
    // The upper bound is excluded, so Range(-1, 2) gives -1, 0 or 1. The empty range (4, 4)
    // returns its lower bound.
    EXPECT_EQ(drawn, (std::set{-1, 0, 1}));
    EXPECT_EQ(random.Range(4, 4), 4);
    for (int i = 0; i < 200; ++i) {
        const double value = random.Value();
        EXPECT_TRUE(value >= 0 && value <= 1);
    }
}

}  // namespace
}  // namespace engine
