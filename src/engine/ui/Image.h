#pragma once

#include <memory>

#include "engine/render/Sprite.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Layout.h"

namespace engine {

enum class ImageType {
    Simple,  // the whole sprite stretched over the rectangle
    Sliced,  // its borders keep their size
    Filled,  // only a share of it
};
enum class FillMethod { Horizontal, Vertical, Radial90, Radial180, Radial360 };

// Shows a sprite in its colour; without one, a plain area.
//
// A sprite is drawn in whole pixels, counted from the pivot. One that covers the width of the screen has its
// pivot at the left, or it would miss the last pixel where the width is odd.
class Image : public Graphic, public ILayoutElement {
public:
    static void Fields(auto& f) {
        Graphic::Fields(f);
        f("sprite", &Image::_sprite);
        f("type", &Image::_type);
        f("multiplier", &Image::_multiplier);
        f("keepsShape", &Image::_keepsShape);
        f("fillMethod", &Image::_fillMethod);
        f("fillOrigin", &Image::_fillOrigin);
        f("fillClockwise", &Image::_fillClockwise);
        f("fillAmount", &Image::_fillAmount);
    }

    const std::shared_ptr<const Sprite>& GetSprite() const { return _sprite; }
    void SetSprite(std::shared_ptr<const Sprite> sprite);
    // Makes the rectangle as large as the sprite.
    void SetNativeSize();

    ImageType Type() const { return _type; }
    void SetType(ImageType type) { Set(_type, type); }
    // Sprite pixels for one unit: at 2, borders and corners are half as large.
    float PixelsPerUnitMultiplier() const { return _multiplier; }
    void SetPixelsPerUnitMultiplier(float multiplier);

    FillMethod GetFillMethod() const { return _fillMethod; }
    void SetFillMethod(FillMethod method) { Set(_fillMethod, method); }
    // Where filling starts. Horizontal: left, right. Vertical: bottom, top. Radial90, the corner in the
    // middle of the turn: lower left, upper left, upper right, lower right. Radial180, the side: bottom,
    // left, top, right. Radial360, the hand's first direction: down, right, up, left.
    int FillOrigin() const { return _fillOrigin; }
    void SetFillOrigin(int origin) { Set(_fillOrigin, origin); }
    float FillAmount() const { return _fillAmount; }
    void SetFillAmount(float amount);

    LayoutSize GetLayoutSize(Axis axis) const override;

protected:
    void BuildMesh(Mesh& mesh) override;

private:
    template <class T>
    void Set(T& field, T value) {
        if (field == value) return;
        field = value;
        MarkMesh();
    }
    Rect Area() const;
    void AddSlices(Mesh& mesh) const;
    void AddFilled(Mesh& mesh, const Rect& area, const Rect& uv) const;

    std::shared_ptr<const Sprite> _sprite;
    ImageType _type = ImageType::Simple;
    float _multiplier = 1;
    // Fits the whole sprite into the rectangle instead of stretching it.
    bool _keepsShape = false;
    FillMethod _fillMethod = FillMethod::Horizontal;
    int _fillOrigin = 0;
    bool _fillClockwise = true;
    float _fillAmount = 1;
};

}  // namespace engine
