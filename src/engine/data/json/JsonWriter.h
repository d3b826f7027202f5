#pragma once

#include <concepts>
#include <cstdint>
#include <string>
#include <string_view>

namespace engine {

class DateTime;

// Writes JSON token by token. Values come after `PropertyName` inside an object, else one after the other.
class JsonWriter {
public:
    virtual ~JsonWriter() = default;

    virtual void StartObject() = 0;
    virtual void EndObject() = 0;
    virtual void StartArray() = 0;
    virtual void EndArray() = 0;
    // Starts a value in the form `new Name(…)`.
    virtual void StartConstructor(std::string_view name) = 0;
    virtual void EndConstructor() = 0;
    virtual void PropertyName(std::string_view name) = 0;
    // Inserts a value that is JSON already, as it stands.
    virtual void Raw(std::string_view json) = 0;

    void Null() { Raw("null"); }
    void Value(std::nullptr_t) { Null(); }
    template <std::same_as<bool> T>
    void Value(T value) {
        Raw(value ? "true" : "false");
    }
    template <std::integral T>
        requires(!std::same_as<T, bool> && !std::same_as<T, char>)
    void Value(T value) {
        if constexpr (std::is_signed_v<T>) {
            Signed(value);
        } else {
            Unsigned(value);
        }
    }
    // Writes the shortest text that reads back as the same number. Whole numbers keep a fraction: 10.0.
    void Value(double value);
    void Value(float value);
    void Value(char value) { Value(std::string_view(&value, 1)); }
    void Value(std::string_view value);
    void Value(const std::string& value) { Value(std::string_view(value)); }
    void Value(const char* value) { Value(std::string_view(value)); }
    void Value(const DateTime& value);

private:
    void Signed(std::int64_t value);
    void Unsigned(std::uint64_t value);
};

// Writes into a text, without white space.
class JsonTextWriter final : public JsonWriter {
public:
    JsonTextWriter() { _text.reserve(256); }

    void StartObject() override { Open('{'); }
    void EndObject() override { Close('}'); }
    void StartArray() override { Open('['); }
    void EndArray() override { Close(']'); }
    void StartConstructor(std::string_view name) override;
    void EndConstructor() override { Close(')'); }
    void PropertyName(std::string_view name) override;
    void Raw(std::string_view json) override;

    const std::string& Text() const { return _text; }
    std::string TakeText() { return std::move(_text); }

private:
    void Separate();
    void Open(char bracket);
    void Close(char bracket);

    std::string _text;
    bool _afterValue = false;
};

// Appends the text in quotes, with `"`, `\` and control characters escaped.
void AppendQuoted(std::string& json, std::string_view text);

}  // namespace engine
