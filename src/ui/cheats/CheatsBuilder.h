#pragma once

#include <functional>
#include <limits>
#include <optional>
#include <string>
#include <type_traits>
#include <vector>

#include "data/storage/ValueContainers.h"
#include "engine/ui/controls/TextEdit.h"
#include "ui/cheats/ICheatsBuilder.h"

namespace cheats {

// The base of every section of the debug screen. The feature's installer binds it `As<ICheatsBuilder>()`.
//
//     void Build(ICheatsGroupBuilder& builder) override {
//         const GroupScope group = Group(builder, "Битва");
//         AddToggle(builder, "Бот", _storage.UseCheats);
//         const GroupScope row = Row(builder);
//         AddInputField(builder, "Победы", _wins, 0);
//         AddButton(builder, "Добавить", "", [this] { AddWin(); });
//     }
//
// The values that are passed must live until `Disable`; a computed one is a `FuncValueContainer` among the
// members. A widget forgets its handlers when the screen hides.
class CheatsBuilder : public ICheatsBuilder, public engine::Owner {
public:
    std::string Tab() const override { return "Default"; }
    void Disable() override {}

    // Reads a typed number or, failing that, an arithmetic expression. T is int, int64_t, float or double.
    template <class T>
    static std::optional<T> ParseOrEvaluate(std::string_view text);

protected:
    using ContentType = engine::TextEdit::Content;

    // These open a group of widgets: one below the other, or side by side.
    GroupScope Group(ICheatsGroupBuilder& builder, std::string_view title = {}) const {
        return {*this, builder, ICheatsGroupBuilder::Type::Vertical, title};
    }
    GroupScope Row(ICheatsGroupBuilder& builder) const {
        return {*this, builder, ICheatsGroupBuilder::Type::Horizontal, {}};
    }

    ui::Toggle& AddToggle(IWidgetsBuilder& builder, std::string_view label,
                          data::IValueContainer<bool>& data);
    ui::BaseButton& AddButton(IWidgetsBuilder& builder, std::string_view text, std::string_view label,
                              std::function<void()> onClick);

    // The options of an enumeration are `engine::EnumExtensions<E>::ValuesArray()`.
    ui::Dropdown& AddDropdown(IWidgetsBuilder& builder, const std::vector<std::string>& options,
                              std::string_view label, std::function<void(int)> onValueChanged = {});
    ui::Dropdown& AddDropdown(IWidgetsBuilder& builder, const std::vector<std::string>& options, int value,
                              std::string_view label, std::function<void(int)> onValueChanged = {});

    ui::InputField& AddInputField(IWidgetsBuilder& builder, std::string_view label, std::string_view text,
                                  ContentType contentType,
                                  std::function<void(const std::string&)> onSubmitted = {});
    // Adds a field for a number. It stores what `ParseOrEvaluate` reads, within the bounds, and then shows
    // the stored value.
    template <class T>
    ui::InputField& AddInputField(IWidgetsBuilder& builder, std::string_view label,
                                  data::IValueContainer<T>& data, std::type_identity_t<T> min,
                                  std::type_identity_t<T> max = std::numeric_limits<T>::max());
};

}  // namespace cheats
