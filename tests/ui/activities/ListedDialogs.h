#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "ui/activities/IDialogsManager.h"

namespace ui {

// Keeps only a list of what is open, for tests of code that opens and closes dialogs.
struct ListedDialogs : IDialogsManager {
    using IDialogsManager::Close;
    using IDialogsManager::CloseAsync;
    using IDialogsManager::IsOpened;
    using IDialogsManager::Open;
    using IDialogsManager::OpenAsync;
    int OpenedCount() const override { return static_cast<int>(opened.size()); }
    bool IsOpened(ActivityType type) const override { return std::ranges::count(opened, type) > 0; }
    IDialog* Current() const override { return nullptr; }
    void Open(ActivityType type, std::shared_ptr<DialogData> data, const DialogOpenOptions&) override {
        opened.push_back(type);
        lastData = std::move(data);
    }
    engine::Task<> OpenAsync(ActivityType type, std::shared_ptr<DialogData>, DialogOpenOptions) override {
        opened.push_back(type);
        co_return;
    }
    void Close(ActivityType type) override { std::erase(opened, type); }
    engine::Task<> CloseAsync(ActivityType type) override {
        Close(type);
        co_return;
    }
    void CloseCurrent() override { opened.pop_back(); }
    void Clear() override { opened.clear(); }
    bool Back() override { return false; }

    std::vector<ActivityType> opened;
    std::shared_ptr<DialogData> lastData;
};

}  // namespace ui
