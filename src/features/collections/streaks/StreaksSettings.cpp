/*
 * Fills both switches from the JSON text of the remote config, so a successful parse replaces both
 * earlier values.
 */
#include "features/collections/streaks/StreaksSettings.h"

#include "engine/data/json/JsonNode.h"

namespace streaks {

void StreaksSettings::Parse(std::string_view text) {
    const engine::JsonNode json = engine::JsonNode::Parse(text);
    Enabled = json["enabled"].AsBool();
    RestoreProgressDialogEnabled = json["restore_progress_dialog_enabled"].AsBool();
}

}  // namespace streaks
