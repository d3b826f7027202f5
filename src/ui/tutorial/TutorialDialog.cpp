#include "ui/tutorial/TutorialDialog.h"

#include "engine/async/Waits.h"
#include "engine/ui/CanvasGroup.h"
#include "ui/activities/IScreensManager.h"

namespace ui {

using namespace engine;

std::optional<std::type_index> TutorialDialog::CurrentScreen() const {
    const IScreen* screen = _screensManager->CurrentScreen();
    if (!screen) return {};
    return typeid(*screen);
}

void TutorialDialog::OnData() {
    _startScreen = CurrentScreen();
    PutBack();
    _isOpen = true;
}

void TutorialDialog::PutBack() {
    if (_substituteGroup) _substituteGroup->Clear();
    _substituteGroup.emplace(_substitutesParent->GetNode());
    _elements.clear();
    for (const Ref<Node>& ring : std::exchange(_rings, {})) ring->Destroy();
}

void TutorialDialog::WhenResized() {
    if (std::exchange(_followsResize, false)) Showing()->Start(LiftAgain());
}

// The elements go back for a frame, in which their own screen gives them their new places.
Task<> TutorialDialog::LiftAgain() {
    co_await NextFrame();
    PutBack();
    co_await Enable();
}

void TutorialDialog::OnWillHide() {
    _followsResize = false;
    Start(FollowScreen());
}

void TutorialDialog::Lift(Node& element) {
    _substituteGroup->Add(element);
    _elements.emplace_back(&element);
}

Task<> TutorialDialog::Enable() {
    for (const Ref<Node>& element : Data().HighlightedObjects) {
        if (element) Lift(*element);
    }
    co_await AtPoint(FramePoint::EndOfFrame);
    if (!_isOpen) co_return;
    _substituteGroup->Enable();
    _followsResize = true;
    _substitutesParent->SetIgnoresParents(true);
    if (!_ring) co_return;
    for (const Ref<Node>& element : _elements) {
        if (element) AddRing(*element);
    }
}

// The ring lies behind the elements and not among them, so that it fades with the dark background.
void TutorialDialog::AddRing(const Node& element) {
    const Node& lifted = _substitutesParent->GetNode();
    Node& ring = _ring.Create(*_instantiator, lifted.Parent());
    _rings.emplace_back(&ring);
    ring.SetSiblingIndex(lifted.SiblingIndex());
    ring.SetSize(element.Size());
    ring.SetPosition(element.ToWorld(element.LocalRect().Center()));
}

Task<> TutorialDialog::FollowScreen() {
    while (_isOpen) {
        co_await NextFrame();
        if (_isOpen) _substitutesParent->SetIgnoresParents(CurrentScreen() == _startScreen);
    }
}

void TutorialDialog::OnHidden() {
    _isOpen = false;
    PutBack();
    // Elements that are still here have lost their screen meanwhile, so they are destroyed.
    for (Node* homeless : _substitutesParent->GetNode().Children()) homeless->Destroy();
    _substitutesParent->SetIgnoresParents(false);
}

}  // namespace ui
