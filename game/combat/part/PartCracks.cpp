#include "game/combat/part/PartCracks.h"

#include "game/combat/part/WeaponPart.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

void PartCracks::OnFrame() {
  const WeaponPart& part = *GetAbove<WeaponPart>();
  Get<SpriteRenderer>()->SetEnabled(part.CurrentComponentHealth() < part.GetMaxHealthWithMultiplier() * shownBelow);
}
