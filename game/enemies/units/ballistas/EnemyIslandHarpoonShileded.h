/*
 * Joins the harpoon gun to the IShieldedEnemyWeapon interface, through which hits come in and the
 * charges left are read. A hit count and a timer hold the dome's state, and the Activated and
 * Deactivated calls pass it on as invulnerability.
 */
#pragma once
#include "game/abilities/shields/IShieldedEnemyWeapon.h"
#include "game/enemies/units/ballistas/EnemyIslandHarpoon.h"

namespace Logic::Shield {
class EnemyProtectingShield;
}

namespace Logic::Weapon::Ballista {

// A harpoon gun under a dome that takes a few hits, and that its generator mends charge by charge.
class EnemyIslandHarpoonShileded : public EnemyIslandHarpoon, public Shield::IShieldedEnemyWeapon {
 public:
  Ref<Shield::EnemyProtectingShield> weaponShield;
  Ref<WeaponPart> shieldGenerator;
  int maxHitCount = 2;
  float hitRechargeTime = 1;   // seconds for one charge
  float fullRechargeTime = 3;  // and for a broken dome
  FIELDS(EnemyIslandHarpoonShileded, EnemyIslandHarpoon, weaponShield, shieldGenerator, maxHitCount, hitRechargeTime,
         fullRechargeTime)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void StartWeaponAI() override;

  // Falls below zero when a maxHit lands on a used dome: 2 - 3 is -1.
  int ChargesLeft() const override { return maxHitCount - currentHitCount; }
  void ShieldDefenceActivated() override { SetInvulnerable(true); }
  void ShieldDefenceDeactivated() override { SetInvulnerable(false); }
  void ShieldDefenceHitted(bool maxHit) override;
  bool IsBaseWeaponDestroyed() const override { return isDestroyed; }
  Ref<WeaponGeneric> GetWeaponGeneric() override { return this; }

  void OnFrame() override;

 private:
  Routine ShieldActivation(float delay);
  Routine RechargeTick();
  void RechargeFor(float seconds);
  // Both gun and generator must stand. Once this is false RechargeTick ends, and only
  // StartWeaponAI starts it again.
  bool HasPower() const { return !isDestroyed && !shieldGenerator->IsDestroyed(); }
  void RaiseShield();
  void LowerShield();
  void HitCountChanged();
  void SetInvulnerable(bool state);

  // Charges used, not left: 0 is a full dome.
  int currentHitCount = 0;
  // Seconds towards the next mending; it runs only while charges are missing.
  float rechargeTimer = 0;
  bool isCharacterVictoryAnimPlay = false;
};

}  // namespace Logic::Weapon::Ballista
