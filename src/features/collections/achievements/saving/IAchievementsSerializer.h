#pragma once

#include <typeindex>

#include "engine/data/json/JsonSerializer.h"
#include "features/collections/achievements/saving/IAchievementsStorage.h"

namespace achievements {

// Writes and reads a kind of state by hand.
class IAchievementStateConverter {
public:
    virtual ~IAchievementStateConverter() = default;
    // `prepared` is the object that would be written without a converter.
    virtual void Write(const IAchievementState& state, const engine::Json& prepared,
                       engine::JsonWriter& writer) const = 0;
    virtual std::shared_ptr<IAchievementState> Read(const engine::Json& object,
                                                    const std::string& id) const = 0;
};

// Turns the achievements into the text that is stored and sent to the cloud, and back. Both ways may throw.
class IAchievementsSerializer {
public:
    virtual ~IAchievementsSerializer() = default;

    // Lets states of this class be saved, under the first id that it was given. A handler does this in its
    // constructor, since a text with an unknown id cannot be read.
    template <std::derived_from<IAchievementState> T>
    void RegisterStateType(const std::string& id) {
        RegisterKind(id, {.type = &typeid(T),
                          .write =
                              [](const IAchievementState& state) {
                                  return engine::JsonSerializer().Serialize(static_cast<const T&>(state));
                              },
                          .read = [](const engine::Json& object) -> std::shared_ptr<IAchievementState> {
                              return std::make_shared<T>(engine::JsonSerializer().Read<T>(object));
                          }});
    }
    template <std::derived_from<IAchievementState> T>
    void RegisterConverter(std::shared_ptr<const IAchievementStateConverter> converter) {
        AddConverter(typeid(T), std::move(converter));
    }

    virtual std::string Serialize(const AchievementsSaveState& state) const = 0;
    // Returns nothing for an empty text and for the JSON null.
    virtual std::optional<AchievementsSaveState> Deserialize(std::string_view text) const = 0;

protected:
    struct StateKind {
        const std::type_info* type = nullptr;
        std::string (*write)(const IAchievementState& state) = nullptr;
        std::shared_ptr<IAchievementState> (*read)(const engine::Json& object) = nullptr;
    };

    virtual void RegisterKind(const std::string& id, StateKind kind) = 0;
    virtual void AddConverter(std::type_index type,
                              std::shared_ptr<const IAchievementStateConverter> converter) = 0;
};

}  // namespace achievements
