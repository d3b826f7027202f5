#pragma once

#include "engine/async/Task.h"
#include "engine/base/Owner.h"

namespace core {
class IEventMachine;
}
namespace data {
class IDatabase;
class IInternetManager;
}  // namespace data
namespace ui {
class IDialogsManager;
}

namespace postcards {

class PostcardsStorage;
class PostcardsTrophyProvider;

// Claims a completed event and tells the player how it ended. That needs the internet.
class PostcardsCompletionService final : public engine::Owner {
public:
    PostcardsCompletionService(core::IEventMachine& machine, ui::IDialogsManager& dialogs,
                               data::IInternetManager& internet, PostcardsTrophyProvider& trophies,
                               data::IDatabase& database);

    bool CanComplete() const;
    // This form does not wait for the dialog.
    bool TryComplete();
    // The task ends when the dialog is closed. The claim goes on when its caller is gone.
    engine::Task<bool> TryCompleteAsync();

private:
    engine::Task<> Claim();

    core::IEventMachine& _machine;
    ui::IDialogsManager& _dialogs;
    data::IInternetManager& _internet;
    PostcardsTrophyProvider& _trophies;
    PostcardsStorage& _storage;
};

}  // namespace postcards
