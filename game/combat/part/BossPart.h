#pragma once
#include "game/combat/part/WeaponPart.h"
#include "game/core/GameSide.h"
#include "runtime/physics/Body.h"

class BossStage;
class FixedJoint;

// A piece of a stage of the five-stage boss. Walls and roof hand their damage to the stage; only the cannon, the one
// critical piece, has a health of its own.
class BossPart : public WeaponPart {
 public:
  bool jointCanConnect = false;  // a stage that drops may hold on to it
  FIELDS(BossPart, WeaponPart, jointCanConnect)

  using WeaponPart::InitPart;
  void InitPart(BossStage& stage, bool isMain);
  float StageHP() const;

  GameSide GetWeaponSide() const override { return GameSide::AI; }
  void ProjectileReact(Logic::Projectile::BaseProjectile& projectile) override;
  void DebrisReact(SceneObject& debris, float hitForce) override;
  void PartHit(IDamageSource* source, float hitForce, bool isPenetrateArmor, bool isMortarProjectile) override;
  void ResetPart(bool resetPosition) override;
  void PartDestroyed(bool allInactive) override;
  void SetFrozen(float duration, bool isPenetrating, bool isDivideHealth, bool isSetFrozenMask) override;
  void DisableFrozen(float healthOld) override;

  // If it was held from outside its stage, it lets go and drops straight down.
  void StartRedirectJoint();
  void RedirectJoint(SceneObject& other);
  bool NeedRedirectJoint() const { return needRedirectJoint; }

  void OnTriggerEnter(Collider& other) override;
  void OnContactEnter(const Contact& contact) override;
  void OnContactStay(const Contact& contact) override;

 private:
  // What a drop changes, as content has it.
  struct Footing {
    int layer = 0;
    BodyLocks locks;
    std::vector<std::pair<Ref<FixedJoint>, Ref<Body>>> joints;
  };

  bool IsStageStanding() const;
  void ScatterDebris();

  Ref<BossStage> currentBase;
  bool isMainPart = false;  // a wall, not of the roof
  bool needRedirectJoint = false;
  Ref<Transform> lastHittedProjectle;  // only while it hits
  Footing footing;
};
