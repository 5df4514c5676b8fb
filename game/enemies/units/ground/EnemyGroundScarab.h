#pragma once
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/level/props/ICollisionDetector.h"

class Collider;
class HingeJoint;
class SliderJoint;
namespace Logic::Projectile {
class ScarabBombProjectile;
}

namespace Logic::Weapon {

// Rolls a bomb to the tower. The blast, or the loss of its front, throws it on its back; so it drives on, on other
// wheels, fires rockets from its belly and bites with the claws of its tail.
class EnemyGroundScarab : public GroundWeaponGeneric, public ICollisionDetector {
 public:
  enum class ClawsStatus { Idle, Opening, Closing };
  using Parts = std::vector<Ref<WeaponPart>>;

  Ref<HingeJoint> wheelWithStickmanJoint;  // turns its driver upright again
  Ref<SliderJoint> rocketLauncherJoint;
  Ref<HingeJoint> topClawJoint, bottomClawJoint;  // as they are when it lies on its back
  Ref<Transform> bitePosition, projectilePos;
  Parts clawParts, pushingClaws;
  Parts caterpillarWheels, secondWheels;
  Parts towerDetectors;
  Ref<WeaponPart> rocketLauncherPart;  // its front
  Ref<WeaponPart> wheelStickmanPart;
  float projectileScale = 2;
  float flipForce = -28000;
  float clawsBiteRechargeTime = 3;
  float biteMaxDamage = 500, biteEffectiveRadius = 3;
  std::vector<float> biteOpenClawsAngle{162, 189}, biteCloseClawsAngle{190, 168};  // top, bottom
  FIELDS(EnemyGroundScarab, GroundWeaponGeneric, wheelWithStickmanJoint, rocketLauncherJoint, topClawJoint,
         bottomClawJoint, bitePosition, projectilePos, clawParts, pushingClaws, caterpillarWheels, secondWheels,
         towerDetectors, rocketLauncherPart, wheelStickmanPart, projectileScale, flipForce, clawsBiteRechargeTime,
         biteMaxDamage, biteEffectiveRadius, biteOpenClawsAngle, biteCloseClawsAngle)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void StartWeaponMoving(float movePosition, float speedMultiplier) override;
  void PartDestroyed(bool isCritical) override;
  void WeaponDestroyed() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnBubbleStateChanged(bool state) override;
  void OnDetectChildCollision2D(SceneObject& child, const Contact& contact) override;
  void OnFrame() override;

  void Flip();
  void ReturnBombToPool();

 private:
  static constexpr JointMotor stickmanWheelMotorDefault{-100, 100000}, stickmanWheelMotorFlipped{100, 100000};
  static constexpr JointMotor rocketLauncherMotorDefault{-10, 30000}, rocketLauncherMotorFlipped{10, 30000};
  static constexpr JointMotor topClawMotorDefault{150, 5000000}, topClawMotorFlipped{-150, 500000};
  static constexpr JointMotor bottomClawMotorDefault{-150, 5000000}, bottomClawMotorFlipped{150, 5000000};

  void LoadProjectile();
  bool HasBomb() const;
  void LetClawsReachIn();
  void DriveOn(const Parts& newWheels);
  void TurnOver();
  void GetOffItsTail();
  void FallOnItsBack();
  float Uprightness() const;  // -1 on its back
  void OnScarabFlipped();
  void TakeUpArms();
  void ActivateClaws();
  void ActivateRocketLauncher();
  void OpenClaws();
  Routine ClawsBiteProcess();
  void Bite();
  void PlayCrew(std::string_view state) const;
  bool IsCrewFree() const;
  bool IsClawsDestroyed() const;
  bool IsClawsFrozen() const;
  bool IsClawsOpened() const;
  bool IsClawsClosed() const;

  Ref<Projectile::ScarabBombProjectile> loadedProjectile;
  bool isFlipped = false, startFlipping = false, isHeldDown = false, isReadyToBite = false;
  float timeOffItsFeet = 0;
  std::optional<RoutineHandle> biting;  // stays when it has ended
  ClawsStatus clawsStatus = ClawsStatus::Idle;
};

}  // namespace Logic::Weapon
