/*
 * Tests the player's profile with its neighbours: storing and reporting changes, default names
 * built from the device id, repair of bad values, and exchange with cloud snapshots. The fixture
 * wires a real Profile, name generator, validation command and snapshot provider to a fake
 * attribution service and a report log. They share one database, so what a restore writes is seen
 * by the profile and then by the validation.
 */
#include <gmock/gmock.h>

#include "core/ProjectStage.h"
#include "data/snapshot/Snapshot.h"
#include "services/analytics/AnalyticEvent.h"
#include "services/analytics/IAppsflyerManager.h"
#include "services/analytics/Reports.h"
#include "social/profile/Profile.h"
#include "social/profile/ProfileConfig.h"
#include "social/profile/ProfileSnapshotProvider.h"
#include "social/profile/ProfileStorage.h"
#include "social/profile/ProfileValidator.h"
#include "social/profile/names/PlayerNameGenerator.h"
#include "ui/localization/ILocalization.h"

namespace social {
namespace {

struct PlayerProfile : testing::Test, core::ProjectStage, engine::Owner {
    // Stands in for the attribution service. It keeps the handler without calling it, even when
    // the id is known, so a test decides when the id arrives.
    struct Attribution final : analytics::IAppsflyerManager {
        engine::Task<core::LoadingResult> Load() override { co_return core::LoadingResult(); }
        bool HasAppsFlyerId() const override { return !id.empty(); }
        std::string AppsFlyerId() const override { return id; }
        void WhenIdKnown(engine::Owner*, std::function<void(const std::string&)> handler) override {
            tellId = std::move(handler);
        }
        std::string id = "170-4711";
        std::function<void(const std::string&)> tellId;
    };

    // Runs after all members are built, so events already exists when the analytics manager is
    // bound; the binding must be in place before the first report.
    PlayerProfile() {
        scope.BindInstance(reports).As<analytics::IAnalyticsManager>();
        profile.Changed.Subscribe(this, [this] { ++changes; });
        language.SetActualLanguage(ui::Language::English);
    }
    std::string Stored() const { return profile.Name() + "," + profile.AvatarID() + "," + profile.SkinID(); }
    void Restore(const data::SnapshotMap& section) {
        provider.Read(data::Snapshot().Write("Profile", section), nullptr);
    }

    // Members are built in this order, and the later ones take references to the earlier ones, so
    // moving a line can hand out an object that does not exist yet.
    Attribution attribution;
    analytics::Reports reports;
    engine::Container scope;
    analytics::AnalyticEvents events{scope};
    ui::IActualLanguageProvider& language = Get<ui::IActualLanguageProvider>();
    Profile profile{Get<data::IDatabase>(), attribution, events};
    PlayerNameGenerator names{language, attribution};
    ValidateProfileCommand validation{profile, Get<IProfileValidator>(), names, attribution};
    ProfileSnapshotProvider provider{Get<data::IDatabase>(), profile};
    int changes = 0;
};

TEST_F(PlayerProfile, OnlyNewAndFilledValuesAreStoredAndReported) {
    EXPECT_TRUE(profile.Update("Mira", "owl", "moss"));
    reports.log.clear();
    EXPECT_FALSE(profile.Update("Mira", "owl", "moss"));
    profile.SetName("   ");
    // The empty name and the unchanged avatar are skipped, so only the skin is reported. Changed
    // fires once per successful Update, not per value, hence 2 in all.
    EXPECT_TRUE(profile.Update("", "owl", "dusk"));
    EXPECT_EQ(Stored(), "Mira,owl,dusk");
    EXPECT_EQ(changes, 2);
    EXPECT_EQ(reports.log, R"(dialogs{"profile":{"change_skin":"dusk"}})"
                           "\n");
}

TEST_F(PlayerProfile, TheDefaultNameEndsLikeTheDevicesId) {
    // The last four characters of the id are used; a shorter id is taken whole without padding,
    // and an empty one gives 0000.
    for (const auto& [id, name] :
         {std::pair{"0123456789", "Player_6789"}, {"789", "Player_789"}, {"", "Player_0000"}}) {
        attribution.id = id;
        EXPECT_EQ(names.GetDefaultName(), name);
    }
    language.SetActualLanguage(ui::Language::Russian);
    EXPECT_EQ(names.GetDefaultName(), "Игрок_0000");
}

TEST_F(PlayerProfile, ALateIdEntersTheDefaultNameButNoChosenOne) {
    const std::string id = std::exchange(attribution.id, "");
    validation.OnAppLoaded();
    EXPECT_EQ(profile.Name(), "Player_0000");
    attribution.id = id;
    // Calling tellId relies on OnAppLoaded having registered a handler, as an empty std::function
    // would throw.
    attribution.tellId(id);
    EXPECT_EQ(profile.Name(), "Player_4711");
    // The id may not have come before the end of the first run.
    profile.SetName("Player_0000");
    validation.OnAppLoaded();
    EXPECT_EQ(profile.Name(), "Player_4711");
    profile.SetName("Mira");
    attribution.tellId(id);
    EXPECT_EQ(profile.Name(), "Mira");
}

TEST_F(PlayerProfile, ABadProfileIsRepairedAtTheStartAndAfterARestore) {
    profile.SetSkinID("gone");
    validation.OnAppLoaded();
    EXPECT_THAT(Stored(), testing::StartsWith("Player_4711,fox,"));
    // The replacement skin is not fixed, so it need only be one the config knows.
    EXPECT_TRUE(Get<ProfileConfig>().HasSkin(profile.SkinID()));

    Restore({{"Name", "<size=900>"}, {"Avatar", "owl"}, {"Skin", "moss"}});
    // Only the bad name is replaced; the valid avatar and skin from the snapshot stay.
    validation.OnRemoteStorageSynced();
    EXPECT_EQ(Stored(), "Player_4711,owl,moss");

    profile.SetName("Mira");
    changes = 0;
    validation.Execute();
    EXPECT_EQ(changes, 0);
}

TEST_F(PlayerProfile, TheCloudGetsAllOfItAndGivesBackWhatItHas) {
    profile.Update("Mira", "owl", "moss");
    data::Snapshot written;
    provider.Write(written, nullptr);
    // ChosenAt is 0 because Update, unlike Choose, does not mark the values as the player's
    // choice.
    EXPECT_EQ(*written.TryRead<data::SnapshotMap>("Profile"),
              (data::SnapshotMap{
                  {"Name", "Mira"}, {"Avatar", "owl"}, {"Skin", "moss"}, {"ChosenAt", std::int64_t{0}}}));

    reports.log.clear();
    // The missing avatar and the skin of the wrong type leave the current values alone. The new
    // name is reported, yet Changed does not fire.
    Restore({{"Name", "Jonas"}, {"Skin", std::int64_t{3}}});
    EXPECT_EQ(Stored(), "Jonas,owl,moss");
    EXPECT_EQ(reports.log, R"(dialogs{"profile":{"change_name":"Jonas"}})"
                           "\n");
    EXPECT_EQ(changes, 1) << "a restore is no edit";

    const ProfileSnapshot other = provider.Convert(data::Snapshot().WriteNested("Profile", "Name", "Ann"));
    EXPECT_EQ(other.Name + other.AvatarID + other.SkinID, "Ann");
}

TEST_F(PlayerProfile, OnlyALaterChoiceOnAnotherDeviceReplacesTheOwnOne) {
    const std::int64_t now = engine::DateTime::UtcNow().ToUnixMilliseconds();
    const auto findInCloud = [&](const char* name, data::SnapshotValue chosenAt) {
        provider.PartialRead(data::Snapshot()
                                 .WriteNested("Profile", "Name", name)
                                 .WriteNested("Profile", "ChosenAt", chosenAt));
        return profile.Name();
    };
    // Update leaves the time of choice at 0, so a cloud name chosen two seconds ago wins and
    // brings its time along. After that an older time, one an hour ahead and one that is no number
    // are all refused.
    profile.Update("Player_4711", "fox", "moss");
    EXPECT_EQ(findInCloud("Mira", now - 2000), "Mira") << "nobody has chosen the first name";
    EXPECT_EQ(changes, 2);
    EXPECT_EQ(findInCloud("Jonas", now - 3000), "Mira");
    EXPECT_EQ(findInCloud("Jonas", now + 3'600'000), "Mira");
    EXPECT_EQ(findInCloud("Jonas", "soon"), "Mira");
    // Choose stamps the present moment, which makes the cloud's choice of a second earlier the
    // older one.
    profile.Choose("Ann", "fox", "moss");
    EXPECT_EQ(findInCloud("Jonas", now - 1000), "Ann");

    data::Snapshot better;
    better.WriteNested("Profile", "Name", "Jonas").WriteNested("Profile", "ChosenAt", now - 1000);
    provider.Read(better.Write("!SamePlayer", true), nullptr);
    EXPECT_EQ(profile.Name(), "Ann") << "better progress does not take her name away";
    // For another player the times no longer count: Jonas replaces Ann although his choice is the
    // earlier one.
    provider.Read(better.Write("!SamePlayer", false), nullptr);
    EXPECT_EQ(profile.Name(), "Jonas") << "he plays here now";
}

}  // namespace
}  // namespace social
