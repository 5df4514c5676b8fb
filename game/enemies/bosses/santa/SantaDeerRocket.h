#pragma once
#include "game/combat/damage/IDamageSource.h"
#include "game/level/paths/IFollowTweenPathBase.h"

class Body;
class CircleCollider;
class FrozenLook;
class Joint;
class PointEffector;
class WeaponPart;
namespace Logic::Additional {
class FollowTweenPathByPhysics;
}

namespace Logic::Projectile {

// A deer of the sleigh. In its harness it is a part of the boss; broken loose, it is a rocket bound for the tower.
class SantaDeerRocket : public Component, public Additional::IFollowTweenPathBase, public IDamageSource {
 public:
  float flyToTowerSpeed = 8;
  float damageMultiplier = 10;  // for each unit that a thing lies within the blast
  std::vector<Ref<Body>> chainSegments;
  std::vector<Ref<WeaponPart>> destroyPartsForFlyToTower;
  std::vector<Ref<Joint>> connectToSleighJoints;
  Ref<WeaponPart> weaponPart;
  Ref<CircleCollider> triggerCollider;  // as wide as the blast
  FIELDS(SantaDeerRocket, Component, flyToTowerSpeed, damageMultiplier, chainSegments, destroyPartsForFlyToTower,
         connectToSleighJoints, weaponPart, triggerCollider)

  bool isFlyToTower = false;

  void Initialize();
  void ResetRocket();
  void StartFlying();
  void SetFrozen();
  bool IsHarnessed() const;
  bool IsAnyPartDestroyedForFlyToTower() const;

  Ref<SceneObject> GetContainer() override { return object; }
  void OnTweenPathCompleted() override {}

  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;
  void OnDisabled() override;

 private:
  std::vector<Vector3> GetRoutePoints() const;
  void React(const SceneObject& met);
  void Detonate();
  void Hurt(const SceneObject& target, float damage);
  void SetDrags(float drag, float chainDrag, float chainSpinDrag);

  Ref<Additional::FollowTweenPathByPhysics> physicsMove;
  Ref<PointEffector> pointEffector;
  Ref<FrozenLook> frozenComp;
  Ref<Transform> initialParent;
  float initialDrag = 0, initialChainSegmentDrag = 0, initialChainSegmentAngularDrag = 0;
  bool isDetonated = false, isFrozen = false;
};

}  // namespace Logic::Projectile
