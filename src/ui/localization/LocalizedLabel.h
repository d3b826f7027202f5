#pragma once

#include <string>
#include <vector>

#include "engine/scene/Component.h"

namespace engine {
class Label;
}

namespace ui {

// Gives the label on its node the text of a key, and follows the language.
class LocalizedLabel final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("key", &LocalizedLabel::key);
        f("_label", &LocalizedLabel::_label);
        f("clearOnEnableDisable", &LocalizedLabel::clearOnEnableDisable);
    }

    const std::string& Key() const { return key; }

    // Changes the key and keeps the format arguments.
    void SetKey(std::string newKey);
    void SetKeyFormat(std::string newKey, std::vector<std::string> externalParams);
    void SetFormat(std::vector<std::string> externalParams);
    // Shows this text as it stands. Without a key it is lost when the label is switched off.
    void Set(std::string text);

private:
    void WhenCreated() override;
    void WhenEnabled() override;
    void WhenDisabled() override;
    void OnLanguageChange();
    void Show();

    std::string key;
    engine::Ref<engine::Label> _label;  // the label on this node, unless another is given
    bool clearOnEnableDisable = false;
    std::vector<std::string> _params;
    std::string value;
};

}  // namespace ui
