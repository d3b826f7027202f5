/*
 * Builds the list of trophies one view at a time, as the filling task asks for them, and takes it
 * down again.
 */
#include "features/collections/trophies/TrophiesTab.h"

namespace trophies {

engine::Node& TrophiesTab::CreateRow(bool /*isNewYear*/) {
    return _rowTemplate.Create(*_instantiator, _parent.Get());
}

void TrophiesTab::Clear() {
    // The filling ends first, as it could otherwise add rows in a later frame to the list cleared
    // here.
    if (_filling) _filling->EndLifetime();
    // Without a year, the next trophy gets a heading even if its year is the same as before.
    _year.reset();
    if (!_parent) return;
    for (engine::Node* child : _parent->Children()) child->Destroy();
}

void TrophiesTab::ShowEmptyView(bool isEmpty) {
    _emptyView->SetActive(isEmpty);
    _parent->SetActive(!isEmpty);
}

engine::Node& TrophiesTab::AddTrophyView(int year) {
    const bool isNewYear = year != _year;
    _year = year;
    if (isNewYear) {
        _yearTextTemplate.Create(*_instantiator, _parent.Get()).SetYear(year);
        if (_row) SetupRow(*_row);
    }
    // With 3 items per row, four trophies of 2024 and then one of 2023 make rows of 3, 1 and 1.
    if (isNewYear || _itemsInRow >= _itemsPerRow) {
        _row = &CreateRow(isNewYear);
        _itemsInRow = 0;
    }
    ++_itemsInRow;
    return _trophyTemplate.Create(*_instantiator, _row.Get());
}

}  // namespace trophies
