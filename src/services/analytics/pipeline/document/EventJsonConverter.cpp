/*
 * Writes a document as one line of printable ASCII and checks such a line when it is read back.
 */
#include "services/analytics/pipeline/document/EventJsonConverter.h"

#include <algorithm>
#include <fmt/format.h>
#include <unicode/unistr.h>

#include "engine/data/json/JsonNode.h"

namespace bi::EventJsonConverter {

using namespace engine;

namespace {

bool IsPrintable(char16_t unit) {
    return unit >= 32 && unit <= 126;
}

}  // namespace

// Other characters can only stand inside texts, so they are escaped after the whole is written.
std::string ConvertDataToJSon(const Json& document) {
    const auto text = icu::UnicodeString::fromUTF8(JsonNode::ToText(document));
    std::string line;
    for (const char16_t unit :
         std::u16string_view(text.getBuffer(), static_cast<std::size_t>(text.length()))) {
        if (IsPrintable(unit)) {
            line += static_cast<char>(unit);
        } else {
            line += fmt::format("\\u{:04x}", static_cast<int>(unit));
        }
    }
    return line;
}

bool IsDocument(const std::string& line) {
    try {
        // The bytes are checked before parsing, so a control character or a byte above 126 rejects
        // the line even where the JSON would parse.
        return std::ranges::all_of(line, IsPrintable) && Json::Parse(line).IsObject();
    } catch (const JsonError&) {
        return false;
    }
}

}  // namespace bi::EventJsonConverter
