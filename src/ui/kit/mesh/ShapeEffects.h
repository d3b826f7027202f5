#pragma once

#include "ui/kit/mesh/MeshEffect.h"

// Effects that turn, mirror and slant graphics.
namespace ui {

// Turns the texture inside the graphic.
class UVRotor final : public MeshEffect {
public:
    static void Fields(auto& f) {
        MeshEffect::Fields(f);
        f("_normalizedOrigin", &UVRotor::_normalizedOrigin);
        f("_origin", &UVRotor::_origin);
        f("_rotation", &UVRotor::_rotation);
    }

    void ModifyMesh(engine::Mesh& mesh) override;

private:
    // Whether the origin is a share of the part of the texture that is shown, instead of a place on it.
    bool _normalizedOrigin = false;
    engine::Vector2 _origin{0.5F, 0.5F};
    float _rotation = 0;  // counter-clockwise degrees
};

// Mirrors the graphic.
class UIFlippable final : public MeshEffect {
public:
    static void Fields(auto& f) {
        MeshEffect::Fields(f);
        f("_horizontal", &UIFlippable::_horizontal);
        f("_vertical", &UIFlippable::_vertical);
    }

    bool Horizontal() const { return _horizontal; }
    void SetHorizontal(bool horizontal) { Set(_horizontal, horizontal); }
    bool Vertical() const { return _vertical; }
    void SetVertical(bool vertical) { Set(_vertical, vertical); }

    void ModifyMesh(engine::Mesh& mesh) override;

private:
    void Set(bool& field, bool value);

    bool _horizontal = false;
    bool _vertical = false;
};

// Slants the graphic, or pulls each of its corners by itself.
class UISkewer final : public MeshEffect {
public:
    enum class SkewType {
        Absolute = 0,            // units
        Normalized = 1,          // shares of the width and the height
        NormalizedSwizzled = 2,  // shares of the height and the width
    };
    struct SkewParams {
        engine::Vector2 _offset;
        UISkewer::SkewType _skewType = UISkewer::SkewType::Absolute;

        static void Fields(auto& f) {
            f("_offset", &SkewParams::_offset);
            f("_skewType", &SkewParams::_skewType);
        }
        engine::Vector2 GetSkew(engine::Vector2 size) const;
    };

    static void Fields(auto& f) {
        MeshEffect::Fields(f);
        f("_skewUVs", &UISkewer::_skewUVs);
        f("_isUniform", &UISkewer::_isUniform);
        f("_skewOrigin", &UISkewer::_skewOrigin);
        f("_uniform", &UISkewer::_uniform);
        f("_lowerLeft", &UISkewer::_lowerLeft);
        f("_upperLeft", &UISkewer::_upperLeft);
        f("_upperRight", &UISkewer::_upperRight);
        f("_lowerRight", &UISkewer::_lowerRight);
    }

    void ModifyMesh(engine::Mesh& mesh) override;

private:
    void SkewUniformly(engine::Mesh& mesh, const engine::Rect& rect) const;
    void PullCorners(engine::Mesh& mesh, const engine::Rect& rect) const;

    bool _skewUVs = true;  // off: the texture stays straight
    bool _isUniform = true;
    engine::Vector2 _skewOrigin{0.5F, 0.5F};  // what keeps its place
    SkewParams _uniform;
    SkewParams _lowerLeft;
    SkewParams _upperLeft;
    SkewParams _upperRight;
    SkewParams _lowerRight;
};

// A single plain quad, for effects that need no more.
class UIQuad final : public engine::Graphic {
private:
    void BuildMesh(engine::Mesh& mesh) override { mesh.AddQuad(GetNode().LocalRect(), GetColor()); }
};

}  // namespace ui
