/*
 * Checks how the game picks its language, finds texts and puts in the form of a word that fits a
 * number. The fixture writes small text files for English and Russian into the stage's folder,
 * binds the services that AppLocalization needs and leaves it to Start to create it, so a test can
 * change the stored language or the facts of the device first. Other tests use the language codes,
 * LanguageData or the game's own settings directly, and the last one goes through the installer
 * with a locale from the command line.
 */
#include <gtest/gtest.h>
#include <map>

#include "TempFolder.h"
#include "app/ProjectInstaller.h"
#include "data/storage/DatabaseManager.h"
#include "data/storage/PreferencesStorage.h"
#include "data/storage/SettingsStorage.h"
#include "engine/app/Application.h"
#include "engine/app/SingleInstance.h"
#include "engine/base/Text.h"
#include "engine/container/Container.h"
#include "engine/data/preferences/Preferences.h"
#include "engine/render/text/Fonts.h"
#include "engine/scene/Library.h"
#include "engine/ui/Label.h"
#include "engine/ui/ViewStage.h"
#include "sdk/device/DeviceFacts.h"
#include "services/analytics/AnalyticEvent.h"
#include "services/analytics/Reports.h"
#include "ui/localization/AppLocalization.h"
#include "ui/localization/ILocalization.h"
#include "ui/localization/LanguageData.h"
#include "ui/localization/LanguageHelper.h"
#include "ui/localization/LocalizationInstaller.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/localization/LocalizedString.h"

namespace ui {
namespace {

using namespace engine;

TEST(LanguageHelperTest, EveryCodeLeadsBackToItsLanguage) {
    for (const Language language : EnumExtensions<Language>::EnumsArray()) {
        const std::string_view code = LanguageHelper::GetLanguageCode(language);
        // A language without a code of its own gives "unknown", which cannot lead back to it.
        if (code == "unknown") continue;
        EXPECT_EQ(LanguageHelper::GetLanguage(code), language) << code;
    }
    EXPECT_EQ(LanguageHelper::GetLanguageCode(Language::ZuluSouthAfrica), "zu-za");
    // 251 stands for a number that is no known language; the answer is a word and not a failure.
    EXPECT_EQ(LanguageHelper::GetLanguageCode(static_cast<Language>(251)), "unknown");
    // Codes are compared with their case, so "EN" is not taken for "en", and the word that marks a
    // missing code is no code itself.
    for (const char* none : {"EN", "unknown", "zh-hant-tw", ""}) {
        EXPECT_EQ(LanguageHelper::GetLanguage(none), Language::Unknown) << none;
    }
}

// The order of the members matters: the storages are built on the preferences, and localization
// comes last so that it is destroyed before the objects it was made with.
struct LocalizationTest : testing::Test {
    ViewStage stage;
    sdk::DeviceFacts facts;
    Preferences preferences{stage.folder + "/prefs.db"};
    data::PreferencesStorage storage{preferences};
    data::SettingsStorage settingsStorage{storage};
    analytics::Reports reports;
    std::optional<AppLocalization> localization;

    LocalizationTest() {
        EnterLocalizationClasses();
        // The cases are patterns for the number, and a word lists its forms in the same order. The
        // last pattern that fits wins: 1 fits both .* and ^1$ and gives "point", while 11 fits
        // just the first and gives "points". The doubled backslash in points.title puts a
        // backslash and an n into the file, which become a line break on reading.
        Write("English/points.txt",
              "language.cases = .*;^1$\n"
              "# A remark\n"
              "points.won = {0} <#0:points;point#>\n"
              "points.title = Points\\nand more\n"
              "points.only = Only English\n");
        // Here 12 fits .*, [234]$ and 1\d$, so the fourth form is taken, while 21 fits .* and 1$
        // and takes the second.
        Write("Russian/points.txt",
              "language.cases = .*;1$;[234]$;1\\d$\n"
              "points.won = {0} <#0:очков;очко;очка;очков#>\n"
              "points.title = Очки = {0}\n");
        // This file lies beside the folders of the languages, and its texts are found in whichever
        // language is active.
        Write("all.txt", "points.gain = +{0}\n");
        // The cast makes the container know the reports by their interface, so that the events
        // created from the container are written to reports.log.
        stage.container.BindInstance(static_cast<analytics::IAnalyticsManager&>(reports));
        stage.container.Bind<analytics::AnalyticEvents>();
        stage.container.BindInstance(storage).As<data::IStorage>();
        stage.container.BindInstance(settingsStorage).As<data::ISaveSource>();
        stage.container.Bind<data::DatabaseManager>().As<data::IDatabase>();
    }
    void Write(const std::string& file, const std::string& lines) {
        const std::string path = stage.folder + "/texts/" + file;
        CreateFolder(path.substr(0, path.rfind('/')));
        WriteFile(path, lines);
    }
    AppLocalization& Start(const std::string& languages = "English Russian") {
        std::string items;
        // Each name becomes one item, so "English Russian" offers two languages in this order.
        for (const std::string& language : Split(languages, " ")) items += "<item lang='" + language + "'/>";
        return Start(stage.Asset<LanguageSettings>(
            "<LanguageSettings folder='" + stage.folder + "/texts' casesSelectionPattern='language.cases' " +
            "logIfValueIsNull='true'><languageItems>" + items + "</languageItems></LanguageSettings>"));
    }
    AppLocalization& Start(LanguageSettings& settings) {
        // A second call destroys the earlier localization before it builds the new one, so
        // references from an earlier Start must not be used afterwards.
        localization.emplace(settings, facts, stage.container.Resolve<analytics::AnalyticEvents>(),
                             stage.container.Resolve<data::IDatabase>());
        return *localization;
    }
};

// The rows set the stored choice, the system's language and the locale tag against each other. A
// stored RussianMoldova falls back to Russian, and a stored Russian accepts RussianRussia. A
// stored German that is not offered leads to English, even on a Russian phone, but a name that is
// no language, such as Klingon, leaves the decision to the phone. With "Unknown" stored, the tag
// ru-RU beats the system's English, and the system's language counts again when the tag is as
// useless as xx.
TEST_F(LocalizationTest, BeginsInTheOfferedLanguageThatComesClosest) {
    const struct {
        const char* stored;
        const char* system;
        const char* tag;
        const char* offered;
        Language expected;
    } cases[] = {
        {"", "Russian", "en-US", "English Russian", Language::Russian},
        {"", "Italian", "it-IT", "English Italian", Language::English},
        {"German", "Russian", "ru-RU", "English Russian", Language::English},
        {"RussianMoldova", "English", "en-US", "English Russian", Language::Russian},
        {"Russian", "English", "en-US", "English RussianRussia", Language::RussianRussia},
        {"Klingon", "Russian", "ru-RU", "English Russian", Language::Russian},
        {"Unknown", "English", "ru-RU", "English Russian", Language::Russian},
        {"Unknown", "Russian", "xx", "English Russian", Language::Russian},
        {"", "Portuguese", "pt-BR", "English PortugueseBrazil", Language::English},
    };
    for (const auto& each : cases) {
        SCOPED_TRACE(std::string(each.stored) + " " + each.system + ", offered: " + each.offered);
        // The fixture writes no texts for these three, so they get empty folders.
        for (const char* language : {"Italian", "RussianRussia", "PortugueseBrazil"}) {
            CreateFolder(stage.folder + "/texts/" + language);
        }
        settingsStorage.Language.SetValue(each.stored);
        facts.language = each.system;
        facts.localeTag = each.tag;
        EXPECT_EQ(Start(each.offered).GetActual(), each.expected);
        // Starting must not write the language it found into the settings, or a later change of
        // the phone's language would have no effect.
        EXPECT_EQ(settingsStorage.Language.Value(), each.stored) << "only the player's own choice is kept";
    }
    EXPECT_EQ(reports.log, "");
}

TEST_F(LocalizationTest, TheGameBeginsInTheLanguageOfThePhone) {
    Library library;
    auto& settings = library.GetAsset<LanguageSettings>("settings/LanguageSettings");
    const std::map<std::string, std::string> ownNames = {
        {"English", "English"},      {"French", "Français"}, {"German", "Deutsch"},
        {"Indonesian", "Indonesia"}, {"Japanese", "日本語"}, {"Korean", "한국어"},
        {"Portuguese", "Português"}, {"Russian", "Русский"}, {"Spanish", "Español"},
        {"Turkish", "Türkçe"},       {"Hindi", "हिन्दी"},
    };
    // The name of each language is read in the language that was chosen. For French the key is
    // "language.french" and the text "Français"; a phone whose language fell back to English would
    // give "English" and fail.
    for (const auto& [system, ownName] : ownNames) {
        facts.language = system;
        const AppLocalization& texts = Start(settings);
        const std::string& name = EnumExtensions<Language>::ToString(texts.GetActual());
        EXPECT_EQ(texts.Get("language." + ToLowerAscii(name)), ownName);
    }
}

TEST_F(LocalizationTest, FindsTextsAndTheFormsOfWords) {
    AppLocalization& texts = Start();
    EXPECT_EQ(texts.GetFormatted("points.won", {1}), "1 point");
    EXPECT_EQ(texts.GetFormatted("points.won", {11}), "11 points");
    EXPECT_EQ(texts.Get("points.title"), "Points\nand more");
    // A missing key comes back in brackets, so that it is visible on the screen instead of
    // failing.
    EXPECT_EQ(texts.Get("points.lost"), "[points.lost]");
    EXPECT_EQ(texts.Get(""), "");
    // A language that is not offered is a mistake of the caller and throws, unlike a missing key.
    EXPECT_THROW(texts.Get("points.title", Language::Thai), std::invalid_argument);

    texts.SetLanguage(Language::Russian);
    for (const auto& [points, expected] :
         {std::pair(1, "1 очко"), {3, "3 очка"}, {5, "5 очков"}, {12, "12 очков"}, {21, "21 очко"}}) {
        EXPECT_EQ(texts.GetFormatted("points.won", {points}), expected);
    }
    EXPECT_EQ(texts.GetFormatted("points.title", {"2"}), "Очки = 2");
    // There is no fallback to the English text, although English has this key.
    EXPECT_EQ(texts.Get("points.only"), "[points.only]");
    EXPECT_EQ(texts.GetFormatted("points.gain", {2}), "+2") << "the same in all languages";
    // Naming a language reads from it while Russian stays the active one.
    EXPECT_EQ(texts.GetFormatted("points.won", Language::English, {2}), "2 points");
}

TEST_F(LocalizationTest, FilesWithMistakesSayWhere) {
    // The first line takes a key that points.txt also has, and the second has no equals sign.
    Write("English/more.txt", "points.only = Again\nnonsense\n");
    try {
        Start();
        FAIL();
    } catch (const std::exception& error) {
        // The repeated key is reported in points.txt, so more.txt was read first; points.only is
        // the fifth line there, as the remark counts too. Both mistakes have to be in the one
        // exception, so that reading goes on after the first.
        EXPECT_NE(std::string(error.what()).find("points.txt:5: 'points.only' has a text already"),
                  std::string::npos);
        EXPECT_NE(std::string(error.what()).find("more.txt:2"), std::string::npos);
    }
}

TEST_F(LocalizationTest, AChoiceIsStoredReportedAndSeenEverywhere) {
    AppLocalization& texts = Start();
    Node& node = stage.Make(R"(<node id="points"><Label/> <LocalizedLabel key="points.title"/></node>)");
    auto& label = *node.Find<Label>();
    auto& localized = *node.Find<LocalizedLabel>();
    const LocalizedString title("points.title");
    EXPECT_EQ(label.GetText(), "Points\nand more");
    EXPECT_EQ(title.Value(), "Points\nand more");

    localized.SetKeyFormat("points.won", {"1"});
    // Choosing the same language twice must give one report, as the log below shows.
    texts.SetActualLanguage(Language::Russian);
    texts.SetActualLanguage(Language::Russian);
    EXPECT_EQ(label.GetText(), "1 очко");
    // Without arguments the placeholder stays in the text as it is written.
    EXPECT_EQ(title.Value(), "Очки = {0}");
    EXPECT_EQ(Fonts::Shared().Language(), "ru");
    EXPECT_EQ(settingsStorage.Language.Value(), "Russian");
    EXPECT_EQ(reports.log, "settings{\"change_language\":\"Russian\"}\n");

    // A label on an inactive node keeps its old text through the change and catches up when the
    // node is activated.
    node.SetActive(false);
    texts.SetActualLanguage(Language::English);
    EXPECT_EQ(label.GetText(), "1 очко");
    node.SetActive(true);
    EXPECT_EQ(label.GetText(), "1 point");

    localized.SetKey("");
    localized.Set("Anna");
    EXPECT_EQ(label.GetText(), "Anna");
}

TEST(LanguageData, GivesRawTextsAndMissingKeysInBrackets) {
    LanguageData data;
    data.Add("points", "{0} <#0:points;point#>", ".*;^1$");
    // In the raw text the tag becomes a placeholder of its own, {1}, after the written {0},
    // although its word depends on argument 0.
    EXPECT_EQ(data.GetRaw("points"), "{0} {1}");
    EXPECT_EQ(data.Get("points")->GetView({1}), "1 point");
    EXPECT_EQ(data.Get("lives")->GetView({}), "[lives]");
}

TEST(LanguageData, ANumberChoosesItsWordAlsoWhereItIsNotWritten) {
    LanguageData data;
    data.Add("row", "<#0:days;day#> in a row", ".*;^1$");
    // The number 12 does not fit ^1$, so the first form stays, and the number itself does not
    // appear.
    EXPECT_EQ(data.Get("row")->GetView({12}), "days in a row");
}

TEST(SystemLanguages, HaveNoRegions) {
    EXPECT_EQ(LanguageHelper::ToEngineSystemLanguage(Language::ChineseTraditional), "ChineseTraditional");
    // A language with a region has no counterpart here and is not shortened to German.
    EXPECT_EQ(LanguageHelper::ToEngineSystemLanguage(Language::GermanAustria), "Unknown");
}

TEST(SystemLanguages, ThePlayedPhoneSpeaksTheLanguageThatTheProgramNames) {
    const TempFolder folder;
    engine::SingleInstance instance(folder.Path());
    // The program is told de-AT, and the game has to answer with German, without the region. The
    // container is declared after the application, so it is destroyed first, while the application
    // it refers to still exists.
    engine::Application application({.isHidden = true, .others = {"--locale", "de-AT"}},
                                    engine::RunFolder(folder.Path()), instance);
    engine::Container services;
    services.BindInstance(application);
    app::ProjectInstaller().InstallBindings(services);
    EXPECT_EQ(services.Resolve<ILocalization>().GetActualLanguage(), Language::German);
}

}  // namespace
}  // namespace ui
