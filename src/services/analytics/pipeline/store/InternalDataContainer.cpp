/*
 * Keeps the stored values as texts in memory and mirrors them into a single preferences entry, a
 * JSON object with the member Data. The constructor loads that entry once, and reads are then
 * served from memory. Each write goes through Put, which renews one value, and Save, which joins
 * the document from the members that Put has prepared.
 */
#include "services/analytics/pipeline/store/InternalDataContainer.h"

#include "engine/base/Log.h"
#include "engine/base/Numbers.h"
#include "engine/base/Text.h"
#include "engine/data/json/Json.h"
#include "engine/data/json/JsonWriter.h"
#include "engine/data/preferences/Preferences.h"

namespace bi {

using namespace engine;

InternalDataContainer::InternalDataContainer(Preferences& preferences) : _preferences(preferences) {
    try {
        Load();
    } catch (const JsonError& error) {
        LogException(error, std::string(Key) + " is begun anew");
        // Load may have stored some values before the error, so these are dropped too. The broken
        // entry itself stays until the next Save replaces it.
        _values.clear();
    }
}

void InternalDataContainer::Load() {
    const std::string text = _preferences.GetString(Key);
    if (text.empty()) return;
    const Json document = Json::Parse(text);
    const Json* data = document.Find("Data");
    if (!data || data->IsNull()) return;
    for (const auto& [key, value] : data->Members()) Put(key, value.As<std::string>());
}

// Changes memory only, so that Load can use it without saving. The key SessionNumber with the text
// 7 gives the member "SessionNumber":"7", ready for Save.
void InternalDataContainer::Put(std::string_view key, std::string text) {
    Value& value = _values[key];
    value.text = std::move(text);
    // A number left from an earlier SetDouble would otherwise hide the new text from GetDouble.
    value.exact.reset();
    value.member.clear();
    AppendQuoted(value.member, key);
    value.member += ':';
    AppendQuoted(value.member, value.text);
}

void InternalDataContainer::Save() {
    _document = R"({"Data":{)";
    for (const auto& [key, value] : _values) _document.append(value.member) += ',';
    // Takes off the comma after the last member. With no values there is none, and the opening
    // brace would be lost instead.
    if (!_values.empty()) _document.pop_back();
    _preferences.SetString(Key, _document += "}}");
}

void InternalDataContainer::Delete(std::string_view key) {
    _values.erase(key);
    Save();
}

std::string InternalDataContainer::GetString(std::string_view key, std::string_view byDefault) const {
    const Value* value = _values.Find(key);
    return value && !value->text.empty() ? value->text : std::string(byDefault);
}

bool InternalDataContainer::GetBool(std::string_view key, bool byDefault) const {
    const std::string text = GetString(key);
    // The default stands in only for a missing or empty text. Any other text than true, such as 1,
    // reads as false.
    return text.empty() ? byDefault : ToLowerAscii(Trim(text)) == "true";
}

int InternalDataContainer::GetInt(std::string_view key, int byDefault) const {
    const std::string text = GetString(key);
    return text.empty() ? byDefault : ParseInt(text).value_or(0);
}

std::int64_t InternalDataContainer::GetLong(std::string_view key, std::int64_t byDefault) const {
    const std::string text = GetString(key);
    return text.empty() ? byDefault : ParseInt64(text).value_or(0);
}

double InternalDataContainer::GetDouble(std::string_view key, double byDefault) const {
    const Value* value = _values.Find(key);
    if (!value || value->text.empty()) return byDefault;
    // The exact number lives only in memory: 0.1234567 is read back in full during this run, and
    // as 0.12346 after a restart.
    return value->exact ? *value->exact : ParseDouble(value->text).value_or(0);
}

void InternalDataContainer::SetString(std::string_view key, std::string value) {
    Put(key, std::move(value));
    Save();
}

void InternalDataContainer::SetBool(std::string_view key, bool value) {
    SetString(key, ToText(value));
}

void InternalDataContainer::SetLong(std::string_view key, std::int64_t value) {
    SetString(key, std::to_string(value));
}

void InternalDataContainer::SetDouble(std::string_view key, double value) {
    SetString(key, FixedText(value, 5));
    // Must follow SetString, since Put clears the exact number.
    _values[key].exact = value;
}

}  // namespace bi
