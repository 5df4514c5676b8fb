#include "game/combat/part/PartCracks.h"

#include "game/combat/part/WeaponPart.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

// The part has just been made whole for its unit's next appearance.
void PartCracks::OnEnabled() {
  part = GetAbove<WeaponPart>();
  wholeHealth = part->CurrentComponentHealth();
}

void PartCracks::OnFrame() {
  Get<SpriteRenderer>()->SetEnabled(part->CurrentComponentHealth() < wholeHealth * shownBelow);
}
