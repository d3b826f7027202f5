#pragma once

namespace social {

// Lets the name and the face of a bot go together.
enum class Gender { None = 0, Male = 1, Female = 2 };

}  // namespace social
