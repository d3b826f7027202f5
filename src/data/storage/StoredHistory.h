#pragma once

#include <optional>
#include <vector>

#include "data/storage/ValueContainers.h"
#include "engine/base/Log.h"
#include "engine/data/json/RecordJson.h"

namespace data {

// A list of records in one stored text, the oldest first: {"_saves":[{"_startDay":3}]}. A record names its
// members in `Fields`.
//
// A damaged text reads as an empty list. A record that has a `bool IsSound() const`, for numbers that must be
// dates or members of an enumeration, is left out when that is false. Both are logged once.
template <class Record>
class StoredHistory {
public:
    // The name, "the history of battles", is for the log.
    StoredHistory(IValueContainer<std::string>& text, std::string name)
        : _text(text), _name(std::move(name)) {}

    // Others may have changed the stored text, so it is read at each call, but parsed only when it is new.
    std::vector<Record> GetSaves() const {
        std::string text = _text.Value();
        if (text != _parsedText) {
            _saves = Parse(text);
            _parsedText = std::move(text);
        }
        return _saves;
    }

    void SetSaves(std::vector<Record> saves) {
        _text.SetValue(engine::RecordToJson(Document{std::move(saves)}));
    }
    void Append(Record record) {
        std::vector<Record> saves = GetSaves();
        saves.push_back(std::move(record));
        SetSaves(std::move(saves));
    }

private:
    struct Document {
        std::vector<Record> saves;
        static void Fields(auto& f) { f("_saves", &Document::saves); }
    };

    static bool IsDamaged(const Record& record) {
        if constexpr (requires { record.IsSound(); }) return !record.IsSound();
        return false;
    }
    std::vector<Record> Parse(const std::string& text) const {
        try {
            std::vector<Record> saves = engine::RecordFromJson<Document>(text).saves;
            if (std::erase_if(saves, IsDamaged) > 0) Complain("some of its records are left out");
            return saves;
        } catch (const std::exception& error) {
            Complain(error.what());
            return {};
        }
    }

    void Complain(const std::string& reason) const { engine::LogError(_name + " is damaged: " + reason); }

    IValueContainer<std::string>& _text;
    std::string _name;
    mutable std::optional<std::string> _parsedText;
    mutable std::vector<Record> _saves;
};

}  // namespace data
