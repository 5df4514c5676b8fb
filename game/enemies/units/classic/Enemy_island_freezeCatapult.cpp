/*
 * Grows a spinning projectile on the spoon and throws it when it is ready.
 * LoadProjectileToCatapult starts FreezePowerIncrease, which sets projectileIsReady after a
 * second, and until then OnFrame keeps the loaded spoon from being worked. Shoot throws the
 * projectile with a spin and returns the operator to his magic pose. Freezing a part locks the
 * helm through its joint, and thawing releases it.
 */
#include "game/characters/CharacterBase.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/tuning/GameMath.h"
#include "game/enemies/framework/classic/EnemyCatapultBase.h"
#include "runtime/math/Random.h"
#include "runtime/physics/joints/FixedJoint.h"

namespace Logic::Weapon::Catapult {

// Its projectile is conjured up on the spoon, and may be thrown when it has grown for a second.
class Enemy_island_freezeCatapult : public EnemyCatapultBase {
 public:
  Ref<SceneObject> helm;  // its FixedJoint holds it while the unit is frozen
  float finalProjectileScaleFactor = 2;
  FIELDS(Enemy_island_freezeCatapult, EnemyCatapultBase, helm, finalProjectileScaleFactor)

  void SpawnWeapon() override;
  void LoadProjectileToCatapult(int spoonIndex) override;
  void GetNextAIAimDistance(int spoonIndex) override;
  void Shoot(int spoonIndex) override;
  void FreeLoadedCatapult() override { DropAllSeated(); }
  void OnPartFrozen(WeaponPart&) override { LockHelm(true); }
  void OnPartUnFrozen(WeaponPart&) override { LockHelm(false); }

  void SetSpoonRotation(int spoonIndex) { AimSpoonFromRest(spoonIndex); }
  void SetCharacterAnimationTime(int spoonIndex);
  bool CheckSpoonRotation(int spoonIndex) const { return HasSpoonSunk(spoonIndex); }

  void OnFrame() override;

 private:
  Routine FreezePowerIncrease(int spoonIndex);
  void LockHelm(bool locked);

  bool projectileIsReady = false;
};

void Enemy_island_freezeCatapult::SpawnWeapon() {
  EnemyCatapultBase::SpawnWeapon();
  SetSpoonsMass(1);
  LockHelm(false);
}

void Enemy_island_freezeCatapult::LockHelm(bool locked) { helm->Get<FixedJoint>()->SetEnabled(locked); }

void Enemy_island_freezeCatapult::OnFrame() {
  if (!MayWork() || IsTutorialShown() || IsOperatorDancing(0)) return;
  for (int i = 0; i < SpoonCount(); i++) {
    if (!IsSpoonReady(i) || !IsSpoonManned(i)) continue;
    // An empty spoon passes, because WorkSpoon has yet to load it. A growing projectile ends the
    // whole frame's work, as the flag is shared by all spoons.
    if (projectiles[i] && !projectileIsReady) return;
    WorkSpoon(*this, i);
  }
}

void Enemy_island_freezeCatapult::LoadProjectileToCatapult(int spoonIndex) {
  // Must be cleared before loading, or the flag from the last projectile would let the new one be
  // thrown at once.
  projectileIsReady = false;
  EnemyCatapultBase::LoadProjectileToCatapult(spoonIndex);
  if (!projectiles[spoonIndex]) return;
  SoundsManager::PlaySound("FreezingCharge");
  StartRoutine(FreezePowerIncrease(spoonIndex));
}

Routine Enemy_island_freezeCatapult::FreezePowerIncrease(int spoonIndex) {
  constexpr float spin = 400;
  // Size and angle follow from the share grown: at 0.5 with a final factor of 2 the scale is 1 and
  // the angle 200 degrees.
  for (float grown = 0; grown < 1; grown += Time::frame) {
    // The projectile may be dropped or the unit destroyed during growth; the flag then stays
    // false.
    if (isDestroyed || !projectiles[spoonIndex]) co_return;
    float size = grown * finalProjectileScaleFactor;
    projectiles[spoonIndex]->transform.SetLocalScale({size, size, size});
    projectiles[spoonIndex]->transform.SetAngle(grown * spin);
    co_await NextFrame();
  }
  projectileIsReady = true;
  // Keeps the finished projectile turning until its slot on the spoon is emptied.
  while (projectiles[spoonIndex]) {
    projectiles[spoonIndex]->transform.Turn(Time::frame * spin);
    co_await NextFrame();
  }
}

void Enemy_island_freezeCatapult::GetNextAIAimDistance(int spoonIndex) {
  if (WeaponIsStupid()) return EnemyCatapultBase::GetNextAIAimDistance(spoonIndex);
  // Stays 2 short of both limits of the swipe, so the extreme distances are not drawn.
  AiAimDistance[spoonIndex] =
      Random::Shared().Range(GameMath::minAimingSwipeDistance + 2, GameMath::maxAimingSwipeDistance - 2);
}

void Enemy_island_freezeCatapult::SetCharacterAnimationTime(int spoonIndex) {
  Ref<Character::CharacterBase> wizard = Operator(spoonIndex);
  if (!wizard) return;
  wizard->WeaponLoaded();
  wizard->SetCharacterAnimationTime(AiAimDistance[spoonIndex]);
  // Ends the conjuring pose for the pull; Shoot turns it on again after the throw.
  wizard->SetAnimatorBoolParam("isMagic", false);
}

void Enemy_island_freezeCatapult::Shoot(int spoonIndex) {
  Ref<Character::CharacterBase> wizard = Operator(spoonIndex);
  if (wizard) wizard->WeaponShooted();
  // The torque gives the projectile its spin in flight. Nothing may be seated any more, in which
  // case the shot still runs its course.
  if (Ref<Projectile::BaseProjectile> thrown = ThrowSeated(spoonIndex)) thrown->GetBody()->ApplyTorque(5000);
  EnemyCatapultBase::Shoot(spoonIndex);
  if (wizard) wizard->SetAnimatorBoolParam("isMagic", true);
}

}  // namespace Logic::Weapon::Catapult
