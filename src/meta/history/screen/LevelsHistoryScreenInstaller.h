#pragma once

#include "engine/container/Installer.h"
#include "engine/scene/Component.h"
#include "engine/scene/Template.h"

namespace meta {

// Sits on the view of the history and binds what its rows and their small boards are made of.
class LevelsHistoryScreenInstaller final : public engine::Component, public engine::IInstaller {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_cell", &LevelsHistoryScreenInstaller::_cell);
        f("_line", &LevelsHistoryScreenInstaller::_line);
        f("_note", &LevelsHistoryScreenInstaller::_note);
        f("_spareViews", &LevelsHistoryScreenInstaller::_spareViews);
    }

    void InstallBindings(engine::Container& container) override;

private:
    engine::Template _cell;
    engine::Template _line;
    engine::Template _note;
    engine::Ref<engine::Node> _spareViews;
};

}  // namespace meta
