#pragma once
#include "game/abilities/shields/EnemyProtectingShield.h"

class SpriteRenderer;
class WeaponPart;

namespace Logic::Shield {

// An enemy's dome that pales with each hit and falls at the last. Its generator mends it, unless that is frozen or
// broken. Only the two types that recharge count hits.
class EnemyUniversalShield : public EnemyProtectingShield {
 public:
  Ref<WeaponPart> shieldGenerator;
  bool isInvulnerabilityUnderShield = false;  // for the unit and its crew
  int maxHitCount = -1;
  float hitRechargeTime = -1;   // so long without a hit, and one is forgiven
  float fullRechargeTime = -1;  // until a fallen one is back
  FIELDS(EnemyUniversalShield, EnemyProtectingShield, shieldGenerator, isInvulnerabilityUnderShield, maxHitCount,
         hitRechargeTime, fullRechargeTime)

  void EnableShield();  // at each appearance of its unit
  void Activate(bool isPreview) override;
  void Deactivate() override;
  void ShieldReact() override;
  void ForceDeactivate() override;

  void ForgetHits() { SetHitCount(0); }
  int CurrentHitCount() const { return currentHitCount; }

  void OnCreated() override;

 private:
  bool CountsHits() const;
  void SetHitCount(int count);
  Routine Recharge();
  void RechargeFor(float seconds);
  void SetInvulnerability(bool state);

  Ref<IShieldedEnemyWeapon> weaponBase;
  Ref<SpriteRenderer> spriteRenderer;
  int currentHitCount = 0;
  float rechargeTimer = 0;
  RoutineHandle recharging;
};

}  // namespace Logic::Shield
