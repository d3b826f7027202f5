#include "features/collections/achievements/saving/AchievementsSerializer.h"

#include "engine/data/json/JsonExtensions.h"

namespace achievements {

using engine::Json;
using engine::JsonError;

namespace {

// Returns the elements of a list without those that are null. A missing list is empty.
std::vector<const Json*> ObjectsIn(const Json& parent, std::string_view name) {
    std::vector<const Json*> objects;
    const Json* list = parent.Find(name);
    if (!list || list->IsNull()) return objects;
    for (const Json& item : list->Items()) {
        if (!item.IsNull()) objects.push_back(&item);
    }
    return objects;
}

void TurnDateIntoTimestamp(Achievement& achievement) {
    const auto* state = achievement.GetComponent<DateAchievementState>();
    if (!state) return;
    const engine::DateTime date = state->Date;
    achievement.RemoveComponent<DateAchievementState>();
    achievement.SetTimestamp(date);
}

// The stage is used as an index, whatever the text said.
void ClampStage(Achievement& achievement) {
    auto* staged = achievement.GetComponent<StagedAchievementState>();
    if (!staged) return;
    staged->TotalStages = std::clamp(staged->TotalStages, 0, static_cast<int>(staged->Stages.size()));
    staged->CurrentStage = std::clamp(staged->CurrentStage, 0, staged->TotalStages);
}

}  // namespace

AchievementsSerializer::AchievementsSerializer() {
    RegisterStateType<EmptyAchievementState>("empty");
    RegisterStateType<StagedAchievementState>("staged");
    RegisterStateType<ProgressAchievementState>("progress");
    RegisterStateType<NotificationAchievementState>("notification");
    RegisterStateType<TimestampAchievementState>("timestamp");
    // Only older saves have these state types.
    RegisterStateType<TimestampAchievementState>("lastUpdate");
    RegisterStateType<DateAchievementState>("date");
}

std::string AchievementsSerializer::Serialize(const AchievementsSaveState& state) const {
    engine::JsonTextWriter writer;
    {
        const auto object = engine::WriteObject(writer);
        const auto list = engine::WriteArray(writer, "Achievements");
        for (const AchievementPtr& achievement : state.Achievements) WriteAchievement(writer, *achievement);
    }
    return writer.TakeText();
}

void AchievementsSerializer::WriteAchievement(engine::JsonWriter& writer,
                                              const Achievement& achievement) const {
    const auto object = engine::WriteObject(writer);
    engine::WriteProperty(writer, "Id", achievement.Id);
    engine::WriteProperty(writer, "Status", achievement.Status);
    const auto list = engine::WriteArray(writer, "Components");
    for (const auto& state : achievement.Components()) WriteState(writer, *state);
}

void AchievementsSerializer::WriteState(engine::JsonWriter& writer, const IAchievementState& state) const {
    const std::type_info& type = typeid(state);
    const auto kind = std::ranges::find_if(_kinds, [&](const auto& one) { return *one.second.type == type; });
    if (kind == _kinds.end()) {
        throw JsonError(std::string("StateType identifier not found for type ") + type.name());
    }
    // The kind goes in front of the state's own members, right behind the opening brace.
    const std::string members = kind->second.write(state);
    std::string prepared = R"({"$Type":)";
    engine::AppendQuoted(prepared, kind->first);
    prepared += (members == "{}" ? "" : ",") + members.substr(1);

    if (const auto* converter = _converters.Find(std::type_index(type))) {
        (*converter)->Write(state, Json::Parse(prepared), writer);
    } else {
        writer.Raw(prepared);
    }
}

std::optional<AchievementsSaveState> AchievementsSerializer::Deserialize(std::string_view text) const {
    if (text.empty()) return {};
    const Json root = Json::Parse(text);
    if (root.IsNull()) return {};
    AchievementsSaveState state;
    for (const Json* object : ObjectsIn(root, "Achievements")) {
        state.Achievements.push_back(ReadAchievement(*object));
    }
    return state;
}

AchievementPtr AchievementsSerializer::ReadAchievement(const Json& object) const {
    auto achievement = std::make_shared<Achievement>(object.Get<std::string>("Id"));
    if (const Json* status = object.Find("Status")) {
        achievement->Status = engine::JsonSerializer().Read<AchievementStatus>(*status);
    }
    for (const Json* state : ObjectsIn(object, "Components")) achievement->AddComponent(ReadState(*state));
    TurnDateIntoTimestamp(*achievement);
    ClampStage(*achievement);
    return achievement;
}

std::shared_ptr<IAchievementState> AchievementsSerializer::ReadState(const Json& object) const {
    if (!object.Has("$Type")) throw JsonError("Type property is missing.");
    const auto id = object.Get<std::string>("$Type");
    const StateKind* kind = _kinds.Find(id);
    if (!kind) throw JsonError("Unknown StateType: " + id);
    const auto* converter = _converters.Find(std::type_index(*kind->type));
    return converter ? (*converter)->Read(object, id) : kind->read(object);
}

}  // namespace achievements
