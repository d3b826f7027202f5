/*
 * Checks how tagged text is read and how it is laid out in lines. Describe writes a parsed text as
 * one string with its styles in brackets, and Setter lays a text out at size 20 and joins its
 * lines with bars, so whole results can be compared as strings. InLanguage switches the language
 * of the shared fonts for one scope, and texts set outside such a scope count on English being
 * back.
 */
#include <gtest/gtest.h>

#include "engine/base/Text.h"
#include "engine/render/text/Fonts.h"
#include "engine/render/text/TextLayout.h"

namespace engine {
namespace {

// Returns a text such as "plain [u]underlined[] ", in which each stretch follows a mark that names its style.
std::string Describe(const RichText& rich) {
    std::string result;
    for (std::size_t i = 0; i < rich.stretches.size(); ++i) {
        const auto& [start, look] = rich.stretches[i];
        std::vector<std::string> changes;
        if (look.color) changes.push_back(look.color->ToHex());
        // Adding a half before the cut rounds to the nearest percent, so a product just below 80
        // is still written as 80.
        if (look.size != 1) changes.push_back(std::to_string(static_cast<int>(look.size * 100 + 0.5f)));
        if (!look.font.empty()) changes.push_back(look.font);
        if (look.isUnderlined) changes.push_back("u");
        if (look.staysTogether) changes.push_back("nobr");
        if (look.link >= 0) changes.push_back("link " + rich.links.at(look.link));
        if (!look.sprite.empty()) {
            changes.push_back("sprite " + look.sprite + (look.spriteTakesTextColor ? " tinted" : "") +
                              (look.spriteColor ? " " + look.spriteColor->ToHex() : ""));
        }
        // A stretch knows only its start. It ends where the next one begins, and the last one ends
        // with the text.
        const std::size_t end =
            i + 1 < rich.stretches.size() ? rich.stretches[i + 1].start : rich.text.size();
        result += "[" + Join(changes, ", ") + "]";
        if (look.sprite.empty()) result += rich.text.substr(start, end - start);
    }
    return result;
}

TEST(RichText, UnderstandsItsTagsAndShowsAllOthers) {
    // Tags need not be nested: in "<u>a<color=#FF0000>b</u>c" the underline ends while the colour
    // goes on. A closing tag with nothing to close disappears, whereas unknown tags and those with
    // a missing or unusable value stay in the text as written. A colour of six digits gets the
    // alpha FF.
    const std::pair<const char*, const char*> cases[] = {
        {"plain", "[]plain"},
        {"a<color=#FF0000>b<color=#00FF0080>c</color>d</color>e", "[]a[FF0000FF]b[00FF0080]c[FF0000FF]d[]e"},
        {"<font=\"RobotoBold SDF\"><color=#0E7C6BFF>bold</color></font>", "[0E7C6BFF, RobotoBold SDF]bold"},
        {"<nobr><link=\"terms\"><color=#112233><u>Terms</u></color></link></nobr>",
         "[112233FF, u, nobr, link terms]Terms"},
        {"<size=80%><sprite name=\"Clock\" tint=1></size> 5", "[80, sprite Clock tinted][] 5"},
        {"<sprite name=\"Clock\" tint><sprite name=\"G\" color=#FFFFFFFF>",
         "[sprite Clock tinted][sprite G FFFFFFFF]"},
        {"<u>a<color=#FF0000>b</u>c</color>", "[u]a[FF0000FF, u]b[FF0000FF]c"},
        {"one<br>two</color>", "[]one\ntwo"},
        {"\bGoogle", "[]Google"},
        {"<b>1 < 2</b> <color=red> <size=0%> <sprite> <br x> <",
         "[]<b>1 < 2</b> <color=red> <size=0%> <sprite> <br x> <"},
    };
    for (const auto& [text, expected] : cases) EXPECT_EQ(Describe(RichText::WithTags(text)), expected);
    EXPECT_EQ(Describe(RichText::Plain("<u>Eve</u>")), "[]<u>Eve</u>");
    // The é takes two bytes but is one character, and the sprite counts as one too: n, é and the
    // sprite make 3.
    EXPECT_EQ(RichText::WithTags("<u>né</u><sprite name=\"Hint\">").characterCount, 3);
}

struct Setter {
    explicit Setter(const char* text, const char* style = "body") {
        layout.SetText(RichText::WithTags(text), TextStyles::Shared().Find(style));
    }
    // Returns the lines of the text at size 20, wrapped to this width.
    std::string In(float width, TextLayout::Filling filling = TextLayout::Filling::Full) {
        layout.Set(20, width, filling);
        std::vector<std::string> lines;
        for (const TextLayout::Line& line : layout.Lines()) {
            // Lines count in letters, but substr needs bytes. The end of a line is one past its
            // last letter, so for the last line there may be no such letter, and the size of the
            // text is used instead.
            const auto start = [&](std::uint32_t letter) {
                const auto& letters = layout.Letters();
                return letter < letters.size() ? letters[letter].start : layout.Text().text.size();
            };
            lines.push_back(
                layout.Text().text.substr(start(line.first), start(line.end) - start(line.first)));
        }
        return Join(lines, "|");
    }
    TextLayout layout;
};

TEST(TextLayout, BreaksLinesWhereTheLanguageAllowsIt) {
    EXPECT_EQ(Setter("one two three").In(TextLayout::Endless), "one two three");
    // The space at a break stays at the end of the upper line, so the pieces put together give the
    // whole text again.
    EXPECT_EQ(Setter("one two three").In(80), "one two |three");
    EXPECT_EQ(Setter("one <nobr>two three</nobr>").In(80), "one |two three");
    // Newlines themselves belong to no line. Two in a row leave an empty line between them, and
    // one at the end opens an empty last line.
    EXPECT_EQ(Setter("one\n\ntwo\n").In(TextLayout::Endless), "one||two|");
    EXPECT_EQ(Setter("").In(100), "");
    EXPECT_EQ(Setter("Donaudampfschiff").In(90).find('|'), 7u) << "a word too long for a line is broken";
}

TEST(TextLayout, EvenLinesShareTheWords) {
    // Even filling adds no line that is not needed: at 200 the four words stay on one line, and at
    // 150 they are shared two and two. Each newline starts afresh, so in the third case only the
    // words after it are shared out.
    const std::tuple<const char*, float, const char*> cases[] = {
        {"one two three four", 200, "one two three four"},
        {"one two three four", 150, "one two |three four"},
        {"one\ntwo three four five", 150, "one|two three |four five"},
        // Words and unbreakable phrases are not split to make the lines even.
        {"Donaudampfschiff ab", 180, "Donaudampfschiff |ab"},
        {"<nobr>one two three</nobr> four", 80, "one two three |four"},
    };
    for (const auto& [text, width, lines] : cases) {
        EXPECT_EQ(Setter(text).In(width, TextLayout::Filling::Even), lines);
    }
}

// Texts are set in a language for as long as this lives.
struct InLanguage {
    explicit InLanguage(const char* code) { Fonts::Shared().SetLanguage(code); }
    // This goes back to English, not to the language set before, so inside another InLanguage it
    // would end the outer one's language too.
    ~InLanguage() { Fonts::Shared().SetLanguage("en"); }
};

TEST(TextLayout, KeepsTogetherWhatTheLanguageDoes) {
    const std::tuple<const char*, const char*, float, const char*> cases[] = {
        {"ja", "新しいゲームを始める。", 90, "新しい|ゲームを|始める。"},
        {"ja", "このまま続けられます。", 150, "このまま|続けられます。"},
        {"ja", "星をタップしてください。", 210, "星を|タップしてください。"},
        {"ja", "緑の生け垣の匠。", 130, "緑の|生け垣の匠。"},
        // A phrase that is too long for any line.
        {"ja", "わかりました。", 130, "わかりま|した。"},
        {"ja", "プライバシー設定", 110, "プライバ|シー設定"},
        {"ko", "새로운 게임을 시작", 105, "새로운 |게임을 시작"},
        {"ru", "кубок и приз", 100, "кубок |и приз"},
        {"ru", "это день — да", 95, "это |день — да"},
    };
    for (const auto& [language, text, width, lines] : cases) {
        // This needs a name to live until the end of the round. Without one it would be destroyed
        // at the semicolon, and the text would be set in English again.
        const InLanguage in(language);
        EXPECT_EQ(Setter(text).In(width), lines);
    }
}

TEST(TextLayout, TakesTheFormsOfTheLanguage) {
    const auto glyphs = [](const char* text, const char* language) {
        const InLanguage in(language);
        const Setter setter(text);
        std::vector<std::uint32_t> found;
        // The glyphs are chosen by SetText already; no size or width has been set here.
        for (const TextLayout::Letter& letter : setter.layout.Letters()) found.push_back(letter.glyph);
        return found;
    };
    EXPECT_NE(glyphs("日本語", "zh"), glyphs("日本語", "ja"));
    // Among the languages tried here only zh has forms of its own for these characters; en and ko
    // share those of ja.
    EXPECT_EQ(glyphs("日本語", "en"), glyphs("日本語", "ja"));
    EXPECT_EQ(glyphs("日本語", "ko"), glyphs("日本語", "ja"));
    EXPECT_EQ(glyphs("fi", "en").size(), 1u);
    EXPECT_EQ(glyphs("fi", "tr").size(), 2u) << "without its dot the i is another letter";
}

TEST(TextLayout, MeasuresWhatIsSeen) {
    const auto width = [](const char* text, const char* style = "body") {
        Setter setter(text, style);
        setter.layout.Set(20, TextLayout::Endless);
        return setter.layout.Extent().x;
    };
    EXPECT_FLOAT_EQ(width("word  "), width("word"));
    // In the timer style a 1 is as wide as a 0, so a running clock does not jump. The body style
    // keeps the narrower 1, as the next check shows.
    EXPECT_FLOAT_EQ(width("11:11", "timer"), width("08:08", "timer"));
    EXPECT_LT(width("11:11"), width("08:08"));
    EXPECT_FLOAT_EQ(width("<size=50%>word</size>"), width("word") / 2);
    EXPECT_LT(width("word", "title"), width("word", "button.small"));
    EXPECT_FLOAT_EQ(width("पहेली", "title"), width("पहेली", "button.small")) << "tracking would break its line";
    EXPECT_NEAR(width("1 बची"), width("बची 1"), 0.01) << "the same space on both sides of a word";
    EXPECT_GT(width("क्षत्रिय"), 10);
    // The word has 8 code points. At size 20 and 0.6 of it for each, they would take 96 side by
    // side, so a smaller width shows that they were joined.
    EXPECT_LT(width("क्षत्रिय"), 8 * 20 * 0.6f) << "syllables are put together";

    // A text fits exactly into the room measured for it.
    Setter sentence("Every day a new puzzle");
    sentence.layout.Set(20, TextLayout::Endless);
    const float whole = sentence.layout.Extent().x;
    // The width is exactly the measured one, so a tiny rounding error in adding up the letters
    // would already push the last word onto a second line.
    sentence.layout.Set(20, whole);
    EXPECT_EQ(sentence.layout.Lines().size(), 1u);
    EXPECT_FLOAT_EQ(sentence.layout.Extent().y, 20 * 34 / 24.0f);
}

TEST(TextLayout, ShrinksBeforeItWraps) {
    Setter sentence("Every day a new puzzle");
    sentence.layout.Set(20, TextLayout::Endless);
    const Vector2 room = sentence.layout.Extent();
    EXPECT_FLOAT_EQ(sentence.layout.SizeThatFits(room, 10, 20, true), 20);
    // Width grows with the size, so nine tenths of the room call for 18, while the height allows
    // one line only. Half the room would call for 10, but the result stops at the lower limit of
    // 17 even though the sentence does not fit.
    EXPECT_NEAR(sentence.layout.SizeThatFits({room.x * 0.9f, room.y}, 10, 20, true), 18, 0.1);
    EXPECT_NEAR(sentence.layout.SizeThatFits({room.x * 0.5f, room.y}, 17, 20, true), 17, 0.1);
    // With the height of two lines the sentence can wrap at full size, so nothing is made smaller.
    EXPECT_FLOAT_EQ(sentence.layout.SizeThatFits({room.x * 0.6f, room.y * 2}, 10, 20, true), 20);

    Setter word("Donaudampfschiff");
    word.layout.Set(20, TextLayout::Endless);
    const float width = word.layout.Extent().x;
    EXPECT_NEAR(word.layout.SizeThatFits({width * 0.9f, room.y * 2}, 10, 20, true), 18, 0.1)
        << "a word is made smaller before it is broken";
}

}  // namespace
}  // namespace engine
