#pragma once

#include <algorithm>
#include <vector>

namespace game {

class CellView;

class ICellViewSelectionHandler {
public:
    virtual ~ICellViewSelectionHandler() = default;
    // Returns false to keep the later handlers from seeing the cell.
    virtual bool Select(CellView& cell) = 0;
};

// Offers a chosen cell view to one handler after the other.
class ISelectionPipeline {
public:
    virtual ~ISelectionPipeline() = default;
    virtual void Select(CellView& cell) = 0;
    virtual void AddHandler(ICellViewSelectionHandler& handler) = 0;
    virtual void RemoveHandler(ICellViewSelectionHandler& handler) = 0;
};

class SelectionPipeline final : public ISelectionPipeline {
public:
    void Select(CellView& cell) override {
        std::ranges::all_of(_handlers,
                            [&](ICellViewSelectionHandler* handler) { return handler->Select(cell); });
    }
    void AddHandler(ICellViewSelectionHandler& handler) override { _handlers.push_back(&handler); }
    void RemoveHandler(ICellViewSelectionHandler& handler) override {
        const auto found = std::ranges::find(_handlers, &handler);
        if (found != _handlers.end()) _handlers.erase(found);
    }

private:
    std::vector<ICellViewSelectionHandler*> _handlers;
};

}  // namespace game
