/*
 * Checks how typed values reach the preferences file and come back, and what is built on them:
 * values that tell of changes, families of keys, currencies that report to analytics, and choices
 * made from the last launched version. PreferencesStorage gives each type its stored form, and the
 * classes above it work with a store and a key. Reopening the file in the fixture tells what was
 * really stored from what was only in memory. Storages are found by type, through a
 * DatabaseManager filled by hand or by the installer. Encryption of texts is tested apart from the
 * rest.
 */
#include <gtest/gtest.h>

#include "TempFolder.h"
#include "core/lifecycle/AppListeners.h"
#include "data/DataEncrypt.h"
#include "data/storage/Currency.h"
#include "data/storage/CurrencyExtensions.h"
#include "data/storage/DatabaseManager.h"
#include "data/storage/GenericStorage.h"
#include "data/storage/PreferencesStorage.h"
#include "data/storage/SavesInstaller.h"
#include "data/storage/SettingsStorage.h"
#include "data/storage/ValueData.h"
#include "engine/async/FrameLoop.h"
#include "engine/base/Crypto.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/data/preferences/Preferences.h"
#include "model/LevelInfo.h"
#include "sdk/device/DeviceFacts.h"
#include "services/analytics/Reports.h"

namespace data {
namespace {

using namespace engine;

class StorageTest : public testing::Test {
protected:
    // Closes the preferences and opens the same file again, so only what reached the file is left.
    // The storage is made second because it works on the new preferences. Objects built on the
    // earlier storage should not be used afterwards.
    void Restart() {
        preferences.reset();
        preferences.emplace(folder / "prefs.db");
        storage.emplace(*preferences);
    }
    StorageTest() { Restart(); }
    IStorage& Store() { return *storage; }

    TempFolder folder;
    FrameLoop loop;
    std::optional<Preferences> preferences;
    std::optional<PreferencesStorage> storage;
    Owner owner;
};

TEST_F(StorageTest, EveryTypeComesBackExactly) {
    const DateTime date = DateTime(2024, 2, 29, 12, 30, 1, DateTimeKind::Utc) + TimeSpan(7);
    Store().SetData<std::string>("text", "ü\n");
    Store().SetData<int>("int", -5);
    Store().SetData<std::int64_t>("long", std::numeric_limits<std::int64_t>::min());
    Store().SetData<double>("double", 0.1);
    Store().SetData<bool>("bool", true);
    Store().SetData<float>("float", 0.1f);
    Store().SetData<DateTime>("date", date);
    Restart();
    EXPECT_EQ(Store().GetData<std::string>("text"), "ü\n");
    EXPECT_EQ(Store().GetData<int>("int"), -5);
    EXPECT_EQ(Store().GetData<std::int64_t>("long"), std::numeric_limits<std::int64_t>::min());
    EXPECT_EQ(Store().GetData<double>("double"), 0.1);
    EXPECT_TRUE(Store().GetData<bool>("bool"));
    EXPECT_EQ(Store().GetData<float>("float"), 0.1f);
    EXPECT_EQ(Store().GetData<DateTime>("date"), date);
    // Only the ticks are stored, so the date comes back equal but without its Utc kind.
    EXPECT_EQ(Store().GetData<DateTime>("date").Kind(), DateTimeKind::None);

    // These are the formats in which the values stand in the preferences.
    EXPECT_EQ(preferences->GetString("double"), "0.10000000000000001");
    EXPECT_EQ(preferences->GetInt("bool"), 1);
    EXPECT_EQ(preferences->GetString("date"), std::to_string(date.Ticks()));
}

TEST_F(StorageTest, ADefaultStaysUntilTheKeyIsSetOrDeleted) {
    EXPECT_EQ(Store().GetData<int>("key", 5), 5);
    // The first default asked for is remembered, so 5 is returned although 7 is given now. It is
    // not stored, and HasKey still says no.
    EXPECT_EQ(Store().GetData<int>("key", 7), 5);
    EXPECT_FALSE(Store().HasKey("key"));
    Store().SetData<int>("key", 9);
    EXPECT_EQ(Store().GetData<int>("key", 7), 9);
    Store().DeleteKey("key");
    // Deleting the key forgets the remembered 5 as well as the stored 9, so the default of this
    // call counts.
    EXPECT_EQ(Store().GetData<int>("key", 7), 7);
    Store().SetData<std::int64_t>("long", 1);
    Store().DeleteAll();
    // DeleteAll forgets remembered defaults too: the 7 from the call above gives way to 8.
    EXPECT_EQ(Store().GetData<int>("key", 8), 8);
    EXPECT_EQ(Store().GetData<std::int64_t>("long", 3), 3);
    EXPECT_FALSE(Store().HasKey("long"));
}

TEST_F(StorageTest, OddStoredTextsAreDefaults) {
    preferences->SetInt("bool", 2);
    preferences->SetString("double", "");
    preferences->SetString("number", "12x");
    // Any default would be ignored here: a stored 2 is a value, and it reads as false.
    EXPECT_FALSE(Store().GetData<bool>("bool", true));
    EXPECT_EQ(Store().GetData<double>("double", 1.5), 1.5);
    // The log is captured from here on, so the two reads above are not counted. The three errors
    // are "12x" read as an integer, the same text read as a double, and the negative ticks of the
    // date.
    const LogCapture log;
    EXPECT_EQ(Store().GetData<std::int64_t>("number", 7), 7);
    EXPECT_EQ(Store().GetData<double>("number", 7), 7);
    preferences->SetString("date", "-1");
    EXPECT_EQ(Store().GetData<DateTime>("date", DateTime(7)), DateTime(7));
    EXPECT_EQ(log.Count(LogKind::Error), 3);
}

enum class Fruit { Apple, Pear };

TEST_F(StorageTest, ValuesTellOfEverySetAfterItIsStored) {
    ValueData<int> value(Store(), "key", 3);
    std::string heard;
    // The listener writes the old value, the new one and what the value itself gives at that
    // moment. "344" means that the store already held 4 when the change from 3 was told.
    value.Changed.Subscribe(&owner, [&](int old, int now) {
        heard += std::to_string(old) + std::to_string(now) + std::to_string(value) + " ";
    });
    EXPECT_FALSE(value.HasValue());
    value.SetValue(4);
    value.SetValue(4);
    value.DeleteValue();
    // Setting 4 again is told once more as "444", while deleting the value tells nothing.
    EXPECT_EQ(heard, "344 444 ");
    value.DefaultValue = 6;
    // Nothing is stored after the deletion, so a changed default shows at once.
    EXPECT_EQ(value, 6);

    // Without a setter the container can only be read. The name given here returns in the
    // exception, so that the message tells which value was meant.
    FuncValueContainer<int> readOnly("Owner.Getter", [] { return 1; });
    try {
        readOnly.SetValue(2);
        FAIL();
    } catch (const std::logic_error& error) {
        EXPECT_STREQ(error.what(), "FuncValueContainer for Owner.Getter has no setter");
    }
}

TEST_F(StorageTest, FamiliesOfValuesHaveAKeyForEach) {
    // Each family builds its keys in its own way: the name of the enum value after a dot, the
    // argument in place of {0}, or the text after a dot.
    MultiKeyValue<int, Fruit> counts(Store(), "count", 7);
    FormattedMultiKeyValue<bool, int> flags(Store(), "x_{0}_db");
    StringMultiKeyValue<std::string> texts(Store(), "t");
    std::string heard;
    texts.Changed.Subscribe(&owner, [&](const std::string& key, const std::string& old,
                                        const std::string& now) { heard += key + old + now; });
    counts.Set(Fruit::Pear, 1);
    flags.Set(42, true);
    texts.Set("a", "b");
    EXPECT_EQ(heard, "ab");
    EXPECT_TRUE(Store().HasKey("count.Pear"));
    EXPECT_TRUE(Store().HasKey("x_42_db"));
    EXPECT_TRUE(Store().HasKey("t.a"));
    // The default of 7 belongs to the whole family, but only members that were set have a value of
    // their own.
    EXPECT_FALSE(counts.HasValue(Fruit::Apple));
    EXPECT_EQ(counts.Get(Fruit::Apple), 7);
}

struct IFruits {
    virtual ~IFruits() = default;
};
struct First : ISaveSource {};
// Can be found as a First, as a Second and through IFruits, which is no save source itself. The
// lookup must therefore go by the real type of the object.
struct Second : First, IFruits {};

TEST(DatabaseManager, FindsTheFirstStorageOfAType) {
    First first;
    Second second, late;
    All<ISaveSource> sources;
    sources.push_back(&first);
    DatabaseManager database(sources);
    EXPECT_EQ(&database.Get<First>(), &first);
    // TryGet answers null where Get throws, so callers that can do without a storage have to use
    // TryGet.
    EXPECT_EQ(database.TryGet<IFruits>(), nullptr);
    EXPECT_THROW(database.Get<IFruits>(), std::logic_error);
    database.AddSource(second);
    database.AddSource(late);
    // Both second and late fit, and the one added earlier wins.
    EXPECT_EQ(&database.Get<IFruits>(), &second);
    EXPECT_EQ(&database.Get<Second>(), &second);
    database.RemoveSource(second);
    // The same lookups have answered second before, so a found storage must not be remembered
    // beyond its removal.
    EXPECT_EQ(&database.Get<Second>(), &late);
    EXPECT_EQ(&database.Get<IFruits>(), &late);
}

// Plays three parts for the level it is added to: a component, the source of a currency's use, and
// the giver of the currency's alias. The type can be changed, since reports depend on it.
struct BattleMode : model::ILevelComponent, ICurrencySourceData, ICurrencyAliasProvider {
    std::string type = "battle";
    std::string GetSourceType() const override { return type; }
    std::string GetSourceName() const override { return "league"; }
    std::string GetAlias(const std::string& name) const override { return "battle_" + name; }
};

TEST_F(StorageTest, CurrenciesReportWhatComesAndGoes) {
    analytics::Reports reports;
    Container container;
    container.BindInstance(reports).As<analytics::IAnalyticsManager>();
    analytics::AnalyticEvents events(container);
    Currency hints(Store(), "hints_db", "hint", events);
    // A currency that was never set reads as -1, which tells it from one that has been spent down
    // to 0.
    EXPECT_EQ(hints, -1);
    // The start amount is reported as income like any other. Together, 3 from Init, 2 added and 1
    // removed make 4 and leave three lines in the log, in the order of the calls.
    hints.Init(3);
    hints.Add(2, analytics::SourceTypes::DailyBonus, "gift", Currency::MonetizationTypes::Rewarded);
    hints.Remove(1, "shop", "sale");
    EXPECT_EQ(hints, 4);
    EXPECT_EQ(reports.log,
              R"(currency_income{"source_type":"core","source_name":"start_amount","currency":"hint",)"
              R"("monetization_type":"free","amount":3,"value_in_coins":0})"
              "\n"
              R"(currency_income{"source_type":"daily_bonus","source_name":"gift","currency":"hint",)"
              R"("monetization_type":"rewarded","amount":2,"value_in_coins":0})"
              "\n"
              R"(currency_outcome{"source_type":"shop","source_name":"sale","currency":"hint",)"
              R"("amount":1,"value_in_coins":0})"
              "\n");
    hints.SetValue(std::numeric_limits<int>::max());
    // Adding at the largest int leaves the amount there instead of running over into negative
    // numbers.
    hints.Add(1, "", "", {});
    EXPECT_EQ(hints, std::numeric_limits<int>::max());
}

TEST_F(StorageTest, TheLastVersionDecidesWhatIsNew) {
    Container container;
    analytics::AnalyticEvents events(container);
    sdk::DeviceFacts device;
    // Plays one launch of the given version. The version is set before the storage is made,
    // because GenericStorage compares it with the stored one as it starts.
    const auto launch = [&](const std::string& version) {
        device.version = version;
        Restart();
        return std::make_unique<GenericStorage>(Store(), events, device);
    };
    preferences->SetString("learning_facts_db", "x");
    const auto fresh = launch("1.6");
    EXPECT_EQ(fresh->LastVersion.Value(), "");
    EXPECT_EQ(fresh->CurrentVersion.Value(), "1.6");
    EXPECT_TRUE(fresh->ProfileVisited);
    EXPECT_EQ(fresh->Hints, -1);
    // This key was put there before the launch, and the launch removes it.
    EXPECT_FALSE(preferences->Has("learning_facts_db"));
    EXPECT_EQ(launch("1.7")->LastVersion.Value(), "1.6");

    // Plays an update over an older installation. The old data is wiped first so that earlier
    // calls leave no trace, and the device id is what shows that the game was here before.
    const auto update = [&](const std::string& from) {
        preferences->DeleteAll();
        preferences->SetString("app_last_launch_version", from);
        preferences->SetString("id_device_db", "device");
        const auto storage = launch("1.7");
        return storage->LastVersion.Value() + (storage->ProfileVisited ? " visited" : " new");
    };
    // An installation with a device id but no noted version is taken for 1.4.29.
    EXPECT_EQ(update(""), "1.4.29 new");
    EXPECT_EQ(update("1.4.30"), "1.4.30 new");
    EXPECT_EQ(update("1.5"), "1.5 visited");
    // Versions are compared number by number. As text, 1.10 would come before 1.4.30 and count as
    // new, but 10 is more than 4.
    EXPECT_EQ(update("1.10"), "1.10 visited");
}

TEST_F(StorageTest, StoragesAreFoundThroughTheContainer) {
    sdk::DeviceFacts device;
    Container container;
    // The storages made by the installer need the preferences, the device and the events, so these
    // are bound for them here.
    container.BindInstance(*preferences);
    container.BindInstance(device);
    container.Bind<analytics::AnalyticEvents>();
    SavesInstaller().InstallBindings(container);
    EXPECT_TRUE(container.Resolve<IDatabase>().Get<SettingsStorage>().Sound);

    container.Resolve<core::IAppPauseListener>().OnAppPause(true);
    // Other listeners may still write after this one has heard of the pause. The write-ahead log
    // is looked at after the next frame, and it must be empty with this late write included.
    Store().SetData<int>("written by a later listener", 1);
    loop.RunFrame(0.1);
    EXPECT_EQ(FileLength(folder / "prefs.db-wal"), 0) << "all is in the database itself";
    EXPECT_EQ(container.Resolve<IDatabase>().Get<GenericStorage>().CurrentVersion.Value(), device.version);
}

TEST_F(StorageTest, CurrencyUseInALevelTakesItsSourceFromTheMode) {
    analytics::Reports reports;
    Container container;
    container.BindInstance(reports).As<analytics::IAnalyticsManager>();
    analytics::AnalyticEvents events(container);
    Currency hints(Store(), "hints_db", "hint", events);
    hints.SetValue(5);
    // Spends one hint on the level and checks how the report begins. The log is cleared first, so
    // that only this use is looked at.
    const auto use = [&](const model::LevelInfo& level, const char* type, const char* source,
                         const char* currency) {
        reports.log.clear();
        CurrencyExtensions::UseOnLevel(hints, level, 1);
        EXPECT_TRUE(reports.log.starts_with(std::string("currency_outcome{\"source_type\":\"") + type +
                                            "\",\"source_name\":\"" + source + "\",\"currency\":\"" +
                                            currency + "\""))
            << reports.log;
    };
    // A level without a mode gives the general source and the plain name of the currency.
    use(model::LevelInfo(), "core", "use_resource", "hint");
    model::LevelInfo level;
    BattleMode& mode = level.AddComponent(std::make_shared<BattleMode>());
    use(level, "battle", "league", "battle_hint");
    mode.type = "daily_level";
    // The daily level keeps the alias of the mode but not its source name: "league" gives way to
    // "use_resource".
    use(level, "daily_level", "use_resource", "battle_hint");
    // Three uses of one hint each have taken the 5 down to 2.
    EXPECT_EQ(hints, 2);

    reports.log.clear();
    // Use paid for by an ad is reported under the plain name, without the mode's alias, and takes
    // nothing from the amount, which is still 2 below.
    CurrencyExtensions::UseForRewarded(hints, level, 1);
    EXPECT_TRUE(reports.log.contains("\"source_name\":\"reward_for_ad\",\"currency\":\"hint\""))
        << reports.log;
    EXPECT_EQ(hints, 2);
}

TEST(DataEncrypt, OpensWithItsPasswordOnly) {
    using namespace DataEncrypt;
    for (const std::string text : {"", "plain", "Ünï → 数独"}) {
        EXPECT_EQ(Decrypt(Encrypt(text, "password"), "password"), text);
    }
    EXPECT_EQ(Encrypt("", "")->size(), 24);
    EXPECT_EQ(Encrypt("a", "b"), Encrypt("a", "b"));
    // No text stays no text, so a missing value can be passed through without a check.
    EXPECT_EQ(Encrypt(std::nullopt, "b"), std::nullopt);
    EXPECT_THROW(Decrypt("not Base64!", "b"), CryptoError);
    try {
        // Once in 256 tries the padding is right by chance.
        EXPECT_NE(Decrypt(Encrypt("text", "a"), "b"), "text");
    } catch (const CryptoError&) {
    }
}

}  // namespace
}  // namespace data
