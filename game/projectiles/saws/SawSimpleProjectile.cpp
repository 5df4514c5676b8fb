/*
 * Takes a saw from charging on its launcher to sticking in a target. Until the shot, each physics
 * step raises the angle it turns by per step; the last such angle then sets the body's spin and
 * serves as the measure for the cutting rate. Hits and time on the ground add points that shrink
 * the current angle, and damage and cutting rate shrink with it. What can hold the saw passes
 * through ProjectileStuck, a short pause and a second test before StuckItself. Spawning resets the
 * state of the flight, so it must come before each shot.
 */
#include "game/projectiles/saws/SawSimpleProjectile.h"

#include "game/abilities/defences/GroundDefencePart.h"
#include "game/combat/part/FlyingPart.h"
#include "game/combat/part/RouterMixWeaponPart.h"
#include "game/combat/repel/RepelSettings.h"
#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/data/tuning/GameConsts.h"
#include "game/level/obstacles/ObstaclePart.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/projectiles/common/Habits.h"
#include "game/projectiles/rotors/RotorRepel.h"
#include "game/projectiles/saws/SawProjectileTeeth.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

using SawEffect = EffectManager::EffectsType;

void SawSimpleProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  // Inactive ones are included because the teeth are switched off between shots and would
  // otherwise be missed.
  sawTeeth = GetAllBelow<SawProjectileTeeth>(Inactive::Include);
  for (const auto& tooth : sawTeeth) tooth->InitializeTeeth(*this, timesEachTeethCanHitPart);
  CanStuck = true;
}

void SawSimpleProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  preLaunchRotationTime = 0;
  projectileStopped = false;
  // Started at spawn, but it does nothing until the saw is launched.
  StartRoutine(SpinAtLaunch());
  IsStuck = false;
  SetTeethState(false);
  stuckedList.clear();
  hittedParts.clear();
  // Forgets the contacts of the last flight and gives each tooth its full number of hits per part
  // again.
  for (const auto& tooth : sawTeeth) tooth->ResetTeeth();
  currentHitToStop = 0;
  forceConstantAnularVelocity = true;
  if (overrideCanIgnoreShield) SetCanIgnoreShield(overrideIgnoreShieldMaxCount);
}

void SawSimpleProjectile::OverrideProjectileInfo(float minDamage, float maxDamage, float chargeTime,
                                                 float maxRotationSpeed, int hitCountToStopRotation) {
  if (minDamage >= 0) minSawTeethDamage = minDamage;
  // The minimum is set first, so the maximum is compared with the new one and ignored if it is
  // lower: from 15 and 30, a call with 20 and 18 gives 20 and 30.
  if (maxDamage >= 0 && maxDamage >= minSawTeethDamage) maxSawTeethDamage = maxDamage;
  if (chargeTime >= 0) timeToGainFullCharge = chargeTime;
  if (maxRotationSpeed >= 0) maxRotationSpeedMultiplier = maxRotationSpeed;
  if (hitCountToStopRotation >= 0) maxHitToStop = hitCountToStopRotation;
}

void SawSimpleProjectile::OnPhysicsStep() {
  BaseProjectile::OnPhysicsStep();
  if (IsStuck || !forceConstantAnularVelocity) return;
  if (!isLaunched) return Charge();
  body->TurnTo(body->Angle() + currentRotationAngleAtLaunch);
  // Ground contact costs 2 points in each step, so with the default limit of 25 a fresh saw has
  // lost its spin after 13 steps.
  if (IsOnGround) HitToStopCountIncrease(2);
}

void SawSimpleProjectile::Charge() {
  // Clamped because the last increment can carry the charge past 1. With the default multiplier, a
  // charge of 0.5 turns the saw by -5 degrees a step and a full one by -10.
  float angle = FullAngle() * Clamp01(preLaunchRotationTime);
  if (preLaunchRotationTime <= 1)
    preLaunchRotationTime += PauseStack::SlowmoInverceScaler() * Time::step / timeToGainFullCharge;
  transform.SetAngle(transform.Angle() + angle);
  cachedRotationAngleAtLaunch = currentRotationAngleAtLaunch = angle;
}

Routine SawSimpleProjectile::SpinAtLaunch() {
  // Charge stops running once the saw is launched, so the cached angle read below is the final
  // one.
  co_await Until([this] { return isLaunched; });
  float step = Time::step * PauseStack::SlowmoInverceScaler();
  float radians = std::fabs(cachedRotationAngleAtLaunch) * std::numbers::pi_v<float> / 180;
  float spin = radians / (step * step) * body->Mass() / static_cast<float>(defaultMass);
  // The sign of the charge angle was dropped above, so isInvertRotation alone decides which way
  // the body spins.
  body->SetSpin(isInvertRotation ? spin : -spin);
}

void SawSimpleProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  BaseProjectile::Shoot(shootVelocity, isSpent);
  // Spawning switched the teeth off, so the saw cuts nothing while it is still on its launcher.
  SetTeethState(true);
}

void SawSimpleProjectile::SetTeethState(bool state) {
  for (const auto& tooth : sawTeeth) tooth->object.SetActive(state);
}

void SawSimpleProjectile::ChangeTeethLayer(int layer) {
  for (const auto& tooth : sawTeeth) tooth->object.SetLayer(layer);
}

void SawSimpleProjectile::ChangeLaunchedSide(GameSide side) {
  BaseProjectile::ChangeLaunchedSide(side);
  // Teeth are objects with a layer of their own, so they are given the saw's layer once the base
  // has dealt with the new side.
  ChangeTeethLayer(object.Layer());
}

float SawSimpleProjectile::NormalizedAngularVelocity() const {
  // The floor of 0.1 avoids a division by zero for a saw shot without charge. A launch angle of -8
  // that has sunk to -4 gives 0.5.
  return std::fabs(currentRotationAngleAtLaunch / std::max(std::fabs(cachedRotationAngleAtLaunch), 0.1f));
}

void SawSimpleProjectile::HitToStopCountIncrease(int points) {
  // The hit that reaches the limit only takes the spin; StopProjectile follows on the next one and
  // on each after that. A limit of 0 leaves here too, before the division.
  if (currentHitToStop >= maxHitToStop) return StopProjectile();
  currentHitToStop += points;
  // With a limit of 25 and a launch angle of -10, one hit of 15 points leaves 1 - 15/25 = 0.4, or
  // -4 degrees a step. A second makes 30 points, and the result is held at 0.
  float left = std::max(0.0f, 1 - static_cast<float>(currentHitToStop) / static_cast<float>(maxHitToStop));
  currentRotationAngleAtLaunch = cachedRotationAngleAtLaunch * left;
}

float SawSimpleProjectile::GetProjectileDefaultDamage() {
  BaseProjectile::GetProjectileDefaultDamage();  // keeps the record of its speed
  if (IsStuck) return 0;
  // The charge state follows the current angle, so damage falls with each hit: with the defaults,
  // half the full angle gives 15 + 15 * 0.5 = 22.5, and a spent saw still does 15.
  return (minSawTeethDamage + (maxSawTeethDamage - minSawTeethDamage) * GetChargeState()) * overridedDamagePercent;
}

void SawSimpleProjectile::ProjectileCatapultReaction(WeaponPart& part) {
  auto* routed = dynamic_cast<RouterMixWeaponPart*>(&part);
  bool flies = dynamic_cast<FlyingPart*>(&part) || (routed && routed->IsFlyingPart());
  auto noteSpeed = [this] { PreviousFrameVelocity = body->Velocity(); };

  // Metal never asks the saw to stick and flying parts do not either: for those the speed is noted
  // at once and again after 0.25 seconds. Other parts try to hold it, but only after launch. Each
  // case costs one point.
  if (part.partMaterial == WeaponPartMaterial::Metal) {
    followTrajectory = false;
    relatedDisabler->EnableClearing(5);
  } else if (isLaunched && flies) {
    noteSpeed();
    InvokeDelayed(this, 0.25f, noteSpeed);
  } else if (isLaunched) {
    ProjectileStuck(part.object);
  }
  HitToStopCountIncrease(1);
}

bool SawSimpleProjectile::IsFirstCutInto(SceneObject& part) {
  // The running pause is tested first, so a part met during it is not recorded and can still show
  // its first cut later.
  return !lastEffectPlayed && AddUnique(hittedParts, Ref(part));
}

void SawSimpleProjectile::ShowCut(SawEffect effect) {
  if (!object.IsActive()) return;
  EffectManager::PlayEffect(effect, transform.Position(), 2.5f);
  if (effect == SawEffect::SawWoodHit) SoundsManager::PlaySound("SawContactWood");
  // The delayed call does nothing; its handle serves as a timer that blocks further effects until
  // it has run.
  lastEffectPlayed = InvokeDelayed(this, nextEffectPause, [] {});
}

void SawSimpleProjectile::CatapultPartHit(Ref<WeaponPart> part, Vector2) {
  if (!part || !IsFirstCutInto(part->object)) return;
  // From upgrade 3 on, a part counts as metal here whatever it is made of.
  if (part->partMaterial == WeaponPartMaterial::Metal || part->GetWeaponUpgrade() >= 3)
    ShowCut(SawEffect::SawMetalHit);
  else if (part->partMaterial == WeaponPartMaterial::Wood)
    ShowCut(SawEffect::SawWoodHit);
}

void SawSimpleProjectile::ObstaclePartHit(Ref<Logic::Additional::Obstacle::ObstaclePart> part, Vector2) {
  if (part && IsFirstCutInto(part->object)) ShowCut(SawEffect::SawMetalHit);
}

void SawSimpleProjectile::GroundDefencePartHit(Ref<Part::GroundDefencePart> part, Vector2) {
  // The effect pause also spares the saw the 15 points. Without a part there is no effect, but the
  // points are still charged.
  if (lastEffectPlayed || (part && !IsFirstCutInto(part->object))) return;
  if (part) ShowCut(SawEffect::SawWoodHit);
  HitToStopCountIncrease(15);
}

void SawSimpleProjectile::ProjectileStuckInGround(SceneObject& ground) {
  ProjectileStuck(ground);
  SoundsManager::PlaySound("SawContactEarth", {.volume = 0.2f});
}

bool SawSimpleProjectile::MayStickIn(Ref<SceneObject> target) const {
  // A target stays in stuckedList until the next spawn, so a saw that has come loose cannot stick
  // in the same thing twice in one flight.
  return !IsStuck && target && std::ranges::count(stuckedList, target) == 0;
}

void SawSimpleProjectile::ProjectileStuck(Ref<SceneObject> target) {
  if (MayStickIn(target)) StartRoutine(StickAfterPause(target));
}

// It only grazed what no tooth touches any more by then.
Routine SawSimpleProjectile::StickAfterPause(Ref<SceneObject> target) {
  co_await RealSeconds(pauseToStuck);
  // Several contacts can have routines waiting at once, so another one may have made the saw stick
  // during the pause.
  if (!MayStickIn(target)) co_return;
  // A part that broke in the meantime, or one that repels projectiles, cannot hold the saw.
  if (auto part = target->Get<WeaponPart>(); part && (part->IsDestroyed() || part->Get<RotorRepel>())) co_return;
  if (IsAnyCanStuck(*target)) StuckItself(*target);
}

bool SawSimpleProjectile::IsAnyCanStuck(SceneObject& target) const {
  return std::ranges::any_of(sawTeeth, [&](const auto& tooth) { return tooth->GetIsInContact(target); });
}

// As deep as its teeth are long: one that only grazed an island would hang in the air beside it.
void SawSimpleProjectile::BiteInto(const SceneObject& target) {
  Vector2 way = WayInto(target, transform.Position());
  // Half the collider's width stands for the radius. With a way of 5 and a width of 8 the gap is
  // 1, so the saw moves 1 towards the target; at 0 or less it stays where it is.
  float gap = way.Length() - physicCollider->Bounds().Size().x / 2;
  if (gap > 0) transform.SetPosition(transform.Position() + way.Normalized() * gap);
}

void SawSimpleProjectile::StuckItself(SceneObject& target) {
  if (std::exchange(IsStuck, true)) return;
  // Reads the bounds of physicCollider, so it runs while that collider is still on and before the
  // saw is attached to its target.
  BiteInto(target);
  stuckedList.emplace_back(target);
  followTrajectory = false;
  transform.SetParent(target.transform);
  body->Stop();
  // The teeth read this kind as well: their timed cuts need a dynamic body.
  body->SetKind(BodyKind::Kinematic);
  body->SetLocks({.rotation = true});
  physicCollider->SetEnabled(false);
  SetTeethState(false);
  for (const auto& look : GetAllBelow<SpriteRenderer>()) look->order = GameConsts::defaultProjectileSortingOrder;
  relatedDisabler->EnableClearing(5);
}

void SawSimpleProjectile::ProjectileUnstuck() {
  ComeLoose(*this);
  PreviousFrameVelocity = body->Velocity();
  ActivatePhysicCollider();
  SetTeethState(true);
  relatedDisabler->EnableClearing(-1);
}

void SawSimpleProjectile::RepelInternal(RepelSettings& settings) {
  // Written into the caller's settings before the base uses them, so a repeller's own scaler does
  // not count for saws.
  settings.velocityScaler = {RangedFloat(-1, -0.5f), RangedFloat(-1, -0.5f)};
  settings.restoreGravityScale = false;
  BaseProjectile::RepelInternal(settings);
}

bool SawSimpleProjectile::IgnoreShieldsUsed(int chargeCount) {
  using enum SceneIndex;
  bool isAtCastle = IsActiveScene(LevelScene) || IsActiveScene(ChristmasLevelScene) || IsActiveScene(SingleScene);
  // The base is asked last, so a saw of another side or in another scene never reaches its
  // handling of charges.
  return Side() == GameSide::Player1 && isAtCastle && BaseProjectile::IgnoreShieldsUsed(chargeCount);
}

}  // namespace Logic::Projectile
