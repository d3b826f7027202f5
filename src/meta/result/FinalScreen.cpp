#include "meta/result/FinalScreen.h"

#include <algorithm>

#include "core/audio/IAudioManager.h"
#include "engine/async/Waits.h"
#include "game/result/IFinalScreenElement.h"
#include "meta/result/FinalScreenAnalytics.h"
#include "meta/result/FinalScreenPriorityAction.h"
#include "meta/result/buttons/ButtonControllerFactory.h"
#include "services/ads/IAdsManager.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IInputBlock.h"
#include "ui/activities/IScreensManager.h"

namespace result {

using namespace engine;

void FinalScreen::OnData() {
    auto& analytics = *GetNode().Find<FinalScreenAnalytics>();

    analytics.Level = Data().Level;
    _groupAnimation.Disable();
    _allowAnimations = true;
    analytics.AfterExit = Data().AfterExit;
    ChooseButtons();
    _elements.clear();
    for (const auto* nodes : {&_elementsGameObjects, &_variantElements}) {
        for (const Ref<Node>& node : *nodes) _elements.emplace_back(node->Find<game::IFinalScreenElement>());
    }
    for (const Ref<game::IFinalScreenElement>& element : _elements) element->Init(Data());
}

void FinalScreen::OnReturn() {
    _allowAnimations = false;
    GetNode().Find<FinalScreenAnalytics>()->AfterExit = false;
}

void FinalScreen::ChooseButtons() const {
    Data().ButtonController = _buttonControllerFactory->GetButtonController(Data());
    for (const Ref<Node>& node : _continuationProviderGameObjects) {
        auto [screen, data] = node->Find<game::IFinalScreenContinuationProvider>()->GetContinuation(Data());
        if (!screen) continue;
        Data().Continuation = _buttonControllerFactory->CreateContinueButton(screen, std::move(data));
        // The first provider leads to a finished stage, which counts no more wins until the player has seen
        // it. A postcard may cover these buttons, so its own button leads there, too.
        if (node == _continuationProviderGameObjects.front()) Data().ButtonController = Data().Continuation;
        return;
    }
}

void FinalScreen::OnWillShow() {
    for (const Ref<game::IFinalScreenElement>& element : _elements) element->OnWillShow();
    _confetti->SetActive(_allowAnimations);
    if (!_allowAnimations) return;
    _groupAnimation.Init();
    // The celebration leaves out what is switched off.
    _wayOut->GetNode().SetActive(!_comesBeforeWayOut->IsActiveInItself());
    _audioManager->PlaySound(_sound);
}

void FinalScreen::OnShown() {
    for (const Ref<game::IFinalScreenElement>& element : _elements) element->OnShown();
    if (_allowAnimations) {
        Showing()->Start(RunAnimation());
    } else if (_areActionsDue) {
        Showing()->Start(PerformActionsAfterReturn());
    }
}

void FinalScreen::OnWillHide() {
    for (const Ref<game::IFinalScreenElement>& element : _elements) element->OnWillHide();
}

void FinalScreen::OnHidden() {
    for (const Ref<game::IFinalScreenElement>& element : _elements) element->OnHidden();
    if (_allowAnimations) _groupAnimation.Disable();
}

Task<> FinalScreen::RunAnimation() {
    _allowAnimations = false;
    _areActionsDue = true;
    const ui::InputBlockScope blocked(*_inputBlock);
    co_await Until([this] { return !_adsManager->IsFullScreenAdDisplaying(); });
    co_await _groupAnimation.Run();
    if (!dynamic_cast<FinalScreen*>(_screensManager->CurrentScreen())) co_return;
    co_await ShowWayOut();
    PerformActions();
}

// Does nothing if the buttons have come with the celebration.
Task<> FinalScreen::ShowWayOut() {
    if (_wayOut->GetNode().IsActiveInItself()) co_return;
    _wayOut->GetNode().SetActive(true);
    const ui::InputBlockScope blocked(*_inputBlock);
    co_await _wayOut->Play();
}

// An element has ended the celebration by opening a screen of its own. What is left of it comes when the
// player is back from there.
Task<> FinalScreen::PerformActionsAfterReturn() {
    co_await ShowWayOut();
    co_await Until([this] { return !_dialogsManager->IsAnyOpened(); });
    PerformActions();
}

void FinalScreen::PerformActions() {
    _areActionsDue = false;
    std::vector<FinalScreenPriorityAction::Action> actions;
    for (const Ref<FinalScreenPriorityAction>& action : _actions) actions.push_back(action->GetAction());
    std::ranges::stable_sort(actions, {}, &FinalScreenPriorityAction::Action::Priority);
    for (const auto& action : actions) {
        if (action.TryAct()) return;
    }
}

}  // namespace result
