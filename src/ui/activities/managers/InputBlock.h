#pragma once

#include "engine/scene/Node.h"
#include "ui/activities/IInputBlock.h"
#include "ui/loading/LoadingScreen.h"

namespace ui {

class IUIRootProvider;

// A veil over everything that takes all touches while at least one block is held.
class InputBlock final : public engine::Component, public IInputBlock {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_loadingScreen", &InputBlock::_loadingScreen);
        f("_canvas", &InputBlock::_canvas);
        f.Inject(&InputBlock::Construct);
    }
    void Construct(IUIRootProvider& roots);

    bool IsEnable() const override { return _blocks > 0; }
    LoadingScreen* GetLoadingScreen() const override { return _loadingScreen.Get(); }
    void ChangeState(bool isBlocked, bool isLoading) override;

private:
    void WhenCreated() override { ChangeState(false, false); }

    int _blocks = 0;
    int _loadings = 0;
    engine::Ref<LoadingScreen> _loadingScreen;
    engine::Ref<engine::Node> _canvas;  // what is switched on and off
};

}  // namespace ui
