#pragma once

#include <map>
#include <string>

#include "robot/Questions.h"

namespace social {

// A constant of this class, in a test file of any feature, enters its progress into the tests
// `CloudRoundTrip`. They fill a game, upload it, restore it into an empty folder and compare:
//
//     std::string DescribeHints(app::Game& game) {
//         return std::to_string(robot::Stored<data::GenericStorage>(game).Hints.Value());
//     }
//     const social::RoundTripPart HintsPart("hints", FillHints, DescribeHints);
//
// Both functions run in the game's process, once it has loaded. `fill` must change what `describe` says. All
// parts fill the same game, so describe only what no other feature changes.
struct RoundTripPart {
    RoundTripPart(const std::string& name, void (*fill)(app::Game&), std::string (*describe)(app::Game&))
        : fill(fill), describe(describe) {
        All().emplace(name, this);
    }

    static std::map<std::string, const RoundTripPart*>& All() {
        static std::map<std::string, const RoundTripPart*> parts;
        return parts;
    }

    void (*const fill)(app::Game&);
    std::string (*const describe)(app::Game&);
};

}  // namespace social
