#pragma once
#include "runtime/math/Vector.h"
#include "runtime/object/Component.h"

namespace Logic::Weapon {
class EnemyGroundSnail;
}

// The snail's mace. The first blow of a swing has its full weight; any further one only its speed.
class CollisionHit : public Component {
 public:
  Ref<Logic::Weapon::EnemyGroundSnail> snail;
  float damageValue = 100;  // the snail sets this and the flag before each swing
  float RadiusMultiplier = 1;
  bool isMaxDamageEnable = true;
  FIELDS(CollisionHit, Component, snail, damageValue, RadiusMultiplier, isMaxDamageEnable)

  void OnContactEnter(const Contact& contact) override { Strike(contact); }
  void OnContactStay(const Contact& contact) override { Strike(contact); }
  void OnTriggerEnter(Collider& other) override;
  void OnTriggerStay(Collider& other) override;

 private:
  void Strike(const Contact& contact);
  void StrikeTower(SceneObject& block, Vector2 place);
  void StrikeTowerWeapon(SceneObject& weapon, Vector2 place);
  void StrikeDefence(SceneObject& defence);
  void MeetTowerShield(SceneObject& shield);
  void MeetShield(SceneObject& shield);
  float FullDamage();
  void EndFullStrike(Vector2 place);
  void Bounce();
  void StopChains();
  float Speed() const;
};
