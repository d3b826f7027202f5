/*
 * Works out what a write makes of a document's fields and which documents a query returns, without
 * any storage. AfterWrite first replaces or merges the fields, then adds to lists, then removes
 * from them. Select filters, sorts and cuts, in this order. ComesBefore dereferences the ordered
 * fields unchecked, so it may only see documents that passed HasOrderedFields, which Select
 * ensures for both the starting document and the results.
 */
#include "sdk/cloud/CloudOperations.h"

#include <algorithm>
#include <compare>
#include <ranges>

namespace sdk {

namespace {

using Map = CloudValue::Map;
using List = CloudValue::List;

bool Holds(const List& list, const CloudValue& value) {
    return std::ranges::find(list, value) != list.end();
}

// Anything but a list counts as an empty one.
List ListOf(const CloudValue& value) {
    return value.As<List>() ? *value.As<List>() : List();
}

Map Merged(Map fields, const Map& changes) {
    for (const auto& [name, value] : changes) {
        CloudValue& field = fields[name];
        // Only two maps are merged: {a: {x: 1}} with {a: {y: 2}} gives {a: {x: 1, y: 2}}. In any
        // other case, lists included, the new value replaces the old.
        field = field.As<Map>() && value.As<Map>() ? Merged(*field.As<Map>(), *value.As<Map>()) : value;
    }
    return fields;
}

// Follows a dotted path, so "a.b" is the field b in the map a. Returns null if a name is missing
// or a step leads into something other than a map. A field that holds a null value does exist and
// is returned.
const CloudValue* FieldAt(const CloudDocument& document, const std::string& path) {
    const Map* map = &document.fields;
    const CloudValue* value = nullptr;
    for (const auto name : path | std::views::split('.')) {
        value = map ? map->Find(std::string_view(name)) : nullptr;
        if (!value) return nullptr;
        map = value->As<Map>();
    }
    return value;
}

// Values are ordered by their kind first. Lists and maps are all equal.
std::partial_ordering CompareValues(const CloudValue& a, const CloudValue& b) {
    // The first number is the rank of the kind. Integers and doubles share rank 2 and so are
    // compared by value: 2 lies between 1.5 and 2.5.
    const auto key = [](const CloudValue& value) -> std::tuple<int, long double, std::string_view> {
        if (const auto* flag = value.As<bool>()) return {1, *flag ? 1.0L : 0.0L, {}};
        if (const auto* integer = value.As<std::int64_t>())
            return {2, static_cast<long double>(*integer), {}};
        // NaN differs even from itself, so it fails this test and gets rank 0 along with null. In
        // the key it would compare as unordered, which sorting cannot cope with.
        if (const auto* number = value.As<double>(); number && *number == *number) return {2, *number, {}};
        if (const auto* time = value.As<CloudTimestamp>())
            return {3, static_cast<long double>(time->utcTicks), {}};
        if (const auto* text = value.As<std::string>()) return {4, 0, *text};
        return {value.As<List>() || value.As<Map>() ? 5 : 0, 0, {}};
    };
    return key(a) <=> key(b);
}

bool HasOrderedFields(const CloudDocument& document, const CloudQuery& query) {
    return std::ranges::all_of(query.orders,
                               [&](const auto& order) { return FieldAt(document, order.field); });
}

bool Matches(const CloudDocument& document, const CloudQuery& query) {
    return HasOrderedFields(document, query) && std::ranges::all_of(query.filters, [&](const auto& filter) {
               const CloudValue* value = FieldAt(document, filter.field);
               // Each filter needs a value equal to one in its list, so an empty list matches no
               // document.
               return value && Holds(filter.anyOf, *value);
           });
}

bool ComesBefore(const CloudDocument& a, const CloudDocument& b, const CloudQuery& query) {
    for (const auto& [field, isDescending] : query.orders) {
        const auto order = CompareValues(*FieldAt(a, field), *FieldAt(b, field));
        // For the values 1 and 2, ascending order gives true and descending order turns it into
        // false.
        if (order != 0) return (order < 0) != isDescending;
    }
    return a.path < b.path;
}

}  // namespace

Map AfterWrite(Map fields, const CloudWrite& write) {
    fields = write.merges ? Merged(std::move(fields), write.fields) : write.fields;
    // Adding [2, 3] to [1, 2] gives [1, 2, 3], and removing [2] afterwards leaves [1, 3]. A value
    // that is both added and removed is therefore absent in the end. Names are used whole here,
    // not split at dots as in FieldAt.
    for (const auto& [name, added] : write.arrayUnion) {
        List list = ListOf(fields[name]);
        for (const CloudValue& value : ListOf(added)) {
            if (!Holds(list, value)) list.push_back(value);
        }
        fields[name] = std::move(list);
    }
    for (const auto& [name, removed] : write.arrayRemove) {
        List list = ListOf(fields[name]);
        for (const CloudValue& value : ListOf(removed)) std::erase(list, value);
        fields[name] = std::move(list);
    }
    return fields;
}

std::vector<CloudDocument> Select(std::vector<CloudDocument> documents, const CloudQuery& query) {
    if (query.startAfter && !HasOrderedFields(*query.startAfter, query)) {
        throw FirestoreError(FirestoreErrorCode::InvalidArgument,
                             "The query starts after a document that it leaves out");
    }
    std::erase_if(documents, [&](const CloudDocument& document) {
        // The starting document does not come before itself, so it is left out along with all that
        // precede it.
        return !Matches(document, query) ||
               (query.startAfter && !ComesBefore(*query.startAfter, document, query));
    });
    std::ranges::sort(documents, [&](const auto& a, const auto& b) { return ComesBefore(a, b, query); });
    // A limit of 0 or less means none. The cut must follow the sort, or it would keep arbitrary
    // documents.
    if (query.limit > 0 && std::ssize(documents) > query.limit) documents.resize(query.limit);
    return documents;
}

}  // namespace sdk
