#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/data/json/Json.h"

namespace bi {

// One fact that every document carries.
class IProperty {
public:
    virtual ~IProperty() = default;
    // Adds its entry as it is at this moment. A property that throws is left out of this document.
    virtual void Fill(engine::Json::Object& section) = 0;
};

// A fact with a fixed key.
class BaseProperty : public IProperty {
public:
    void Fill(engine::Json::Object& section) final {
        engine::Json value = Value();
        if (value.IsNull()) throw std::runtime_error("Value is null");
        section[_key] = std::move(value);
    }

protected:
    explicit BaseProperty(std::string key) : _key(std::move(key)) {}
    virtual engine::Json Value() = 0;

private:
    std::string _key;
};

using Properties = std::vector<std::unique_ptr<IProperty>>;

}  // namespace bi
