#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Format.h"
#include "engine/base/Regex.h"

namespace ui {

// One text of one language.
class BaseStringData {
public:
    virtual ~BaseStringData() = default;
    const std::string& GetValue() const { return value; }
    virtual std::string GetView(const std::vector<engine::FormatValue>& args) const = 0;

protected:
    explicit BaseStringData(std::string text) : value(std::move(text)) {}
    std::string value;
};

class SimpleStringData final : public BaseStringData {
public:
    explicit SimpleStringData(std::string text) : BaseStringData(std::move(text)) {}
    std::string GetView(const std::vector<engine::FormatValue>& args) const override;
};

// A text with words whose form depends on a number: "{0} <#0:points;point#>". The language has a pattern for
// each form, ".*;^1$", and the last one that fits the number decides.
class CaseStringData final : public BaseStringData {
public:
    static bool HasCases(std::string_view text);

    CaseStringData(std::string text, std::string_view selectionPattern);
    std::string GetView(const std::vector<engine::FormatValue>& args) const override;

private:
    struct Case {
        std::size_t argIndex;
        std::vector<std::string> cases;
    };

    const std::string& SelectForm(const Case& words, const engine::FormatValue& arg) const;

    std::vector<engine::Regex> _selectionPatterns;
    std::vector<Case> _cases;
};

}  // namespace ui
