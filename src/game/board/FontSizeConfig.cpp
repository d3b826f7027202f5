#include "game/board/FontSizeConfig.h"

#include <algorithm>

namespace game {

float FontSizeConfig::InputSizeSettings::FactorOf(int index) const {
    const bool isListed = index >= 0 && index < static_cast<int>(_sizes.size());
    return isListed ? _sizes[static_cast<std::size_t>(index)] : _default;
}

// Where the largest size would pass the limit, all sizes are counted from the limit, so that they still
// differ.
float FontSizeConfig::InputSizeSettings::GetSize(float height, int index) const {
    const float size = FactorOf(index) * height;
    if (_maxSize <= 0) return size;
    if (_sizes.empty()) return std::min(size, _maxSize);
    return _maxSize >= _sizes.back() * height ? size : FactorOf(index) * _maxSize;
}

}  // namespace game
