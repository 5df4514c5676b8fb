/*
 * Keeps a bowstring in step with the life of a cannon. Initialising, resetting, loading, shooting
 * and destruction run the cannon's step first and then the string's; freezing and thawing go to
 * the string alone.
 */
#include "game/combat/part/skin/Bowstring.h"
#include "game/enemies/modules/UniversalWeaponCannon.h"

namespace Logic::Weapon::UniversalWeapon {

// A cannon with a string, which is drawn as it loads and snaps as it fires.
class UniversalWeaponBallista : public UniversalWeaponCannon {
 public:
  Ref<Bowstring> bowString;
  FIELDS(UniversalWeaponBallista, UniversalWeaponCannon, bowString)

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;
  void LoadProjectileToWeapon() override;
  void WeaponShoot() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void WeaponDestroyed() override;
};

void UniversalWeaponBallista::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                               Ref<IUniversalWeaponBase> stageBase) {
  UniversalWeaponCannon::InitiazileWeapon(controll, stageBase);
  bowString->InitString(false);
}

void UniversalWeaponBallista::Reset() {
  UniversalWeaponCannon::Reset();
  bowString->ResetString();
  // Undoes the DisableString of WeaponDestroyed, so a ballista that is used again has its string
  // back.
  bowString->EnableString();
  // The pull is the inverse of the force: a multiplier of 2 gives a pull of 0.5.
  // shootForceMultiplier must therefore not be zero.
  bowString->SetBowstringPullMultiplier(1 / shootForceMultiplier);
}

void UniversalWeaponBallista::LoadProjectileToWeapon() {
  UniversalWeaponCannon::LoadProjectileToWeapon();
  bowString->LoadProjectile();
}

void UniversalWeaponBallista::WeaponShoot() {
  UniversalWeaponCannon::WeaponShoot();
  bowString->LaunchProjectile();
}

void UniversalWeaponBallista::OnPartFrozen(WeaponPart& part) {
  // Other parts may freeze without stopping the string.
  if (IsLauncher(part)) bowString->FreezeString();
}

void UniversalWeaponBallista::OnPartUnFrozen(WeaponPart& part) {
  if (IsLauncher(part)) bowString->UnfreezeString();
}

void UniversalWeaponBallista::WeaponDestroyed() {
  UniversalWeaponCannon::WeaponDestroyed();
  bowString->DisableString();
}

}  // namespace Logic::Weapon::UniversalWeapon
