/*
 * Throws a projectile from a spoon and shows its charge while it is held, with sparks and a bar.
 * The first aiming frame with a load turns the effects on, later frames feed them the saw's
 * charge, and ClearAim turns them off. The crew is told both when a blade is loaded and when it
 * has gone, thrown or lost.
 */
#include "game/characters/CharacterBase.h"
#include "game/data/tuning/GameMath.h"
#include "game/level/props/CannonShootForceIndicator.h"
#include "game/player/launchers/catapults/PlayerCatapultBase.h"
#include "game/projectiles/saws/SawSimpleProjectile.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

namespace Logic::Weapon::Catapult {

// Throws a blade that spins up while it is held; sparks and a bar show how far. The limits of its hinge are [0, swing].
class Player_Saw_Catapult : public PlayerCatapultBase {
 public:
  SoundName shotSound;
  // Used without a check, as is chargeEffect, so both have to be set.
  Ref<CannonShootForceIndicator> indicator;
  Ref<SceneObject> chargeEffect;
  FIELDS(Player_Saw_Catapult, PlayerCatapultBase, shotSound, indicator, chargeEffect)

  void SpawnWeapon() override;
  void Shoot(int spoonIndex) override;
  void FreeLoadedCatapult() override;
  void ProjectileChargeState(float value);  // 0 to 1
  void OnFrame() override {
    if (CanBeControlled()) AndroidControl();
  }

 protected:
  using PlayerCatapultBase::Aiming;
  void Aiming() override;
  void ClearAim() override;
  // Added here, because this hinge swings to the positive side.
  void SetSpoonRotation() override { angleToRotateSpoon[0] = spoonDefaultRotation[0] + DrawnAngle(); }
  void LoadProjectileToCatapult(int spoonIndex) override;
  void SetEmissionState(bool state);

 private:
  Vector2 ShootVector() const;

  std::vector<Ref<ParticleSystem>> modules;
};

void Player_Saw_Catapult::SpawnWeapon() {
  PlayerCatapultBase::SpawnWeapon();
  // Sparks may be inactive at the spawn, so those are gathered too.
  modules = chargeEffect->GetAllBelow<ParticleSystem>(Inactive::Include);
  // After the gathering, so that the sparks just found are stopped.
  ClearAim();
}

void Player_Saw_Catapult::SetEmissionState(bool state) {
  for (const Ref<ParticleSystem>& sparks : modules) sparks->emitting = state;
}

void Player_Saw_Catapult::LoadProjectileToCatapult(int spoonIndex) {
  PlayerCatapultBase::LoadProjectileToCatapult(spoonIndex);
  // An empty loan must not put the crew into the loaded state.
  if (!projectiles[0]) return;
  for (const auto& character : weaponCharacters) character->WeaponLoaded();
}

Vector2 Player_Saw_Catapult::ShootVector() const {
  // The same formula as the main stone of the double catapult.
  return GameMath::GetDoubleCatapultShootVector(GameSide(), aimingDistance, projectileScaleFactor, false);
}

void Player_Saw_Catapult::Aiming() {
  // The indicator's own state tells whether the effects are on, so they start once per draw.
  if (projectiles[0] && !indicator->object.ActiveSelf()) {
    indicator->ActivateIndicator();
    SetEmissionState(true);
  }
  Aiming(ShootVector());
  // An empty slot or another kind of projectile fails the cast and leaves the charge display as it
  // is.
  if (auto* saw = dynamic_cast<Projectile::SawSimpleProjectile*>(projectiles[0].Get()))
    ProjectileChargeState(saw->GetChargeState());
}

void Player_Saw_Catapult::ClearAim() {
  PlayerCatapultBase::ClearAim();
  indicator->DeactivateIndicator();
  SetEmissionState(false);
}

void Player_Saw_Catapult::ProjectileChargeState(float value) {
  // The rate runs from 2 at no charge to 40 at full; 0.3 gives 13.4, cut to 13.
  for (const Ref<ParticleSystem>& sparks : modules) sparks->rate = std::floor(value * 38 + 2);
  indicator->SetIndicatorLength(value);
}

void Player_Saw_Catapult::Shoot(int spoonIndex) {
  // Thrown before the base call, which puts the spring back and ends the finger's control.
  if (projectiles[0]) ThrowAndAnnounce(ShootVector(), RegisterShotToStatistic(), shotSound);
  PlayerCatapultBase::Shoot(spoonIndex);
  TellCrewOfShot();
}

void Player_Saw_Catapult::FreeLoadedCatapult() {
  PlayerCatapultBase::FreeLoadedCatapult();
  // A dropped blade never reaches Shoot, so the crew hears of it here.
  TellCrewOfShot();
}

}  // namespace Logic::Weapon::Catapult
