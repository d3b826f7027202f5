/*
 * Reads the remote settings from JSON and checks the values that the grid and the picture
 * addresses depend on. Parse fills the fields in order and leaves the two lists to helpers, which
 * return a list only when it is valid as a whole. An exception can come after some fields have
 * been set, so an object whose Parse threw holds a mixture of new and earlier values.
 */
#include "features/collections/postcards/PostcardsSettings.h"

#include <numeric>

#include "data/settings/Validation.h"
#include "engine/data/json/JsonNode.h"
#include "features/collections/postcards/PostcardsEvent.h"
#include "features/events/schedule/EventWindow.h"

namespace postcards {

namespace {

// The tiles must fill a grid that SideOfGrid accepts, each must cost at least 1 percent, and
// together they must make exactly 100. A list with a 0 in it is refused even if its sum is right.
std::vector<int> ParsePercents(const engine::JsonNode& list) {
    std::vector<int> percents;
    for (const engine::JsonNode& percent : list.Children()) percents.push_back(percent.AsInt());
    if (!SideOfGrid(percents.size())) throw std::invalid_argument("Invalid percents count");
    for (std::size_t i = 0; i < percents.size(); ++i) {
        if (!data::Validation::IsInRange(percents[i], 1, 100))
            throw std::out_of_range(fmt::format("Invalid percent at {0}", i));
    }
    // The range check comes first, which keeps the terms small and positive: a negative percent
    // cannot be balanced by a larger one.
    if (std::reduce(percents.begin(), percents.end()) != 100) {
        throw std::invalid_argument("The sum of the percentages is not equal to 100");
    }
    return percents;
}

// Order and duplicates are kept, because PictureUrl picks a theme by its index. Reordering the
// list therefore changes which picture belongs to a number already given out.
std::vector<std::string> ParseThemes(const engine::JsonNode& list) {
    std::vector<std::string> themes;
    for (const engine::JsonNode& node : list.Children()) {
        const std::string& theme = themes.emplace_back(node.Value());
        // A theme is a folder of the server, and these names would lead to another folder.
        if (theme.empty() || theme == "." || theme == "..") throw std::invalid_argument("Invalid theme name");
    }
    if (themes.empty()) throw std::invalid_argument("No themes provided");
    return themes;
}

}  // namespace

void PostcardsSettings::Parse(std::string_view json) {
    constexpr int Saturday = 6;
    const auto root = engine::JsonNode::Parse(json);
    Enabled = root["enabled"].AsBool();
    // Days count from 1 to 7 with Saturday as 6, so Monday is 1 and Sunday 7. The fallback passed
    // here is the same day as the default of StartDay.
    StartDay = events::IntToDayOfWeek(
        data::Validation::ValidateRange(root["start_week_day"].AsInt(), 1, 7, Saturday));
    Duration = root["duration_hours"].AsInt();
    DefaultPoints = root["default_points"].AsInt();
    TilesPercents = ParsePercents(root["tiles_points_percents"]);
    DownloadURL = data::Validation::ValidateURL(root["url"].Value());
    PostcardsInTheme = root["pictures_in_theme"].AsInt();
    // PictureUrl takes a remainder by this count, so 0 would make it divide by zero.
    if (PostcardsInTheme <= 0) throw std::out_of_range("Invalid pictures in theme count");
    Themes = ParseThemes(root["themes"]);
}

}  // namespace postcards
