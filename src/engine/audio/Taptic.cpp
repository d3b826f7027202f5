/*
 * Writes one line to the log for each effect and keeps no state between calls.
 */
#include "engine/audio/Taptic.h"

#include "engine/base/Log.h"

namespace engine {

void Taptic::Light() {
    LogInfo("[Taptic] light");
}
void Taptic::Medium() {
    LogInfo("[Taptic] medium");
}
void Taptic::Success() {
    LogInfo("[Taptic] success");
}
void Taptic::Failure() {
    LogInfo("[Taptic] failure");
}

}  // namespace engine
