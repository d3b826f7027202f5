/*
 * Passes the component types to `EnterClass` one by one, in alphabetical order, with audio, camera
 * and particle classes among the interface controls. `ListView` has no line: its pure virtual
 * functions make it abstract, so only classes derived from it can be made.
 */
#include "engine/ui/UiClasses.h"

#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/particles/LineRenderer.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/scene/EnterClass.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/ContentSizeFitter.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/LayoutGroups.h"
#include "engine/ui/Mask.h"
#include "engine/ui/RectMask.h"
#include "engine/ui/controls/DropDown.h"
#include "engine/ui/controls/ScrollView.h"
#include "engine/ui/controls/TextInput.h"

namespace engine {

void EnterUiClasses() {
    EnterClass<AudioSource>();
    EnterClass<Camera>();
    EnterClass<Canvas>();
    EnterClass<CanvasGroup>();
    EnterClass<ContentSizeFitter>();
    EnterClass<DropDown>();
    // An entry is a component of its own on the node that the drop-down clones, with fields for
    // its label and mark.
    EnterClass<DropDownItem>();
    EnterClass<GridLayout>();
    EnterClass<HorizontalLayout>();
    EnterClass<Image>();
    EnterClass<Label>();
    EnterClass<LayoutElement>();
    EnterClass<LineRenderer>();
    EnterClass<Mask>();
    EnterClass<ParticleSystem>();
    EnterClass<Raycaster>();
    EnterClass<RectMask>();
    EnterClass<ScrollView>();
    EnterClass<TextInput>();
    EnterClass<VerticalLayout>();
}

}  // namespace engine
