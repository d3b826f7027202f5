#pragma once

namespace model {

// The difficulty of a level.
enum class ComplexityType { Easy, Medium, Hard, Expert, Master };

}  // namespace model
