#pragma once

#include "ui/kit/effects/LoadingView.h"

namespace social {

// Keeps the spinner turning as long as it lives, also in a task that is ended midway.
class LoadingScope {
public:
    explicit LoadingScope(ui::LoadingView& view) : _view(&view) { view.Show(); }
    ~LoadingScope() {
        if (_view) _view->Hide();
    }
    LoadingScope(const LoadingScope&) = delete;
    LoadingScope& operator=(const LoadingScope&) = delete;

private:
    engine::Ref<ui::LoadingView> _view;
};

}  // namespace social
