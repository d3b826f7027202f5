/*
 * Loads the answer files into the HTTP client and keeps its offline state equal to the
 * simulation's.
 */
#include "sdk/content/ContentServer.h"

#include "engine/data/http/HttpClient.h"
#include "sdk/simulation/Simulation.h"

namespace sdk {

ContentServer::ContentServer(Simulation& simulation, engine::HttpClient& http) {
    for (const std::string& file : simulation.SettingsFiles("http")) http.Answers().Read(file);
    // Sets the state that holds before the first change.
    http.SetOffline(simulation.IsOffline());
    simulation.OfflineChanged.Subscribe(this, [&http](bool isOffline) { http.SetOffline(isOffline); });
}

}  // namespace sdk
