/*
 * Writes the version into the label once, at the start: name 1.4.0 and code 52 give "v. 1.4.0
 * (52)".
 */
#include "meta/settings/VersionView.h"

#include "data/device/BuildInfoService.h"
#include "engine/base/Format.h"
#include "engine/ui/Label.h"

namespace meta {

void VersionView::WhenStarted() {
    _text->SetText(engine::FormatText("v. {0} ({1})", {_build->GetVersionName(), _build->GetVersionCode()}));
}

}  // namespace meta
