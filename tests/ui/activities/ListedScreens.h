#pragma once

#include "ui/activities/IScreensManager.h"

namespace ui {

// Notes only which screen was opened last.
struct ListedScreens final : IScreensManager {
    using IScreensManager::IsInStack;
    using IScreensManager::Open;
    using IScreensManager::OpenAsync;
    IScreen* CurrentScreen() const override { return nullptr; }
    ActivityType PreviousScreenType() const override { return {}; }
    ActivityType DefaultScreenType() const override { return {}; }
    void SetDefaultScreenType(ActivityType) override {}
    bool IsInStack(ActivityType) const override { return false; }
    void Open(ActivityType type, std::shared_ptr<ScreenData> itsData, const ScreenOpenOptions&) override {
        opened = type;
        data = std::move(itsData);
    }
    engine::Task<> OpenAsync(ActivityType type, std::shared_ptr<ScreenData> itsData,
                             ScreenOpenOptions options) override {
        Open(type, std::move(itsData), options);
        co_return;
    }
    bool Back() override { return false; }

    ActivityType opened;
    std::shared_ptr<ScreenData> data;
};

}  // namespace ui
