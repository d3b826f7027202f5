#pragma once

#include "engine/scene/Component.h"

namespace data {
class BuildInfoService;
}
namespace engine {
class Label;
}

namespace meta {

// Says which version of the game this is.
class VersionView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_text", &VersionView::_text);
        f.Inject(&VersionView::_build);
    }

private:
    void WhenStarted() override;

    engine::Ref<engine::Label> _text;
    const data::BuildInfoService* _build = nullptr;
};

}  // namespace meta
