// Plays a level by typed commands: build/play/model-shell tests/model/levels/two.json
#include <algorithm>
#include <fmt/format.h>
#include <functional>
#include <iostream>
#include <map>
#include <sstream>

#include "engine/data/Files.h"
#include "model/BitOperations.h"
#include "model/LevelDefinition.h"
#include "model/LevelFactory.h"
#include "model/LevelLivesComponent.h"
#include "model/LevelProgressCalculator.h"
#include "model/saving/HistoryLevelConverter.h"
#include "model/saving/LegacyLevelConverter.h"
#include "model/saving/LevelSerializer.h"
#include "model/saving/LevelStateConverter.h"
#include "model/saving/SaveHelper.h"

namespace model {
namespace {

constexpr const char* Help = R"(Rows, columns and grids count from 1; values are 1 to 9, then A, B …
    print                 the board; "!" marks wrong values
    grid 2                work in another grid
    set 3 4 7             enter a value        note 3 4 7    switch a note
    erase 3 4             empty a cell         notes 3 4     show its notes
    hint 3 4              the right value      undo          take back a step
    restart               from the start       definition    the puzzle as it was read
    save FILE, load FILE  the level in play    new FILE      a puzzle
    quit
)";

// Each line goes through Obey, which finds the command and leaves the rest of the line in _words.
// The command then takes its arguments from there with Next, one by one. Whatever is wrong is
// thrown as an exception, whose text Run prints before it asks for the next line.
class Shell {
public:
    void Run(std::istream& input) {
        std::string line;
        // The prompt is flushed before the read, or it could appear late. The loop ends at "quit"
        // or at the end of the input.
        while (std::cout << "> " << std::flush, std::getline(input, line) && line != "quit") {
            try {
                Obey(line);
            } catch (const std::exception& error) {
                std::cout << error.what() << '\n';
            }
        }
    }

    void Obey(const std::string& line) {
        // A new stream also drops the words and the error state that the last command left behind.
        _words = std::istringstream(line);
        std::string command;
        if (!(_words >> command)) return;
        const auto found = _commands.find(command);
        if (found == _commands.end()) throw std::invalid_argument(Help);
        // The other commands use _level without a check, so this line keeps them from a null
        // level.
        if (!_level && command != "new" && command != "load")
            throw std::invalid_argument("no level: new FILE");
        found->second();
    }

private:
    template <class T>
    T Next() {
        T word{};
        // For a char this takes one character, so "12" is read as 1. A missing or unreadable word
        // shows the help.
        if (!(_words >> word)) throw std::invalid_argument(Help);
        return word;
    }

    LevelCell& NextCell() {
        PerGridData& grid = _level->ActiveGridData();
        // Row and column are read in separate statements because the order of function arguments
        // is not fixed in C++.
        const int row = Next<int>();
        const int column = Next<int>();
        if (std::min(row, column) < 1 || std::max(row, column) > grid.Size()) {
            throw std::out_of_range("the grid has no such cell");
        }
        // Row 3, column 4 of a 9 x 9 grid is (3 - 1) * 9 + 4 - 1 = cell 21.
        return grid[(row - 1) * grid.Size() + column - 1];
    }
    int NextValue() { return _level->ActiveGridData().Grid().Checked(SaveHelper::CharToBits(Next<char>())); }

    // The cell about to be changed.
    LevelCell& NextOpenCell() {
        LevelCell& cell = NextCell();
        if (cell.SymbolInfo().IsRightSolution()) throw std::invalid_argument("this cell is right already");
        // The step is recorded before the caller changes the cell, since undo needs the old
        // contents.
        _level->history.AddGroup(HistoryGroup::FromCell(cell));
        return cell;
    }

    void Take(std::shared_ptr<LevelInfo> level) {
        // The check comes before the assignment, so a failed "new" or "load" leaves the level in
        // play as it was.
        if (!level || !level->IsValid()) throw std::invalid_argument("this is no level");
        _level = std::move(level);
        Print();
    }

    std::string ReadNextFile() {
        const auto path = Next<std::string>();
        const auto text = engine::ReadText(path);
        if (!text) throw std::invalid_argument("no file " + path);
        return *text;
    }

    void New() {
        std::shared_ptr<LevelInfo> level = LevelFactory::FromJson(ReadNextFile(), 0, ComplexityType::Easy);
        // A puzzle text brings no lives, so they are set here. A null level passes on to Take,
        // which reports it.
        if (level) SetLives(*level, 3);
        Take(std::move(level));
    }

    void Set() {
        LevelCell& cell = NextOpenCell();
        _level->SetValue(cell, NextValue());
        // Whether the cell is wrong is known once the value is in, so the mistake is counted after
        // SetValue.
        if (cell.SymbolInfo().IsWrongSolution()) _level->Mistake();
        Print();
    }

    void Print() const {
        // The order of the keys is the order of printing. Cells that two grids share fall on one
        // key, so they are printed once.
        std::map<std::pair<int, int>, std::string> board;  // by row and column
        for (const PerGridData& grid : _level->AllGrids()) {
            for (const LevelCell& cell : grid.Cells()) {
                const SymbolInfo& info = cell.SymbolInfo();
                std::string text = info.IsEmpty() ? "." : SaveHelper::BitsToString(info.currentSolution);
                if (info.IsFull() && info.IsWrongSolution()) text += '!';
                board[{grid.Offset().y + cell.Position().y, grid.Offset().x + cell.Position().x}] = text;
            }
        }
        const Point quadSize = _level->AllGrids().at(0).QuadSize();
        // The first row can be below zero when a grid lies above the origin, so counting starts at
        // the first key.
        int row = board.begin()->first.first;
        int column = 0;
        for (const auto& [place, text] : board) {
            // Goes down to the row of this cell and back to column 0. With boxes 3 high, stepping
            // from row 2 to row 3 adds a blank line.
            for (; row < place.first; column = 0) std::cout << (++row % quadSize.y == 0 ? "\n\n" : "\n");
            // Fills places that belong to no grid. A place is 2 wide, or 3 at the start of a box,
            // just like a printed cell, so the columns stay in line.
            for (; column < place.second; ++column) std::cout << (column % quadSize.x == 0 ? "   " : "  ");
            std::cout << (column++ % quadSize.x == 0 ? " " : "") << fmt::format("{:2}", text);
        }
        PrintState();
    }

    void PrintState() const {
        const LevelLivesComponent* lives = HasLives(*_level);
        std::cout << fmt::format("\n\n{} cells left, {} mistakes, {} lives, {} steps to undo\n",
                                 LevelProgressCalculator::RemainingCells(*_level), _level->mistakesCount,
                                 lives ? std::to_string(lives->LivesLeft()) : "endless",
                                 _level->history.Items().size());
        for (const PerGridData& grid : _level->AllGrids()) {
            if (grid.IsSolved()) std::cout << "Grid " << grid.Index() + 1 << " is complete.\n";
        }
        if (_level->IsSolved()) std::cout << "Solved!\n";
    }

    std::shared_ptr<LevelInfo> _level;
    LevelStateConverter _state;
    LegacyLevelConverter _counters;
    HistoryLevelConverter _history;
    // The converters are declared above because the serializer gets their addresses.
    LevelSerializer _serializer{engine::All<ILevelJsonConverter>{{&_state, &_counters, &_history}}};
    std::istringstream _words;

    // The functions hold this, so a copy of the shell would still act on the first one.
    const std::map<std::string, std::function<void()>> _commands = {
        {"print", [this] { Print(); }},
        {"new", [this] { New(); }},
        {"load", [this] { Take(_serializer.Deserialize(ReadNextFile())); }},
        {"save", [this] { engine::WriteFile(Next<std::string>(), _serializer.Serialize(_level.get())); }},
        {"definition",
         [this] { std::cout << LevelFactory::DefinitionToJson(*_level->Definition()) << '\n'; }},
        {"grid",
         [this] {
             const int number = Next<int>();
             // This throws for a number out of range, 0 included, before the active grid is
             // changed.
             _level->AllGrids().at(number - 1);
             _level->activeGridIndex = number - 1;
         }},
        {"set", [this] { Set(); }},
        {"note",
         [this] {
             // The cell is fetched first because its row and column stand before the value in the
             // line.
             LevelCell& cell = NextOpenCell();
             cell.ToggleNote(NextValue());
         }},
        {"notes",
         [this] { std::cout << SaveHelper::BitsToValuesString(NextCell().SymbolInfo().NoteSet()) << '\n'; }},
        {"erase",
         [this] {
             NextOpenCell().Erase();
             Print();
         }},
        {"hint",
         [this] {
             // Unlike set, note and erase, this takes a cell without recording a step here.
             _level->ApplyHint(NextCell());
             Print();
         }},
        {"undo",
         [this] {
             _level->Undo();
             Print();
         }},
        {"restart",
         [this] {
             _level->Restart();
             Print();
         }},
    };
};

}  // namespace
}  // namespace model

int main(int count, char** arguments) {
    model::Shell shell;
    // Works like a typed line, so the board is on screen before the first prompt.
    if (count > 1) shell.Obey(std::string("new ") + arguments[1]);
    shell.Run(std::cin);
}
