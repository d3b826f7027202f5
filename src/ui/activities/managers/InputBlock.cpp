#include "ui/activities/managers/InputBlock.h"

#include <algorithm>

#include "ui/activities/UILayer.h"

namespace ui {

using namespace engine;

void InputBlock::Construct(IUIRootProvider& roots) {
    roots.PutOverAll(GetNode());
}

void InputBlock::ChangeState(bool isBlocked, bool isLoading) {
    const int step = isBlocked ? 1 : -1;
    _blocks = std::max(0, _blocks + step);
    _canvas->SetActive(_blocks != 0);
    if (!isLoading || !_loadingScreen) return;
    _loadings = std::max(0, _loadings + step);
    // Other blocks may last longer. The loading animation goes with the last block that asked for it.
    _loadingScreen->GetNode().SetActive(_loadings != 0);
    if (_loadings != 0 && !_loadingScreen->IsActive()) {
        _loadingScreen->Start(_loadingScreen->PlayAnimation(true));
    }
}

}  // namespace ui
