/*
 * Sizes the panel once, on creation: the configured size plus the height of all entries, with the
 * width unchanged.
 */
#include "meta/settings/languages/LanguagesDialog.h"

#include "engine/scene/Node.h"
#include "meta/settings/languages/LanguagesConfig.h"

namespace meta {

void LanguagesDialog::OnCreated() {
    _panel->SetSizeDelta(_languagesConfig->DefaultSizeDialog() +
                         engine::Vector2(0, _languagesConfig->AllItemHeight()));
}

}  // namespace meta
