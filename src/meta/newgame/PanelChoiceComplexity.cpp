/*
 * Builds a button for each difficulty when created and passes later calls on to all of them.
 * Creation has to come before ReInit, or the callback would reach no button.
 */
#include "meta/newgame/PanelChoiceComplexity.h"

#include "engine/base/EnumExtensions.h"
#include "meta/newgame/ItemChoiceComplexity.h"
#include "ui/kit/CommonGameConfig.h"

namespace meta {

void PanelChoiceComplexity::WhenCreated() {
    for (const model::ComplexityType difficulty :
         engine::EnumExtensions<model::ComplexityType>::EnumsArray()) {
        ItemChoiceComplexity& item = _item.Create(*_container, &GetNode());
        // The settings need an entry for each value of the enum, since the lookup gives no
        // default.
        item.ReInit(difficulty, _gameConfig->Settings().at(difficulty));
        _items.emplace_back(&item);
    }
}

void PanelChoiceComplexity::WhenEnabled() {
    for (const auto& item : _items) item->UpdateState();
}

void PanelChoiceComplexity::ReInit(const std::function<void()>& levelMade) {
    for (const auto& item : _items) item->ReInit(levelMade);
}

void PanelChoiceComplexity::SetButtonsActive(bool isActive) {
    for (const auto& item : _items) item->IsActive = isActive;
}

}  // namespace meta
