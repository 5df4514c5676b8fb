/*
 * Fires a wheeled gun in a timed loop, fitting only the power of the shot to the angle at which
 * the barrel happens to stand. StartWeaponAI starts ShootDelay, which loads, shoots and lets the
 * recoil roll the gun. Once the front wheel breaks, PartDestroyed starts
 * ShootAfterFrontWheelDestroy, and isFrontWheelBrocken keeps the first loop waiting from then on.
 * Freezing a part locks the wheels, and OnFrame destroys the weapon once its barrel has dropped
 * too far.
 */
#include "game/characters/CharacterBase.h"
#include "game/characters/aiming/BallisticAim.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/addons/IslandsPassed.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/framework/TargetBounds.h"
#include "game/enemies/units/ballistas/IslandLauncher.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/animation/Animator.h"
#include "runtime/math/Random.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/physics/joints/WheelJoint.h"

namespace Logic::Weapon::Ballista {

// A heavy gun on wheels that nobody aims: it points as it stands, fires with one power, and rolls back from each shot.
class EnemyIslandBombarda : public IslandLauncher {
 public:
  float damageMultiplier = 1;
  std::vector<Ref<WheelJoint>> wheels;
  Ref<WeaponPart> frontWheel;
  FIELDS(EnemyIslandBombarda, IslandLauncher, damageMultiplier, wheels, frontWheel)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void StartWeaponAI() override;
  void WeaponDestroyed() override;
  void RecalculateAimingAngles(float bottomOffset, float topOffset, bool needInvert) override;
  void GetNextShootPower() override;
  void LoadProjectileToCatapult() override;
  void Shoot() override;
  void CharacterKilled(Character::CharacterBase& character) override;
  void PartDestroyed(bool isCritical) override;
  void OnPartFrozen(WeaponPart&) override { WheelStop(true); }
  void OnPartUnFrozen(WeaponPart& part) override;

  void OnFrame() override;

 private:
  Routine ShootDelay();
  Routine ShootAfterFrontWheelDestroy();
  // Both shot loops wait on this, since each of the three conditions can change during their
  // pauses.
  bool CanFire() const { return !IsLauncherFrozen() && !isDestroyed && IsWeaponActive(); }
  void WheelStop(bool stop);
  bool HasLostBarrel() const;
  Body& Barrel() const { return *ballistaLauncher->Get<Body>(); }

  // The barrel's mass from before SpawnWeapon sets it to 150. CharacterKilled puts it back.
  float initialLauncherMass = 0;
  bool isFrontWheelBrocken = false;
};

void EnemyIslandBombarda::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                           ::WeaponController& controller) {
  IslandLauncher::InitializeWeapon(projectileControl, controller);
  initialLauncherMass = Barrel().Mass();
}

void EnemyIslandBombarda::SpawnWeapon() {
  IslandLauncher::SpawnWeapon();
  Barrel().SetGravityScale(3.5f);
  Barrel().SetMass(150);
  ballistaLauncher->Get<HingeJoint>()->SetEnabled(false);
  // If this stayed true from the last life, ShootDelay would never get past canRoll, and
  // PartDestroyed would not start the other loop.
  isFrontWheelBrocken = false;
  WheelStop(false);
}

void EnemyIslandBombarda::StartWeaponAI() {
  IslandLauncher::StartWeaponAI();
  TellArchersWhetherToMiss();
  GetNextAIAimDistance(false);
  StartRoutine(ShootDelay());
}

// To miss, it overshoots from close above the player, and falls short from anywhere else.
void EnemyIslandBombarda::RecalculateAimingAngles(float /*bottomOffset*/, float /*topOffset*/, bool /*needInvert*/) {
  // With a player to aim at, the power is worked out anew first, so the factor below does not pile
  // up. A power of 10 becomes 12 for a seat at (-2, 3) and 8 for one at (4, 3).
  GetNextShootPower();
  Vector2 seat = projectilePosition->Position();
  if (WeaponIsStupid()) ShootPower *= seat.x < 0 && seat.y > 0 ? 1.2f : 0.8f;
}

// It keeps this power, so it has to suit the place: of any other, all shots would fly over the player or fall short.
void EnemyIslandBombarda::GetNextShootPower() {
  IslandLauncher::GetNextShootPower();
  Ref<Character::CharacterBase> player = FirstPlayerCharacter();
  // Without a player in a weapon, the power set by the base class stands.
  if (!player || !player->ParentWeapon()) return;
  BoundingBox target = BoundsWithWeapon(*player);
  float mass = 0, gravityScale = 0;
  EnemyBallistaBase::GetProjectileData(mass, gravityScale);
  Character::BallisticAim aim;
  // The angle is given and only the power is solved for. The aim point is drawn from the middle
  // half of the target's height: for a target 4 high with its centre at y 5, from 4 to 6.
  aim.angle = projectilePosition->Angle();
  aim.SetLine(projectilePosition->Position(),
              target.center + Vector3(0, target.Size().y * Random::Shared().Range(-0.25f, 0.25f)));
  aim.SolveWhereReachable();
  // The launch speed for a given path grows with the root of gravity, and the mass turns speed
  // into impulse. A solved power of 5 with gravity scale 4, mass 2 and factor 1 gives 5 * 2 * 2 =
  // 20.
  ShootPower = aim.power * std::sqrt(gravityScale) * mass * projectileScaleFactor;
}

void EnemyIslandBombarda::OnFrame() {
  if (!WeaponController()) return;
  if (!IsWeaponActive()) WheelStop(true);
  // Testing isDestroyed first keeps a wreck, whose barrel may lie just as low, from being
  // destroyed again on each frame.
  if (!isDestroyed && HasLostBarrel()) WeaponDestroyed();
}

// Without its chain the recoil rolls it off the island, and its gunner would stand there unarmed.
bool EnemyIslandBombarda::HasLostBarrel() const {
  constexpr float belowTurf = 3;
  // For a gun at y 2 the barrel counts as lost below y -1.
  return ballistaLauncher->transform.Position().y < transform.Position().y - belowTurf;
}

Routine EnemyIslandBombarda::ShootDelay() {
  auto canRoll = [this] { return CanFire() && !isFrontWheelBrocken; };
  // The operator has to push the gun, so a dance holds up the loading and the shot but not the
  // release of the drag.
  auto canBePushed = [this] { return CanFire() && !isFrontWheelBrocken && !IsFirstOperatorDancing(); };
  delayStarted = true;
  while (!isDestroyed) {
    co_await Seconds(ShootRechargeTime);
    co_await Until(canRoll);
    // Without drag the recoil can roll the gun back. Half a second after the shot, drag is put on
    // to slow it.
    Barrel().SetDrag(0);
    co_await Seconds(0.1f);
    co_await Until(canBePushed);
    LoadProjectileToCatapult();
    if (Ref<Animator> pose = FirstOperator()->AnimatorController(); pose && pose->HasState("Push")) pose->Play("Push");
    co_await Seconds(0.1f);
    // The gun may have been frozen, broken or put out of action in the pause, so the same test is
    // made again right before the shot.
    co_await Until(canBePushed);
    FirstOperator()->SetAnimatorBoolParam("IsIdle", true);
    SoundsManager::PlaySound("BombardaFire");
    SoundsManager::PlaySound("BombardaChain");
    Shoot();
    co_await Seconds(0.5f);
    if (!isDestroyed) Barrel().SetDrag(1.75f);
    co_await Seconds(0.2f);
    co_await Until([this] { return IsWeaponActive(); });
  }
}

// The gun no longer rolls here, so this loop leaves out the push and the drag, and picks a new aim
// distance before each shot.
Routine EnemyIslandBombarda::ShootAfterFrontWheelDestroy() {
  while (!isDestroyed) {
    co_await Seconds(ShootRechargeTime);
    co_await Until([this] { return CanFire() && !IsFirstOperatorDancing(); });
    LoadProjectileToCatapult();
    GetNextAIAimDistance(false);
    Shoot();
  }
}

void EnemyIslandBombarda::LoadProjectileToCatapult() {
  if (isDestroyed) return;
  IslandLauncher::LoadProjectileToCatapult();
  HideInBarrel();
}

void EnemyIslandBombarda::Shoot() {
  // The ball is kept in a local because it is needed again after Fire. With no ball loaded there
  // is no flash and no recoil, but the sound and the base call still follow.
  if (Ref<Projectile::BaseProjectile> ball = projectile) {
    EffectManager::GetEffect(EffectManager::EffectsType::CannonShoot, projectilePosition->Position(), 3, 3.5f);
    ball->DamageMultiplierSpecial = damageMultiplier;
    Fire();
    Projectile::IslandsPassed::OpenAll(ball->object);
    // The recoil pushes to the right.
    Barrel().ApplyForce({35000, 0});
  }
  SoundsManager::PlaySound("EnemyCannon_Shoot");
  IslandLauncher::Shoot();
}

void EnemyIslandBombarda::WheelStop(bool stop) {
  for (const Ref<WheelJoint>& wheel : wheels) wheel->Get<Body>()->SetLocks({.rotation = stop});
}

void EnemyIslandBombarda::OnPartUnFrozen(WeaponPart& /*part*/) {
  bool isAnyFrozen = std::ranges::any_of(weaponParts, [](const auto& part) { return part->IsFrozen(); });
  // One thawed part is not enough: the wheels stay locked while another is frozen, and for good
  // once the front wheel is broken.
  if (!isAnyFrozen && !frontWheel->IsDestroyed()) WheelStop(false);
}

void EnemyIslandBombarda::PartDestroyed(bool isCritical) {
  IslandLauncher::PartDestroyed(isCritical);
  // The exchange is reached only when the front wheel is gone, and lets just the first such call
  // through. Later breaks would otherwise start a second loop.
  if (isDestroyed || !frontWheel->IsDestroyed() || std::exchange(isFrontWheelBrocken, true)) return;
  StartRoutine(ShootAfterFrontWheelDestroy());
  WheelStop(true);
}

void EnemyIslandBombarda::CharacterKilled(Character::CharacterBase& character) {
  IslandLauncher::CharacterKilled(character);
  Barrel().SetMass(initialLauncherMass);
}

void EnemyIslandBombarda::WeaponDestroyed() {
  IslandLauncher::WeaponDestroyed();
  // The launcher is let go after the base class has finished its own destruction.
  LetLauncherFall();
}

}  // namespace Logic::Weapon::Ballista
