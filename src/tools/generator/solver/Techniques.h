#pragma once

#include "tools/generator/solver/Technique.h"

// Every technique that the solver knows, from the easiest to the hardest.
namespace generator {

// These look at the filled cells alone, as people do before they write notes.
extern const Technique& LastFreeCell;
extern const Technique& LastPossibleNumber;
extern const Technique& LastRemainingCellBasic;     // in boxes
extern const Technique& LastRemainingCellNormal;    // in rows and columns with up to three empty cells
extern const Technique& LastRemainingCellAdvanced;  // in the emptier ones

extern const Technique& ObviousSingles;
extern const Technique& HiddenSingles;
extern const Technique& PointingPairs;
extern const Technique& PointingTriples;
extern const Technique& ObviousPairs;
extern const Technique& ObviousTriples;
extern const Technique& ObviousQuads;
extern const Technique& HiddenPairs;
extern const Technique& HiddenTriples;
extern const Technique& HiddenQuads;

extern const Technique& XWing;
extern const Technique& Swordfish;
extern const Technique& YWing;

extern const TechniquesCollection Subsets;  // the pairs, triples and quads

}  // namespace generator
