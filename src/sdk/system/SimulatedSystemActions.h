#pragma once

#include "engine/async/Task.h"
#include "engine/data/RunFolder.h"
#include "sdk/simulation/Simulation.h"
#include "sdk/system/SystemActions.h"

namespace sdk {

// Puts what is shared and saved into the run's folder, shared texts into the clipboard, too, and writes down
// what would be opened.
class SimulatedSystemActions final : public ISystemActions, public engine::Owner {
public:
    SimulatedSystemActions(Simulation& simulation, const engine::RunFolder& folder)
        : _simulation(simulation), _folder(folder) {}

    void Share(std::string text) override;
    void ShareFile(std::string path, std::string text) override;
    engine::Completion<bool> SaveToGallery(std::string jpeg, std::string album,
                                           std::string fileName) override;
    void OpenAddress(std::string address) override;
    void SetClipboard(std::string text) override;

private:
    engine::Task<bool> Save(std::string jpeg, std::string album, std::string fileName);

    Simulation& _simulation;
    engine::RunFolder _folder;
};

}  // namespace sdk
