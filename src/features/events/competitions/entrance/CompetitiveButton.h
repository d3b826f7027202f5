/*
 * Declares the tile of a competition and the handler of its taps. The owner of the tile gives it a
 * timer and then one of three states, and the tile hides what does not belong to that state. Taps
 * run as tasks in the handler, which the tile owns, and the shared storage flags tell both of them
 * what the player has already opened or seen.
 */
#pragma once

#include "engine/async/Task.h"
#include "features/events/EventTileButton.h"
#include "features/events/competitions/ICompetitive.h"

namespace data {
class IDatabase;
class IInternetManager;
}  // namespace data
namespace social {
class IProfile;
}
namespace ui {
class IDialogsManager;
class IScreensManager;
class IToastsManager;
class MedalView;
}  // namespace ui

namespace events {

class CompetitiveStorage;

// Says what a tap on a competition's tile leads to. A tap counts only when the one before has come to its
// end.
class CompetitiveButtonClickHandler final : public engine::Owner {
public:
    CompetitiveButtonClickHandler(ICompetitive& competitive, ui::IDialogsManager& dialogsManager,
                                  ui::IScreensManager& screensManager,
                                  data::IInternetManager& internetManager, ui::IToastsManager& toastsManager,
                                  data::IDatabase& database);

    void Click(CompetitionType type);

private:
    // Wraps ClickAsync only to clear _isBusy at its end, whether it returns or throws.
    engine::Task<> OnClick(CompetitionType type);
    engine::Task<> ClickAsync(CompetitionType type);
    // Dialog must have a Settings type that can be built from a CompetitionType. The body stands
    // in the .cpp file, so it can be used only there.
    template <class Dialog>
    engine::Task<> ShowDialogAndWaitTillClosed(CompetitionType type);

    // These are references, so the services and the storage must outlive the handler and its
    // running tasks.
    ICompetitive& _competitive;
    ui::IDialogsManager& _dialogsManager;
    ui::IScreensManager& _screensManager;
    data::IInternetManager& _internetManager;
    ui::IToastsManager& _toastsManager;
    CompetitiveStorage& _storage;
    bool _isBusy = false;
};

// The tile of one type of competition on the main screen.
class CompetitiveButton final : public EventTileButton {
public:
    static void Fields(auto& f) {
        EventTileButton::Fields(f);
        f("_medal", &CompetitiveButton::_medal);
        f("_notification", &CompetitiveButton::_notification);
        f.Inject(&CompetitiveButton::ConstructTile);
    }
    // Called by injection in place of filling fields, because the storage and the handler have to
    // be fetched and created. The other methods need it to have run.
    void ConstructTile(ICompetitive& competitive, social::IProfile& profile, data::IDatabase& database,
                       engine::Container& container);

    void SetSoon() { ShowOnly(Phase::Soon); }
    // A completed competition is passed on to SetCompleted, so the caller need not check for it.
    void SetActive(const ICompetition& competition);
    void SetCompleted() { ShowOnly(Phase::Completed); }
    void SetTimer(const std::shared_ptr<core::ITimer>& timer);
    void RemoveTimer();

    void OnClick() override;

private:
    // The common start of all three states; SetActive adds its marks after it.
    void ShowOnly(Phase phase);

    engine::Ref<ui::MedalView> _medal;
    engine::Ref<engine::Node> _notification;

    ICompetitive* _competitive = nullptr;
    social::IProfile* _profile = nullptr;
    CompetitiveStorage* _storage = nullptr;
    engine::Owned<CompetitiveButtonClickHandler> _clickHandler;
};

}  // namespace events
