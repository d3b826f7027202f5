/*
 * Finds avatars and skins by a linear search over their ids and turns a miss into the default
 * entry.
 */
#include "social/profile/ProfileConfig.h"

#include <algorithm>

namespace social {

namespace {

// Clamps the index to the list: with three entries, -1 gives the first and 7 the last. For an
// empty list `at` throws.
template <class Entry>
const Entry& NearestEntry(const std::vector<Entry>& entries, int index) {
    return entries.at(std::min<std::size_t>(std::max(index, 0), entries.size() - 1));
}

// The first entry wins if an id occurs twice. The pointer leads into the vector, so it must not be
// kept across a change of the list.
template <class Entry>
const Entry* EntryWithId(const std::vector<Entry>& entries, std::string_view id) {
    const auto found = std::ranges::find(entries, id, &Entry::ID);
    return found == entries.end() ? nullptr : &*found;
}

}  // namespace

const Avatar& ProfileConfig::DefaultAvatar() const {
    return NearestEntry(Avatars, _defaultAvatarIndex);
}

const Skin& ProfileConfig::DefaultSkin() const {
    return NearestEntry(Skins, _defaultSkinIndex);
}

const Avatar& ProfileConfig::GetAvatarById(std::string_view id) const {
    const Avatar* avatar = FindAvatar(id);
    return avatar ? *avatar : DefaultAvatar();
}

const Skin& ProfileConfig::GetSkinById(std::string_view id) const {
    const Skin* skin = FindSkin(id);
    return skin ? *skin : DefaultSkin();
}

const Avatar* ProfileConfig::FindAvatar(std::string_view id) const {
    return EntryWithId(Avatars, id);
}

const Skin* ProfileConfig::FindSkin(std::string_view id) const {
    return EntryWithId(Skins, id);
}

}  // namespace social
