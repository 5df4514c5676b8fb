/*
 * Ties the shots of a slingshot to the throw of its operator. A finished recharge, or the end of a
 * dance with the slingshot charged, starts a routine that waits for the animator and then sets off
 * the throw. The projectile leaves only in OnAnimationShootCallback, which also starts the next
 * recharge and so closes the circle.
 */
#include "game/enemies/units/machines/EnemyIslandMummy.h"

#include "game/characters/CharacterBase.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/modules/UniversalWeaponBase.h"
#include "game/enemies/modules/catapults/UniversalWeaponCanopy.h"
#include "runtime/animation/AnimationController.h"
#include "runtime/animation/Animator.h"

namespace Logic::Weapon {

void EnemyIslandMummy::SpawnWeapon() {
  SimpleWeaponGeneric::SpawnWeapon();
  Slingshot().launcherPart->transform.SetLocalScale({-1.1f, 1.1f, 1});
}

void EnemyIslandMummy::RestartShootingAnimation() {
  // Two waiting routines would set off two throws for one charge.
  shootingAnimation.Stop();
  shootingAnimation = StartRoutine(PlayCharacterShootingAnimation());
}

Routine EnemyIslandMummy::PlayCharacterShootingAnimation() {
  Ref<Character::CharacterBase> mummy = weaponCharacters.front();
  co_await While([mummy] { return mummy->IsPlayingForcedAnim(); });
  // The animator may hold a controller without this trigger, so the throw waits for one that has
  // it.
  co_await Until([mummy] { return mummy->AnimatorController()->Has("IsAttack", AnimationController::Kind::Trigger); });
  mummy->AnimatorController()->Trigger("IsAttack");
  SoundsManager::PlaySound("Mummy_Slingshot");
}

// A throw that has begun may outlast the slingshot, or the fight.
void EnemyIslandMummy::OnAnimationShootCallback() {
  if (Slingshot().IsDestroyed() || isGameEnded) return;
  Slingshot().WeaponShootOutside();
  Slingshot().StartWeaponRecharge(false);
}

void EnemyIslandMummy::CharacterKilled(Character::CharacterBase& character) {
  SimpleWeaponGeneric::CharacterKilled(character);
  Slingshot().launcherPart->PartDestroyed(false);
}

void EnemyIslandMummy::OnCharacterFinishedDansing(Character::CharacterBase&) {
  if (!isDestroyed && Slingshot().IsWeaponRecharged()) RestartShootingAnimation();
}

UniversalWeapon::UniversalWeaponCanopy& EnemyIslandMummy::Slingshot() const {
  // The first module must be a canopy: a cast to a reference throws on any other type.
  return dynamic_cast<UniversalWeapon::UniversalWeaponCanopy&>(*listOfWeapons.front());
}

}  // namespace Logic::Weapon
