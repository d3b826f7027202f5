/*
 * Registers what the skill question needs: its dialog, storage, remote settings, controller and
 * analytics property.
 */
#include "meta/skill/SkillCheckInstaller.h"

#include "data/settings/DataShellRemoteConfig.h"
#include "data/settings/SkillCheckStorage.h"
#include "meta/skill/SkillCheckController.h"
#include "meta/skill/SkillCheckDialog.h"
#include "meta/skill/SkillCheckSettings.h"
#include "meta/skill/SkillLevelProperty.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/buttons/BaseButton.h"

namespace meta {

void SkillCheckInstaller::InstallBindings(engine::Container& container) {
    ui::EnterActivity<SkillCheckDialog>();
    container.Bind<data::SkillCheckStorage>().As<data::ISaveSource>();
    data::BindRemoteConfig<SkillCheckSettings>(container, "skill_check_settings");
    // The controller's constructor marks the question as due in the first session, so it has to be
    // built then even if nobody has asked for ISkillCheck yet.
    container.Bind<SkillCheckController>().As<ISkillCheck>().Eager();
    container.Bind<SkillLevelProperty>().As<bi::IProperty>();
}

}  // namespace meta
