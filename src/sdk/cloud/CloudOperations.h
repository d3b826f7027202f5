#pragma once

#include <vector>

#include "sdk/cloud/Firestore.h"

namespace sdk {

// Returns the fields that a document with these has after the write.
CloudValue::Map AfterWrite(CloudValue::Map fields, const CloudWrite& write);
// Returns those of a collection's documents that the query asks for, in its order. The ids decide between
// equals, so that a page always goes on where the last one ended.
std::vector<CloudDocument> Select(std::vector<CloudDocument> documents, const CloudQuery& query);

}  // namespace sdk
