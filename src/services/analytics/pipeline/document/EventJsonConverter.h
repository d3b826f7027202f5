#pragma once

#include <string>

#include "engine/data/json/Json.h"

// The text form of a document: one line of JSON in printable ASCII.
namespace bi::EventJsonConverter {

std::string ConvertDataToJSon(const engine::Json& document);
// Returns false for a line that was damaged on the disk.
bool IsDocument(const std::string& line);

}  // namespace bi::EventJsonConverter
