#pragma once

#include "ui/activities/ActivityButtons.h"

namespace data {
class IDatabase;
template <class T>
class ValueData;
}  // namespace data

namespace meta {

// Opens the list of ranks, and is marked as new until it has done so once.
class RankInfoButton final : public ui::OpenDialogButton {
public:
    static void Fields(auto& f) {
        OpenDialogButton::Fields(f);
        f("_containerObject", &RankInfoButton::_containerObject);
        f("_isContainerVisible", &RankInfoButton::_isContainerVisible);
        f.Inject(&RankInfoButton::ConstructMark);
    }
    void ConstructMark(data::IDatabase& database);

    void OnClick() override;

private:
    void WhenEnabled() override;
    void WhenDisabled() override;
    void UpdateMark();

    engine::Ref<engine::Node> _containerObject;
    bool _isContainerVisible = true;
    data::ValueData<bool>* _rankInfoIconEnable = nullptr;
};

}  // namespace meta
