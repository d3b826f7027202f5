#pragma once

#include "tools/generator/solver/Layout.h"

namespace generator {

// Counts for all values at once in how many cells they are noted, up to `Most`.
template <int Most>
class Tally {
public:
    template <class Notes>
    Tally(const Notes& notes, const Unit& unit) {
        for (const int cell : unit.cells) Add(notes[cell]);
    }
    Tally() = default;

    void Add(Mask notes) {
        for (int i = Most; i > 0; --i) _atLeast[i] |= _atLeast[i - 1] & notes;
    }
    Mask AtLeast(int count) const { return _atLeast[count]; }
    Mask Exactly(int count) const { return _atLeast[count] & ~_atLeast[count + 1]; }

private:
    Mask _atLeast[Most + 1] = {0xFFFF};
};

}  // namespace generator
