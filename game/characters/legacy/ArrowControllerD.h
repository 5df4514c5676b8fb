#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/physics/Physics.h"

class SpriteRenderer;

// The arrow or spear of the older build: it finds what it pierces by a line to its tip, and pushes that.
class ArrowControllerD : public Component {
 public:
  bool isSpear = false;
  bool isFollowTrajectory = true;
  Ref<Transform> blade, point;
  Ref<SpriteRenderer> blade_spr_rnd;
  Ref<SceneObject> blood;
  int damage_type = 0;
  float damage = 0;
  FIELDS(ArrowControllerD, Component, isSpear, isFollowTrajectory, blade, point, blade_spr_rnd, blood, damage_type,
         damage)

  bool isStack = false;  // stuck

  void CollideWithPlayer();
  void CollideWithEnemy();
  void CollideWithEnemyImmediately();
  void CollideWithHelmet();
  void ImpactWithHelmet();
  void ImpactWithFlesh(const RayHit& hit, bool isPlayer);
  void Stack();

  void OnCreated() override { Destroy(object, 10); }
  void OnPhysicsStep() override;
  void OnTriggerEnter(Collider& other) override;

 private:
  static constexpr int harmless = 4, piercing = 6;  // of the damage types

  std::vector<RayHit> Hits(const PhysicsFilter& filter = {}) const;
  void StrikeFirst(std::string_view tag, bool isPlayer);
  void StrikeUnlessCovered(const std::vector<RayHit>& hits, bool isPlayer);
  void Push(Collider& struck, Vector2 velocity, bool isPlayer);
};
