#pragma once

#include <memory>
#include <string>
#include <string_view>

namespace engine {
class Json;
class JsonWriter;
}  // namespace engine
namespace model {
class ILevelSerializer;
class LevelInfo;
}  // namespace model

namespace game {

class FinalScreenData;

// Turns a result into a text and back, also the two forms in which older releases wrote it. Both ways throw
// when something is wrong.
class FinalScreenDataJsonConverter final {
public:
    explicit FinalScreenDataJsonConverter(model::ILevelSerializer& levelSerializer)
        : _levelSerializer(levelSerializer) {}

    std::string WriteJson(const FinalScreenData& data) const;
    std::shared_ptr<FinalScreenData> ReadJson(std::string_view text) const;

private:
    void WriteLevel(engine::JsonWriter& writer, const model::LevelInfo* level) const;
    std::shared_ptr<model::LevelInfo> ReadLevel(const engine::Json& level) const;

    model::ILevelSerializer& _levelSerializer;
};

}  // namespace game
