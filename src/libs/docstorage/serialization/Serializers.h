#pragma once

#include <memory>
#include <optional>
#include <string>

#include "engine/base/Text.h"
#include "engine/data/json/JsonSerializer.h"

namespace docstorage {

// Turns objects into JSON text and back. Templates cannot be virtual, so a serializer supplies only its
// settings.
class ISerializer {
public:
    virtual ~ISerializer() = default;

    template <class T>
    std::string Serialize(const T& value) const {
        return Settings().Serialize(value);
    }
    // An empty text and "null" give the default; a text that does not fit throws `engine::JsonError`.
    template <class T>
    std::optional<T> Deserialize(const std::string& value, std::optional<T> defaultValue = {}) const {
        if (engine::Trim(value).empty()) return defaultValue;
        auto result = Settings().Deserialize<std::optional<T>>(value);
        return result ? std::move(result) : std::move(defaultValue);
    }

private:
    virtual const engine::JsonSerializer& Settings() const = 0;
};

// Writes plain records, as the engine does: each member under its own name.
class SerializerEngineJson final : public ISerializer {
private:
    const engine::JsonSerializer& Settings() const override { return _plain; }

    engine::JsonSerializer _plain;
};

// Writes with the converters of the given settings.
class SerializerObjectJson final : public ISerializer {
public:
    explicit SerializerObjectJson(engine::JsonSerializer settings = {}) : _settings(std::move(settings)) {}

private:
    const engine::JsonSerializer& Settings() const override { return _settings; }

    engine::JsonSerializer _settings;
};

using SharedSerializer = std::shared_ptr<const ISerializer>;

// Gives the serializer, or a new one of the fallback class if it is absent.
template <class Fallback>
SharedSerializer SerializerOr(SharedSerializer serializer) {
    return serializer ? std::move(serializer) : std::make_shared<Fallback>();
}

}  // namespace docstorage
