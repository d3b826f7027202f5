#pragma once

#include "game/result/IFinalScreenElement.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace data {
class IDatabase;
class IInternetManager;
}  // namespace data
namespace events {
class EventsStorage;
class ICompetitive;
}  // namespace events

namespace result {

// Leads from a result with points to the running competition, in which they count.
class CompetitionFinalScreenView final : public ui::BaseUIBehaviour,
                                         public game::IFinalScreenContinuationProvider {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f.Inject(&CompetitionFinalScreenView::Construct);
    }
    void Construct(events::ICompetitive& competitive, data::IInternetManager& internetManager,
                   data::IDatabase& database);

    std::pair<ui::ActivityType, std::shared_ptr<ui::ScreenData>> GetContinuation(
        const game::FinalScreenData& data) override;

private:
    events::ICompetitive* _competitive = nullptr;
    data::IInternetManager* _internetManager = nullptr;
    events::EventsStorage* _events = nullptr;
};

}  // namespace result
