#pragma once

#include <string>

namespace engine {
class Label;
}

namespace game {

// The text fades out, and the new one comes in its place.
void FadeText(engine::Label& label, std::string text, double duration);

}  // namespace game
