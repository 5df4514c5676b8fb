#pragma once
#include "game/core/sound/PlaySoundSettings.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/enemies/modules/spawners/IAdditionalUnit.h"
#include "game/level/props/ICollisionDetector.h"

class LineRenderer;
class SliderJoint;
namespace Logic::Additional {
class Explosive;
}

namespace Logic::Weapon {

// A bomb on a spring that hops to the tower. Its first part is its body; frost on its second one makes a landing its
// last.
class EnemyExtraCapsule : public GroundWeaponGeneric, public IAdditionalUnit, public ICollisionDetector {
 public:
  Vector2 bounceVelocity{-10, 50};
  Ref<SliderJoint> spring;                   // on the part "spring", with the line that draws it
  Ref<Transform> stingDestinationTransform;  // where that line ends
  Vector2 spawnForceImpulse{0, -1000};
  PlaySoundSettings springSfx;
  FIELDS(EnemyExtraCapsule, GroundWeaponGeneric, bounceVelocity, spring, stingDestinationTransform, spawnForceImpulse,
         springSfx)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnSpawnedAsChild(Ref<Transform>) override {}
  void OnDetectChildCollision2D(SceneObject& child, const Contact& contact) override;
  void OnStayChildCollision2D(SceneObject& child, const Contact& contact) override;
  void OnFrame() override;
  void OnDestroyed() override;

 private:
  static constexpr JointMotor zeroMotor{0, 10000};

  static bool IsFooting(const SceneObject& other);
  bool IsLegFrozen() const { return weaponParts.at(1)->IsFrozen(); }
  void Land();
  void DrawSpring();
  void ExplodeCapsule();

  Ref<LineRenderer> springRenderer;
  Ref<Additional::Explosive> explosive;
  JointMotor defaultMotor;
  bool isSpringWorking = false;
  Vector2 lastGroundTouchPosition;
  int amountTouchGroundWithoutMoving = 0;
};

}  // namespace Logic::Weapon
