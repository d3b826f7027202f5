/*
 * Fills debug sections with controls and ties them to handlers or to values. The widgets come from
 * an `IWidgetsBuilder`; the methods here set their content and subscribe the handlers with this
 * builder as the owner. Number fields show the value of a container, read typed text as a number
 * or an expression, and write the result back within bounds.
 */
#include "ui/cheats/CheatsBuilder.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Expression.h"
#include "engine/base/Numbers.h"
#include "ui/kit/inputs/Dropdown.h"
#include "ui/kit/inputs/InputField.h"
#include "ui/kit/inputs/Toggle.h"

namespace cheats {

namespace {

template <class T>
std::string TextOfNumber(T value) {
    if constexpr (std::integral<T>) {
        return std::to_string(value);
    } else {
        return engine::ShortText(value);
    }
}

// Limits the value while it is still in the wider type, since a plain cast could wrap or be
// undefined. For `int`, 3000000000 becomes 2147483647. `lowest` is needed because `min` of a
// floating type is its smallest positive value.
template <class T, class Wider>
T Narrow(Wider value) {
    return static_cast<T>(
        std::clamp<Wider>(value, std::numeric_limits<T>::lowest(), std::numeric_limits<T>::max()));
}

}  // namespace

template <class T>
std::optional<T> CheatsBuilder::ParseOrEvaluate(std::string_view text) {
    if constexpr (std::integral<T>) {
        // Plain integers are tried first, so that long ones keep all their digits instead of
        // passing through the evaluator.
        if (const auto number = engine::ParseInt64(text)) return Narrow<T>(*number);
        // The fraction is dropped: a result of 3.5 gives 3, and -3.5 gives -3.
        if (const auto result = engine::EvaluateExpression(text)) return Narrow<T>(engine::Truncate(*result));
    } else {
        auto number = engine::ParseDouble(text);
        if (!number) number = engine::EvaluateExpression(text);
        // Infinity and NaN count as unreadable, not as a very large number.
        if (number && std::isfinite(*number)) return Narrow<T>(*number);
    }
    return std::nullopt;
}

ui::Toggle& CheatsBuilder::AddToggle(IWidgetsBuilder& builder, std::string_view label,
                                     data::IValueContainer<bool>& data) {
    ui::Toggle& toggle = builder.AddToggle(*this, label);
    toggle.SetToggleData(&data);
    return toggle;
}

ui::BaseButton& CheatsBuilder::AddButton(IWidgetsBuilder& builder, std::string_view text,
                                         std::string_view label, std::function<void()> onClick) {
    ui::BaseButton& button = builder.AddButton(*this, text, label);
    // An empty function is not subscribed, because calling it would throw.
    if (onClick) button.OnClickEvent.Subscribe(this, std::move(onClick));
    return button;
}

ui::Dropdown& CheatsBuilder::AddDropdown(IWidgetsBuilder& builder, const std::vector<std::string>& options,
                                         std::string_view label, std::function<void(int)> onValueChanged) {
    return AddDropdown(builder, options, 0, label, std::move(onValueChanged));
}

ui::Dropdown& CheatsBuilder::AddDropdown(IWidgetsBuilder& builder, const std::vector<std::string>& options,
                                         int value, std::string_view label,
                                         std::function<void(int)> onValueChanged) {
    ui::Dropdown& dropdown = builder.AddDropdown(*this, label);
    for (const std::string& option : options) dropdown.AddOption(option);
    if (onValueChanged) dropdown.ValueChanged.Subscribe(this, std::move(onValueChanged));
    // Set after the options, so that the index refers to one that exists, and without notice, so
    // that the handler hears only of later changes.
    dropdown.SetValueWithoutNotice(value);
    return dropdown;
}

ui::InputField& CheatsBuilder::AddInputField(IWidgetsBuilder& builder, std::string_view label,
                                             std::string_view text, ContentType contentType,
                                             std::function<void(const std::string&)> onSubmitted) {
    ui::InputField& field = builder.AddInputField(*this, label);
    field.Input().SetContent(contentType);
    field.Input().SetText(text);
    if (onSubmitted) field.Submitted.Subscribe(this, std::move(onSubmitted));
    return field;
}

// `type_identity_t` keeps the bounds out of the deduction: `T` comes from the container alone, so
// plain `int` literals can bound an `int64_t` value.
template <class T>
ui::InputField& CheatsBuilder::AddInputField(IWidgetsBuilder& builder, std::string_view label,
                                             data::IValueContainer<T>& data, std::type_identity_t<T> min,
                                             std::type_identity_t<T> max) {
    // The content is not limited to numbers, because an expression may be typed.
    ui::InputField& field = AddInputField(builder, label, TextOfNumber(data.Value()), ContentType::Standard);
    // The field and the container are captured by reference and must live as long as the
    // subscription.
    field.Submitted.Subscribe(this, [&field, &data, min, max](const std::string& text) {
        // With bounds 0 and 100, "250" stores 100. Unreadable text stores nothing. `min` must not
        // exceed `max`, as `std::clamp` requires.
        if (const auto value = ParseOrEvaluate<T>(text)) data.SetValue(std::clamp(*value, min, max));
        // Runs in either case: it shows the value actually stored, or brings the old one back
        // after unreadable text.
        field.Input().SetTextWithoutNotice(TextOfNumber(data.Value()));
    });
    return field;
}

// The template bodies are in this file, so other files can link only against the types
// instantiated here. A new number type needs a line in both groups.
template std::optional<int> CheatsBuilder::ParseOrEvaluate(std::string_view);
template std::optional<std::int64_t> CheatsBuilder::ParseOrEvaluate(std::string_view);
template std::optional<float> CheatsBuilder::ParseOrEvaluate(std::string_view);
template std::optional<double> CheatsBuilder::ParseOrEvaluate(std::string_view);

template ui::InputField& CheatsBuilder::AddInputField(IWidgetsBuilder&, std::string_view,
                                                      data::IValueContainer<int>&, int, int);
template ui::InputField& CheatsBuilder::AddInputField(IWidgetsBuilder&, std::string_view,
                                                      data::IValueContainer<std::int64_t>&, std::int64_t,
                                                      std::int64_t);
template ui::InputField& CheatsBuilder::AddInputField(IWidgetsBuilder&, std::string_view,
                                                      data::IValueContainer<float>&, float, float);
template ui::InputField& CheatsBuilder::AddInputField(IWidgetsBuilder&, std::string_view,
                                                      data::IValueContainer<double>&, double, double);

}  // namespace cheats
