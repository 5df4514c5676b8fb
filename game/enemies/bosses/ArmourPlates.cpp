/*
 * Breaks plates as health falls; the count kept between calls stops a share from being charged
 * twice.
 */
#include "game/enemies/bosses/ArmourPlates.h"

#include "game/combat/part/WeaponPart.h"
#include "runtime/math/Random.h"

void ArmourPlates::WearTo(const std::vector<Ref<WeaponPart>>& plates, float health, float maxHealth) {
  int amountArmourThresholds = static_cast<int>(plates.size());
  for (; amountDestroyedArmourPart < amountArmourThresholds; amountDestroyedArmourPart++) {
    // With 4 plates and a maximum of 100 the limits are 75, 50, 25 and 0, so a fall to 40 breaks
    // two.
    if (health >= maxHealth - maxHealth / amountArmourThresholds * (amountDestroyedArmourPart + 1)) return;
    if (Ref<WeaponPart> plate = GetRandomPart(plates)) plate->PartDestroyed(false);
  }
}

Ref<WeaponPart> ArmourPlates::GetRandomPart(std::vector<Ref<WeaponPart>> parts) {
  std::erase_if(parts, [](const auto& part) { return part->IsDestroyed(); });
  return parts.empty() ? nullptr : parts[Random::Shared().Range(0, static_cast<int>(parts.size()))];
}
