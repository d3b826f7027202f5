/*
 * Decides which paths of the cloud the player with `_userId` may use. Each check first splits the
 * path into a CloudPath, which rejects malformed ones as InvalidArgument, and then hands its
 * verdict to Demand. A check that returns without throwing has granted access.
 */
#include "sdk/cloud/CloudRules.h"

#include <algorithm>
#include <ranges>
#include <string_view>
#include <vector>

namespace sdk {

namespace {

// The names of a path, which are by turns those of a collection and of a document.
class CloudPath {
public:
    enum class Kind { Document, Collection };
    CloudPath(const std::string& path, Kind kind) {
        // The names are views into the given path, which must outlive this object.
        for (const auto name : path | std::views::split('/')) _names.emplace_back(name);
        const bool hasGap = _names.empty() || std::ranges::any_of(_names, &std::string_view::empty);
        // Documents have an even number of names, as in "users/7", and collections an odd one, as
        // in "users/7/social". A leading, trailing or doubled slash makes an empty name and is
        // refused.
        if (hasGap || (_names.size() % 2 == 0) != (kind == Kind::Document)) {
            throw FirestoreError(FirestoreErrorCode::InvalidArgument, "\"" + path + "\" is no valid path");
        }
    }

    // A "*" stands for any name.
    bool Is(std::initializer_list<std::string_view> pattern) const {
        return std::ranges::equal(_names, pattern,
                                  [](auto name, auto wanted) { return wanted == "*" || name == wanted; });
    }
    bool BelongsTo(std::string_view userId) const {
        return _names.size() >= 2 && _names[0] == "users" && _names[1] == userId;
    }

private:
    std::vector<std::string_view> _names;
};

}  // namespace

void CloudRules::CheckRead(const std::string& path) const {
    const CloudPath names(path, CloudPath::Kind::Document);
    Demand(names.BelongsTo(_userId) || names.Is({"users", "*"}) || names.Is({"users", "*", "social", "*"}) ||
               names.Is({"counters", "*"}),
           path);
}

void CloudRules::CheckQuery(const std::string& collection) const {
    const CloudPath names(collection, CloudPath::Kind::Collection);
    Demand(names.BelongsTo(_userId) || names.Is({"users"}), collection);
}

void CloudRules::CheckWrite(const CloudWrite& write) const {
    const CloudPath names(write.path, CloudPath::Kind::Document);
    // In another player's friends document a write may only merge, so it cannot replace all the
    // fields at once.
    Demand(names.BelongsTo(_userId) || (write.merges && names.Is({"users", "*", "social", "friends"})),
           write.path);
}

void CloudRules::CheckUpdate(const std::string& path) const {
    const CloudPath names(path, CloudPath::Kind::Document);
    // Counters pass here but not in CheckWrite.
    Demand(names.BelongsTo(_userId) || names.Is({"counters", "*"}), path);
}

void CloudRules::Demand(bool isAllowed, const std::string& path) const {
    // Without a user id even paths open to all players are refused.
    if (isAllowed && !_userId.empty()) return;
    throw FirestoreError(FirestoreErrorCode::PermissionDenied, "No permission for " + path);
}

}  // namespace sdk
