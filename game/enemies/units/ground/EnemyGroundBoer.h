/*
 * Declares an enemy that starts its run under the ground and follows a tween path up to the
 * surface. The flag isUnderground links the parts: the end of the path clears it, and the answer
 * to the Anubis retribution skill is read from it. A second flag tracks whether the driver is
 * scared, and a dance clears that one. Frame, physics and disable hooks are overridden as well, so
 * the unit takes part in those steps besides the path.
 */
#pragma once
#include "game/abilities/skills/IAnubisRetributionProtection.h"
#include "game/data/records/level/GameSeason.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/level/paths/IFollowTweenPathBase.h"
#include "game/level/props/ICollisionDetector.h"

class ParticleSystem;

namespace Logic::Weapon {

// The drilling machine. It comes below the ground, breaks through near the middle, and drives on at the tower.
class EnemyGroundBoer : public GroundWeaponGeneric,
                        public ICollisionDetector,
                        public Additional::IFollowTweenPathBase,
                        public IAnubisRetributionProtection {
 public:
  using Dust = std::vector<Ref<ParticleSystem>>;
  // Ties one season to its own set of dust emitters. An entry that names no season counts as
  // Summer.
  struct ParticlesBySeason {
    GameSeason season = GameSeason::Summer;
    Dust particles;
    RECORD(season, particles)
  };

  float yOffsetFromGround = -10;
  // With the defaults the two points lie 5 units apart along x.
  float xOffsetFromCenterStartDigging = -5, xOffsetFromCenterEndDigging = -10;  // where its climb begins and ends
  float undergroundSpeedMoving = 20;
  float diggingSpeedMultiplier = 0.5f;
  Ref<WeaponPart> boerPart;  // the drill
  std::vector<ParticlesBySeason> groundParticles;
  Ref<WeaponPart> wheelPart;  // its loss scares the driver
  FIELDS(EnemyGroundBoer, GroundWeaponGeneric, yOffsetFromGround, xOffsetFromCenterStartDigging,
         xOffsetFromCenterEndDigging, undergroundSpeedMoving, diggingSpeedMultiplier, boerPart, groundParticles,
         wheelPart)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void StartWeaponMoving(float movePosition, float speedMultiplier) override;
  void PauseWeaponMoving() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnCharacterUnFrozen() override;
  // The argument is ignored, so a dance by whichever crew member is reported ends the scare.
  void OnCharacterBeganDansing(Character::CharacterBase&) override { isCharacterScared = false; }
  void OnBubbleStateChanged(bool state) override;
  void OnDetectChildCollision2D(SceneObject& child, const Contact& contact) override;

  Ref<SceneObject> GetContainer() override { return object; }
  // Reaching the end of the path also ends the protection reported below, since both hang on this
  // flag.
  void OnTweenPathCompleted() override { isUnderground = false; }
  bool IsProtectsFtomAnubisRetributionSkill() const override { return isUnderground; }

  const Dust& GetParticlesForActualSeason();
  static GameSeason GetSeason();
  std::vector<Vector3> GetRoutePoints() const;
  void SetAllPartsToKinematic();
  void SetAllPartsToDynamic();

  void OnFrame() override;
  void OnPhysicsStep() override;
  void OnDisabled() override;

 private:
  void FollowRoute();
  void Surface();
  void RaiseDust(bool on);
  void SpinDrill(bool on);
  void RumbleIfFree();
  void FallSilent();
  Routine DelayStopBoer();

  Dust cachedGroundParticles;
  // Both start false, so a new unit has no skill protection until isUnderground is set.
  bool isUnderground = false, isCharacterScared = false;
  // One handle serves both stages in turn, so it refers to whichever was assigned last.
  Tween movingTween;  // the wait before the route, then the route
  Vector3 breakThrough;
};

}  // namespace Logic::Weapon
