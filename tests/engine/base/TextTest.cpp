/*
 * Tests the text helpers: number parsing and printing, rounding, letter case, formatting, regular
 * expressions and arithmetic expressions. Input that cannot be read gives an empty result from the
 * number and expression readers, while bad format patterns and bad regular expressions throw. Most
 * tests walk through a table and print the failing entry.
 */
#include <cmath>
#include <gtest/gtest.h>
#include <limits>

#include "engine/base/Expression.h"
#include "engine/base/Format.h"
#include "engine/base/Numbers.h"
#include "engine/base/Regex.h"
#include "engine/base/Text.h"

namespace engine {
namespace {

TEST(Numbers, ReadPlainNumbersOnly) {
    EXPECT_EQ(ParseInt(" +12 "), 12);
    EXPECT_EQ(ParseInt("-2147483648"), std::numeric_limits<int>::min());
    // 2147483648 is one above the largest int, so overflow is refused and not wrapped.
    for (const char* text : {"", " ", "+", "+-1", "1.0", "1 2", "1,000", "2147483648", "0x10"}) {
        EXPECT_FALSE(ParseInt(text)) << text;
    }
    EXPECT_EQ(ParseDouble(" -1.5e3"), -1500);
    EXPECT_FALSE(ParseDouble("1,5"));
}

TEST(Numbers, WriteNumbersInTheirForms) {
    EXPECT_EQ(ShortText(20.0), "20");
    EXPECT_EQ(ShortText(1.2f), "1.2");
    EXPECT_EQ(G17(0.1), "0.10000000000000001");
    EXPECT_EQ(ToStringWithDivision(999), "999");
    EXPECT_EQ(ToStringWithDivision(-1000), "-1 000");
    EXPECT_EQ(ToStringWithDivision(1234567), "1 234 567");
    EXPECT_EQ(PaddedText(-7, 2), "-07");
}

TEST(Numbers, RoundByName) {
    // The columns differ only at halves and below zero. For -1.6, adding a half gives -1.1, which
    // is cut to -1, although both nearest roundings give -2.
    const struct {
        double value;
        int even, away, half, cut;
    } cases[] = {{0.5, 0, 1, 1, 0},   {1.5, 2, 2, 2, 1},      {2.5, 2, 3, 3, 2},
                 {-0.5, 0, -1, 0, 0}, {-2.5, -2, -3, -2, -2}, {-1.6, -2, -2, -1, -1}};
    for (const auto& [value, even, away, half, cut] : cases) {
        EXPECT_EQ(RoundHalfToEven(value), even) << value;
        EXPECT_EQ(RoundHalfAwayFromZero(value), away) << value;
        EXPECT_EQ(AddHalfAndTruncate(value), half) << value;
        EXPECT_EQ(Truncate(value), cut) << value;
    }
    // NaN becomes 0 and values too large for an int stop at its maximum; a plain cast would be
    // undefined for both.
    EXPECT_EQ(Truncate(std::nan("")), 0);
    EXPECT_EQ(RoundToInt(1e20f), std::numeric_limits<int>::max());
    EXPECT_EQ(RoundToNearestFive(12), 10);
    EXPECT_EQ(RoundToNearestFive(-13), -15);
    EXPECT_EQ(RoundToNearestFive(-2), 0);
}

TEST(Text, CountsAndChangesLettersOfAllScripts) {
    // The units are 1 for a, 1 for é and 2 for the emoji, which needs a surrogate pair.
    EXPECT_EQ(Utf16Length("aé😀"), 4);
    // Upper case can lengthen a text, as ß becomes SS.
    EXPECT_EQ(ToUpper("straße éя"), "STRASSE ÉЯ");
    EXPECT_EQ(ToLower("ÉЯI"), "éяi");
    EXPECT_EQ(Split("a;;b", ";"), (std::vector<std::string>{"a", "", "b"}));
    EXPECT_EQ(Replace("True or True", "True", "true"), "true or true");
}

TEST(FormatText, PutsArgumentsIntoTheirPlaces) {
    const std::vector<FormatValue> arguments = {7, "x", 1234567.5, DateTime(2024, 3, 5), true};
    const auto format = [&](const char* pattern) { return FormatText(pattern, arguments); };
    EXPECT_EQ(format("{1}{0:D2}{{}}"), "x07{}");
    // A positive width aligns to the right and a negative one to the left.
    EXPECT_EQ(format("[{0,3}|{1,-3}]"), "[  7|x  ]");
    EXPECT_EQ(format("{2} {2:N0} {2:F5} {2:#0.00}"), "1234567.5 1 234 568 1234567.50000 1234567.50");
    EXPECT_EQ(format("{0:#0} {0:#00} {0:#000} {0:0.##}"), "7 07 007 7");
    EXPECT_EQ(format("{3:dd.MM.yyyy} {4}"), "05.03.2024 True");
    for (const char* pattern : {"{5}", "{", "}", "{x}", "{-1}", "{0", "{0:Q}"}) {
        EXPECT_THROW(format(pattern), FormatError) << pattern;
    }
}

TEST(ShortDateText, FollowsTheLanguage) {
    const DateTime date(2024, 3, 5);
    EXPECT_EQ(ShortDateText(date, "en-US"), "03/05/2024");
    EXPECT_EQ(ShortDateText(date, "de-DE"), "05.03.2024");
}

TEST(Regex, FindsMatchesWithGroupsInAnyScript) {
    const Regex word("(?<!\\p{L})(П)?ривет", Regex::Case::Ignore);
    const auto matches = word.Matches("Привет, ПРИВЕТ и ривет");
    ASSERT_EQ(matches.size(), 3u);
    // Positions count UTF-8 bytes: six Cyrillic letters take 12, and the comma and space make 14.
    EXPECT_EQ(matches[1].start, 14u);
    EXPECT_EQ(matches[1].groups.at(1).text, "П");
    EXPECT_FALSE(matches[2].groups.at(1).matched);
    // The matches are empty at 0, "x" at 2 and empty at the end; none starts inside the two bytes
    // of é.
    EXPECT_EQ(Regex("x*").Matches("éx").size(), 3u);
    EXPECT_FALSE(Regex("^1$").IsMatch("21"));
    // Bytes that are not valid UTF-8 do not stop the search.
    EXPECT_TRUE(Regex("b").IsMatch("\xFF\xFE b"));
    EXPECT_THROW(Regex("(a"), RegexError);
}

TEST(Expression, EvaluatesArithmeticAndNothingElse) {
    const struct {
        const char* text;
        // Division groups from the left: 10/4/5 is 2.5/5, not 10/0.8.
        double value;
    } cases[] = {{"2*3", 6}, {" 1 + 2 * 3 - 4 / 8", 6.5}, {"-(2+.5)*-2", 5}, {"10/4/5", 0.5}};
    for (const auto& [text, value] : cases) EXPECT_EQ(EvaluateExpression(text), value) << text;
    // In "2-3/(1/0)" an infinite inner result would vanish, since 3 divided by infinity is 0 and
    // leaves 2. Division by zero therefore has to fail where it happens, not in a check of the
    // final value.
    for (const char* text : {"", "x", "2+", "(2", "2)", "1/0", "2-3/(1/0)", "1 2", "1..2"}) {
        EXPECT_FALSE(EvaluateExpression(text)) << text;
    }
    // Deep nesting must end in an empty result and not exhaust the stack.
    EXPECT_FALSE(EvaluateExpression(std::string(100'000, '(')));
}

}  // namespace
}  // namespace engine
