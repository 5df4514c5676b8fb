/*
 * Enters targets with the tutorial manager and takes them out again, and lifts them by a canvas
 * and a raycaster that are added for the time of the highlight.
 */
#include "game/tutorials/targets/TutorialTarget.h"

#include "game/tutorials/TutorialSystemManager.h"
#include "game/tutorials/effects/TutorialSorting.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/Raycaster.h"

namespace GameTutorial::Targets {

// Button and toggle targets look for their control before they call this, so that is done when the
// manager learns of them.
void TutorialTarget::OnCreated() {
  if (auto manager = TutorialSystemManager::instance) manager->RegisterTutorialTarget(this);
}

void TutorialTarget::OnDestroyed() {
  if (auto manager = TutorialSystemManager::instance) manager->UnregisterTutorialTarget(this);
}

void TutorialTarget::EnableHighlight(bool disableRaycaster) {
  // A second call before DropHighlight changes nothing, not even the raycaster setting.
  if (std::exchange(isLifted, true)) return;
  if (!Get<Canvas>()) {
    addedCanvas = object.Add<Canvas>();
    addedCanvas->overridesSorting = true;
    addedCanvas->sortingLayer = "UI";
    addedCanvas->order = SortingOrderOf(TutorialLayer::Target);
  }
  // Only an added raycaster obeys disableRaycaster; one that was there is left as it is.
  if (!Get<Raycaster>()) {
    addedRaycaster = object.Add<Raycaster>();
    addedRaycaster->SetEnabled(!disableRaycaster);
  }
}

// What was added is gone by the next frame, when the target may be lifted again.
Routine TutorialTarget::DisableHighlight() {
  // Asked first, since DropHighlight empties addedCanvas.
  bool hadCanvasAdded = static_cast<bool>(addedCanvas);
  DropHighlight();
  if (hadCanvasAdded) co_await NextFrame();
}

void TutorialTarget::DropHighlight() {
  isLifted = false;
  if (addedRaycaster) Destroy(Ref<Component>(std::exchange(addedRaycaster, nullptr)));
  if (addedCanvas) Destroy(Ref<Component>(std::exchange(addedCanvas, nullptr)));
}

}  // namespace GameTutorial::Targets
