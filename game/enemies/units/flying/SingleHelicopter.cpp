/*
 * Flies a crewed helicopter and works its gun as a small state machine, one step a frame. A
 * recharge routine sets isRecharged; OnFrame then loads a hidden projectile, picks an angle and a
 * power, turns the gun and fires once it is there, which starts the next recharge. What is still
 * missing tells OnFrame which step is due: no projectile means load, a shootPower of 0 means aim.
 * Dancing stops the flight, and destruction lets go of a shot that was loaded but not fired.
 */
#include "game/characters/CharacterBase.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/tuning/GameConsts.h"
#include "game/enemies/modules/pathfind/FlyOnGridController.h"
#include "game/enemies/units/flying/CrewedFlier.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/LevelView.h"
#include "runtime/animation/Animator.h"
#include "runtime/math/Random.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Weapon::Fly {

// A small helicopter whose gun loads, turns and fires by itself. Its first stickman is the gunner.
class SingleHelicopter : public CrewedFlier {
 public:
  Ref<Animator> rotorAnim;
  Ref<HingeJoint> launcher;  // its limits bound the aim
  Ref<Transform> projectilePosition;
  float projectileScaleFactor = 1;
  float shootForceMultiplier = 1;
  FIELDS(SingleHelicopter, CrewedFlier, rotorAnim, launcher, projectilePosition, projectileScaleFactor,
         shootForceMultiplier)

  void SpawnWeapon() override;
  void OnCharacterBeganDansing(Character::CharacterBase& character) override;
  void OnCharacterFinishedDansing(Character::CharacterBase& character) override;
  void CollisionWithGround() override;
  void WeaponDestroyed() override;

  void OnFrame() override;

 protected:
  const char* FlyingSound() const override { return "EnemyHelicopter_Fly"; }
  void Stall() override;

 private:
  Routine PrepareNextShot(bool fasterRecharge);
  void LoadProjectile();
  void GetAngleAndForce();
  bool CheackRotation() const;
  void Shoot();
  void FreeLoadedProjectile();
  void ForgetAim();

  bool isRecharged = false;
  Ref<Projectile::BaseProjectile> projectile;  // hidden while it is loaded
  float angleToRotate = -1;
  float shootPower = 0;  // 0 until it has aimed
};

void SingleHelicopter::SpawnWeapon() {
  rotorAnim->SetEnabled(true);
  isRecharged = false;
  CrewedFlier::SpawnWeapon();
  SoundsManager::PlayLoop(FlyingSound(), object.Id());
  // The object may have been switched off again within these 0.2 seconds.
  CallAfter(0.2f, Clock::Real, this, [this] {
    if (object.IsActive()) StartRoutine(PrepareNextShot(true));
  });
}

Routine SingleHelicopter::PrepareNextShot(bool fasterRecharge) {
  if (isRecharged) co_return;
  float seconds = ScaledRechargeTime(DrawCooldown());
  // The first shot after a spawn comes sooner: a draw that scales to 3.5 seconds is cut to 2.
  co_await Seconds(fasterRecharge ? seconds / 1.75f : seconds);
  isRecharged = true;
}

void SingleHelicopter::OnFrame() {
  // Counted by the frame, not by the second: a turn of 30 degrees takes 40 frames.
  constexpr float degreesAFrame = 0.75f;
  if (Time::frame == 0 || isDestroyed || isFrozen || !WeaponController()->IsWeaponEnabled || !isRecharged) return;
  if (characters.front()->IsPlayingForcedAnim()) return;
  // If the pool had nothing to give, projectile stays null and loading is tried again next frame.
  if (!projectile) return LoadProjectile();
  if (shootPower == 0) return GetAngleAndForce();
  if (CheackRotation()) return Shoot();
  Transform& gun = launcher->transform;
  gun.SetLocalAngle(MoveTowardsAngle(gun.LocalAngle(), angleToRotate, degreesAFrame));
}

void SingleHelicopter::LoadProjectile() {
  Ref<Global::LevelProjectileControll> pools = LevelProjectileControl();
  projectile = CheckAbilities(WeaponSpecialAbilities::SpecialProjectileOnly)
                   ? pools->GetSpecialProjectileFromAiPool(CatapultName())
                   : pools->GetProjectileFromAIPool();
  if (!projectile) return;
  projectile->SpawnProjectileAtCatapult(GameSide(), projectilePosition, projectileScaleFactor);
  projectile->object.SetActive(false);
}

// It does not work out a path: the farther off it is, the higher and harder it may shoot.
void SingleHelicopter::GetAngleAndForce() {
  float lowest = launcher->limits.lower, highest = launcher->limits.upper;
  Vector3 place = launcher->transform.Position();
  float spread = 0;
  if (WeaponIsStupid() || (InitController::instance && InitController::instance->IsLevelSimplified())) {
    // Farness is 0 at 15 units right of the tower and 1 at 80. Halfway, limits of 0 and 40 give an
    // angle from 0 to 20 and a power from -305 to -250 before the multiplier.
    float farness = (place.x - (InfoGameplayController::instance->towerPosition->Position().x + 15)) / 65;
    spread = farness * 10;
    highest = LerpUnclamped(lowest, highest, farness);
  } else {
    float near = GameConsts::maxEvasionPosViewport.x, far = GameConsts::minEvasionPosViewport.x;
    // Here farness runs from 0 at maxEvasionPosViewport.x to 1 at minEvasionPosViewport.x and
    // lifts the lower bound instead. At 0.5, limits of 0 and 40 give an angle from 20 to 40 and a
    // power from -330 to -250.
    float farness = (LevelView::ToShare(place).x - near) / (far - near);
    spread = farness * 60;
    lowest = LerpUnclamped(lowest, highest, farness);
  }
  float angle = Random::Shared().Range(lowest, highest);
  // Negative, because the shot leaves against its own right-hand direction.
  shootPower = Random::Shared().Range(-300 - spread, -250.0f) * shootForceMultiplier;
  // The limits count the opposite way to the local angle, hence the minus. A draw of -200 would
  // give 200, so it is folded to -160, the same direction.
  angleToRotate = angle < -180 ? -360 - angle : -angle;
}

bool SingleHelicopter::CheackRotation() const {
  // Half the angle lies between -90 and 90, where the sine rises all the way, so left and right
  // are told apart. Near 0 degrees the 0.02 allows an error of about 2.3 degrees.
  auto halfSine = [](float degrees) { return std::sin(DeltaAngle(0, degrees) * std::numbers::pi_v<float> / 360); };
  return launcher && std::fabs(halfSine(launcher->transform.LocalAngle()) - halfSine(angleToRotate)) < 0.02f;
}

void SingleHelicopter::Shoot() {
  // Taken out of the field before it flies, so that FreeLoadedProjectile cannot drop a shot
  // already under way.
  if (Ref<Projectile::BaseProjectile> shot = std::exchange(projectile, nullptr)) {
    SoundsManager::PlaySound("CannonShoot");
    EffectManager::PlayEffect(EffectManager::EffectsType::CannonShoot, shot->transform.Position(), 3);
    shot->object.SetActive(true);
    InitializeProjectile(shot);
    shot->Shoot(Vector2(shot->transform.Right()) * shootPower, true);
    ForgetAim();
  }
  // Must be cleared first: PrepareNextShot ends at once while it is set.
  isRecharged = false;
  StartRoutine(PrepareNextShot(false));
}

void SingleHelicopter::FreeLoadedProjectile() {
  Drop(projectile);
  ForgetAim();
}

void SingleHelicopter::ForgetAim() {
  angleToRotate = -1;
  shootPower = 0;
}

void SingleHelicopter::OnCharacterBeganDansing(Character::CharacterBase& character) {
  CrewedFlier::OnCharacterBeganDansing(character);
  flyOnGridController->StopFly();
}

void SingleHelicopter::OnCharacterFinishedDansing(Character::CharacterBase& character) {
  CrewedFlier::OnCharacterFinishedDansing(character);
  // A wreck or a bubbled machine must not take off again when the dance ends.
  if (isDestroyed || WeaponController()->isImprisonedInBubble) return;
  flyOnGridController->EnableFly();
  flyOnGridController->StartFlying();
}

void SingleHelicopter::Stall() {
  rotorAnim->SetEnabled(false);
  launcher->SetEnabled(false);
}

void SingleHelicopter::CollisionWithGround() {
  if (debrises && !WeaponController()->isImprisonedInBubble) debrises->SetFrozen();
  WeaponDestroyed();
}

void SingleHelicopter::WeaponDestroyed() {
  if (!isFrozen)
    EffectManager::PlayEffect(EffectManager::EffectsType::WoodDestroy, weaponParts.front()->transform.Position(), 3);
  // The flag is set before the breakup, so a call that comes back during it ends here.
  if (std::exchange(isDestroyed, true)) return;
  FreeLoadedProjectile();
  BreakUp();
}

}  // namespace Logic::Weapon::Fly
