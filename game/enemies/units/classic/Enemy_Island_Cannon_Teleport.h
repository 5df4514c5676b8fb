#pragma once
#include "game/abilities/skills/IAnubisRetributionProtection.h"
#include "game/enemies/units/classic/Enemy_Island_Cannon.h"
#include "runtime/time/Tween.h"

class Body;
class CapsuleCollider;

namespace Logic::Weapon::Ballista {

// A cannon that jumps to another place of the sky between its shots, island and all. Without its generator it gets no
// further than its last charge.
class Enemy_Island_Cannon_Teleport : public Enemy_Island_Cannon, public IAnubisRetributionProtection {
 public:
  Ref<WeaponPart> teleportGenerator;
  std::vector<Ref<SceneObject>> teleportStates;  // two sprites: charged, and charging
  float teleportRechargeTime = 2, teleportDelay = 1, minTeleportDistance = 4;
  FIELDS(Enemy_Island_Cannon_Teleport, Enemy_Island_Cannon, teleportGenerator, teleportStates, teleportRechargeTime,
         teleportDelay, minTeleportDistance)

  void SpawnWeapon() override;
  void StartWeaponAI() override;
  void Shoot() override;
  void OnBubbleStateChanged(bool state) override;
  void WeaponDestroyed() override;
  bool IsProtectsFtomAnubisRetributionSkill() const override { return isScaling; }

  void OnFrame() override;
  void OnDisabled() override;

 protected:
  // The charge
  Routine TeleportRecharger();
  void TeleportRecharged();
  void TeleportWeapon(Vector2 position);  // spends it
  Routine IndicatorChange();
  void ShowCharge(bool charged);
  void BlendIndicators(float charged, float charging);

  // The search for a place
  void UseTeleport();
  Routine TeleportAtWork();
  std::optional<Vector2> DrawPlace() const;
  bool IsFree(Vector2 place) const;
  bool CheckSpawnPlace(Vector2 point, const CapsuleCollider& capsule) const;
  void Reserve(Vector2 place);

  // The jump
  Routine TeleportItself(Vector2 spawnPosition);
  void StopBlackHoleEffect();
  void Jump(Vector2 place);
  void SetScaling(bool scaling);
  void ReleasePlace();
  void BreakOffJump();

 private:
  Ref<CapsuleCollider> Room() const;
  bool IsHeldUp() const { return teleportGenerator->IsFrozen() || IsFirstOperatorDancing(); }

  float currentTeleportRecharge = 0;
  bool teleportRecharged = false, teleportAtWork = false, isReadyForTeleport = false;
  bool isScaling = false, isCharacterVictoryAnimPlay = false;
  Ref<SceneObject> teleportFiller;  // keeps others from the place that it is bound for
  std::vector<Ref<Body>> restingBodies;
  RoutineHandle teleportIndicatorChange, shootDelay;
  Tween teleportTween;
};

}  // namespace Logic::Weapon::Ballista
