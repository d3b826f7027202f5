/*
 * Tests the rules for player names: the profile validator's verdicts, the text validator's lists
 * of bad words and look-alike letters, and the inspector that locates a word in a text. Length is
 * judged before symbols and symbols before words, so a name with several faults gets the earliest
 * verdict.
 */
#include <gmock/gmock.h>

#include "core/ProjectStage.h"
#include "engine/data/Files.h"
#include "engine/data/Resources.h"
#include "social/profile/IProfileValidator.h"
#include "social/profile/names/TextValidator.h"

namespace social {
namespace {

TEST(NameRules, TheFirstRuleThatANameBreaksIsItsVerdict) {
    core::ProjectStage stage;
    const auto& validator = stage.Get<IProfileValidator>();
    using enum NameValidationResult;
    // "A!" is TooShort despite its symbol, and "bitch!" is ForbiddenSymbols despite its word.
    // Length counts UTF-16 units: 𠮷 takes two, so 𠮷田 just reaches 3 and nine 𠮷 make 18, over the
    // limit of 16.
    const std::pair<NameValidationResult, std::vector<const char*>> cases[] = {
        {Valid, {"Ann", "Mary-Jo de_Vries", "Шестнадцать_букв", "Ζωή", "José", "प्रिया शर्मा", "𠮷田"}},
        // Honest names with a bad word inside, or nearly.
        {Valid,
         {"Scunthorpe", "Yamashita", "Nazim", "Cassandra", "Dickens", "therapist", "Saputra", "Барсуки",
          "Глеб Лебедев", "Huy Nguyen", "Xuyen", "Esteban", "Sukarno", "Rebecca", "Leblanc", "Mudit"}},
        {TooShort, {"", "A!", "Юл"}},
        {TooLong, {"Seventeen letters", "𠮷𠮷𠮷𠮷𠮷𠮷𠮷𠮷𠮷"}},
        {ForbiddenSymbols, {"Anna!", "Dr. No", "<b>Al", "Ann\n", "Ann🙂", "Ann\xFF", "bitch!"}},
        {ForbiddenWords, {"myBITCHname", "b_i-t_c_h", "ЖОПА", "ж0пa", "_сука_"}}};
    for (const auto& [verdict, names] : cases) {
        for (const char* name : names) EXPECT_EQ(validator.ValidateName(name), verdict) << name;
    }
    EXPECT_EQ(validator.ValidateName(std::nullopt), Invalid);
}

TEST(NameRules, DefaultNamesHoldNoBadWord) {
    const TextValidator validator{engine::Resources()};
    // Ids are hexadecimal; the other digits look like no letter.
    const std::string digits = "0346abcde";
    // Counts through all 6561 endings in base 9, lowest digit first: 100 gives places 1, 2, 1, 0
    // and so "3430".
    for (int number = 0; number < 9 * 9 * 9 * 9; ++number) {
        const std::string end = {digits[number % 9], digits[number / 9 % 9], digits[number / 81 % 9],
                                 digits[number / 729]};
        ASSERT_TRUE(validator.ValidateText("Player_" + end) && validator.ValidateText("Игрок_" + end)) << end;
    }
}

TEST(NameRules, BlankLinesInTheListsDoNoHarmButAFaultyTableIsRefused) {
    const TempFolder assets;
    const auto validatorOf = [&](const char* words, const char* table) {
        engine::WriteFile(assets / "BadWords.txt", words);
        engine::WriteFile(assets / "translit_ru.txt", table);
        return TextValidator(engine::Resources(assets.Path()));
    };
    // Words are trimmed and may be patterns. In the table a blank cell or a letter listed as its
    // own look-alike changes nothing; the bad words below mix in Latin a and y.
    const TextValidator validator = validatorOf("\n бяка \r\n\nб[уа]ка\n", "а,a,,а\n\nу,y\n");
    EXPECT_TRUE(validator.ValidateText("Анна"));
    for (const char* bad : {"бякa", "бyка", "бaкa"}) EXPECT_FALSE(validator.ValidateText(bad)) << bad;
    // An empty word list must forbid nothing, although an empty pattern would match any text.
    EXPECT_TRUE(validatorOf("\n", "").ValidateText("Анна"));
    // A look-alike must be a single letter, and a letter may have only one row.
    EXPECT_THROW(validatorOf("бяка", "а,ah"), std::invalid_argument);
    EXPECT_THROW(validatorOf("бяка", "а,a\nа,o"), std::invalid_argument);
}

TEST(NameRules, AnInspectorSaysWhereTheWordsAre) {
    BadWordInspector inspector("_-", "no");
    inspector.RebuildRegex({"бяка"}, {});
    // Ranges are start and length in letters, not bytes: the second word starts at 7. A word split
    // by a separator is reported as the whole text, here 7 letters, and a space is no separator.
    EXPECT_THAT(inspector.Inspect("Ябяка, БЯКА")->RangeArray,
                testing::ElementsAre(CharRange{1, 4}, CharRange{7, 4}));
    EXPECT_THAT(inspector.Inspect("Я бя_ка")->RangeArray, testing::ElementsAre(CharRange{0, 7}));
    EXPECT_FALSE(inspector.Inspect("бя ка"));
}

}  // namespace
}  // namespace social
