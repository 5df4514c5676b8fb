/*
 * Joins the groups from the root down to an element into one sum.
 */
#include "runtime/canvas/CanvasGroup.h"

// An alpha of 0.5 below another 0.5 gives 0.25.
CanvasGroup::Sum CanvasGroup::AddTo(const Sum& above) const {
  if (ignoresParents) return {alpha, interactive, blocksTouches};
  return {above.alpha * alpha, above.interactive && interactive, above.blocksTouches && blocksTouches};
}

// Climbs to the root first; disabled groups leave the sum as it is.
CanvasGroup::Sum CanvasGroup::Of(const Component& element) {
  const Transform* parent = element.transform.Above();
  Sum above = parent ? Of(*parent) : Sum{};
  Ref<CanvasGroup> group = element.Get<CanvasGroup>();
  return group && group->Enabled() ? group->AddTo(above) : above;
}
