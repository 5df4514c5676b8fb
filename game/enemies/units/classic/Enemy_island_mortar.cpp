/*
 * Fires a cannon's shells in a high arc. Choosing an aim first computes the power from the
 * distance to the tower and the height above the player, then draws an angle. Shoot starts the
 * gunner's animation, and Lob follows half a second later with the shell, the effects and the base
 * class's shot.
 */
#include "game/characters/CharacterBase.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/units/classic/Enemy_Island_Cannon.h"
#include "runtime/math/Random.h"
#include "runtime/physics/joints/FixedJoint.h"

namespace Logic::Weapon::Ballista {

// Lobs its shells along the y axis of their seat. The angle is left to chance, and the power follows from the distance.
class Enemy_island_mortar : public Enemy_Island_Cannon {
 public:
  Ref<SceneObject> helm;  // a part whose FixedJoint holds it while it is frozen
  FIELDS(Enemy_island_mortar, Enemy_Island_Cannon, helm)

  void SpawnWeapon() override;
  void GetNextAIAimDistance(bool needInvert) override;
  void GetNextShootPower() override;
  void Shoot() override;
  void OnPartFrozen(WeaponPart&) override { LockHelmWhileFrozen(); }
  void OnPartUnFrozen(WeaponPart&) override { LockHelmWhileFrozen(); }

 private:
  void Lob();
  void SetGunnerShooting(bool isShooting);
  void LockHelmWhileFrozen();
};

void Enemy_island_mortar::SpawnWeapon() {
  Enemy_Island_Cannon::SpawnWeapon();
  helm->Get<FixedJoint>()->SetEnabled(false);
}

void Enemy_island_mortar::LockHelmWhileFrozen() {
  // The events arrive for other parts too, so the helm's own state decides whether the joint
  // holds.
  helm->Get<FixedJoint>()->SetEnabled(helm->Get<WeaponPart>()->IsFrozen());
}

void Enemy_island_mortar::GetNextAIAimDistance(bool needInvert) {
  GetNextShootPower();
  DrawAngleFromWindow(needInvert);
}

void Enemy_island_mortar::GetNextShootPower() {
  Ref<Character::CharacterBase> player = FirstPlayerCharacter();
  // Without a target or a launcher the last power stays in force.
  if (!player || !InfoGameplayController::instance->towerPosition || !ballistaLauncher) return;
  // A stupid weapon misses on purpose: in 60 percent of cases it falls short with 0.915 of the
  // power, otherwise it overshoots with 1.085.
  float error = !WeaponIsStupid() ? 1 : Random::Shared().Value() <= 0.6f ? 0.915f : 1.085f;
  Vector2 barrel = ballistaLauncher->transform.Position();
  float far = (barrel.x - InfoGameplayController::instance->towerPosition->Position().x - 10) / 65;
  float high = (barrel.y - player->transform.Position().y + 15) / 30;
  // With both factors 1, a barrel 75 to the right of the tower and 15 above the player gives far
  // 1, high 1 and a power of 375. At the player's own height high is 0.5 and the power 385, so a
  // lower mortar shoots harder.
  ShootPower = error * shootForceMultiplier * (far * 200 + 175 + (1 - high) * 20);
}

void Enemy_island_mortar::Shoot() {
  SetGunnerShooting(true);
  // The clock is real time, so the pause does not follow the game's time scale.
  CallAfter(0.5f, Clock::Real, this, [this] { Lob(); });
}

void Enemy_island_mortar::Lob() {
  // The shell may have been lost during the half second; the rest of the shot is completed all the
  // same.
  if (projectile) {
    Vector2 muzzle = projectilePosition->Position();
    float backwards = (Vector2(ballistaLauncher->transform.Position()) - muzzle).Angle();
    EffectManager::PlayEffect(EffectManager::EffectsType::CannonShoot, muzzle, 3.0f, backwards);
    projectile->SetAsMortarProjectile();
    // Up is the shell's y axis, which gives the lob its direction.
    FireShell(projectile->transform.Up());
  }
  if (!isDestroyed) SoundsManager::PlaySound("EnemyMortar_Shot", {.volume = 0.35f});
  Enemy_Island_Cannon::Shoot();
  SetGunnerShooting(false);
}

void Enemy_island_mortar::SetGunnerShooting(bool isShooting) {
  // The crew may be empty or its first place vacant by the time Lob calls this.
  if (!weaponCharacters.empty() && weaponCharacters.front())
    weaponCharacters.front()->SetAnimatorBoolParam("isShooting", isShooting);
}

}  // namespace Logic::Weapon::Ballista
