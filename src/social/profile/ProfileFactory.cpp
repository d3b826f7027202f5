/*
 * Makes up bots by drawing a gender first and then a name and an avatar to fit it; the skin does
 * not depend on the gender. Gender and avatar come from the engine's shared random source, the
 * skin from the injected one.
 */
#include "social/profile/ProfileFactory.h"

#include <algorithm>

#include "core/utils/RandomManager.h"
#include "social/profile/ProfileConfig.h"
#include "social/profile/ProfileStorage.h"
#include "ui/localization/ILocalization.h"

namespace social {

namespace {

// In Russian only the last skins of the list are drawn.
constexpr int RandomSkinsInRussian = 2;

Gender RandomGender() {
    return engine::Random::Shared().Value() < 0.5 ? Gender::Male : Gender::Female;
}

}  // namespace

ProfileFactory::ProfileFactory(data::IDatabase& database, const ProfileConfig& config,
                               ui::IActualLanguageProvider& language, core::IRandomManager& random,
                               const engine::Resources& resources)
    : _config(config),
      _language(language),
      _random(random),
      _names(database.Get<ProfileStorage>().NamesGeneratorSeed,
             database.Get<ProfileStorage>().NamesGeneratorIndex, language, resources) {}

std::tuple<std::string, std::string, std::string> ProfileFactory::GetRandom() {
    const Gender gender = RandomGender();
    return {_names.GenerateNext(gender), GetRandomAvatar(gender), GetRandomSkin()};
}

std::string ProfileFactory::GetRandomAvatar() {
    return GetRandomAvatar(RandomGender());
}

// Only an exact match fits, so an avatar marked `None` is not drawn for a man or a woman. If
// nothing fits, the default avatar is used.
std::string ProfileFactory::GetRandomAvatar(Gender gender) {
    std::vector<const Avatar*> fitting;
    for (const Avatar& avatar : _config.Avatars) {
        if (avatar.Gender == gender) fitting.push_back(&avatar);
    }
    if (fitting.empty()) return _config.DefaultAvatar().ID;
    return fitting[engine::Random::Shared().Range(0, static_cast<int>(fitting.size()))]->ID;
}

std::string ProfileFactory::GetRandomSkin() {
    // The number is drawn before the count is checked, so each call uses one up even when there
    // are no skins.
    const int seed = _random.Next();
    const int count = static_cast<int>(_config.Skins.size());
    if (count == 0) return {};
    const bool isRussian = _language.GetActualLanguage() == ui::Language::Russian;
    // With 10 skins, Russian starts at 8 and adds seed % 2, which gives 8 or 9. With a single skin
    // `max` keeps the start at 0. The seed must not be negative.
    const int first = isRussian ? std::max(count - RandomSkinsInRussian, 0) : 0;
    return _config.Skins[first + seed % (count - first)].ID;
}

}  // namespace social
