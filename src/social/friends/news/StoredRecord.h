#pragma once

#include <string>

#include "data/storage/ValueData.h"
#include "engine/base/Log.h"
#include "engine/data/json/RecordJson.h"

namespace social {

// Reads what was last seen of the friends. A damaged text is logged and counts as nothing seen.
template <class Record>
Record ReadStoredRecord(const data::ValueData<std::string>& text) {
    try {
        return engine::RecordFromJson<Record>(text.Value());
    } catch (const std::exception& error) {
        engine::LogException(error, "what was last seen of the friends is damaged");
        return {};
    }
}

}  // namespace social
