/*
 * Lists the fields of a text and damages one of them. CollectFields and Changed walk the JSON tree
 * in the same way and build names from the same pieces, so a name from FieldsOf leads WithOddity
 * back to the same place. On the way, TreeIn opens texts that hold JSON themselves, and such a
 * tree keeps the name of the text around it. Changed builds a new value and leaves the old one as
 * it was.
 */
#include "robot/damage/Oddities.h"

#include <algorithm>
#include <limits>

#include "engine/base/DateTime.h"
#include "engine/base/Numbers.h"
#include "engine/data/json/Json.h"

namespace robot {

using namespace engine;

namespace {

constexpr const char* NoiseText = "\xF0\x9F\x92\xA5{0}<b>%s_._/../\"\\\x01 <size=9e9>\xD7\x90\xCC\x81|;:";
constexpr int Repeats = 20;

std::optional<Json> TreeIn(const std::string& text) {
    if (!text.starts_with('{') && !text.starts_with('[')) return std::nullopt;
    // A text can begin like JSON and still be none, such as "{0} lives". It then counts as plain
    // text instead of stopping the walk.
    try {
        return Json::Parse(text);
    } catch (const JsonError&) {
        return std::nullopt;
    }
}

std::optional<Json> TreeIn(const Json& value) {
    return value.IsText() ? TreeIn(value.As<std::string>()) : std::nullopt;
}

std::string NameOfItem(const std::string& list, const Json& item) {
    const Json* name = item.IsObject() ? item.Find("Name") : nullptr;
    return list + "/" + (name && name->IsText() ? name->As<std::string>() : "*");
}

void CollectFields(const Json& value, const std::string& name, std::vector<std::string>& fields) {
    if (std::ranges::find(fields, name) == fields.end()) fields.push_back(name);
    if (const std::optional<Json> tree = TreeIn(value)) CollectFields(*tree, name, fields);
    if (value.IsArray()) {
        for (const Json& item : value.Items()) CollectFields(item, NameOfItem(name, item), fields);
    } else if (value.IsObject()) {
        for (const auto& [member, inner] : value.Members()) CollectFields(inner, name + "/" + member, fields);
    }
}

std::int64_t OddNumber(Oddity oddity) {
    switch (oddity) {
        case Oddity::Negative:
            return -1;
        case Oddity::Thousand:
            return 1000;
        case Oddity::LastDay:
            return DateTime::MaxTicks / TimeSpan::TicksPerDay;
        case Oddity::LargestInt:
            return std::numeric_limits<int>::max();
        case Oddity::LastTick:
            return DateTime::MaxTicks;
        case Oddity::LargestLong:
            return std::numeric_limits<std::int64_t>::max();
        case Oddity::SmallestInt:
            return std::numeric_limits<int>::min();
        default:
            return 0;
    }
}

std::string WithOddNumbers(const std::string& text, Oddity oddity) {
    const bool isLast = oddity == Oddity::LastTick;
    if (DateTime::FromIso(text)) {
        // A date takes only Zero and LastTick, which become its first and last tick. For other
        // oddities it stays as it is, and WithOddity reports no change.
        if (!isLast && oddity != Oddity::Zero) return text;
        return DateTime(OddNumber(oddity)).ToIso();
    }
    // Days are also written as "2_25_11_2024".
    const std::size_t year = text.rfind("_20");
    if (isLast && year != std::string::npos) return text.substr(0, year) + "_9999";
    // Only the first run of digits is replaced, so Thousand turns "level_12_3" into
    // "level_1000_3".
    const std::size_t first = text.find_first_of("0123456789");
    if (first == std::string::npos) return text;
    const std::size_t end = text.find_first_not_of("0123456789", first);
    return std::string(text).replace(first, end - first, std::to_string(OddNumber(oddity)));
}

Json WithOddNumber(const Json& value, Oddity oddity) {
    // A boolean has one possible change, so Negative alone flips it; otherwise each of the number
    // oddities would repeat the same damage.
    if (value.IsBoolean()) return oddity == Oddity::Negative ? Json(!value.As<bool>()) : value;
    if (value.IsInteger()) return OddNumber(oddity);
    if (value.IsNumber())
        return oddity == Oddity::LargestLong ? 1e300 : static_cast<double>(OddNumber(oddity));
    if (value.IsText() && !TreeIn(value)) return WithOddNumbers(value.As<std::string>(), oddity);
    return value;
}

Json Repeated(const Json& value) {
    if (value.IsArray()) {
        Json::Array items;
        for (int i = 0; i < Repeats; ++i)
            items.insert(items.end(), value.Items().begin(), value.Items().end());
        return items;
    }
    if (!value.IsText() || TreeIn(value)) return value;
    std::string text;
    for (int i = 0; i < Repeats; ++i) text += value.As<std::string>();
    return text;
}

Json FirstHalf(const Json& value) {
    // Bytes are halved, not characters: the 7 bytes of [1,2,3] become "[1,", which no longer
    // parses. A list of 3 items keeps 1, and a list of 1 becomes empty.
    if (value.IsText()) return value.As<std::string>().substr(0, value.As<std::string>().size() / 2);
    if (!value.IsArray()) return value;
    return Json::Array(value.Items().begin(), value.Items().begin() + std::ssize(value.Items()) / 2);
}

Json OddValue(const Json& value, Oddity oddity) {
    switch (oddity) {
        case Oddity::Cut:
            return FirstHalf(value);
        case Oddity::Noise:
            return value.IsText() ? Json(NoiseText) : value;
        case Oddity::Missing:
            // Only the object around a field can leave it out, which Changed does. For an item of
            // a list or the whole text, Missing therefore changes nothing.
            return value;
        case Oddity::Null:
            return nullptr;
        case Oddity::OtherKind:
            return value.IsNumber() || value.IsObject() ? Json(Json::Array{"x"}) : Json(7);
        case Oddity::Emptied:
            if (value.IsArray()) return Json::Array();
            if (value.IsObject()) return Json::Object();
            return value.IsText() ? Json("") : value;
        case Oddity::Repeated:
            return Repeated(value);
        default:
            return WithOddNumber(value, oddity);
    }
}

Json Changed(const Json& value, const std::string& name, const std::string& field, Oddity oddity) {
    if (!field.starts_with(name)) return value;
    const std::optional<Json> tree = TreeIn(value);
    // When the field is the text itself, the oddity falls on its characters, so Cut leaves broken
    // JSON. Repeated goes into the tree instead, where the items of a list can be multiplied.
    const bool isForText = name == field && oddity != Oddity::Repeated;
    if (tree && !isForText) {
        const Json changed = Changed(*tree, name, field, oddity);
        // Writing the tree again may alter its spacing. The old value is returned when nothing has
        // changed, so that WithOddity can tell by comparing texts.
        return changed == *tree ? value : Json(changed.ToText());
    }
    if (name == field) return OddValue(value, oddity);
    if (value.IsArray()) {
        Json::Array items;
        for (const Json& item : value.Items())
            items.push_back(Changed(item, NameOfItem(name, item), field, oddity));
        return items;
    }
    if (!value.IsObject()) return value;
    Json::Object members;
    for (const auto& [member, inner] : value.Members()) {
        const std::string innerName = name + "/" + member;
        if (oddity == Oddity::Missing && innerName == field) continue;
        members.Append(member, Changed(inner, innerName, field, oddity));
    }
    return members;
}

}  // namespace

std::vector<Oddity> AllOddities() {
    std::vector<Oddity> all;
    // Relies on the values running from 0 without gaps and on SmallestInt being the last.
    for (int i = 0; i <= static_cast<int>(Oddity::SmallestInt); ++i) all.push_back(static_cast<Oddity>(i));
    return all;
}

std::vector<std::string> FieldsOf(const std::string& text) {
    std::vector<std::string> fields;
    CollectFields(text, "", fields);
    return fields;
}

std::optional<std::string> WithOddity(const std::string& text, const std::string& field, Oddity oddity) {
    // The text enters as a JSON text value named "". With "/a" and Negative, {"a":5} is opened,
    // its member becomes -1, and the tree is written back as a text.
    const Json changed = Changed(text, "", field, oddity);
    const std::string result = changed.IsText() ? changed.As<std::string>() : changed.ToText();
    return result == text ? std::nullopt : std::optional(result);
}

}  // namespace robot
