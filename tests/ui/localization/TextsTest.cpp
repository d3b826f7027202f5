/*
 * Checks the game's real text files against the code, the views and each other. KeysFinder walks
 * through the sources and assets and notes keys that have no English or common text. The other
 * tests compare the languages: the same keys, the same placeholders and style tags, and a form of
 * each word for every case of the language. They read the texts as written, with the word forms
 * still in their tags, except for the one on dates, which needs the finished sentence.
 */
#include <gtest/gtest.h>
#include <set>

#include "engine/base/Regex.h"
#include "engine/base/Text.h"
#include "engine/data/Files.h"
#include "engine/scene/Library.h"
#include "ui/localization/LanguageData.h"
#include "ui/themes/ThemeClasses.h"
#include "ui/themes/ThemesConfig.h"

namespace ui {
namespace {

using namespace engine;

// Returns the texts with the forms of words still in their tags.
LanguageData AsWritten(const std::string& language) {
    return ReadLanguage("assets/texts/" + language, "");
}

std::string GroupOf(const std::string& key) {
    // "time.day_of_may" gives "time"; a key without a dot is returned whole.
    return key.substr(0, key.find('.'));
}

std::string WithoutRemarks(const std::string& code) {
    std::string rest;
    for (const std::string& line : Split(code, "\n")) {
        // Lines that hold nothing but a remark are dropped, so a key mentioned there does not
        // count as used. A remark behind code stays.
        if (!Trim(line).starts_with("//")) rest += line + "\n";
    }
    return rest;
}

// Finds the keys of texts in the game's code, views and settings.
class KeysFinder {
public:
    // The finder keeps a reference to the texts, so they have to outlive it. The groups are
    // gathered once, before any search.
    explicit KeysFinder(const LanguageData& texts) : _texts(texts) {
        for (const auto& [key, text] : texts.Values) _groups.insert(GroupOf(key));
    }

    void Search(const std::string& folder) {
        // Returning here also leaves out the folders inside, as they are reached through this
        // call.
        if (folder == "src/sdk") return;  // its names for calls to outside services look like keys
        for (const std::string& file : ListFiles(folder)) SearchFile(folder + "/" + file);
        for (const std::string& inner : ListFolders(folder)) Search(folder + "/" + inner);
    }

    std::string missing;

private:
    void SearchFile(const std::string& path) {
        // A match of this pattern is certainly the key of a text.
        static const Regex asking(
            R"re((?:\b(?:Get|GetFormatted|SetKey|SetKeyFormat)\(|LocalizedString(?: \w+)?[({]|<LocalizedLabel[^>]*\bkey=)"([a-z0-9_]+(?:\.[a-z0-9_]+)+)")re");
        // A match of this pattern is probably a key, if there are texts whose keys begin the same way.
        static const Regex quoted(R"re("([a-z0-9_]+(?:\.[a-z0-9_]+)+)")re");
        if (!path.ends_with(".cpp") && !path.ends_with(".h") && !path.ends_with(".xml")) return;
        const std::string content = WithoutRemarks(*ReadFile(path));
        // A set, so that a key used several times in a file, or found by both patterns, is
        // reported once for that file.
        std::set<std::string> keys;
        for (const Regex::Match& match : asking.Matches(content)) keys.insert(match.groups[1].text);
        for (const Regex::Match& match : quoted.Matches(content)) {
            const std::string& key = match.groups[1].text;
            // A quoted name is taken for a key if some text shares its first part and no theme
            // value has that name. Keys found by the first pattern skip this test, so one with an
            // entirely new first part is reported too.
            if (_groups.contains(GroupOf(key)) && !_themes.HasValue(key)) keys.insert(key);
        }
        for (const std::string& key : keys) {
            if (!_texts.Has(key)) missing += key + "  (" + path + ")\n";
        }
    }

    const LanguageData& _texts;
    std::set<std::string> _groups;
    // It has to stand before _themes, which is loaded from it while the members are initialized in
    // this order.
    Library _library;
    const ThemesConfig& _themes = _library.GetAsset<ThemesConfig>("settings/ThemesConfig");
};

TEST(Texts, EveryKeyThatIsUsedHasAnEnglishText) {
    // The theme classes are entered before the finder exists, because its constructor already
    // loads ThemesConfig.
    EnterThemeClasses();
    LanguageData texts = AsWritten("English");
    texts.FillFrom(ReadLanguage("assets/texts", ""));
    KeysFinder keys(texts);
    keys.Search("src");
    keys.Search("assets");
    EXPECT_EQ(keys.missing, "") << "add them to the files of their features in assets/texts; "
                                   "the first part of a key that the code puts together ends with a dot";
}

TEST(Texts, EveryLanguageHasEveryText) {
    const LanguageData english = AsWritten("English");
    const LanguageData common = ReadLanguage("assets/texts", "");
    for (const std::string& language : ListFolders("assets/texts")) {
        const LanguageData texts = AsWritten(language);
        for (const auto& [key, text] : english.Values) {
            // The first loop finds what a language lacks, the second what it has beyond English. A
            // text common to all languages satisfies both.
            EXPECT_TRUE(texts.Has(key) || common.Has(key))
                << language << " lacks " << key << " = " << text->GetValue();
        }
        for (const auto& [key, text] : texts.Values) {
            EXPECT_TRUE(english.Has(key) || common.Has(key)) << language << ": " << key << " is used no more";
        }
    }
}

// Returns the text's placeholders and style tags.
std::multiset<std::string> TagsOf(const std::string& text) {
    // In "{0} <#0:points;point#>" just {0} is found, since a style tag needs a letter or digit
    // after its bracket. The forms of words are left out this way, as their number differs between
    // languages. The multiset ignores the order but notices a tag that occurs once too often.
    static const Regex tag(R"(\{\d[^}]*\}|</?\w[^>]*>)");
    std::multiset<std::string> tags;
    for (const Regex::Match& match : tag.Matches(text)) tags.insert(match.text);
    return tags;
}

TEST(Texts, TranslationsKeepWhatIsPutIn) {
    const LanguageData english = AsWritten("English");
    for (const std::string& language : ListFolders("assets/texts")) {
        for (const auto& [key, text] : AsWritten(language).Values) {
            const BaseStringData* original = english.Find(key);
            // Keys without an English text have nothing to be compared with here; the test above
            // deals with them.
            if (!original) continue;
            EXPECT_EQ(TagsOf(text->GetValue()), TagsOf(original->GetValue())) << language << ": " << key;
        }
    }
}

// A missing form would otherwise only show with the number that needs it.
TEST(Texts, WordsHaveAFormForEachCaseOfTheirLanguage) {
    const Regex word(R"(<#(\d):([^#]+)#>)");
    for (const std::string& language : ListFolders("assets/texts")) {
        const LanguageData texts = AsWritten(language);
        const BaseStringData* patterns = texts.Find("language.cases");
        // The patterns are read right below, so the test cannot go on without them.
        ASSERT_TRUE(patterns) << language;
        const std::vector<std::string> cases = Split(patterns->GetValue(), ";");
        EXPECT_EQ(cases.front(), ".*") << language << ": some case must fit every number";
        for (const auto& [key, text] : texts.Values) {
            const std::string& written = text->GetValue();
            const auto words = word.Matches(written);
            // Each "<#" has to belong to a complete word. One that is never closed would not match
            // the pattern and would otherwise slip past the count of forms below: with no match
            // and one "<#" this compares 1 with 2.
            EXPECT_EQ(words.size() + 1, Split(written, "<#").size()) << language << ": " << written;
            for (const Regex::Match& match : words) {
                // With the cases ".*;^1$" a word needs exactly two forms, such as "points;point".
                EXPECT_EQ(Split(match.groups[2].text, ";").size(), cases.size())
                    << language << ": " << written;
            }
        }
    }
}

// The numbers 21 and 11 also end in 1, so a pattern that looked at the last digit alone would make
// ordinals of them.
TEST(Texts, OnlyTheFirstOfAMonthIsAnOrdinal) {
    const std::tuple<std::string, int, const char*> cases[] = {
        {"French", 1, "1er mai"},
        {"French", 21, "21 mai"},
        {"Portuguese", 1, "1º de maio"},
        {"Portuguese", 11, "11 de maio"},
    };
    for (const auto& [language, day, date] : cases) {
        const LanguageData texts = ReadLanguage("assets/texts/" + language, "language.cases");
        EXPECT_EQ(texts.Find("time.day_of_may")->GetView({day}), date);
    }
}

}  // namespace
}  // namespace ui
