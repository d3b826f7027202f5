/*
 * Turns puzzle text in JSON into a LevelDefinition and back. Reading gathers the problems in one
 * Family and the solutions in another, and Join then links the grids that overlap and checks their
 * numbers. Bad input throws on the way, and OrNone logs the exception and turns it into null, so
 * callers of the reading functions must test for null. Writing has no such guard, and its
 * exceptions reach the caller.
 */
#include "model/LevelFactory.h"

#include <algorithm>
#include <fmt/format.h>
#include <optional>

#include "engine/base/Log.h"
#include "engine/base/Numbers.h"
#include "engine/data/json/JsonExtensions.h"
#include "model/LevelDefinition.h"
#include "model/LevelInfo.h"
#include "model/constraints/ExtraGridConstraint.h"
#include "model/constraints/PatternConstraint.h"
#include "model/saving/SaveHelper.h"

namespace model::LevelFactory {
namespace {

using namespace engine;

// This limit is far beyond any board, and small enough to rule out overflows.
constexpr int MaxOffset = 1000;

// Reads the form "3x2". Returns nothing for a member that is absent or empty.
std::optional<Point> ReadPoint(const Json& json, std::string_view name) {
    const std::string text = json.Get<std::string>(name);
    if (text.empty()) return std::nullopt;
    const std::size_t x = text.find('x');
    if (x != std::string::npos) {
        const std::optional<int> first = ParseInt(std::string_view(text).substr(0, x));
        const std::optional<int> second = ParseInt(std::string_view(text).substr(x + 1));
        // A part that is no number fails here as well. Both limits are allowed, so even the
        // product of two sizes is at most 1000000 and fits an int.
        const auto isNear = [](std::optional<int> n) { return n && *n >= -MaxOffset && *n <= MaxOffset; };
        if (isNear(first) && isNear(second)) return Point{*first, *second};
    }
    throw JsonError(fmt::format("the {} '{}' is no pair of numbers", name, text));
}

std::unique_ptr<SudokuGrid> ReadGrid(const Json& json, std::string_view name) {
    const Json& text = json[name];
    if (text.IsNull()) throw JsonError(fmt::format("the {} is missing", name));
    const std::optional<Point> quadSize = ReadPoint(json, "quadSize");
    // Without a box size the grid is built from the text alone.
    if (!quadSize) return std::make_unique<SudokuGrid>(text.As<std::string>());
    auto grid = std::make_unique<SudokuGrid>(text.As<std::string>(), *quadSize);
    // Boxes of 3x2 hold six cells, so they need a grid of size 6.
    if (quadSize->x * quadSize->y != grid->Size()) throw JsonError("the boxes do not fill their grid");
    return grid;
}

// The grids of one side of a definition, the problems or the solutions, in the order of the text.
class Family {
public:
    void Add(std::unique_ptr<SudokuGrid> grid, int index, Point offset) {
        // The plain pointer is noted before the grid is moved away. It stays valid, because moving
        // a unique_ptr leaves the grid itself in place.
        _members.push_back({grid.get(), index, offset});
        if (_first) {
            // The first grid owns all later ones, so handing it out in Join hands out the whole
            // family.
            _first->Keep(std::move(grid));
        } else {
            _first = std::move(grid);
        }
    }

    // Links all grids that overlap, both ways, and puts them in the order of their numbers.
    std::unique_ptr<SudokuGrid> Join() {
        // Each pair comes up in both orders, so each of two overlapping grids gets its own
        // constraint. With offsets 0x0 and 6x6, the first sees the other at 6x6 and the second
        // sees it at -6x-6.
        for (const SudokuGridData& parent : _members) {
            for (const SudokuGridData& child : _members) {
                if (&parent != &child && Overlap(parent, child)) Link(parent, child);
            }
        }
        // The text may list the extra grids in any order, but their numbers must be 1, 2, 3 and so
        // on. The numbers 0, 2 fail at place 1, and 0, 1, 1 fail at place 2. An extra grid that
        // claims 0 fails too, as the main grid has that number.
        std::ranges::sort(_members, {}, &SudokuGridData::index);
        for (int i = 0; i < static_cast<int>(_members.size()); ++i) {
            if (_members[i].index != i) throw JsonError("the extra grids are not numbered from 1 on");
        }
        // This empties the family, so Join can be called only once.
        _first->SetAllGrids(std::move(_members));
        return std::move(_first);
    }

private:
    static bool Overlap(const SudokuGridData& a, const SudokuGridData& b) {
        // One common cell is enough, so the walk is asked for its first step only.
        return GridsIntersection(a.offset, a.grid->Size(), b.offset, b.grid->Size())
            .GetEnumerator()
            .MoveNext();
    }
    static void Link(const SudokuGridData& parent, const SudokuGridData& child) {
        parent.grid->AddConstraint(
            std::make_unique<ExtraGridConstraint>(*parent.grid, *child.grid, child.offset - parent.offset));
    }

    std::unique_ptr<SudokuGrid> _first;
    std::vector<SudokuGridData> _members;
};

std::shared_ptr<LevelDefinition> ReadDefinition(const Json& root) {
    Family problems;
    Family solutions;
    const auto add = [&](const Json& json, int index, Point offset) {
        std::unique_ptr<SudokuGrid> problem = ReadGrid(json, "problem");
        // Only the problem carries the pattern, which is why WriteGrid looks for it there.
        AddPatternConstraint(*problem, json.Get<std::string>("pattern"));
        problems.Add(std::move(problem), index, offset);
        // Both sides get the same number and offset, so after sorting, a problem and its solution
        // stand at the same place in their lists.
        solutions.Add(ReadGrid(json, "solution"), index, offset);
    };
    // The main grid has to come first, because the first grid added becomes the owner that Join
    // returns.
    add(root, 0, {});
    // A missing member, or one that is no array, means a puzzle of a single grid.
    if (const Json* extraGrids = root.Find("extra_grids"); extraGrids && extraGrids->IsArray()) {
        for (const Json& extra : extraGrids->Items()) {
            const std::optional<Point> offset = ReadPoint(extra, "offset");
            if (!offset) throw JsonError("an extra grid has no offset");
            add(extra, extra["index"].As<int>(), *offset);
        }
    }
    return std::make_shared<LevelDefinition>(problems.Join(), solutions.Join());
}

template <class Read>
auto OrNone(const Read& read) -> decltype(read()) {
    try {
        return read();
    } catch (...) {
        // This catches every exception, not just JsonError, so one bad puzzle cannot stop the
        // caller.
        LogException(std::current_exception(), "this is no puzzle");
        return nullptr;
    }
}

void WriteGrid(JsonWriter& writer, const SudokuGrid& problem, const SudokuGrid& solution) {
    const Point quadSize = problem.QuadSize();
    // Square boxes are left out, and ReadGrid then takes the path without a box size.
    if (quadSize.x != quadSize.y) {
        WriteProperty(writer, "quadSize", fmt::format("{}x{}", quadSize.x, quadSize.y));
    }
    if (const auto* pattern = problem.GetConstraint<PatternConstraint>()) {
        WriteProperty(writer, "pattern", pattern->Name());
    }
    WriteProperty(writer, "problem", SaveHelper::ToValuesString(problem));
    WriteProperty(writer, "solution", SaveHelper::ToValuesString(solution));
}

}  // namespace

std::shared_ptr<LevelInfo> FromJson(std::string_view text, int index, ComplexityType complexityType) {
    std::shared_ptr<LevelDefinition> definition = DefinitionFromJson(text);
    if (!definition) return nullptr;
    // The constructor of LevelInfo is guarded as well, so a definition that it rejects by throwing
    // also gives null.
    return OrNone([&] { return std::make_shared<LevelInfo>(std::move(definition), index, complexityType); });
}

std::shared_ptr<LevelDefinition> DefinitionFromJson(std::string_view text) {
    return OrNone([&] { return ReadDefinition(Json::Parse(text)); });
}

std::shared_ptr<LevelDefinition> DefinitionFromParsedJson(const Json& root) {
    return OrNone([&] { return ReadDefinition(root); });
}

std::string DefinitionToJson(const LevelDefinition& definition) {
    return DefinitionToJson(definition.Problem(), definition.Solution());
}

std::string DefinitionToJson(const SudokuGrid& problem, const SudokuGrid& solution) {
    JsonTextWriter writer;
    JsonObjectScope root = WriteObject(writer);
    WriteGrid(writer, problem, solution);
    if (problem.AllGrids().size() > 1) {
        const JsonObjectScope extraGrids = WriteArray(writer, "extra_grids");
        // Grid 0 is already written into the root object.
        for (std::size_t i = 1; i < problem.AllGrids().size(); ++i) {
            const SudokuGridData& extra = problem.AllGrids()[i];
            const JsonObjectScope scope = WriteObject(writer);
            WriteProperty(writer, "index", extra.index);
            WriteProperty(writer, "offset", fmt::format("{}x{}", extra.offset.x, extra.offset.y));
            // The solution must have as many grids as the problem, or at throws.
            WriteGrid(writer, *extra.grid, *solution.AllGrids().at(i).grid);
        }
    }
    // The root object has to be closed before the text is taken. Left to its destructor, it would
    // close only after the return value was made.
    root.Dispose();
    return writer.TakeText();
}

}  // namespace model::LevelFactory
