#pragma once

#include "meta/offers/dialogs/GameResourcesConfig.h"
#include "ui/activities/ActivityData.h"

namespace meta {

class ReceiveResourceDialog;

// What the player has received already and is shown now.
struct ReceiveResourceDialogSettings final : ui::DialogData {
    ReceiveResourceDialogSettings(int currentAmount, int oldAmount, OfferResourceType resourceType)
        : CurrentAmount(currentAmount), OldAmount(oldAmount), ResourceType(resourceType) {}

    int CurrentAmount;
    int OldAmount;
    OfferResourceType ResourceType;
};

}  // namespace meta
