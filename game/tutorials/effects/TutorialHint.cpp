/*
 * Places a text plate in the world and fades it in, with one copy made on first use and kept.
 * Scale must be set before position, since keeping the plate inside the view depends on its scaled
 * width. On screens near 4 : 3 both scale and offset are multiplied by their tablet modifiers.
 */
#include "game/tutorials/effects/TutorialHint.h"

#include "game/tutorials/effects/TutorialSorting.h"
#include "game/tutorials/targets/TutorialTarget.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/graphics/Camera.h"
#include "runtime/input/Screen.h"

namespace GameTutorial::Effects {
namespace {
bool Is4on3Aspect() { return Screen::Aspect() <= 1.34f; }
}  // namespace

Routine TutorialHint::ShowTextHint(HintShowParameters parameters) {
  if (!hint) CreateHint();
  SetHintScale(parameters.Scale);
  MoveHint(parameters.Target, parameters.Offset, parameters.LinkToCamera);
  if (parameters.LinkToCamera && Camera::Main()) hint->transform.SetParent(Camera::Main()->transform);
  hint->hintText->text = parameters.Text;
  co_await hint->FadeIn(SortingOrderOf(TutorialLayer::Pointer), parameters.Duration);
}

Routine TutorialHint::HideHint(HintHideParameters parameters) {
  if (hint) co_await hint->FadeOut(parameters.Duration);
  if (hint) hint->transform.SetParent(transform);
}

void TutorialHint::CreateHint() {
  hint = Copy(hintTemplate, transform);
  hint->Activate();
}

void TutorialHint::DestroyHint() {
  if (hint) Destroy(Ref(std::exchange(hint, nullptr)->object));
}

void TutorialHint::MoveHint(Ref<Targets::TutorialTarget> target, Vector3 offset, bool linkToCamera) {
  // Only the offset shrinks, before the anchor is added: 4 becomes 3 at 0.75, while the target's
  // own position stays whole.
  if (Is4on3Aspect()) offset *= tabletPositionModifier;
  if (target)
    offset += target->transform.Position();
  else if (linkToCamera && Camera::Main())
    offset += Vector2(Camera::Main()->transform.Position());
  // Its target may stand at either edge of the screen.
  if (linkToCamera && Camera::Main()) {
    // Half the plate's width in world units: 20 wide at scale 0.3 gives 3.
    float reach = RectTransform::Of(hint->transform).Width() * hint->transform.LocalScale().x / 2;
    float left = Camera::Main()->ViewportToWorld({0, 0}).x, right = Camera::Main()->ViewportToWorld({1, 0}).x;
    // With edges at -9 and 9 and a reach of 3, an x of 8 becomes 6. A plate wider than the view
    // starts at its left edge, as the outer max decides last.
    offset.x = std::max(left + reach, std::min(offset.x, right - reach));
  }
  hint->transform.SetPosition(offset);
}

void TutorialHint::SetHintScale(float scale) {
  if (Is4on3Aspect()) scale *= tabletScaleModifier;
  hint->transform.SetLocalScale({scale, scale, scale});
}

}  // namespace GameTutorial::Effects
