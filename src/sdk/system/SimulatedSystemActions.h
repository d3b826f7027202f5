#pragma once

#include "engine/async/Task.h"
#include "engine/data/RunFolder.h"
#include "sdk/panels/ServicePanels.h"
#include "sdk/simulation/Simulation.h"
#include "sdk/system/SystemActions.h"

namespace sdk {

// Puts what is shared and saved into the run's folder, shared texts into the clipboard, too, and writes down
// what would be opened. A panel stands in for the sheet on which a phone shares, and for the app that it
// opens.
class SimulatedSystemActions final : public ISystemActions, public engine::Owner {
public:
    SimulatedSystemActions(Simulation& simulation, IServicePanels& panels, const engine::RunFolder& folder)
        : _simulation(simulation), _panels(panels), _folder(folder) {}

    void Share(std::string text) override;
    void ShareFile(std::string path, std::string text) override;
    engine::Completion<bool> SaveToGallery(std::string jpeg, std::string album,
                                           std::string fileName) override;
    void OpenAddress(std::string address) override;
    void SetClipboard(std::string text) override;

private:
    void ShareText(const std::string& text);
    engine::Task<bool> Save(std::string jpeg, std::string album, std::string fileName);

    Simulation& _simulation;
    IServicePanels& _panels;
    engine::RunFolder _folder;
};

}  // namespace sdk
