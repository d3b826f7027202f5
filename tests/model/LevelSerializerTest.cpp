/*
 * Checks the level serializer by round trips: a saved level is read, written again and compared as
 * text. Most cases start from the text Small, and tables of replacements turn it into old,
 * incomplete or damaged forms. Forgiven forms must come out as a repaired Small, while damaged
 * ones must give a null level and a logged exception. The flat form of old releases is checked by
 * looking into the level that was read.
 */
#include <gtest/gtest.h>

#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "engine/data/json/Json.h"
#include "model/LevelDefinition.h"
#include "model/LevelHintsComponents.h"
#include "model/LevelLivesComponent.h"
#include "model/Levels.h"
#include "model/constraints/PatternConstraint.h"
#include "model/saving/LevelSerializer.h"

namespace model {
namespace {

using engine::Json;
using engine::Replace;

// A level of 2 x 2 cells in which everything has been touched.
const std::string Small =
    R"({"$Version":1,"level":{"problem":"1000","solution":"1221"},)"
    R"("state":{"current_solution":"1010","notes":["1:12"],"all_notes_activated":true,"all_notes_active":true,)"
    R"("all_notes":["1:2","3:1"]},"index":7,"version":"6","type":"Hard","start_count":2,"open_count":3,)"
    R"("price":"ad","time":125,"max_lives":3,"lives_Left":2,"perk_lives":1,"free_hints_for_level":1,)"
    R"("bonus_hints":0,"perk_hints":2,"used_hints":4,"mistakes_count":5,)"
    R"("history":[{"grid":0,"index":2},{"items":[{"grid":0,"index":1,"notes":"2"},)"
    R"({"grid":0,"index":2,"symbol":1,"all_notes":"12"}]}]})";

// If the text can't be read, Serialize gets null and gives an empty text, so a failed read shows
// up as a mismatch in the caller and not as a crash.
std::string Rewritten(const std::string& text) {
    return Serializer().Serialize(Serializer().Deserialize(text).get());
}

TEST(LevelSerializer, WritesANewLevelInItsOrder) {
    const auto level = MakeLevel("six");
    SetLives(*level, 3);
    const std::string definition = LevelText("six");
    const std::string problem = Json::Parse(definition)["problem"].As<std::string>();
    // A new level has no hint counters and no automatic notes, so their keys are left out; the
    // others come in this fixed order.
    EXPECT_EQ(Serializer().Serialize(level.get()),
              R"({"$Version":1,"level":)" + definition + R"(,"state":{"current_solution":")" + problem +
                  R"(","notes":[]},"index":0,"version":"0","type":"Easy","start_count":1,"open_count":0,)"
                  R"("price":"none","time":0,"max_lives":3,"lives_Left":3,"used_hints":0,"mistakes_count":0,)"
                  R"("history":[]})");
    EXPECT_EQ(Serializer().Serialize(nullptr), "");
}

TEST(LevelSerializer, ReadsBackAllThatItWrote) {
    EXPECT_EQ(Rewritten(Small), Small);
    const auto level = Serializer().Deserialize(Small);
    // Cell 2 holds a 1 where the solution has a 2, so of the two ones on the board just cell 0
    // counts as filled.
    EXPECT_EQ(level->AllGrids()[0].GetFilled(1), 1);
    // Three lives and one from a perk, less the two left, make two used.
    EXPECT_EQ(HasLives(*level)->UsedLives(), 2);
    EXPECT_EQ(level->history.Items()[1].items[1].symbol, 1);

    Json shuffled = Json::Parse(Small);
    // The state now comes before its level and the version last, so the reader must find keys by
    // name.
    std::ranges::reverse(shuffled.Members());
    EXPECT_EQ(Rewritten(shuffled.ToText()), Small);
}

TEST(LevelSerializer, ForgivesWhatOldReleasesWrote) {
    // The result must be Small with expected in the place of part. Lives are capped at 100, and an
    // unknown type falls back to Easy. A later note entry for a cell replaces the earlier one, so
    // "1:" after "1:12" leaves no notes. A group of one item is written as that item alone, and an
    // item without an index is dropped.
    const struct {
        const char* part;
        const char* by;
        const char* expected;
    } cases[] = {
        {"true", "True", "true"},
        {R"("time":125)", R"("time":"125")", R"("time":125)"},
        {R"("max_lives":3)", R"("max_lives":2147483647)", R"("max_lives":100)"},
        {R"("price":"ad")", R"("price":"none")", R"("price":"free")"},
        {R"("price":"ad",)", "", R"("price":"free",)"},
        {R"("type":"Hard")", R"("type":"hard")", R"("type":"Easy")"},
        {R"("version":"6")", R"("version":null)", R"("version":"0")"},
        {R"("open_count":3)", R"("is_reopen":true,"open_count":3)", R"("open_count":1)"},
        {R"(["1:12"])", R"(["a:12","12","","1:2","1:12"])", R"(["1:12"])"},
        {R"(["1:12"])", R"(["1:12","1:"])", "[]"},
        {R"({"grid":0,"index":2})", R"({"items":[{"grid":0,"index":2}]},{"grid":0})",
         R"({"grid":0,"index":2})"},
        {R"("history":[)", R"("more":{"a":[]},"history":[)", R"("history":[)"},
        // A right value stays, or its cell would count twice once it is filled again.
        {R"("history":[)", R"("history":[{"index":0,"symbol":1},)", R"("history":[)"},
    };
    for (const auto& [part, by, expected] : cases) {
        EXPECT_EQ(Rewritten(Replace(Small, part, by)), Replace(Small, part, expected)) << by;
    }
}

TEST(LevelSerializer, TellsNotesThatWereNotSavedFromErasedOnes) {
    const std::string notes = R"(,"all_notes":["1:2","3:1"])";
    const std::string unsaved = Replace(Small, notes, "");
    // Automatic notes are lacking when they were activated but have no key. An empty list means
    // that they were erased, and without activation there was nothing to save.
    const struct {
        std::string text;
        bool lacksThem;
    } cases[] = {
        {unsaved, true},
        {Replace(Small, notes, R"(,"all_notes":[])"), false},
        {Replace(unsaved, R"("all_notes_activated":true,)", ""), false},
    };
    for (const auto& [text, lacksThem] : cases) {
        EXPECT_EQ(Serializer().Deserialize(text)->AllGrids()[0].lacksAllNotes, lacksThem) << text;
    }
}

TEST(LevelSerializer, ReadsTheFlatFormOfOldReleases) {
    std::string nine =
        Replace(LevelText("pattern"), R"("pattern":"Asterisk")", R"("patter_type":"Diagonal")");
    const std::string text =
        nine.substr(0, nine.size() - 1) +
        R"(,"current_solution":"12345678","all_notes_active":true,"note_items":[{"index":80,"value":"59"},{"index":3}],)"
        R"("all_notes":[{"index":79,"value":"1"}],"is_reopen":false,"open_count":2,)"
        R"("histories":[{"index":79,"symbol_info":"5","note_info":"12"}]})";
    // The second text has the other spelling of the pattern key and an explicit version 0; both
    // must read alike.
    for (const std::string& old : {text, Replace(Replace(text, "patter_", "pattern_"), "{\"pattern_type",
                                                 R"({"$Version":0,"pattern_type)")}) {
        const auto level = Serializer().Deserialize(old);
        ASSERT_TRUE(level) << old;
        const PerGridData& grid = level->AllGrids()[0];
        EXPECT_EQ(grid.Grid().GetConstraint<PatternConstraint>()->Name(), "Diagonal");
        // Eight characters fill the first eight of 81 cells, so cell 7 has value 8, which is bit
        // 7.
        EXPECT_EQ(grid.Grid()[7], 1 << 7);
        EXPECT_EQ(grid.Cells()[80].SymbolInfo().notes, 1 << 4 | 1 << 8);
        EXPECT_EQ(grid.Cells()[79].SymbolInfo().allNotes, 1);
        EXPECT_EQ(level->openCount, 2);
        // Value 5 is bit 4, thus 16, and the notes 1 and 2 make 1 + 2 = 3; no automatic notes were
        // given, thus 0.
        EXPECT_EQ(level->history.Items().at(0).items.at(0), (HistoryItem{0, 79, 16, 3, 0}));
    }
}

TEST(LevelSerializer, GivesNoneForDamagedLevels) {
    EXPECT_EQ(Serializer().Deserialize(""), nullptr);
    // Cells run from 0 to 3 and values from 1 to 2, so cell 4, value 3 and symbol mask 4 are out
    // of range. A history item without a symbol would empty cell 0, which is a given, and is
    // refused. The last solution has 16 cells for a problem of 4.
    const struct {
        const char* part;
        const char* by;
    } cases[] = {
        {"{\"$", "[\"$"},
        {R"("1221")", R"("1")"},
        {R"("1221")", R"("122")"},
        {R"("level")", R"("lever")"},
        {R"("state")", R"("stats")"},
        {R"("1010")", R"("10101")"},
        {R"("1010")", R"("1030")"},
        {R"("1010")", R"("10 0")"},
        {R"("1:12")", R"("4:12")"},
        {R"("1:12")", R"("-1:12")"},
        {R"("1:12")", R"("1:13")"},
        {R"("1:12")", R"([])"},
        {R"("all_notes":["1:2","3:1"])", R"("extra_grids":[{"index":1}])"},
        {R"("time":125)", R"("time":[])"},
        {R"("time":125)", R"("time":"soon")"},
        {R"("index":7)", R"("index":9999999999)"},
        {R"("all_notes_active":true)", R"("all_notes_active":7)"},
        {R"("grid":0,"index":2)", R"("grid":1,"index":2)"},
        {R"("grid":0,"index":2)", R"("grid":0,"index":4)"},
        {R"("grid":0,"index":2)", R"("grid":0,"index":-1)"},
        {R"("symbol":1)", R"("symbol":4)"},
        {R"("history":[)", R"("history":[{"index":0},)"},
        {R"("1221")", R"("1234341221434321")"},
    };
    for (const auto& [part, by] : cases) {
        const std::string text = Replace(Small, part, by);
        // If part were missing from Small, the text would be undamaged and the case would test
        // nothing.
        ASSERT_NE(text, Small) << part;
        const engine::LogCapture log;
        EXPECT_EQ(Serializer().Deserialize(text), nullptr) << by;
        EXPECT_GE(log.Count(engine::LogKind::Exception), 1) << by;
    }
}

TEST(LevelSerializer, WritesNothingWhenAConverterFails) {
    struct Failing : ILevelJsonConverter {
        void WriteJson(engine::JsonWriter&, const LevelInfo&) override { throw std::runtime_error("broken"); }
        void ReadJson(const Json&, LevelInfo&, int) override {}
    } failing;
    const engine::LogCapture log;
    // The serializer gets the address of failing, which is declared first and so outlives it.
    LevelSerializer serializer(engine::All<ILevelJsonConverter>{{&failing}});
    EXPECT_EQ(serializer.Serialize(MakeLevel("six").get()), "");
    EXPECT_TRUE(log.Has("broken"));
}

}  // namespace
}  // namespace model
