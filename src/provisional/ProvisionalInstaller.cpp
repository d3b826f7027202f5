#include "provisional/ProvisionalInstaller.h"

#include "engine/scene/Library.h"
#include "engine/ui/Label.h"
#include "provisional/EntranceToCome.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/buttons/BaseButton.h"

namespace provisional {

// One paragraph for each feature that is still to come.
void ProvisionalInstaller::InstallBindings(engine::Container& container) {
    engine::EnterClass<EntranceToCome>();

}

}  // namespace provisional
