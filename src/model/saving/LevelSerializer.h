#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/container/Container.h"

namespace engine {
class Json;
class JsonWriter;
}  // namespace engine

namespace model {

class LevelInfo;

// Saves one kind of data of a level, as members of the saved object. Each game mode brings its own.
class ILevelJsonConverter {
public:
    virtual ~ILevelJsonConverter() = default;
    virtual void WriteJson(engine::JsonWriter& writer, const LevelInfo& level) = 0;
    // A converter must cope with absent members. The version is 1, or below 1 for the flat form of old
    // releases.
    virtual void ReadJson(const engine::Json& root, LevelInfo& level, int version) = 0;
};

// Turns a level in play into a text and back.
class ILevelSerializer {
public:
    virtual ~ILevelSerializer() = default;
    // Returns an empty text if `level` is null or writing failed.
    virtual std::string Serialize(const LevelInfo* level) = 0;
    // Returns null for a text that is empty or cannot be read.
    virtual std::shared_ptr<LevelInfo> Deserialize(std::string_view text) = 0;
};

// The converters write and read in the order of their bindings: a later one may overrule an earlier one.
class LevelSerializer final : public ILevelSerializer {
public:
    explicit LevelSerializer(const engine::All<ILevelJsonConverter>& converters) : _converters(converters) {}

    std::string Serialize(const LevelInfo* level) override;
    std::shared_ptr<LevelInfo> Deserialize(std::string_view text) override;

private:
    std::string Write(const LevelInfo& level) const;
    std::shared_ptr<LevelInfo> Read(std::string_view text) const;

    engine::All<ILevelJsonConverter> _converters;
};

}  // namespace model
