/*
 * Declares the controller behind ISkillCheck, which joins the remote switch, the session, the
 * stored state and the dialog into one question with one answer. Callers need only await Perform,
 * since it checks by itself whether there is anything to ask.
 */
#pragma once

#include "data/settings/BaseDataRemoteConfig.h"
#include "meta/skill/ISkillCheck.h"

namespace analytics {
class AnalyticEvents;
}
namespace core {
class ISessionInfo;
}
namespace data {
class IDatabase;
class SkillCheckStorage;
}  // namespace data
namespace ui {
class IDialogsManager;
}

namespace meta {

class SkillCheckSettings;

// Asks in the first session, and again as long as the question was not answered.
class SkillCheckController final : public ISkillCheck {
public:
    SkillCheckController(data::IConfigProvider<SkillCheckSettings>& configProvider,
                         ui::IDialogsManager& dialogsManager, const core::ISessionInfo& sessionInfo,
                         analytics::AnalyticEvents& analytics, data::IDatabase& database);

    bool Needed() const override;
    data::SkillLevel SelectedSkill() const override;
    engine::Task<data::SkillLevel> Perform() override;

private:
    // Shows the dialog and turns a missing answer into None, without touching the storage.
    engine::Task<data::SkillLevel> Ask();

    // The controller owns none of these, so they all have to outlive it.
    data::IConfigProvider<SkillCheckSettings>& _configProvider;
    ui::IDialogsManager& _dialogsManager;
    const core::ISessionInfo& _sessionInfo;
    analytics::AnalyticEvents& _analytics;
    data::SkillCheckStorage& _storage;
};

}  // namespace meta
