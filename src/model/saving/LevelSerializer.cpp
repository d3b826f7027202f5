/*
 * Turns a level into one JSON text and back. Write puts the format version and the puzzle
 * definition into the root object, then lets each converter add its members to that same object.
 * Read goes the other way: it parses the text, restores the definition, builds a fresh level from
 * it and has the converters fill it in. Both may throw, since Serialize and Deserialize catch and
 * log whatever comes out of them.
 */
#include "model/saving/LevelSerializer.h"

#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "engine/data/json/JsonExtensions.h"
#include "model/LevelDefinition.h"
#include "model/LevelFactory.h"
#include "model/LevelInfo.h"

namespace model {

using namespace engine;

namespace {

// ReadDefinition treats any lower number as the flat form. If this is raised, saves of version 1
// need a branch of their own there.
constexpr int Version = 1;

Json Parse(std::string_view text) {
    try {
        // The text is tried unchanged first, because the replacement below also hits these words
        // inside strings. If the second attempt fails too, its error reaches Deserialize.
        return Json::Parse(text);
    } catch (const JsonError&) {
        // Some old releases wrote booleans with a capital letter.
        return Json::Parse(Replace(Replace(text, "True", "true"), "False", "false"));
    }
}

// In the flat form of old releases the definition is part of the root, with other names for the pattern.
std::shared_ptr<LevelDefinition> ReadDefinition(Json& root, int version) {
    if (version >= Version) return LevelFactory::DefinitionFromParsedJson(root["level"]);
    // The first name found wins, and its value is copied to "pattern", where the factory can find
    // it.
    for (const char* name : {"patter_type", "pattern_type"}) {
        if (!root.Has(name)) continue;
        root["pattern"] = root.Get<std::string>(name);
        break;
    }
    return LevelFactory::DefinitionFromParsedJson(root);
}

}  // namespace

std::string LevelSerializer::Serialize(const LevelInfo* level) {
    if (!level) return {};
    try {
        return Write(*level);
    } catch (...) {
        LogException(std::current_exception(), "the level was not saved");
        return {};
    }
}

std::string LevelSerializer::Write(const LevelInfo& level) const {
    if (!level.Definition()) throw std::invalid_argument("the level has no puzzle");
    JsonTextWriter writer;
    JsonObjectScope root = WriteObject(writer);
    WriteProperty(writer, "$Version", Version);
    writer.PropertyName("level");
    // The definition is already JSON text, so it goes in as it is; written as a string value it
    // would be quoted.
    writer.Raw(LevelFactory::DefinitionToJson(*level.Definition()));
    for (ILevelJsonConverter* converter : _converters) converter->WriteJson(writer, level);
    // The root must be closed before the text is taken. Left to its destructor, the scope would
    // end only after the return value had been made.
    root.Dispose();
    return writer.TakeText();
}

std::shared_ptr<LevelInfo> LevelSerializer::Deserialize(std::string_view text) {
    if (text.empty()) return nullptr;
    try {
        return Read(text);
    } catch (...) {
        LogException(std::current_exception(), "the saved level cannot be read");
        return nullptr;
    }
}

std::shared_ptr<LevelInfo> LevelSerializer::Read(std::string_view text) const {
    Json root = Parse(text);
    const int version = root.Get("$Version", -1);
    std::shared_ptr<LevelDefinition> definition = ReadDefinition(root, version);
    if (!definition) throw JsonError("the saved level holds no puzzle");
    // Index 0 and Easy only fill the constructor's parameters; LegacyLevelConverter sets both from
    // the save.
    auto level = std::make_shared<LevelInfo>(std::move(definition), 0, ComplexityType::Easy);
    // This check comes before the converters, which address cells of the problem and the grids by
    // index.
    if (!level->IsValid()) throw JsonError("the solution is not as large as the problem");
    for (ILevelJsonConverter* converter : _converters) converter->ReadJson(root, *level, version);
    return level;
}

}  // namespace model
