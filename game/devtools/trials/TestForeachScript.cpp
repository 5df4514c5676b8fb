/*
 * Looks up the ram damage of an enemy catapult by asset name and level, giving 0 both for missing
 * data and for a level outside the table.
 */
#include "game/devtools/trials/TestForeachScript.h"

#include "game/data/records/weapon/WeaponData.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/content/Content.h"

namespace DebugMode {

float TestForeachScript::GetRamDamage(const std::string& catapultName, int catapultLevel) {
  Ref<WeaponData> data = Content::Load<WeaponData>("Weapon Data/Enemy/" + catapultName);
  if (!data) {
    GameMessages::Warn("Ram damage data cannot be loaded");
    return 0;
  }
  const std::vector<float>& damages = data->DamageAtTowerRam();
  // With three entries, level 2 is the last valid one.
  return catapultLevel >= 0 && catapultLevel < std::ssize(damages) ? damages[catapultLevel] : 0;
}

}  // namespace DebugMode
