/*
 * Keeps a list of the enabled groups and finds the one that holds for a transform by climbing
 * through its parents.
 */
#include "runtime/graphics/renderers/SortingGroup.h"

#include "runtime/object/Transform.h"

namespace {
// The few that there are. Every renderer looks for its own in each frame.
struct Active {
  const Transform* transform;
  const SortingGroup* group;
};
std::vector<Active> active;
}  // namespace

void SortingGroup::OnEnabled() { active.push_back({&transform, this}); }
void SortingGroup::OnDisabled() {
  std::erase_if(active, [this](const Active& each) { return each.group == this; });
}

const SortingGroup* SortingGroup::Around(const Transform& transform) {
  // Spares every renderer the climb while no group is enabled.
  if (active.empty()) return nullptr;
  const SortingGroup* outermost = nullptr;
  for (const Transform* at = &transform; at; at = at->Above()) {
    auto found = std::ranges::find(active, at, &Active::transform);
    // The climb goes on after a find, so a higher group replaces a lower one.
    if (found != active.end()) outermost = found->group;
  }
  return outermost;
}
