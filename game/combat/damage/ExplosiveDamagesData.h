#pragma once
#include "runtime/object/Component.h"

// How a charge or a barrel hurts: as content sets it, and as it holds for the next blast.
class ExplosiveDamagesData : public Component {
 public:
  bool hasFriendlyFire = true;
  bool onlyFriendlyFire = false;  // with friendly fire, it hurts its own side alone
  float towerReaction_MaxDamage = 200;
  float towerReaction_EffectiveRadius = 10;
  float splashMaxDamage = 16;
  float splashEffectiveRadius = 10;  // within it, the full damage
  bool hasShieldPenetratingDamage = false;
  float frozenPartDamageMultiplier = 1.7f;
  FIELDS(ExplosiveDamagesData, Component, hasFriendlyFire, onlyFriendlyFire, towerReaction_MaxDamage,
         towerReaction_EffectiveRadius, splashMaxDamage, splashEffectiveRadius, hasShieldPenetratingDamage,
         frozenPartDamageMultiplier)

  bool HasFriendlyFireRuntime = true;
  bool OnlyFriendlyFire = false;
  float TowerReaction_MaxDamageRuntime = 200;
  float TowerReaction_EffectiveRadiusRuntime = 10;
  float SplashMaxDamageRuntime = 16;
  float SplashEffectiveRadiusRuntime = 10;
  bool HasShieldPenetratingDamageRuntime = false;
  float FrozenPartDamageMultiplierRuntime = 1.7f;

  void Initialize() { ResetVariables(); }
  void ResetVariables() {
    HasFriendlyFireRuntime = hasFriendlyFire;
    OnlyFriendlyFire = onlyFriendlyFire;
    TowerReaction_MaxDamageRuntime = towerReaction_MaxDamage;
    TowerReaction_EffectiveRadiusRuntime = towerReaction_EffectiveRadius;
    SplashMaxDamageRuntime = splashMaxDamage;
    SplashEffectiveRadiusRuntime = splashEffectiveRadius;
    HasShieldPenetratingDamageRuntime = hasShieldPenetratingDamage;
    FrozenPartDamageMultiplierRuntime = frozenPartDamageMultiplier;
    isDetectedTowerPart = false;
  }

  // The tower is hurt once, however many of its blocks the blast finds.
  bool IsDetectedTowerPart() const { return isDetectedTowerPart; }
  void SetDetectedTowerPart() { isDetectedTowerPart = true; }

  // These two multiply.
  void SetTowerReaction_MaxDamage(float value) { TowerReaction_MaxDamageRuntime *= value; }
  void SetSplashMaxDamageMultiplier(float value) { SplashMaxDamageRuntime *= value; }

  void SetSplashMaxDamage(float value) { SplashMaxDamageRuntime = value; }
  void SetSplashEffectiveRadiusRuntime(float value) { SplashEffectiveRadiusRuntime = value; }
  void SetSplashTowerReactionEffectiveRadiusRuntime(float value) { TowerReaction_EffectiveRadiusRuntime = value; }
  void SetFriendlyFire(bool value) { HasFriendlyFireRuntime = value; }

 private:
  bool isDetectedTowerPart = false;
};
