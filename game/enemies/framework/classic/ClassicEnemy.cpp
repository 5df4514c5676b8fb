/*
 * Keeps what the level sets for an enemy that aims by itself, and turns it into recharge times and
 * the time of a first shot. The catapult name has to be set before the upgrade, because the speed
 * multiplier is looked up under the stored name at that moment.
 */
#include "game/enemies/framework/classic/ClassicEnemy.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/level/simplification/EasedRecharge.h"
#include "runtime/math/Random.h"

namespace Logic::Weapon {

void ClassicEnemy::SetCatapultUpgrade(int level) {
  catapultUpgrade = level;
  Unit().upgradeShootSpeedMultiplier = WeaponDataLoader::instance->GetShootSpeedMultiplier(catapultName, level);
}

void ClassicEnemy::SetWeaponCooldown(float min, float max) {
  MinCooldown = min;
  MaxCooldown = max;
}

float ClassicEnemy::DrawCooldown() const { return Random::Shared().Range(MinCooldown, MaxCooldown); }

float ClassicEnemy::ScaledRechargeTime(float seconds) {
  return seconds * Unit().upgradeShootSpeedMultiplier * EasedRechargeFactor();
}

void ClassicEnemy::DelayFirstShot(const std::vector<float>& delays, double& canShootTime) const {
  // With delays {2, 1}, upgrade 1 gives the game time plus 1. Upgrade 2 is past the end and leaves
  // canShootTime as it was, as does a negative upgrade, which the cast makes huge.
  if (static_cast<size_t>(catapultUpgrade) < delays.size()) canShootTime = Time::game + delays[catapultUpgrade];
}

Ref<Character::CharacterBase> ClassicEnemy::FirstPlayerCharacter() {
  Ref<InfoGameplayController> level = InfoGameplayController::instance;
  return level && !level->playerCharacters.empty() ? level->playerCharacters.front() : nullptr;
}

void ClassicEnemy::Drop(Ref<Projectile::BaseProjectile>& loaded) {
  // The caller's place is emptied first, so a second call with it ends at the null check.
  Ref<Projectile::BaseProjectile> dropped = std::exchange(loaded, nullptr);
  if (!dropped) return;
  dropped->object.SetActive(true);
  dropped->Shoot({}, true);
  dropped->ChangeLaunchedSide(GameSide::None);
}

}  // namespace Logic::Weapon
