#pragma once

#include <optional>
#include <ranges>

#include "engine/async/Waits.h"
#include "engine/base/SubOwner.h"
#include "engine/scene/Template.h"
#include "features/collections/trophies/ITrophyProvider.h"
#include "features/collections/trophies/TrophyViews.h"

namespace trophies {

// The part of `TrophiesTabBase` that does not depend on the kind of trophy.
class TrophiesTab : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_parent", &TrophiesTab::_parent);
        f("_emptyView", &TrophiesTab::_emptyView);
        f("_yearTextTemplate", &TrophiesTab::_yearTextTemplate);
        f("_rowTemplate", &TrophiesTab::_rowTemplate);
        f("_trophyTemplate", &TrophiesTab::_trophyTemplate);
        f("_itemsPerRow", &TrophiesTab::_itemsPerRow);
        f.Inject(&TrophiesTab::_instantiator);
    }

    // Shows the trophies as they are now, or the empty view.
    virtual void Setup() {}

protected:
    // `isNewYear` is true for the first row below a heading.
    virtual engine::Node& CreateRow(bool isNewYear);
    // This is called for the last row of a year when the heading of the next one comes.
    virtual void SetupRow(engine::Node& /*row*/) {}
    void WhenDisabled() override { Clear(); }

    // Removes all rows, and stops adding those that are still to come.
    void Clear();
    void StartFilling(engine::Task<> filling) { _filling.emplace(*this).Start(std::move(filling)); }
    void ShowEmptyView(bool isEmpty);
    // Adds the view of one more trophy, with a heading and a row before it where they are due.
    engine::Node& AddTrophyView(int year);

private:
    engine::Ref<engine::Node> _parent;
    engine::Ref<engine::Node> _emptyView;
    engine::TemplateOf<YearText> _yearTextTemplate;
    engine::Template _rowTemplate;
    engine::Template _trophyTemplate;
    int _itemsPerRow = 3;
    engine::Container* _instantiator = nullptr;

    std::optional<engine::SubOwner> _filling;
    std::optional<int> _year;
    engine::Ref<engine::Node> _row;
    int _itemsInRow = 0;
};

// Lays the trophies of a feature out in rows below the headings of their years, the newest first.
// `TTrophyView` is the component at the root of `_trophyTemplate`.
template <std::derived_from<ITrophy> TTrophy, class TTrophyView>
class TrophiesTabBase : public TrophiesTab {
public:
    void Setup() final {
        Clear();
        std::vector<TTrophy> trophies = GetTrophies();
        ShowEmptyView(trophies.empty());
        if (!trophies.empty()) StartFilling(SetupTrophies(std::move(trophies)));
    }

protected:
    // Returns the trophies, the oldest first.
    virtual std::vector<TTrophy> GetTrophies() const = 0;
    virtual void SetupTrophy(TTrophyView& view, const TTrophy& trophy, engine::DateTime date) = 0;

    // Several years of trophies are too many to build in one frame, so only those in sight come at once.
    virtual engine::Task<> SetupTrophies(std::vector<TTrophy> trophies) {
        constexpr int TrophiesPerFrame = 36;
        int count = 0;
        for (const TTrophy& trophy : trophies | std::views::reverse) {
            if (count > 0 && count % TrophiesPerFrame == 0) co_await engine::NextFrame();
            ++count;
            const engine::DateTime date = trophy.ClaimDate();
            const engine::Ref<TTrophyView> view = AddTrophyView(date.Year()).template Find<TTrophyView>();
            SetupTrophy(*view, trophy, date);
        }
    }
};

}  // namespace trophies
