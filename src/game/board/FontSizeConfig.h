#pragma once

#include <vector>

#include "engine/base/Owner.h"

namespace game {

// How large the digits of the game are for each size that the player can choose:
// assets/settings/FontSizes.xml.
class FontSizeConfig final : public engine::Owner {
public:
    // The factors, indexed by the size that the player has chosen.
    struct InputSizeSettings {
        float _default = 1;  // for a number that is not listed
        std::vector<float> _sizes;
        float _maxSize = 0;  // 0: no limit

        float FactorOf(int index) const;
        float GetSize(float height, int index) const;

        static void Fields(auto& f) {
            f("_default", &InputSizeSettings::_default);
            f("_sizes", &InputSizeSettings::_sizes);
            f("_maxSize", &InputSizeSettings::_maxSize);
        }
    };

    static void Fields(auto& f) {
        f("_cellSizes", &FontSizeConfig::_cellSizes);
        f("_notesSizes", &FontSizeConfig::_notesSizes);
        f("_inputSizes", &FontSizeConfig::_inputSizes);
    }

    // Returns the font size for a text field of this height on the board.
    float GetCellSize(float height, int index) const { return _cellSizes.GetSize(height, index); }
    float GetNoteGridSize(float height, int index) const { return _notesSizes.GetSize(height, index); }
    // Returns the font size as a share of the field's height.
    float GetCellSize(int index) const { return _cellSizes.FactorOf(index); }
    float GetNoteGridSize(int index) const { return _notesSizes.FactorOf(index); }
    // Returns the size factor for the number panel.
    float GetInputSize(int index) const { return _inputSizes.FactorOf(index); }

private:
    InputSizeSettings _cellSizes;
    InputSizeSettings _notesSizes;
    InputSizeSettings _inputSizes;
};

}  // namespace game
