#pragma once

#include <functional>

#include "data/settings/BaseDataRemoteConfig.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace consent {
class IIdfaAllowTrackingDialogRequest;
}
namespace meta {
class IRateUsRequest;
}
namespace ui {
class DialogsPrioritySettings;
}

namespace result {

// An action, such as a dialog, that may follow the celebration of the result. Only one of them runs.
class FinalScreenPriorityAction : public ui::BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f.Inject(&FinalScreenPriorityAction::_priorities);
    }

    struct Action {
        std::function<bool()> TryAct;  // returns true if the action ran
        int Priority;                  // the lowest is tried first
    };
    virtual Action GetAction() = 0;

protected:
    int PriorityOf(const char* view) const;

private:
    data::IConfigProvider<ui::DialogsPrioritySettings>* _priorities = nullptr;
};

class FinalScreenRateUsAction final : public FinalScreenPriorityAction {
public:
    static void Fields(auto& f) {
        FinalScreenPriorityAction::Fields(f);
        f.Inject(&FinalScreenRateUsAction::_request);
    }

    Action GetAction() override;

private:
    meta::IRateUsRequest* _request = nullptr;
};

class IdfaDialogShowAction final : public FinalScreenPriorityAction {
public:
    static void Fields(auto& f) {
        FinalScreenPriorityAction::Fields(f);
        f.Inject(&IdfaDialogShowAction::_request);
    }

    Action GetAction() override;

private:
    consent::IIdfaAllowTrackingDialogRequest* _request = nullptr;
};

}  // namespace result
