#include <bit>
#include <fmt/format.h>

#include "tools/generator/solver/SolutionLogger.h"
#include "tools/generator/solver/Tally.h"
#include "tools/generator/solver/Techniques.h"

namespace generator {
namespace {

// The rows or columns of a grid as base lines for one value, with the other kind crossing them. Only lines
// count in which the value is noted in exactly two cells.
class BaseLines {
public:
    BaseLines(Notes& notes, UnitKind kind) : _notes(notes), _isRows(kind == UnitKind::Row) {
        for (const Unit& line : notes.Grid().UnitsOf(kind)) {
            _twice[line.index] = Tally<3>(notes, line).Exactly(2) & notes.Grid().PossibleValues(line);
            _tally.Add(_twice[line.index]);
        }
    }

    // Returns the values that have at least `count` such base lines.
    Mask Candidates(int count) const { return _tally.AtLeast(count); }
    // Chooses the value that the other operations work on.
    void Choose(Mask value) {
        _value = value;
        _lines.clear();
        for (int line = 0; line < _notes.Grid().Size(); ++line) {
            if (!(_twice[line] & value)) continue;
            Line& added = _lines.emplace_back(line);
            for (int position = 0, found = 0; found < 2; ++position) {
                if (_notes[CellAt(line, position)] & value) added.positions[found++] = position;
            }
        }
    }

    struct Line {
        int number;
        int positions[2] = {};
    };
    const std::vector<Line>& Lines() const { return _lines; }

    // Clears the value from the crossing line, except for where two base lines meet it.
    bool MaskCrossing(int position, const Line& a, const Line& b) const {
        bool changed = false;
        for (int line = 0; line < _notes.Grid().Size(); ++line) {
            if (line == a.number || line == b.number) continue;
            changed |= _notes.Remove(CellAt(line, position), _value);
        }
        return changed;
    }

    template <class... More>
    void Log(const Technique& technique, const Line& a, const More&... more) const {
        if (!_notes.Logger()) return;
        std::string cells = CellsOf(a);
        ((cells += " " + CellsOf(more)), ...);
        _notes.Logger()->Log(fmt::format("{}/{} ({}): {} => {}", technique.Name(),
                                         _isRows ? "ColumnEnumerator" : "RowEnumerator",
                                         NameOf(technique.Level()), cells, std::countr_zero(_value) + 1));
    }

private:
    int CellAt(int line, int position) const {
        const GridLayout& shape = _notes.Grid().Shape();
        return _isRows ? shape.GridToFlatIndex(position, line) : shape.GridToFlatIndex(line, position);
    }
    std::string CellsOf(const Line& line) const {
        return fmt::format("{}-{}", CellAt(line.number, line.positions[0]),
                           CellAt(line.number, line.positions[1]));
    }

    Notes& _notes;
    bool _isRows;
    Mask _twice[16] = {};  // by line, the values that it holds in two cells
    Tally<3> _tally;
    Mask _value = 0;
    std::vector<Line> _lines;
};

using Line = BaseLines::Line;

int CountMatches(const Line& a, const Line& b) {
    return (a.positions[0] == b.positions[0]) + (a.positions[1] == b.positions[1]);
}

class XWingFamily : public Technique {
public:
    int Apply(Notes& notes) const final {
        BaseLines rows(notes, UnitKind::Row);
        BaseLines columns(notes, UnitKind::Column);
        Mask rest = rows.Candidates(_count) | columns.Candidates(_count);
        for (; rest != 0; rest &= rest - 1) {
            for (BaseLines* lines : {&rows, &columns}) {
                if (!(lines->Candidates(_count) & Lowest(rest))) continue;
                lines->Choose(Lowest(rest));
                if (MaskUnits(*lines)) return 1;
            }
        }
        return 0;
    }

protected:
    constexpr XWingFamily(std::string_view name, int count)
        : Technique(name, TechniqueLevel::Expert), _count(count) {}
    virtual bool MaskUnits(const BaseLines& lines) const = 0;

private:
    int _count;
};

// If two lines hold a value in the same two places, it is removed from the rest of the lines that cross
// there.
class XWingTechnique final : public XWingFamily {
public:
    constexpr XWingTechnique() : XWingFamily("XWing", 2) {}

protected:
    bool MaskUnits(const BaseLines& lines) const override {
        bool changed = false;
        for (auto a = lines.Lines().begin(); a != lines.Lines().end(); ++a) {
            for (auto b = a + 1; b != lines.Lines().end(); ++b) {
                if (CountMatches(*a, *b) != 2) continue;
                const bool first = lines.MaskCrossing(a->positions[0], *a, *b);
                const bool second = lines.MaskCrossing(a->positions[1], *a, *b);
                if (!first && !second) continue;
                lines.Log(*this, *a, *b);
                changed = true;
            }
        }
        return changed;
    }
};

// Three lines hold a value in three places, two in each. Only those whose first two lines agree in one of
// their ends are found, and only the crossing lines of the first one are cleared.
class SwordfishTechnique final : public XWingFamily {
public:
    constexpr SwordfishTechnique() : XWingFamily("Swordfish", 3) {}

protected:
    bool MaskUnits(const BaseLines& lines) const override {
        bool changed = false;
        for (auto a = lines.Lines().begin(); a != lines.Lines().end(); ++a) {
            for (auto b = a + 1; b != lines.Lines().end(); ++b) {
                if (CountMatches(*a, *b) != 1) continue;
                for (auto c = b + 1; c != lines.Lines().end(); ++c) {
                    if (!MatchesConstraints(*a, *b, *c) || !MaskEntries(lines, *a, *b, *c)) continue;
                    lines.Log(*this, *a, *b, *c);
                    changed = true;
                }
            }
        }
        return changed;
    }

private:
    static bool MatchesConstraints(const Line& a, const Line& b, const Line& c) {
        return HasMatch(a.positions[0], b, c) && HasMatch(b.positions[0], a, c) &&
               HasMatch(a.positions[1], b, c) && HasMatch(b.positions[1], a, c);
    }
    // Returns whether another line has a cell at the position, but not both in the same end.
    static bool HasMatch(int position, const Line& p, const Line& q) {
        bool matches = false;
        for (int k = 0; k < 2; ++k) {
            const bool inP = p.positions[k] == position;
            const bool inQ = q.positions[k] == position;
            if (inP && inQ) return false;
            matches |= inP || inQ;
        }
        return matches;
    }
    static bool MaskEntries(const BaseLines& lines, const Line& a, const Line& b, const Line& c) {
        bool changed = false;
        for (const int position : a.positions) {
            for (int k = 0; k < 2; ++k) {
                if (b.positions[k] == position) changed |= lines.MaskCrossing(position, a, b);
                if (c.positions[k] == position) changed |= lines.MaskCrossing(position, a, c);
            }
        }
        return changed;
    }
};

constexpr XWingTechnique xWing;
constexpr SwordfishTechnique swordfish;

}  // namespace

constinit const Technique& XWing = xWing;
constinit const Technique& Swordfish = swordfish;

}  // namespace generator
