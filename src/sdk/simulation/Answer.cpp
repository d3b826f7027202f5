/*
 * Finds the plain word or number of a script, which is either the script itself, like "cancelled",
 * or an object's "value".
 */
#include "sdk/simulation/Answer.h"

namespace sdk {

using namespace engine;

const Json* Answer::Plain() const {
    if (_script.IsObject()) return _script.Find("value");
    return _script.IsNull() ? nullptr : &_script;
}

bool Answer::Is(std::string_view word) const {
    const Json* value = Plain();
    return value && value->IsText() && value->As<std::string>() == word;
}

}  // namespace sdk
