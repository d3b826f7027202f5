/*
 * Declares the part of the main screen that holds the competition tiles, one for each type, and
 * shows one of them at a time. Its work is bound to a showing: it begins in OnWillShow, its
 * subscriptions end in OnWillHide and the timers are removed in OnHidden. What the player has been
 * told is kept in the database, while the two flags here last only as long as the component.
 */
#pragma once

#include <map>
#include <optional>

#include "core/features/IMainScreenPart.h"
#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/base/SubOwner.h"
#include "features/events/competitions/entrance/CompetitiveButton.h"
#include "ui/localization/LocalizedString.h"

namespace engine {
class Application;
}
namespace ui {
class DialogsPrioritySettings;
class MessagesScheduler;
}  // namespace ui

namespace events {

// Shows the tile of the current or next competition on the main screen, and tells the player when one begins.
class CompetitiveButtonViewsController final : public engine::Component, public core::IMainScreenPart {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_competitiveButtons", &CompetitiveButtonViewsController::_competitiveButtons);
        f("_tutorialMessage", &CompetitiveButtonViewsController::_tutorialMessage);
        f.Inject(&CompetitiveButtonViewsController::_competitive,
                 &CompetitiveButtonViewsController::_dialogsManager,
                 &CompetitiveButtonViewsController::_messagesScheduler,
                 &CompetitiveButtonViewsController::_priorities, &CompetitiveButtonViewsController::_database,
                 &CompetitiveButtonViewsController::_application);
    }

    // Read when TryEnable runs. Turning it off does not take back a message that is already
    // scheduled.
    void SetAllowDialogs(bool allowDialogs) override { _allowDialogs = allowDialogs; }
    void OnWillShow() override;
    void OnWillHide() override { _showing.reset(); }
    void OnHidden() override;

private:
    void TryEnable();
    engine::Task<> TryEnableLater();
    // Returns true if the tutorial was scheduled, which tells TryEnable to leave out the teaser.
    bool TryShowTutorial(const ICompetition& competition);
    void TryShowTeaser(const std::shared_ptr<ICompetition>& competition);
    // Returns whether the dialog was opened; this is the answer the scheduled message gives.
    bool ShowTeaser(const ICompetition& competition);
    void MarkAsAnnounced();
    // Read from the config at each scheduling and not stored, so the tutorial and the teaser share
    // one setting.
    int Priority() const;

    std::map<CompetitionType, engine::Ref<CompetitiveButton>> _competitiveButtons;
    ui::LocalizedString _tutorialMessage;

    ICompetitive* _competitive = nullptr;
    ui::IDialogsManager* _dialogsManager = nullptr;
    ui::MessagesScheduler* _messagesScheduler = nullptr;
    data::IConfigProvider<ui::DialogsPrioritySettings>* _priorities = nullptr;
    data::IDatabase* _database = nullptr;
    engine::Application* _application = nullptr;

    // Empty while the screen is hidden; the callbacks use it without a check, so they must be
    // subscribed under this owner.
    std::optional<engine::SubOwner> _showing;
    bool _allowDialogs = true;
    // True from scheduling until the message runs, so at most one teaser waits at a time.
    bool _teaserScheduled = false;
};

}  // namespace events
