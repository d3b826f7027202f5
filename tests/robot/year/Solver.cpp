/*
 * Plays a puzzle as a queue of steps that is drawn at random when the puzzle begins. See compares
 * each look with the puzzle in play and begins or ends it; Move then takes one step from the
 * queue, and once that is empty, fills the last cells. A classic puzzle that is left waits with
 * its remaining steps until Move takes it up again. The aids that have a price go through Pay,
 * which holds the button against the diary.
 */
#include "robot/year/Solver.h"

#include <array>
#include <fmt/format.h>
#include <numeric>
#include <utility>

#include "engine/base/DateTimeExtensions.h"
#include "robot/EventScreens.h"
#include "robot/year/PriceList.h"

namespace robot::year {

namespace {

// The level's clock counts at most this many seconds for one frame.
constexpr double LongestFrame = 1.0 / 3;
constexpr int EntriesOfABattle = 60;

// The mode goes before the difficulty, so a samurai board takes 25 minutes however hard it is. A
// board with neither in the table throws.
double UsualMinutes(const Sight::Board& board) {
    const std::map<std::string, double> minutes = {{"Easy", 4},    {"Medium", 7},       {"Hard", 10},
                                                   {"Expert", 14}, {"Master", 18},      {"6x6", 2},
                                                   {"16x16", 20},  {"top_hardest", 18}, {"samurai", 25}};
    return minutes.at(minutes.contains(board.mode) ? board.mode : board.difficulty);
}

}  // namespace

// With weights 2 and 1, a draw of 0 or 1 gives index 0, and 2 gives index 1. The drawn number has
// to be below the sum, or the loop would run past the list.
int Solver::Draw(std::initializer_list<int> weights) {
    int drawn = _random.Range(0, std::accumulate(weights.begin(), weights.end(), 0));
    int index = 0;
    while ((drawn -= weights.begin()[index]) >= 0) ++index;
    return index;
}

void Solver::See(const Sight& sight) {
    _isOffline = sight.isOffline;
    // A rival may end the battle while the player thinks.
    if (_puzzle && _puzzle->board.mode == "battle" && sight.screen == "FinalScreen" &&
        _robot.Shows("verdict"))
        End(_robot.Text("verdict") == "You won", sight.now);
    if (!sight.board) return;
    const Sight::Board& board = *sight.board;
    // Another id means that the player has moved on, so the old puzzle is dropped without a
    // result.
    if (_puzzle && _puzzle->board.id != board.id) _puzzle.reset();
    // The left puzzle is not begun again here, since Move continues it and it would be counted
    // twice.
    if (!_puzzle && !board.isWon && !(_left && _left->board.id == board.id)) Begin(board);
    if (_puzzle && board.mode != "battle" && board.isWon == true) End(true, sight.now);
}

void Solver::Begin(const Sight::Board& board) {
    _puzzle = {.board = board};
    _diary.Count("puzzles begun");
    if (board.mode == "classic") {
        _diary.Count("begun: " + board.difficulty);
        // A new classic puzzle takes the place of the left one, which then counts as part of the
        // history.
        if (std::exchange(_left, std::nullopt)) _diary.Count("puzzles in the history");
    }
    Plan(*_puzzle);
    // One time in ten he leaves after his first thought. The position exists because a plan has at
    // least a thought, a deed and the filling.
    if (board.mode == "classic" && _diary.CountOf("wins") > 3 && Draw({9, 1}) == 1)
        _puzzle->steps.insert(_puzzle->steps.begin() + 1, Step::Leave);
}

// Also runs when a puzzle is begun again after a defeat. The gifted hint is then renewed, while
// the mistakes, the story and the gifted all-notes carry over.
void Solver::Plan(Puzzle& puzzle) {
    const bool isBattle = puzzle.board.mode == "battle";
    puzzle.hasGiftedHint = true;
    puzzle.hasHintForThePoor = _diary.Stock(Hints) == 0;
    // A rival answers each entry, so a battle is played digit by digit.
    std::vector<Step> deeds(isBattle && !_isHurried ? EntriesOfABattle : 1, Step::Right);
    // The index drawn is the number of mistakes: none in 45 of 100 cases, six in 3 of 100. The
    // hints below work the same way.
    if (!isBattle || !_isHurried) deeds.insert(deeds.end(), Draw({45, 24, 13, 6, 5, 4, 3}), Step::Wrong);
    if (!isBattle) deeds.insert(deeds.end(), Draw({50, 25, 17, 8}), Step::Hint);
    if (!isBattle && Draw({2, 1}) == 1) deeds.push_back(Step::AllNotes);
    _random.Shuffle(deeds);

    puzzle.steps.clear();
    for (const Step deed : deeds) puzzle.steps.insert(puzzle.steps.end(), {Step::Think, deed});
    puzzle.steps.push_back(Step::Fill);
    const double seconds = _isHurried ? 0 : 60 * UsualMinutes(puzzle.board) * _random.Range(0.7F, 1.4F);
    // A Medium puzzle at a factor of 1 takes 420 seconds, so four deeds get a thought of 105
    // seconds each.
    puzzle.secondsOfAThought = seconds / static_cast<double>(deeds.size());
}

void Solver::End(bool isWon, engine::DateTime now) {
    const Puzzle puzzle = *std::exchange(_puzzle, std::nullopt);
    _diary.Write(fmt::format("{} {} {} with {} mistakes{}", now.ToText("HH:mm"), isWon ? "wins" : "loses",
                             puzzle.board.id, puzzle.mistakes, puzzle.story));
    // Only a battle can end here as lost. Other defeats go through AnswerDefeat.
    isWon ? CountWin(puzzle, now) : _diary.Count("battles lost");
}

void Solver::CountWin(const Puzzle& puzzle, engine::DateTime now) {
    const std::string& mode = puzzle.board.mode;
    _diary.Count("wins");
    _diary.Count("wins: " + (mode == "classic" || mode == "history" ? puzzle.board.difficulty : mode));
    if (puzzle.mistakes == 0) _diary.Count("wins without a mistake");
    if (mode == "history") _diary.Count("puzzles in the history", -1);
    if (now.Hour() >= 6 && now.Hour() <= 9) _diary.Count("wins in the morning");
    if (now.Hour() >= 20) _diary.Count("wins at night");
    _diary.Count("points", PointsOf(puzzle.board));
    _diary.Count(fmt::format("points of {}", now.Year()), PointsOf(puzzle.board));
    _diary.pointsByDay[engine::ToGlobalDay(now)] += PointsOf(puzzle.board);
    _diary.streakDays.insert(engine::ToGlobalDay(now));
}

// Needs a sight with a board.
void Solver::Move(const Sight& sight) {
    if (!_puzzle && _left && !sight.board->isWon) {
        _puzzle = std::exchange(_left, std::nullopt);
        _diary.Count("puzzles continued");
    }
    if (!_puzzle || sight.board->isWon) return void(_robot.Do("step 2 0.25"));
    if (_puzzle->steps.empty()) return Finish(*sight.board);
    // The step is taken off the queue first, because Leave empties _puzzle and there would be no
    // queue to pop from.
    const Step step = _puzzle->steps.front();
    _puzzle->steps.pop_front();
    Take(step);
}

void Solver::Take(Step step) {
    switch (step) {
        case Step::Think:
            // A thought is cut into frames that the clock counts in full: 105 seconds make 316
            // frames. A hurried player still gets one.
            _robot.Do(
                fmt::format("step {:.0f} {}", 1 + _puzzle->secondsOfAThought / LongestFrame, LongestFrame));
            break;
        case Step::Right:
            _player.EnterRight();
            break;
        case Step::Wrong:
            if (_player.EnterWrong()) ++_puzzle->mistakes;
            break;
        case Step::Hint:
            TakeHint();
            break;
        case Step::AllNotes:
            TakeAllNotes();
            break;
        case Step::Leave:
            _diary.Write("leaves " + _puzzle->board.id);
            // The puzzle is moved with the rest of its steps, so he later goes on where he
            // stopped. Only classic plans contain this step.
            _left = std::exchange(_puzzle, std::nullopt);
            _robot.Tap("navigation/back");
            break;
        case Step::Fill:
            _player.SolveAllButOne();
            break;
    }
}

// Each grid of the board has one open cell left. Further grids cost him all-notes of his own.
void Solver::Finish(const Sight::Board& board) {
    // This grid is full, so he goes to the map to choose another.
    if (!board.hasOpenCellInGrid) return _robot.Tap("map_button");
    if (board.mode == "samurai" && Draw({2, 1}) == 1) return TakeAllNotes();
    _player.EnterRight();
}

void Solver::PickGrid() {
    constexpr std::array Middles = {"152,312", "488,312", "320,480", "152,648", "488,648"};
    // Each call taps the next point and the sixth starts over, so repeated calls get round to all
    // five.
    _robot.Do(fmt::format("tap {}", Middles.at(_gridsPicked++ % Middles.size())));
}

void Solver::TakeHint() {
    const bool isGift = std::exchange(_puzzle->hasGiftedHint, false);
    // The gift goes first, then the hint for the poor, which is tapped without Pay and so leaves
    // no count in the diary. Further hints come from his stock or cost a video.
    if (!isGift && std::exchange(_puzzle->hasHintForThePoor, false)) {
        _puzzle->story += ", hints for having none";
        _robot.Tap("tools/hint");
    } else {
        Pay(Hints, isGift, "hint/video", "tools/hint");
    }
}

void Solver::TakeAllNotes() {
    // Without either mark there is nothing to take, and returning here keeps the gift from being
    // used up.
    if (!_robot.Shows("all_notes/badge") && !_robot.Shows("all_notes/video")) return;
    Pay(AllNotes, std::exchange(_puzzle->hasGiftedAllNotes, false), "all_notes/video", "tools/all_notes");
}

void Solver::FollowPointerToAllNotes() {
    Pay(AllNotes, std::exchange(_puzzle->hasGiftedAllNotes, false), "all_notes/video", "lifted/all_notes");
}

bool Solver::TakeLife() {
    return Pay(Lives, _robot.Shows("one_more_life/perk"), "one_more_life/rewarded", "one_more_life");
}

// The player's diary says what an aid costs, and the button has to agree with it.
bool Solver::Pay(const std::string& item, bool isGift, const std::string& videoMark,
                 const std::string& button) {
    const bool needsVideo = !isGift && _diary.Stock(item) == 0;
    if (needsVideo && _isOffline) return false;
    // A mismatch is only noted. He goes on as the diary expects.
    if (_robot.Shows(videoMark) != needsVideo)
        _diary.Complain(fmt::format("the button for {} {} a video", item, needsVideo ? "lacks" : "asks for"));
    if (!needsVideo) {
        _robot.Tap(button);
    } else if (!TapForVideo(_robot, button)) {
        return false;
    }
    const char* way = isGift ? " as a gift" : needsVideo ? " for a video" : " spent";
    // Counted only once the aid is paid for, under names such as "hints as a gift" or "lives
    // spent".
    _diary.Count(item + way);
    _puzzle->story += ", " + item + way;
    return true;
}

void Solver::AnswerDefeat() {
    const bool isWarned = _robot.Shows("defeat_warning");
    // Three times in four he wants another life. If that needs a video and none comes, he goes on
    // to the other ways out.
    if (!isWarned && Draw({1, 3}) == 1 && TakeLife()) return;
    if (!isWarned && _robot.Shows("Give up")) return _robot.Tap("Give up");
    _diary.Count("defeats");
    // Two of three classic defeats end in giving up. In other modes he always begins again.
    if (_puzzle->board.mode == "classic" && Draw({1, 2}) == 1) {
        _diary.Write("gives up " + _puzzle->board.id + _puzzle->story);
        _diary.Count("puzzles in the history");
        _puzzle.reset();
        return _robot.Tap("ways_out/left");
    }
    _puzzle->story += ", begun again";
    _diary.Count("puzzles begun");
    Plan(*_puzzle);
    _robot.Tap("ways_out/right");
}

}  // namespace robot::year
