/*
 * Lays out every text of every language in the body and title styles and checks that each letter
 * has a glyph. The folders are given relative to the working directory, so the test has to run
 * where assets can be found.
 */
#include <gtest/gtest.h>

#include "engine/data/Files.h"
#include "engine/render/text/TextLayout.h"
#include "ui/localization/LanguageData.h"

namespace ui {
namespace {

using namespace engine;

TEST(Texts, TheFontsHaveEveryCharacterOfEveryLanguage) {
    TextLayout layout;
    for (const std::string& language : ListFolders("assets/texts")) {
        const LanguageData texts = ReadLanguage("assets/texts/" + language, "");
        // The regular and the bold faces.
        for (const char* style : {"body", "title"}) {
            for (const auto& [key, text] : texts.Values) {
                layout.SetText(RichText::Plain(text->GetValue()), TextStyles::Shared().Find(style));
                for (const TextLayout::Letter& letter : layout.Letters()) {
                    // Glyph 0 is what a font gives for a character it lacks. Line breaks draw
                    // nothing and are let through.
                    EXPECT_TRUE(letter.isLineBreak || letter.glyph != 0)
                        << language << ": " << key << " at " << text->GetValue().substr(letter.start);
                }
            }
        }
    }
}

}  // namespace
}  // namespace ui
