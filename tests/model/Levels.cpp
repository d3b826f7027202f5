/*
 * Reads a puzzle text by name, builds an easy level from it, and keeps one serializer with its
 * three converters for the whole run.
 */
#include "model/Levels.h"

#include <fstream>
#include <sstream>

#include "model/HistoryLevelConverter.h"
#include "model/LegacyLevelConverter.h"
#include "model/LevelStateConverter.h"

namespace model {

std::string LevelText(const std::string& name) {
    std::ifstream file("tests/model/levels/" + name + ".json");
    std::string text;
    // A missing file and an empty one both fail here, so a mistyped name ends the test with that
    // name.
    if (!std::getline(file, text)) throw std::runtime_error("no puzzle " + name);
    return text;
}

std::shared_ptr<LevelInfo> MakeLevel(const std::string& name) {
    return LevelFactory::FromJson(LevelText(name), 0, ComplexityType::Easy);
}

ILevelSerializer& Serializer() {
    static LevelStateConverter state;
    static LegacyLevelConverter counters;
    static HistoryLevelConverter history;
    static LevelSerializer serializer(engine::All<ILevelJsonConverter>{{&state, &counters, &history}});
    return serializer;
}

}  // namespace model
