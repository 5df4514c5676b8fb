#include "runtime/graphics/renderers/SortingGroup.h"

const SortingGroup* SortingGroup::Around(const Transform& transform) {
  const SortingGroup* outermost = nullptr;
  for (const Transform* at = &transform; at && activeCount > 0; at = at->Parent().Get())
    if (Ref<SortingGroup> group = at->Get<SortingGroup>(); group && group->IsActive()) outermost = group.Get();
  return outermost;
}
