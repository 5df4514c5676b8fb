/*
 * Collects the children that a group places, in their order, without inactive ones and those whose
 * LayoutElement opts out.
 */
#include "runtime/canvas/layout/LayoutGroup.h"

std::vector<RectTransform*> LayoutGroup::Elements() const {
  std::vector<RectTransform*> elements;
  for (int i = 0; i < transform.ChildCount(); i++) {
    auto* child = dynamic_cast<RectTransform*>(transform.Child(i).Get());
    if (!child || !child->object.ActiveSelf()) continue;
    Ref<LayoutElement> wishes = child->Get<LayoutElement>();
    if (!wishes || !wishes->ignoresLayout) elements.push_back(child);
  }
  return elements;
}
