#pragma once

#include "sdk/cloud/CloudValue.h"

namespace engine {
class Json;
}

namespace sdk {

// The fields of a document as the cloud's file keeps them. JSON has too few kinds of values, so every object
// among them names its kind: {"map": {…}}, {"timestamp": 638…} or {"double": "1"}.
engine::Json ToCloudJson(const CloudValue::Map& fields);
// Throws `JsonError` for anything else.
CloudValue::Map FromCloudJson(const engine::Json& json);

}  // namespace sdk
