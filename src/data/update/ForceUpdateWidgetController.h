#pragma once

#include "engine/base/Owner.h"
#include "ui/kit/widgets/BaseScreenWidget.h"

namespace ui {
class IDialogsManager;
}

namespace data {

class ForceUpdateSettings;
class IDatabase;
template <class T>
class IConfigProvider;

// Shows on the main screen that there is an update.
class ForceUpdateWidget final : public ui::BaseScreenWidget {};

// Offers the update whenever the main screen is there and asks for it.
class ForceUpdateWidgetController final : public engine::Owner {
public:
    ForceUpdateWidgetController(IConfigProvider<ForceUpdateSettings>& settings,
                                ui::IDialogsManager& dialogsManager, IDatabase& database)
        : _settings(settings), _dialogsManager(dialogsManager), _database(database) {}

    void Enable(ForceUpdateWidget& widget);
    void Disable();

private:
    void OnClicked();

    IConfigProvider<ForceUpdateSettings>& _settings;
    ui::IDialogsManager& _dialogsManager;
    IDatabase& _database;
    engine::Ref<ForceUpdateWidget> _widget;
};

}  // namespace data
