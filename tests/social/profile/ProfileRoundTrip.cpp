/*
 * Adds a round trip part called "profile" that sets the player's name and describes the profile by
 * that name alone.
 */
#include "social/cloud/RoundTrip.h"
#include "social/profile/IProfile.h"

namespace social {
namespace {

void FillProfile(app::Game& game) {
    game.Services().Resolve<IProfile>().SetName("Old Hand");
}

std::string DescribeProfile(app::Game& game) {
    return game.Services().Resolve<IProfile>().Name();
}

const RoundTripPart ProfilePart("profile", FillProfile, DescribeProfile);

}  // namespace
}  // namespace social
