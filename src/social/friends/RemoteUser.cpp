/*
 * Reads another player's cloud document and brings what it holds into bounds that views can show.
 * The constructor takes the snapshot out of the Data field. The three getters convert one section
 * each through Read, which yields a default value if the section cannot be read, and then cut or
 * clamp the result.
 */
#include "social/friends/RemoteUser.h"

#include <algorithm>

#include "data/snapshot/CloudSnapshots.h"
#include "data/snapshot/InstallDateSnapshotConverter.h"
#include "data/snapshot/PointsSnapshotConverter.h"
#include "engine/base/Log.h"
#include "social/friends/SocialSnapshotProvider.h"
#include "social/profile/ProfileSnapshotProvider.h"
#include "social/profile/names/Letters.h"

namespace social {

namespace {

constexpr std::int64_t MostPoints = 999'999'999'999;
constexpr int EarliestInstallYear = 2000;

// Cuts a name to one line of the greatest length that the profile dialog allows.
std::string FitName(std::string_view name) {
    std::string fitted;
    for (int count = 0; count < IProfile::MaxNameLength && !name.empty(); ++count) {
        const std::string_view letter = FirstLetter(name);
        // The byte is compared as unsigned, since the lead byte of a UTF-8 letter can be negative
        // as a plain char and would be taken for a control character.
        fitted += static_cast<unsigned char>(letter.front()) < ' ' ? " " : letter;
        name.remove_prefix(letter.size());
    }
    return name.empty() ? fitted : fitted + "…";
}

}  // namespace

// ID is declared before Document and so is initialised first, while the parameter still has its id
// to give.
RemoteUser::RemoteUser(sdk::CloudDocument document) : ID(document.Id()), Document(std::move(document)) {
    const sdk::CloudValue* progress = Document->fields.Find("Data");
    if (const auto* map = progress ? progress->As<sdk::CloudValue::Map>() : nullptr)
        Snapshot.Data = data::FromCloud(*map);
    if (const auto* code = Snapshot.TryRead<std::string>(SocialSnapshotProvider::Key)) SocialID = *code;
}

ProfileData RemoteUser::Profile(const data::SnapshotConverter& converter) const {
    const auto profile = Read<ProfileSnapshot>(converter);
    return {FitName(profile.Name), profile.AvatarID, profile.SkinID};
}

std::int64_t RemoteUser::Points(const data::SnapshotConverter& converter) const {
    return std::clamp<std::int64_t>(Read<data::PointsSnapshot>(converter).Points, 0, MostPoints);
}

engine::DateTime RemoteUser::InstallDate(const data::SnapshotConverter& converter) const {
    const engine::DateTime date = Read<data::InstallDateSnapshot>(converter).Date;
    const engine::DateTime now = core::TimeProvider::Now();
    const bool isPossible = date.Year() >= EarliestInstallYear && date.Year() <= now.Year();
    // A date in 1970 or in the next year gives now, and so does a later day of the current year,
    // through std::min.
    return isPossible ? std::min(date.ToLocal(), now) : now;
}

void RemoteUser::LogUnreadable(const std::exception& error) const {
    engine::LogWarning("[Social] A part of the progress of " + ID + " cannot be read: " + error.what());
}

}  // namespace social
