#pragma once

#include <algorithm>
#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "data/storage/ValueData.h"
#include "model/ComplexityType.h"

namespace statistics {

// A stored value for each difficulty: "x.Hard".
template <class T>
using ComplexityMultiKeyValue = data::MultiKeyValue<T, model::ComplexityType>;

// The times of all wins, for their average, as a text like "312;287". A long list gets shorter again: its
// older half then counts as a single win.
class LevelTimesArray final {
public:
    using Times = std::vector<std::int64_t>;

    LevelTimesArray(data::IData<std::string>& data, std::string mainKey) : _texts(data, std::move(mainKey)) {}

    const Times& GetValues(model::ComplexityType difficulty);
    void SetValues(model::ComplexityType difficulty, Times times);
    void Add(model::ComplexityType difficulty, std::int64_t time);

    // These work on such a text directly, for callers that store it themselves.
    static std::string Add(std::string_view text, std::int64_t time) {
        return ToString(AddToList(text, time));
    }
    static Times AddToList(std::string_view text, std::int64_t time);
    static Times ToList(std::string_view text);
    static std::string ToString(const Times& times);
    // Returns the average without its fraction, or 0 for an empty list.
    static std::int64_t GetAverage(const Times& times);
    static std::int64_t GetAverage(std::string_view text) { return GetAverage(ToList(text)); }
    // Returns the best time after the latest of so many wins. The best until then is 0 where wins came
    // without times: from a tester, or from a cloud save that knew none.
    static std::int64_t GetBest(std::int64_t wins, std::int64_t best, std::int64_t time) {
        return wins > 1 && best > 0 ? std::min(best, time) : time;
    }
    // A snapshot does not hold the single times, so their average stands in for them. Without a win there is
    // none, and a tester's wins have no times.
    static Times Restore(std::int64_t wins, std::int64_t average) {
        return wins > 0 && average > 0 ? Times{average} : Times();
    }

private:
    static void Optimize(Times& times);

    ComplexityMultiKeyValue<std::string> _texts;
    std::map<model::ComplexityType, Times> _times;
};

}  // namespace statistics
