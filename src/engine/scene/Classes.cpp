/*
 * Keeps one table of classes, so that objects can be made, read, copied and injected without
 * knowing their type. Written elements find their class by name, living objects by their type. A
 * class must be entered before either way works, and entries stay until the program ends.
 */
#include "engine/scene/Classes.h"

#include <map>
#include <stdexcept>
#include <typeindex>
#include <unordered_map>

#include "engine/scene/EnterClass.h"

namespace engine {

namespace {

struct Registry {
    std::unordered_map<std::type_index, ClassInfo> byType;
    // Points into `byType`, whose entries keep their addresses when the table grows.
    std::map<std::string, const ClassInfo*, std::less<>> byName;
};

Registry& TheRegistry() {
    static Registry registry;
    return registry;
}

}  // namespace

void EnterClass(const std::type_info& type, ClassInfo info) {
    Registry& registry = TheRegistry();
    const auto [entry, isNew] = registry.byType.emplace(type, std::move(info));
    // Entering a type again does nothing and keeps the first description.
    if (!isNew) return;
    const auto [name, isFree] = registry.byName.emplace(entry->second.name, &entry->second);
    if (!isFree) throw std::logic_error("two classes are called " + name->first);
}

const ClassInfo* FindClass(std::string_view name) {
    const auto& names = TheRegistry().byName;
    const auto found = names.find(name);
    return found == names.end() ? nullptr : found->second;
}

const ClassInfo& ClassOf(const Owner& object) {
    const auto& types = TheRegistry().byType;
    // This is the object's real type, so a derived class must be entered itself; the entry of its
    // base is not found.
    const auto found = types.find(typeid(object));
    if (found != types.end()) return found->second;
    throw std::logic_error(std::string("nobody has entered the class ") + typeid(object).name());
}

void Inject(Owner& object, Container& container) {
    ClassOf(object).inject(object, container);
}

std::shared_ptr<Owner> MakeWritten(const Written& element) {
    const ClassInfo* info = FindClass(element.Name());
    if (!info) {
        const std::vector<Written> inner = element.Elements();
        // An unknown name around exactly one element is taken as a wrapper, to any depth. With
        // none or several inside, the class would be unclear, so it complains and gives null.
        if (inner.size() == 1) return MakeWritten(inner.front());
        element.Complain("'" + std::string(element.Name()) + "' is no known class");
        return nullptr;
    }
    std::shared_ptr<Owner> object(info->make(), EndThenDelete());
    info->read(element, *object);
    ValidateWritten(element, *object);
    return object;
}

std::shared_ptr<Owner> CopyShared(const Owner* object) {
    if (!object) return nullptr;
    const ClassInfo& info = ClassOf(*object);
    std::shared_ptr<Owner> copy(info.make(), EndThenDelete());
    info.copy(*object, *copy);
    return copy;
}

void ValidateWritten(const Written& element, Owner& object) {
    auto* validated = dynamic_cast<IValidated*>(&object);
    if (!validated) return;
    try {
        validated->Validate();
    } catch (const std::exception& error) {
        // The object is kept even if its validation failed; the exception only becomes a
        // complaint.
        element.Complain(error.what());
    }
}

}  // namespace engine
