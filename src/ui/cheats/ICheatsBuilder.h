#pragma once

#include <string>
#include <string_view>

namespace ui {
class BaseButton;
class Dropdown;
class InputField;
class Toggle;
}  // namespace ui

namespace cheats {

class ICheatsGroupBuilder;
class Label;

// The titles of the tabs. Like all texts of the debug screen they are not translated.
struct CheatTabsConstants {
    static constexpr const char* Core = "Основные";
    static constexpr const char* Monetization = "Монетизация";
    static constexpr const char* Events = "События";
    static constexpr const char* Analytics = "Аналитика";
};

// A feature's section of the debug screen. Derive from `CheatsBuilder`, which has an example.
class ICheatsBuilder {
public:
    virtual ~ICheatsBuilder() = default;
    // Sections are built in ascending order.
    virtual int Order() const = 0;
    // Names the tab that gets the widgets which are in no group.
    virtual std::string Tab() const = 0;
    // This is called each time the screen shows. The widgets belong to the section until `Disable`.
    virtual void Build(ICheatsGroupBuilder& builder) = 0;
    virtual void Disable() = 0;
};

// Puts widgets on the debug screen, each behind the one before.
class IWidgetsBuilder {
public:
    virtual ~IWidgetsBuilder() = default;
    virtual ui::Toggle& AddToggle(const ICheatsBuilder& owner, std::string_view label) = 0;
    virtual ui::InputField& AddInputField(const ICheatsBuilder& owner, std::string_view label) = 0;
    virtual ui::BaseButton& AddButton(const ICheatsBuilder& owner, std::string_view text,
                                      std::string_view label) = 0;
    virtual Label& AddLabel(const ICheatsBuilder& owner, std::string_view text) = 0;
    virtual ui::Dropdown& AddDropdown(const ICheatsBuilder& owner, std::string_view label) = 0;
};

// Between `BeginGroup` and its `EndGroup` all widgets go into that group. Groups nest.
class ICheatsGroupBuilder : public IWidgetsBuilder {
public:
    enum class Type { Vertical = 0, Horizontal = 1 };

    virtual ICheatsGroupBuilder& BeginGroup(const ICheatsBuilder& owner, std::string_view title,
                                            Type type) = 0;
    virtual ICheatsGroupBuilder& EndGroup() = 0;
};

// Keeps a group open while it lives, so that the group is also closed when the section fails.
class [[nodiscard]] GroupScope {
public:
    GroupScope(const ICheatsBuilder& owner, ICheatsGroupBuilder& builder, ICheatsGroupBuilder::Type type,
               std::string_view title)
        : _builder(builder) {
        builder.BeginGroup(owner, title, type);
    }
    ~GroupScope() { _builder.EndGroup(); }
    GroupScope(const GroupScope&) = delete;
    GroupScope& operator=(const GroupScope&) = delete;

private:
    ICheatsGroupBuilder& _builder;
};

}  // namespace cheats
