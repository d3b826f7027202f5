/*
 * Answers which rows lie in a range by binary search over a table of row starts kept beside the
 * sizes. An edit stores the new sizes or spaces first and then has `Place` rebuild the starts from
 * the first row it affects. Both lists must therefore have the same length whenever `Place` runs.
 */
#include "engine/ui/controls/RowSpans.h"

#include <algorithm>
#include <ranges>
#include <stdexcept>

namespace engine {
namespace {

// Rows follow each other, so a condition on their ends holds up to some row and for none behind it.
template <class Condition>
int FirstNot(int count, const Condition& condition) {
    const auto rows = std::views::iota(0, count);
    return static_cast<int>(std::ranges::partition_point(rows, condition) - rows.begin());
}

}  // namespace

void RowSpans::SetSpaces(float before, float between, float after) {
    _before = before;
    _between = between;
    _after = after;
    Place(0);
}

void RowSpans::Clear() {
    _sizes.clear();
    _starts.clear();
}

void RowSpans::Insert(int index, const std::vector<float>& sizes) {
    if (index < 0 || index > Count()) throw std::out_of_range("no place in the list for new rows");
    _sizes.insert(_sizes.begin() + index, sizes.begin(), sizes.end());
    _starts.resize(_sizes.size());
    Place(index);
}

void RowSpans::Remove(int index, int count) {
    if (index < 0 || count < 0 || index + count > Count())
        throw std::out_of_range("no such rows in the list");
    _sizes.erase(_sizes.begin() + index, _sizes.begin() + index + count);
    _starts.resize(_sizes.size());
    Place(index);
}

void RowSpans::SetSize(int index, float size) {
    _sizes.at(index) = size;
    // A row's own start depends only on the rows before it, so the update begins one behind it.
    Place(index + 1);
}

float RowSpans::Length() const {
    return _sizes.empty() ? 0 : _starts.back() + _sizes.back() + _after;
}

RowSpans::Rows RowSpans::Between(float from, float to) const {
    // Rows that merely touch the range are left out: with rows at 0 to 10 and 10 to 20, the range
    // 10 to 20 gives {1, 2}.
    const int first = FirstNot(Count(), [&](int i) { return _starts[i] + _sizes[i] <= from; });
    const int end = FirstNot(Count(), [&](int i) { return _starts[i] < to; });
    // A reversed range would put the end before the first row; it gives no rows instead.
    return {first, std::max(first, end)};
}

void RowSpans::Place(int from) {
    for (int i = from; i < Count(); ++i) {
        _starts[i] = i == 0 ? _before : _starts[i - 1] + _sizes[i - 1] + _between;
    }
}

}  // namespace engine
