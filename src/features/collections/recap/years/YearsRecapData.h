#pragma once

#include <map>
#include <string>
#include <string_view>

#include "data/snapshot/Snapshot.h"

namespace recap {

// The player's totals at the end of each year.
struct YearsRecapData {
    std::map<int, data::Snapshot> Data;

    bool HasYear(int year) const { return Data.contains(year); }
    void SetYear(int year, data::Snapshot snapshot) { Data.insert_or_assign(year, std::move(snapshot)); }
    // Returns null for a year that is not there.
    const data::Snapshot* GetYear(int year) const { return HasYear(year) ? &Data.at(year) : nullptr; }

    // The text is {"Data": {"2024": {"Data": {…}, "IsValid": true}}}.
    std::string ToJson() const;
    // Every integer comes back with 64 bits and every date as a date. A damaged text throws.
    static YearsRecapData FromJson(std::string_view text);

    static void Fields(auto& f) { f("Data", &YearsRecapData::Data); }
};

}  // namespace recap
