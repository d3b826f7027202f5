/*
 * Keeps the win times of each difficulty twice, as stored text and as a parsed list in memory. The
 * list is filled from the text on first use, and a new time passes through SetValues, which
 * replaces both. The static functions parse, extend and shorten a bare text or list without
 * touching either copy.
 */
#include "data/statistics/LevelTimesArray.h"

#include <numeric>
#include <ranges>

#include "core/utils/ListExtensions.h"
#include "data/storage/StoredCounts.h"
#include "engine/base/Numbers.h"

namespace statistics {
namespace {

constexpr std::size_t OptimizationThreshold = 100;
constexpr std::size_t OptimizationAmount = 50;

}  // namespace

const LevelTimesArray::Times& LevelTimesArray::GetValues(model::ComplexityType difficulty) {
    const auto known = _times.find(difficulty);
    return known != _times.end() ? known->second
                                 : _times.emplace(difficulty, ToList(_texts.Get(difficulty))).first->second;
}

void LevelTimesArray::SetValues(model::ComplexityType difficulty, Times times) {
    // The text is made first, because the next line moves the times away.
    _texts.Set(difficulty, ToString(times));
    _times.insert_or_assign(difficulty, std::move(times));
}

void LevelTimesArray::Add(model::ComplexityType difficulty, std::int64_t time) {
    // A copy is extended, since the reference leads into the cached list, which must not change
    // before the stored text does.
    Times times = GetValues(difficulty);
    times.push_back(time);
    Optimize(times);
    SetValues(difficulty, std::move(times));
}

LevelTimesArray::Times LevelTimesArray::AddToList(std::string_view text, std::int64_t time) {
    Times times = ToList(text);
    times.push_back(time);
    Optimize(times);
    return times;
}

LevelTimesArray::Times LevelTimesArray::ToList(std::string_view text) {
    Times times;
    for (const auto part : std::views::split(text, ';')) {
        const auto time = engine::ParseInt64(std::string_view(part));
        // Unreadable parts and numbers that are no valid count are skipped, so one bad part does
        // not lose the other times.
        if (time && data::StoredCounts::IsCount(*time)) times.push_back(*time);
    }
    return times;
}

std::string LevelTimesArray::ToString(const Times& times) {
    return core::ListToString(times);
}

std::int64_t LevelTimesArray::GetAverage(const Times& times) {
    if (times.empty()) return 0;
    return std::accumulate(times.begin(), times.end(), std::int64_t{0}) / std::ssize(times);
}

void LevelTimesArray::Optimize(Times& times) {
    if (times.size() <= OptimizationThreshold) return;
    // Of 101 times, the first 50 are averaged into the 50th place and the 49 before it are erased,
    // which leaves 52.
    const auto last = times.begin() + OptimizationAmount - 1;
    *last = std::accumulate(times.begin(), last + 1, std::int64_t{0}) / std::int64_t{OptimizationAmount};
    times.erase(times.begin(), last);
}

}  // namespace statistics
