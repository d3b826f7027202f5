#include "ui/kit/KitClasses.h"

#include "engine/scene/EnterClass.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "engine/ui/ScrollView.h"
#include "ui/kit/animations/AutoAnimations.h"
#include "ui/kit/animations/ChangeAlphaCanvasGroupAnimation.h"
#include "ui/kit/animations/ComposedAnimations.h"
#include "ui/kit/animations/DelayAnimation.h"
#include "ui/kit/animations/ImageFillAnimation.h"
#include "ui/kit/animations/SoundAnimation.h"
#include "ui/kit/base/RectTransformFollower.h"
#include "ui/kit/bubbles/TextBubble.h"
#include "ui/kit/buttons/DisableableButton.h"
#include "ui/kit/buttons/ExternalLinkButton.h"
#include "ui/kit/buttons/SingleColorButton.h"
#include "ui/kit/inputs/Dropdown.h"
#include "ui/kit/inputs/InputField.h"
#include "ui/kit/inputs/ToggleViews.h"
#include "ui/kit/layout/ContentSizeFitterWithMaxSize.h"
#include "ui/kit/layout/ExtraLayoutPadding.h"
#include "ui/kit/layout/LayoutElementWithMaxSize.h"
#include "ui/kit/layout/ProxyContentSizeFitter.h"
#include "ui/kit/layout/ProxyLayoutElement.h"
#include "ui/kit/layout/RectTransformChangeSource.h"
#include "ui/kit/layout/ScrollRectActivator.h"
#include "ui/kit/layout/ShadowFollower.h"
#include "ui/kit/scrolls/InfiniteScrollElementsView.h"
#include "ui/kit/scrolls/ScreensHorizontalScrollView.h"

using namespace engine;

namespace ui {

void EnterKitClasses() {
    EnterClass<BaseButton>();
    EnterClass<Bubble>();
    EnterClass<ChangeAlphaCanvasGroupAnimation>();
    EnterClass<CheckboxView>();
    EnterClass<ContentSizeFitterWithMaxSize>();
    EnterClass<DelayAnimation>();
    EnterClass<DisableableButton>();
    EnterClass<Dropdown>();
    EnterClass<ExternalLinkButton>();
    EnterClass<ExtraLayoutPadding>();
    EnterClass<ImageFillAnimation>();
    EnterClass<InfiniteScrollElementsView>();
    EnterClass<InputField>();
    EnterClass<LayoutElementWithMaxSize>();
    EnterClass<ParallelAnimation>();
    EnterClass<ProxyContentSizeFitter>();
    EnterClass<ProxyLayoutElement>();
    EnterClass<RectTransformChangeSource>();
    EnterClass<RectTransformFollower>();
    EnterClass<RotationAutoAnimation>();
    EnterClass<ScrollItemView>();
    EnterClass<ScrollRectActivator>();
    EnterClass<SequentialAnimation>();
    EnterClass<ShadowFollower>();
    EnterClass<ShineAnimation>();
    EnterClass<SingleColorButton>();
    EnterClass<SoundAnimation>();
    EnterClass<TextBubble>();
    EnterClass<Toggle>();
    EnterClass<ToggleConfig>();
    EnterClass<ToggleView>();
}

}  // namespace ui
