#pragma once

#include <string>

#include "meta/offers/dialogs/GameResourcesConfig.h"
#include "ui/activities/ActivityData.h"

namespace meta {

class IOffer;
class OfferDialog;

class OfferDialogSettings final : public ui::DialogData {
public:
    IOffer* Offer = nullptr;
    OfferResourceType ResourceType = OfferResourceType::Hint;
    int Amount = 0;         // the amount that is offered
    int CurrentAmount = 0;  // the amount that the player has
    std::string RewardedPlacement;
};

}  // namespace meta
