#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/base/Owner.h"

namespace engine {

class Container;
class Written;

// What can be done with objects of a class without knowing it.
struct ClassInfo {
    std::string name;
    Owner* (*make)() = nullptr;
    void (*read)(const Written& element, Owner& object) = nullptr;
    void (*copy)(const Owner& from, Owner& to) = nullptr;
    void (*inject)(Owner& object, Container& container) = nullptr;
    bool (*isBaseOf)(const Owner& object) = nullptr;
};

// A component or asset that puts itself right after it was read from its file, as an editor would do when one
// changes its fields. What it throws is reported with the file and line.
class IValidated {
public:
    virtual ~IValidated() = default;
    virtual void Validate() = 0;
};

// Returns the class of that name, or null if it was not registered with `EnterClass`.
const ClassInfo* FindClass(std::string_view name);
// Throws if the object's class was not registered with `EnterClass`.
const ClassInfo& ClassOf(const Owner& object);

// Calls the injection methods that the object's class names in its `Fields`, bases first.
void Inject(Owner& object, Container& container);

// Makes the object that an element describes. Its class is the element's name, or else that of the element
// right inside.
std::shared_ptr<Owner> MakeWritten(const Written& element);
std::shared_ptr<Owner> CopyShared(const Owner* object);
void ValidateWritten(const Written& element, Owner& object);

}  // namespace engine
