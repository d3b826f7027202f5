/*
 * Checks how objects become JSON text, how that text is encrypted with a password loaded from a
 * settings file, and what is logged when decryption fails.
 */
#include "TempFolder.h"
#include "engine/base/Crypto.h"
#include "engine/data/Files.h"
#include "engine/scene/Library.h"
#include "libs/docstorage/Doubles.h"
#include "libs/docstorage/serialization/Converters.h"

namespace docstorage {
namespace {

TEST(DocSerialization, TextsWithoutAnObjectGiveTheDefaultAndBrokenOnesThrow) {
    const SerializerEngineJson serializer;
    EXPECT_EQ(serializer.Deserialize<Hero>("", Hero{4}), Hero{4});
    EXPECT_EQ(serializer.Deserialize<Hero>("null", Hero{4}), Hero{4});
    // A text that is cut off is an error and not an absent object, so it throws instead of giving
    // a default.
    EXPECT_THROW(serializer.Deserialize<Hero>("{\"level\":"), engine::JsonError);
    EXPECT_EQ(ConverterStorageDataSerialized(serializer).Serialize(Hero{2}), R"({"level":2})");
}

TEST(DocSerialization, ObjectsAreEncryptedWithThePasswordOfTheSettings) {
    const TempFolder folder;
    engine::WriteFile(folder / "Lock.xml", R"(<ConfigEncryptor password="sesame"/>)");
    engine::Library library(folder.Path());
    FailureLog log;
    const EncryptorBase64 encryptor(ConfigEncryptor::Load(library, "Lock").Password(), log);
    const SerializerObjectJson serializer;
    const ConverterStorageDataSerializedEncrypted converter(serializer, encryptor);

    const Text stored = converter.Serialize(Hero{3});
    // A second encryptor, built straight from the password, can read the text, which proves that
    // the password in the file was really used.
    EXPECT_EQ(EncryptorBase64("sesame", log).Decrypt(stored), R"({"level":3})");
    EXPECT_NE(EncryptorBase64(std::nullopt, log).Encrypt(R"({"level":3})"), stored);
    EXPECT_EQ(converter.Parse<Hero>(stored), Hero{3});
    EXPECT_EQ(converter.Parse<Hero>(""), std::nullopt);
    EXPECT_EQ(encryptor.Encrypt("")->size(), 24u);
    EXPECT_EQ(encryptor.Decrypt(std::nullopt), std::nullopt);
    EXPECT_THAT(log.failures, IsEmpty());
}

TEST(DocSerialization, ATextThatDoesNotDecryptIsLoggedWithItsEndsAndThrown) {
    // Length and ends are counted in characters, not bytes: "ü?" has length 2 although it takes
    // three bytes in UTF-8. At most 16 symbols are shown from each end, so the two ends of the
    // 20-symbol text overlap, and a short text appears whole twice.
    for (const auto& [text, description] : std::map<std::string, std::string>{
             {"ü?", "2; first symbols: ü?; last symbols: ü?; "},
             {"<-abcdefghijklmnop->",
              "20; first symbols: <-abcdefghijklmn; last symbols: cdefghijklmnop->; "}}) {
        FailureLog log;
        EXPECT_THROW(EncryptorBase64("sesame", log).Decrypt(text), engine::CryptoError);
        // Each failure leaves two entries, the description first and then one whose text is left
        // open here.
        EXPECT_THAT(log.failures, ElementsAre("Decrypt exception: str length: " + description, testing::_));
    }
}

}  // namespace
}  // namespace docstorage
