/*
 * Makes a wanted number of levels with several workers. Each worker draws a try and its seed under
 * the lock, makes and grades the level without it, and files the result under the number of the
 * try. Results are then judged strictly by that number, and the accepted levels are sorted by
 * their stats at the end.
 */
#include "tools/generator/LevelsBatch.h"

#include <stdexcept>

#include "engine/async/WorkerPool.h"
#include "tools/generator/grading/LevelsSorter.h"

namespace generator {
namespace {

// This many variations of one solution are tried before the next solution.
constexpr int VariationsCount = 300;

}  // namespace

LevelsBatch::LevelsBatch(const PuzzleGenerationSettings& recipe, std::uint32_t seed,
                         KnownSolutions& knownSolutions)
    : _knownSolutions(knownSolutions), _generator(recipe), _grader(recipe), _seeds(seed) {}

std::vector<GradedLevel> LevelsBatch::GenerateRange(int count, int threads) {
    _count = static_cast<std::size_t>(count);
    _accepted.clear();
    {
        // The pool must be gone, and its workers with it, before _accepted is read below without
        // the lock; hence the block.
        engine::WorkerPool pool(threads);
        for (int i = 0; i < threads; ++i) pool.Run([this] { Work(); });
    }
    // Work leaves its loop only when the count is reached, so fewer levels mean that the workers
    // ended in another way.
    if (_accepted.size() != _count) throw std::runtime_error("some levels could not be made");
    std::vector<IndexedStats> grades;
    for (const GradedLevel& made : _accepted) grades.push_back({static_cast<int>(grades.size()), made.stats});
    LevelsSorter::Sort(_accepted, std::move(grades));
    return std::move(_accepted);
}

void LevelsBatch::Work() {
    std::unique_lock lock(_guard);
    while (_accepted.size() < _count) {
        // Number and seed are drawn under one lock, so a try gets the same seed whichever thread
        // takes it.
        const int attempt = _nextAttempt++;
        const std::uint32_t seed = _seeds.NextUInt();
        lock.unlock();
        std::optional<GradedLevel> made = TryMake(attempt, seed);
        lock.lock();
        _finished.emplace(attempt, std::move(made));
        AcceptFinished();
    }
}

std::optional<GradedLevel> LevelsBatch::TryMake(int attempt, std::uint32_t seed) const {
    GeneratedSudoku level = _generator.Generate(seed);
    Grading best = _grader.Grade(level.problem);
    // Hard puzzles are rare and lie close together, so the search varies one puzzle step by step.
    XORShift128 random(seed);
    for (int i = 0; i < VariationsCount && !best.isMet; ++i) {
        Board problem = _generator.Vary(level, random);
        Grading grading = _grader.Grade(problem);
        // An equal closeness is good enough, so the search can move on among puzzles of the same
        // worth: from 13 it goes to 13 or 20 but not to 12.
        if (!grading.isMet && grading.closeness < best.closeness) continue;
        level.problem = std::move(problem);
        best = std::move(grading);
    }
    if (!best.isMet) return std::nullopt;
    return GradedLevel{attempt, std::move(level), std::move(best.stats)};
}

void LevelsBatch::AcceptFinished() {
    // Stops at the first gap. If tries 0 and 2 are finished and 1 is not, only 0 is judged; 2
    // waits in the map until 1 is filed.
    for (auto next = _finished.begin(); next != _finished.end() && next->first == _nextAccepted;
         next = _finished.erase(next), ++_nextAccepted) {
        // Surplus tries are dropped before Add, so their solutions do not count as known.
        if (_accepted.size() == _count || !next->second) continue;
        if (_knownSolutions.Add(next->second->level.solution)) _accepted.push_back(std::move(*next->second));
    }
}

}  // namespace generator
