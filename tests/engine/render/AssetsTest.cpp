/*
 * Goes through the assets as a whole: each file in the sprite folder must load and fill, and the
 * sprites named by text styles and borders must be found. The results of the font lookups are not
 * checked, so a missing font can show only through the captured log.
 */
#include <gtest/gtest.h>
#include <pugixml.hpp>

#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/render/Sprite.h"
#include "engine/render/text/Fonts.h"

namespace engine {
namespace {

TEST(Assets, DrawingsCanBeReadAndTextStylesNameWhatExists) {
    const LogCapture log;
    for (const std::string& file : ListFiles("assets/sprites")) {
        const auto sprite = Sprites::Shared().Find(file.substr(0, file.rfind('.')));
        ASSERT_TRUE(sprite) << file;
        sprite->FillFor(4, 4);
    }
    pugi::xml_document styles, borders;
    ASSERT_TRUE(styles.load_file("assets/text-styles.xml"));
    ASSERT_TRUE(borders.load_file("assets/sprite-borders.xml"));
    for (const pugi::xml_node entry : styles.document_element()) {
        for (const char* font : {"font", "face"}) Fonts::Shared().Find(entry.attribute(font).value());
        const char* sprite = entry.attribute("sprite").value();
        EXPECT_TRUE(!*sprite || Sprites::Shared().Find(sprite)) << sprite;
    }
    for (const pugi::xml_node entry : borders.document_element()) {
        EXPECT_TRUE(Sprites::Shared().Find(entry.attribute("name").value()))
            << entry.attribute("name").value();
    }
    // The message is put together only when the check fails, so front() is not called on an empty
    // list.
    EXPECT_TRUE(log.Lines().empty()) << log.Lines().front().text;
}

}  // namespace
}  // namespace engine
