#pragma once
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"

class CollisionHit;
class LineRenderer;
class SliderJoint;
class SpringJoint;

namespace Logic::Weapon {

// Crawls up to the tower or a defence, digs in, and throws a mace on a chain, which it then winds back into its shell.
class EnemyGroundSnail : public GroundWeaponGeneric {
 public:
  Ref<WeaponPart> mace;  // a fixed joint holds it, a spring joint throws it
  Ref<WeaponPart> mainPart, launcher;
  Ref<WeaponPart> electronicPart;  // frost on it hides the signals
  Ref<SceneObject> signalsParticle;
  Ref<Animator> windingChainAnim;
  Ref<SliderJoint> sliderForChain, forcer;  // the winch, and the launcher's plunger
  std::vector<Ref<WeaponPart>> partsCanStopShooting;
  std::vector<Ref<SceneObject>> chains;  // more than five; those right of the launcher are inside the shell
  Ref<LineRenderer> launcherSpringLinerenderer;
  Ref<CollisionHit> collisionHit;
  std::vector<Ref<Animator>> launchersAnim;  // of its modules
  float speedWinding = 5;
  float maceDamage = 10, maceDamageWinding = 50;
  float speedChainAnim = 3;
  FIELDS(EnemyGroundSnail, GroundWeaponGeneric, mace, mainPart, launcher, electronicPart, signalsParticle,
         windingChainAnim, sliderForChain, forcer, partsCanStopShooting, chains, launcherSpringLinerenderer,
         collisionHit, launchersAnim, speedWinding, maceDamage, maceDamageWinding, speedChainAnim)

  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnCharacterFrozen() override;
  void OnCharacterBeganDansing(Character::CharacterBase& character) override;
  void OnCharacterFinishedDansing(Character::CharacterBase& character) override;
  void OnBubbleStateChanged(bool state) override;
  void OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                           ProjectileType type) override;
  void OnWeaponRechargeStarted(UniversalWeaponBase& module, float rechargeTime, bool isFastShoot) override;
  void OnEnabled() override;
  void OnDisabled() override;
  void OnFrame() override;

  void SetChainsVelocity(float x, float y);

 private:
  static constexpr const char* dragSound = "EnemyGroundSnail_balldrag";

  void CheckDistanceToLastGroundDefence();
  void CheckDestination();
  void DriveOn();
  void SetRigidbodyForMainPart(float mass, float drag);
  void StartShoot();
  Routine Shooting();
  Routine UntilFree();
  void DrawBack();
  void Release();
  void WindBack();
  void CheckAndSetChainProgress();
  void LockMace();
  void SetChainState(bool state);
  void SetStateChains();
  void SetChainAnim(float normalizedTime);
  void SetCrewShooting(bool isShooting);
  void Rattle(bool on);
  bool IsPartCanStopShootingFrozen() const;
  bool IsCrewDancing() const;

  Ref<SpringJoint> springJoint;
  JointMotor motor2D;
  int invisibleChainPart = 0;
  bool isChainCanWinding = false, isDestinationPointReached = false, isGroundDefenceOnWay = false;
  bool isShoot = false;  // from its first throw on
};

}  // namespace Logic::Weapon
