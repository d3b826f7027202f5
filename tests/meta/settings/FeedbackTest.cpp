/*
 * Checks the mail a player writes to support: the text prepared on a staged device, and the mailto
 * address that hands it to a mail application.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "core/device/ApplicationConfig.h"
#include "data/DataEncrypt.h"
#include "data/storage/GenericStorage.h"
#include "meta/settings/feedback/FeedbackProvider.h"
#include "sdk/system/SystemActions.h"

namespace meta {
namespace {

TEST(Feedback, TellsSupportWhatItNeeds) {
    core::ProjectStage stage;
    // Has to be stored before the mail is generated, which reads it.
    stage.Get<data::IDatabase>().Get<data::GenericStorage>().DeviceID.SetValue("phone-1");
    const Email mail = stage.Get<FeedbackProvider>().GenerateEmptyEmail("Sudoku Feedback");
    EXPECT_EQ(mail.Subject, "Sudoku Feedback");
    // Adding 6 skips "Meta: " itself. If the label were missing, npos + 6 would wrap round to 5
    // and the pattern below would not match.
    const std::size_t meta = mail.Message.find("Meta: ") + 6;
    // The eight line breaks leave the player room to write above the details.
    EXPECT_TRUE(mail.Message.starts_with("\n\n\n\n\n\n\n\n------------------------------\nDo not delete"));
    // A dot in the pattern matches any one character, and the size and density of the screen are
    // left open to any number.
    EXPECT_THAT(mail.Message.substr(0, meta),
                testing::ContainsRegex("the important information below.\n"
                                       "Platform_Version: Android OS 13 / API-33 .TP1A.220624.014.\n"
                                       "Model: Example Phone 7\nDevice_ID: phone-1\n"
                                       "Screen: [0-9]+x[0-9]+\nDPI: [0-9.]+\nApp_Language: English\n"
                                       "App_Version: 1.40.0 .140.\nCloud: False\nMeta: $"));
    // Only support can decrypt who the player is.
    EXPECT_TRUE(mail.Message.ends_with("\n\n"));
    // The 2 takes off the line breaks at the end, which are not part of the encrypted text.
    const std::string locked = mail.Message.substr(meta, mail.Message.size() - meta - 2);
    EXPECT_EQ(data::DataEncrypt::Decrypt(locked, "Kestrel9Gamut481"), "AppsFlyer ID: \nFirestore ID: \n");
}

TEST(Feedback, TheAddressOfAMailHoldsAnyText) {
    // Keeps the address it is asked to open and ignores everything else.
    struct System final : sdk::ISystemActions {
        void Share(std::string) override {}
        void ShareFile(std::string, std::string) override {}
        engine::Completion<bool> SaveToGallery(std::string, std::string, std::string) override { return {}; }
        void OpenAddress(std::string text) override { address = std::move(text); }
        void SetClipboard(std::string) override {}
        std::string address;
    } system;
    Email{.Receiver = "us@example.com", .Subject = "a b+c", .Message = "&ü\n"}.Send(system);
    // A space becomes %20 and a real plus %2B, so neither can be read as the other. The ü turns
    // into its two UTF-8 bytes, C3 and BC.
    EXPECT_EQ(system.address, "mailto:us@example.com?subject=a%20b%2Bc&body=%26%C3%BC%0A");
}

}  // namespace
}  // namespace meta
