/*
 * Tests bot names at three levels: single templates fed from a small JSON text, the generator that
 * walks through the lists, and whole random profiles from the factory. The walk keeps its seed and
 * index in ProfileStorage, so a generator built anew goes on where the last one stopped; its
 * fixture supplies the names file from a temporary folder. The later tests read the real assets
 * and check listed names against the bad-word validator and a bot's name against the gender of its
 * avatar.
 */
#include <gmock/gmock.h>
#include <set>

#include "TempFolder.h"
#include "core/ProjectStage.h"
#include "engine/base/Random.h"
#include "engine/base/Regex.h"
#include "engine/base/Text.h"
#include "engine/data/Files.h"
#include "engine/data/Resources.h"
#include "social/profile/IProfileFactory.h"
#include "social/profile/ProfileConfig.h"
#include "social/profile/ProfileStorage.h"
#include "social/profile/names/NamesGenerator.h"
#include "social/profile/names/TextValidator.h"
#include "ui/localization/ILocalization.h"

namespace social {
namespace {

using ui::Language;

constexpr const char* FewNames = R"([{
    "male": {"names": "Ben,Carl,Dan", "surnames": "Xu,Young"},
    "female": {"names": "Éva,Fay,Gil", "surnames": "Ólsen,Park"}, "nicknames": "_owl,_fox,_elk"}])";

// Index 6 is a multiple of every female list's length (3 names, 2 surnames, 3 nicknames), so each
// template is back at the first entry: Éva, Ólsen, _owl. Added numbers are matched only by their
// range, 1 to 99 or 1000 to 9999, and the default name takes its word from the language given to
// Parse.
TEST(BotNames, EachTemplateWritesTheEntriesAtItsIndex) {
    const LocaleNames names = LocaleNames::Parse(FewNames, Language::Russian);
    const std::pair<NameTemplate*, const char*> cases[] = {{NameWithNumbers, "^Éva[1-9][0-9]?$"},
                                                           {NameSurnameTemplate, "^Éva Ólsen$"},
                                                           {NameLowercaseSurname, "^Éva ólsen$"},
                                                           {LowercaseNameSurname, "^éva Ólsen$"},
                                                           {NameFirstLetterOfSurname, "^Éva Ó $"},
                                                           {LowercaseName, "^éva$"},
                                                           {UppercaseName, "^ÉVA$"},
                                                           {NicknameTemplate, "^_owl$"},
                                                           {DefaultName, "^Игрок_[1-9][0-9]{3}$"}};
    for (const auto& [nameTemplate, pattern] : cases) {
        EXPECT_TRUE(engine::Regex(pattern).IsMatch(nameTemplate(names, Gender::Female, 6).value()))
            << pattern;
    }
    // 3 % 3 = 0 picks Ben, while 3 % 2 = 1 picks Young.
    EXPECT_EQ(NameSurnameTemplate(names, Gender::Male, 3), "Ben Young") << "each list wraps by itself";
    // No list belongs to Gender::None, so the template yields nothing.
    EXPECT_FALSE(NameWithNumbers(names, Gender::None, 0));
}

// ProjectStage is a base and so is built before the members, which lets their initializers call
// Get. The two references reach the stored values themselves, so a test can both read and move the
// walk's position.
struct BotNamesWalk : testing::Test, core::ProjectStage {
    BotNamesWalk() { engine::CreateFolder(assets / "Names"); }
    void Give(const std::string& json) { engine::WriteFile(assets / "Names/English_bot_names.json", json); }
    // Generates names as a new run of the game would.
    std::vector<std::string> Generate(int count) {
        const engine::Resources resources(assets.Path());
        NamesGenerator generator(seed, index, Get<ui::IActualLanguageProvider>(), resources);
        // Restarting the shared random source before the first name lets two runs with the same
        // seed and index give equal names.
        engine::Random::Shared().Seed(5);
        std::vector<std::string> names;
        while (std::ssize(names) < count) names.push_back(generator.GenerateNext(Gender::Male));
        return names;
    }

    TempFolder assets;
    data::ValueData<int>& seed = Get<data::IDatabase>().Get<ProfileStorage>().NamesGeneratorSeed;
    data::ValueData<int>& index = Get<data::IDatabase>().Get<ProfileStorage>().NamesGeneratorIndex;
};

TEST_F(BotNamesWalk, NoTwoNamesInARowAreWrittenAlike) {
    Give(R"([{"male": {"names": "Ben", "surnames": "Xu"}, "nicknames": "owl"}])");
    std::string last;
    std::map<std::string, int> counts;
    for (std::string name : Generate(1000)) {
        // Each list has one entry, so without its digits a name shows only which template wrote
        // it; equal neighbours would mean one template used twice running.
        std::erase_if(name, [](char letter) { return letter >= '0' && letter <= '9'; });
        EXPECT_NE(name, last);
        ++counts[last = name];
    }
    // The nine templates write Ben, Ben Xu, Ben xu, ben Xu, "Ben X ", ben, BEN, owl and Player_.
    EXPECT_EQ(counts.size(), 9U);
    EXPECT_NEAR(counts["Player_"], 91, 30);
    EXPECT_NEAR(counts["owl"], 268, 45);
    EXPECT_EQ(index.Value(), 1000);

    Give(R"([{"male": {"names": "Ben", "surnames": "Xu"}}])");
    EXPECT_THAT(Generate(50), testing::Each(testing::Ne("owl"))) << "a language may lack nicknames";
}

TEST_F(BotNamesWalk, TheOrderSurvivesARestartUntilTheListsAreUsedUp) {
    Give(engine::Resources().Text("Names/English_bot_names").value());
    const std::vector<std::string> first = Generate(20);
    ASSERT_TRUE(seed.HasValue());
    // The stored seed fixes the order, so going back to index 0 repeats the same twenty names, and
    // the call after that starts at 20.
    index.SetValue(0);
    EXPECT_EQ(Generate(20), first);
    EXPECT_NE(Generate(20), first) << "the next run goes on where this one has ended";

    // Both indexes lie outside the walk, so the next run takes another seed and starts over, which
    // leaves the index at 1 after one name.
    for (const int usedUp : {60, -3}) {
        seed.SetValue(7);
        index.SetValue(usedUp);
        Generate(1);
        EXPECT_NE(seed.Value(), 7);
        EXPECT_EQ(index.Value(), 1);
    }
}

TEST(BotNames, EveryLanguageHasCleanNamesForBothGenders) {
    const engine::Resources resources;
    const TextValidator validator(resources);
    for (const std::string& file : engine::ListFiles("assets/Names")) {
        const Language language = engine::EnumExtensions<Language>::GetEnumType(engine::Split(file, "_")[0]);
        for (const LocaleNames::Writing& writing : LocaleNames::Load(resources, language).Writings) {
            // Stops the test before the loop below dereferences a missing gender. Missing
            // nicknames are allowed and count as an empty list.
            ASSERT_TRUE(writing.Male && writing.Female) << file;
            for (const auto& list :
                 {writing.Male->Names, writing.Male->Surnames, writing.Female->Names,
                  writing.Female->Surnames, writing.Nicknames.value_or(NicknamesCollection()).Nicknames}) {
                for (const std::string& name : list) EXPECT_TRUE(validator.ValidateText(name)) << name;
            }
        }
    }
    EXPECT_FALSE(LocaleNames::Load(resources, Language::Italian).Writings.empty());
}

TEST(BotNames, ABotsNameAndFaceAreOfOneGenderAndFollowTheLanguage) {
    core::ProjectStage stage;
    auto& factory = stage.Get<IProfileFactory>();
    const auto& config = stage.Get<ProfileConfig>();
    const LocaleNames::Writing english =
        LocaleNames::Load(engine::Resources(), Language::English).Writings[0];
    stage.Get<ui::IActualLanguageProvider>().SetActualLanguage(Language::English);
    std::set<std::string> avatars, skins;
    for (int i = 0; i < 400; ++i) {
        const ProfileData bot = factory.GetRandomProfile();
        avatars.insert(bot.AvatarID());
        skins.insert(bot.SkinID());
        const bool isMale = config.GetAvatarById(bot.AvatarID()).Gender == Gender::Male;
        // The comparison is exact and takes the word before the first space, so a name that stood
        // in both lists would fail here.
        EXPECT_THAT((isMale ? english.Female : english.Male)->Names,
                    testing::Not(testing::Contains(engine::Split(bot.Name(), " ")[0])));
    }
    EXPECT_EQ(avatars.size(), config.Avatars.size());
    EXPECT_EQ(skins.size(), config.Skins.size());
    EXPECT_EQ(factory.GetRandomAvatar(Gender::None), "fox");

    stage.Get<ui::IActualLanguageProvider>().SetActualLanguage(Language::Russian);
    skins.clear();
    std::string names;
    for (int i = 0; i < 60; ++i) {
        const ProfileData bot = factory.GetRandomProfile();
        skins.insert(bot.SkinID());
        names += bot.Name();
    }
    // A set is sorted, so the expected skins must be listed alphabetically.
    EXPECT_THAT(skins, testing::ElementsAre("eucalypt", "honey"));
    EXPECT_TRUE(names.contains("а")) << names;
}

}  // namespace
}  // namespace social
