#pragma once

#include "engine/data/json/JsonWriter.h"

namespace engine {

// Writes the members of an object into one that the caller has opened already: the outermost braces are left
// out, all else goes through.
class JsonRootUnwrappingWriter final : public JsonWriter {
public:
    explicit JsonRootUnwrappingWriter(JsonWriter& writer) : _writer(writer) {}

    void StartObject() override {
        if (_depth++ > 0) _writer.StartObject();
    }
    void EndObject() override {
        if (--_depth > 0) _writer.EndObject();
    }
    void StartArray() override { _writer.StartArray(); }
    void EndArray() override { _writer.EndArray(); }
    void StartConstructor(std::string_view name) override { _writer.StartConstructor(name); }
    void EndConstructor() override { _writer.EndConstructor(); }
    void PropertyName(std::string_view name) override { _writer.PropertyName(name); }
    void Raw(std::string_view json) override { _writer.Raw(json); }

private:
    JsonWriter& _writer;
    int _depth = 0;
};

}  // namespace engine
