/*
 * Joins two roles in one object. OffersManager picks, begins and ends the offer through IOffer,
 * while level and hint events arrive through game::IHintsOffer and move the counter that
 * IsAvailable tests.
 */
#pragma once

#include "data/settings/BaseDataRemoteConfig.h"
#include "game/tools/hints/IHintsOffer.h"
#include "meta/offers/IOffer.h"

namespace data {
class Currency;
class IDatabase;
template <class T>
class ValueData;
}  // namespace data
namespace ui {
class IDialogsManager;
}

namespace meta {

class HintsOfferSettings;
class OffersSettings;

// Offers hints to a player who has none and has not used any in the last levels.
class HintsOffer final : public engine::Owner, public IOffer, public game::IHintsOffer {
public:
    HintsOffer(const OfferViewConfig& viewConfig, data::IConfigProvider<OffersSettings>& settings,
               ui::IDialogsManager& dialogsManager, data::IDatabase& database);

    // OffersManager looks up a stored offer by this name, so after a change a running offer is not
    // found at the next start and is dropped.
    std::string Name() const override { return "offer_hint"; }
    bool Enabled() const override;
    bool IsAvailable() const override;
    int ResourceAmount() const override;
    const OfferViewConfig& ViewConfig() const override { return _viewConfig; }
    void Enable() override;
    void Disable() override;
    void Accept(bool isRewarded) override;
    std::shared_ptr<OfferDialogSettings> GetOfferDialogSettings() override;

    void UsedHint() override;
    void LevelStarted(bool isReopen) override;
    void LevelCompleted() override;

private:
    const HintsOfferSettings& Settings() const;

    const OfferViewConfig& _viewConfig;
    data::IConfigProvider<OffersSettings>& _settings;
    ui::IDialogsManager& _dialogsManager;
    // This and the counter refer to values inside the database's storages, which must outlive the
    // offer.
    data::Currency& _hintCount;
    data::ValueData<int>& _levelsWithoutHints;
};

}  // namespace meta
