#pragma once

#include "engine/base/Owner.h"

namespace engine {
class HttpClient;
}

namespace sdk {

class Simulation;

// Simulates the servers that the game asks over HTTP: levels, settings and postcards, the look-up of the
// country, the pages that tell whether the internet is there. The settings "http" are its answer book; all
// other addresses go to the web. Offline, no request gets through.
class ContentServer final : public engine::Owner {
public:
    ContentServer(Simulation& simulation, engine::HttpClient& http);
};

}  // namespace sdk
