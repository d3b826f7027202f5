/*
 * Enters the component classes of the UI kit under their C++ types, so that templates can name
 * them. The work is one flat run of calls without conditions or results, and the includes above
 * exist to declare the types it uses. It has to run before a template that names one of these
 * classes is created, just as the gallery enters its own classes before it creates its scene. A
 * class added to the kit needs its declaration included and its own call here before templates can
 * use it.
 */
#include "ui/kit/KitClasses.h"

#include "core/time/TimerView.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/scene/EnterClass.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/ScrollView.h"
#include "ui/kit/InfoCommonView.h"
#include "ui/kit/SafeArea.h"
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
#include "ui/kit/effects/ConfettiParticle.h"
#include "ui/kit/effects/ConstantCornerRadius.h"
#include "ui/kit/effects/FlyToPointAnimation.h"
#include "ui/kit/effects/Highlight.h"
#include "ui/kit/effects/InvertableMask.h"
#include "ui/kit/effects/LoadingView.h"
#include "ui/kit/effects/ParticleSystemEmitterAdapter.h"
#include "ui/kit/effects/ProgressBarView.h"
#include "ui/kit/inputs/Dropdown.h"
#include "ui/kit/inputs/InputField.h"
#include "ui/kit/inputs/ToggleViews.h"
#include "ui/kit/layout/AdaptiveUIElement.h"
#include "ui/kit/layout/ContentSizeFitterWithMaxSize.h"
#include "ui/kit/layout/ExtraLayoutPadding.h"
#include "ui/kit/layout/LayoutElementWithMaxSize.h"
#include "ui/kit/layout/Panorama.h"
#include "ui/kit/layout/ProxyContentSizeFitter.h"
#include "ui/kit/layout/ProxyLayoutElement.h"
#include "ui/kit/layout/RectTransformChangeSource.h"
#include "ui/kit/layout/ScrollRectActivator.h"
#include "ui/kit/layout/ShadowFollower.h"
#include "ui/kit/mesh/CurvedLabel.h"
#include "ui/kit/mesh/ScreenEffects.h"
#include "ui/kit/mesh/ShapeEffects.h"
#include "ui/kit/pages/NextPageButton.h"
#include "ui/kit/pages/PageButton.h"
#include "ui/kit/pages/PagesView.h"
#include "ui/kit/pages/PaginationAudioPlayer.h"
#include "ui/kit/scrolls/InfiniteScrollElementsView.h"
#include "ui/kit/scrolls/ScreensHorizontalScrollView.h"
#include "ui/kit/scrolls/ScrollEdgeMarks.h"
#include "ui/kit/widgets/WidgetAnimator.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/tutorial/HandView.h"

namespace ui {

using namespace engine;

void EnterKitClasses() {
    EnterClass<BaseButton>();
    // There is no include named after this class, nor after HighlightGroup and InvertedMaskFixer
    // below. They are declared through headers named after something else, so an include that
    // seems to have no matching call may still be needed.
    EnterClass<Bubble>();
    EnterClass<ChangeAlphaCanvasGroupAnimation>();
    EnterClass<CheckboxView>();
    EnterClass<ConstantCornerRadius>();
    EnterClass<ContentSizeFitterWithMaxSize>();
    EnterClass<CurvedLabel>();
    EnterClass<DelayAnimation>();
    EnterClass<DisableableButton>();
    // The debug screen's IWidgetsBuilder also hands out this class, as well as InputField and
    // Toggle, so changes to their interfaces reach the cheat sections too.
    EnterClass<Dropdown>();
    EnterClass<ExternalLinkButton>();
    // The calls are only roughly alphabetical, as here after ExternalLinkButton. Search the whole
    // list before adding a class, or it may be entered twice.
    EnterClass<AdaptiveUIElement>();
    EnterClass<ExtraLayoutPadding>();
    EnterClass<FlyToPointAnimation>();
    EnterClass<HandView>();
    EnterClass<Highlight>();
    EnterClass<HighlightGroup>();
    EnterClass<ParticleSystemEmitterAdapter>();
    EnterClass<ConfettiParticle>();
    EnterClass<ImageFillAnimation>();
    // A template that uses this class must put a CanvasGroup on the same node, because WhenCreated
    // already sets its alpha.
    EnterClass<InfoCommonView>();
    // GalleryRanks looks for this view on its own node and passes it the elements, so a template
    // has to place the two together.
    EnterClass<InfiniteScrollElementsView>();
    EnterClass<InputField>();
    EnterClass<InvertableMask>();
    EnterClass<InvertedMaskFixer>();
    EnterClass<LayoutElementWithMaxSize>();
    EnterClass<LoadingView>();
    EnterClass<NextPageButton>();
    EnterClass<PageButton>();
    EnterClass<PagesView>();
    EnterClass<PaginationAudioPlayer>();
    EnterClass<ParallelAnimation>();
    EnterClass<PercentageGradient>();
    EnterClass<Panorama>();
    EnterClass<ProgressBarView>();
    EnterClass<ProxyContentSizeFitter>();
    EnterClass<ProxyLayoutElement>();
    EnterClass<RectSizeAsUV>();
    EnterClass<RectTransformChangeSource>();
    EnterClass<RectTransformFollower>();
    EnterClass<RotationAutoAnimation>();
    EnterClass<SafeAreaComponent>();
    EnterClass<ScaleHandView>();
    EnterClass<ScreenCoordsAsUV>();
    EnterClass<ScreenSpaceGradient>();
    EnterClass<ScrollEdgeMarks>();
    EnterClass<ScrollItemView>();
    EnterClass<ScrollRectActivator>();
    EnterClass<SequentialAnimation>();
    EnterClass<ShadowFollower>();
    EnterClass<ShineAnimation>();
    EnterClass<SingleColorButton>();
    EnterClass<SoundAnimation>();
    EnterClass<StaggeredAnimation>();
    EnterClass<TextBubble>();
    EnterClass<Toggle>();
    EnterClass<ToggleConfig>();
    EnterClass<ToggleView>();
    EnterClass<UIFlippable>();
    EnterClass<UIQuad>();
    EnterClass<UISkewer>();
    EnterClass<UVRotor>();
    EnterClass<WidgetAnimator>();
}

}  // namespace ui
