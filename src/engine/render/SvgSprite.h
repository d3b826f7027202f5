#pragma once

#include <map>
#include <memory>
#include <string>
#include <utility>

#include "engine/render/Picture.h"
#include "engine/render/Sprite.h"

namespace engine {

// A drawing that is made anew for each size in pixels, so it is always sharp.
//
// The settings name hundreds of them at the start, of which few are shown. So only the size is read at once;
// parsing the shapes takes far more time and memory, and waits until they are drawn.
class SvgSprite final : public Sprite {
public:
    // Throws for a text that is no drawing with a size.
    SvgSprite(std::string_view ofName, std::string drawing, const Borders& itsBorders);

    Fill FillFor(int width, int height) const override;

private:
    using Pixels = std::pair<int, int>;

    std::shared_ptr<Texture> OwnTexture(int width, int height) const;
    std::shared_ptr<Texture> MakeTexture(int width, int height) const;
    // Any thread may call.
    Picture Draw(int width, int height) const;
    std::string Complaint(const char* reason) const;

    const std::string _drawing;
    mutable std::map<Pixels, Fill> _inAtlas;
    mutable std::map<Pixels, std::weak_ptr<Texture>> _ownTextures;
    mutable std::uint32_t _atlasEdition = 0;
};

}  // namespace engine
