/*
 * Joins a tunnelling vehicle, a robber on foot and a shield in one unit. UnderGroundWeaponGeneric
 * brings it up from below and drives it, Robbery carries out the theft, and IShieldedEnemyWeapon
 * lets the unit answer for its shield. The protected overrides are the points where the robbery
 * hands control back: BagsLoaded starts the way home, and the hide and show pair mark his time in
 * the tower. The private flags remember the stage, and the frost handlers read them to tell
 * whether the vehicle may roll.
 */
#pragma once
#include "game/abilities/shields/IShieldedEnemyWeapon.h"
#include "game/core/sound/PlaySoundSettings.h"
#include "game/enemies/framework/ground/UnderGroundWeaponGeneric.h"
#include "game/enemies/units/ground/Robbery.h"

class HingeJoint;
class ParticleSystem;
namespace Logic::Shield {
class CircleShield;
class EnemyUniversalShield;
}  // namespace Logic::Shield

namespace Logic::Weapon {

// Tunnels under the tower and comes up before it, under a shield. Its robber gets out at the back, fetches the player's
// gold and climbs in again; then it drives off to the right.
class EnemyGroundMarauder2 : public UnderGroundWeaponGeneric, public Shield::IShieldedEnemyWeapon, public Robbery {
 public:
  // Also the names of the triggers and states of his animator.
  INNER_ENUM(CharacterAnimation, Push = 0, Moving = 1, Jump = 2, MovingFromTower = 3, AttackDoor = 4, PickUpCart = 5,
             MovingDrag = 6, PutBags = 7, GetAxe = 8)

  std::vector<Ref<SceneObject>> generatorParticles;
  // Made dynamic when the robber is about to get out, while the other parts stay kinematic.
  std::vector<Ref<Body>> coversPart;
  Ref<HingeJoint> backCover;  // open at its lower limit
  Ref<WeaponPart> boer, mainPart, generatorPart, cannonLauncher;
  Ref<WeaponPart> bugPart;  // breaks when he dies
  Ref<ParticleSystem> generatorElectricityParticle;
  float generatorParticleInterval = 3;
  // coverOpenCloseSpeed has to be negative: it opens the cover towards the lower limit, and its
  // opposite, 100 by default, shuts it. With a positive value the wait for the open cover might
  // end only with its destruction.
  float speedWheel = 650, coverOpenCloseSpeed = -100;
  // The route adds 10 and 19 to the second offset, so -3 gives 7 and 16 units right of the edge.
  float xOffsetFromRightBoundStartDigging = 5, xOffsetFromRightBoundEndDigging = -3;  // from the left edge
  PlaySoundSettings shieldDeactivatingSound{SoundName{"ElectroShield_Disabling"}};
  FIELDS(EnemyGroundMarauder2, UnderGroundWeaponGeneric, obstaclesDamageMultiplier, amountGoldIsStealing,
         characterDoorAttackTime, characterWaitInsideTowerTime, characterGoToAlpha, cartCriticalParts, bagsWithGold,
         bagsInCharacter, characterAxe, stopPoint_ThrowGold, stopPoint_Drag, explosive, generatorParticles, coversPart,
         backCover, boer, mainPart, generatorPart, cannonLauncher, bugPart, generatorElectricityParticle,
         generatorParticleInterval, speedWheel, coverOpenCloseSpeed, xOffsetFromRightBoundStartDigging,
         xOffsetFromRightBoundEndDigging, shieldDeactivatingSound)

  CharacterAnimation CurrentCharacterAnimation = CharacterAnimation::Push;

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void StartWeaponMoving(float movePosition, float speedMultiplier) override;
  void StartUndergroundMoving() override;
  std::vector<Vector3> GetRoutePoints() override;
  void OnCompletedUndergroundMoving() override;
  void OnArrivedToDestination() override;
  void PartDestroyed(bool isCritical) override;
  void CharacterKilled(Character::CharacterBase& character) override;
  void WeaponDestroyed() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnCharacterFrozen() override;
  void OnCharacterUnFrozen() override;
  void OnBubbleStateChanged(bool state) override;
  void OnDetectChildTrigger2D(SceneObject& child, Collider& other) override;
  void OnExitChildTrigger2D(SceneObject& child, Collider& other) override;
  bool IsMirrored() const override { return false; }
  // Holds from the spawn until it surfaces, and again while the robber is in the tower.
  bool IsProtectsFtomAnubisRetributionSkill() const override { return isUnitDetectAnubis; }

  int ChargesLeft() const override;
  void ShieldDefenceActivated() override {}
  void ShieldDefenceDeactivated() override {}
  void ShieldDefenceHitted(bool maxHit) override;
  bool IsBaseWeaponDestroyed() const override { return IsDestroyed(); }
  // The qualifier matters: a plain call would come back to this method without end.
  Ref<WeaponGeneric> GetWeaponGeneric() override { return UnderGroundWeaponGeneric::GetWeaponGeneric(); }

  void OnFrame() override;
  void OnPhysicsStep() override;
  void OnDisabled() override;

 protected:
  void Act(const std::string& motion) override { SetCharacterAnimation(*FromText<CharacterAnimation>(motion)); }
  // The climb takes over the errand handle, so WeaponDestroyed can still stop it.
  void BagsLoaded() override { errand = StartRoutine(ClimbInAndLeave()); }
  void CartReached() override { isDestroyAfterWeaponsDestroyed = true; }
  void HideCharacterInsideTower() override;
  void ShowCharacterAroundTowerDoor() override;
  // A negative change is gold taken from the player, a positive one gold returned.
  void GoldChangedHands(int change) override;

 private:
  static constexpr const char* rolling = "CatapultMoving";

  bool IsDestroyUnit() const;  // whether the loss of the vehicle would be his end
  void SetCharacterAnimation(CharacterAnimation anim);
  void MoveCover(float speed);
  WeaponPart& Cover() const;

  // Hides the routine of the same name in Robbery, which it awaits at the end.
  Routine GetAxeAnimation();
  Routine GeneratorElectricityParticle();
  Routine ClimbInAndLeave();
  void ShieldDeactivatingHandler(Ref<Shield::CircleShield> shield);

  Ref<Shield::EnemyUniversalShield> enemyShield;  // may be missing
  JointMotor backCoverMotor;
  std::vector<Ref<WeaponPart>> shieldCharcterParts;
  bool isCharacterBack = false, isCharacterStartHiding = false;
  bool isUnitDetectAnubis = false;
  bool isUnitMovingHide = false;  // it has paid back
};

}  // namespace Logic::Weapon
