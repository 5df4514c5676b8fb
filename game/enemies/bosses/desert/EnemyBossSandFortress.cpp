/*
 * Carries a boss from a hidden, sleeping state through its reveal to its end. SpawnWeapon resets
 * it and makes it transparent, Appear places it and runs the mirage, and ActivateBoss starts the
 * lights, whose routine ends in OnWaveWorked and opens the fight. From then on PartDestroyed scans
 * for what has fallen: front cannons come back through their gates, while each generator lost
 * wakes the next stage module. frontCannons, cannonGates and the lists built beside them share one
 * index, as do the first entries of listOfWeapons. InitializeWeapon must come first, as it sizes
 * these lists.
 */
#include "game/enemies/bosses/desert/EnemyBossSandFortress.h"

#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/frost/MaskController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/bosses/BossEnd.h"
#include "game/enemies/bosses/BossMusic.h"
#include "game/enemies/modules/cannons/UniversalWeaponCannonCover.h"
#include "game/enemies/modules/catapults/UniversalWeaponCatapult.h"
#include "game/level/bonuses/BaseBonus.h"
#include "game/level/objects/Explosive.h"
#include "game/level/paths/PhysicsPath.h"
#include "game/level/props/ChildToParentCollision.h"
#include "game/meta/progression/AchievementType.h"
#include "game/projectiles/shots/FireStream.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/Material.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/physics/joints/SliderJoint.h"
#include "runtime/time/Time.h"

namespace Logic::Weapon {

using UniversalWeapon::UniversalWeaponCannon;

// Meant to run once per object: the lists are appended to, so a second run would double
// cannonGateParts and partsSafeAtFirst.
void EnemyBossSandFortress::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                             ::WeaponController& controller) {
  GroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  // A copy is used, so moving it to the origin leaves the level's own path or the default one as
  // it was. OnDestroyed removes the copy.
  boerPath =
      Copy(controller.physicPath ? controller.physicPath->object : *defaultBoerPath)->Get<Additional::PhysicsPath>();
  boerPath->transform.SetPosition({0, 0, 0});
  if (boerPath->Points.empty()) boerPath->RefillPoints();
  boerExplosive->InitExplosive(nullptr, ::GameSide::AI);
  for (const auto& module : listOfWeapons)
    if (dynamic_cast<UniversalWeapon::UniversalWeaponCannonCover*>(module.Get()))
      module->StartWeaponShooting(module->isFastShoot);
  loadedBirdTemplate = Content::LoadTemplate("Bonuses/FortressCrow");
  boerHingeJoint2D = boer->Get<HingeJoint>();
  GetBelow<ChildToParentCollision>(Inactive::Include)->AddBaseController(this);
  for (const Ref<SliderJoint>& gate : cannonGates) cannonGateParts.push_back(gate->Get<WeaponPart>());
  lastGateMotor.resize(cannonGates.size());
  spawnCannonRoutines.resize(frontCannons.size());
  // Noted now, because OnGeneratorDestroyed later clears this flag on single parts and FallAsleep
  // needs to know where to set it again.
  for (const Ref<WeaponPart>& part : weaponParts)
    if (part->isInvulnerability) partsSafeAtFirst.push_back(part);
  for (const Ref<SceneObject>& pit : GroundPitsMask) pitPlaces.push_back(pit->transform.LocalPosition());
}

void EnemyBossSandFortress::SpawnWeapon() {
  GroundWeaponGeneric::SpawnWeapon();
  FallAsleep();
  HangUpBoer();
  WeaponPartFade(0, 0);
  CallAfter(0.1f, Clock::Game, this, [this] { Appear(); });
  GroundWeaponGeneric::OnEnemyFirstShow();
}

// Also undoes an earlier fight: the falling-apart guard, the generator count, the protection and
// the gates return to their start, and the first stage module is enabled.
void EnemyBossSandFortress::FallAsleep() {
  isFallingApart = false;
  amountDestroyedGenerators = 0;
  for (const Ref<WeaponPart>& part : partsSafeAtFirst) part->isInvulnerability = true;
  for (const Ref<SceneObject>& light : generatorLights) light->SetActive(false);
  for (size_t gate = 0; gate < cannonGates.size(); gate++) ChangeCannonGateState(gate, true);
  stageWeapons.front()->SetEnabled(true);
}

// Inactive objects are included, so one shown later does not appear with a stale alpha. Without a
// duration the value is set at once, which SpawnWeapon needs to hide the boss before it appears.
void EnemyBossSandFortress::WeaponPartFade(float value, float duration) {
  for (const Ref<SpriteRenderer>& look : GetAllBelow<SpriteRenderer>(Inactive::Include)) {
    if (duration > 0)
      FadeTo(look, value, duration);
    else
      look->color.a = value;
  }
}

void EnemyBossSandFortress::Appear() {
  if (!object.IsActive()) return;
  StartRoutine(LerpMirageEffect());
  InfoGameplayController& view = *InfoGameplayController::instance;
  // On the longest phones no catapult would reach its last generator.
  constexpr float farthest = 25.5f;
  // With the right edge at 40 it stands at 15; with the edge at 52, the 27 is cut to 25.5. A
  // vertical extent of 10 puts it at a height of -8.
  transform.SetPosition({std::min(view.HorizontalExtendRight() - 25, farthest), 2 - view.VerticalExtend(), 0});
  WeaponPartFade(1, durationMirageEffect);
  for (const auto& module : listOfWeapons)
    if (dynamic_cast<UniversalWeapon::UniversalWeaponCatapult*>(module.Get())) module->SetWeaponRecharged(false);
}

Routine EnemyBossSandFortress::LerpMirageEffect() {
  for (const Ref<WeaponPart>& part : weaponParts) part->GetSpriteRenderer()->material = mirageMaterial;
  for (float time = 0; time < durationMirageEffect; time += Time::frame) {
    // Falls from 0.5 to 0, so halfway through it is 0.25. The parts share this one material, so a
    // single call changes them all.
    mirageMaterial->SetNumber("_EdgeDistortionValue", 0.5f - 0.5f * time / durationMirageEffect);
    co_await NextFrame();
  }
  for (const Ref<WeaponPart>& part : weaponParts) part->GetSpriteRenderer()->material = nullptr;
  if (!isDestroyed) ActivateBoss();
}

void EnemyBossSandFortress::ActivateBoss() {
  // Torque acts only on a dynamic body, so the kind has to change first.
  boer->GetRigidbody()->SetKind(BodyKind::Dynamic);
  boer->GetRigidbody()->ApplyTorque(boerTorqueForce);
  StartRoutine(PlayParticlesTimer());
  StartRoutine(ReleaseBoer());
  SendBirdsSoon();
}

// isDestroyed is tested again after each wait, since the boss can fall while it is still being lit
// up.
Routine EnemyBossSandFortress::PlayParticlesTimer() {
  for (size_t i = 0; i < generatorLights.size(); i++) {
    co_await Seconds(intervalPlayLights);
    if (isDestroyed) co_return;
    Transform& light = generatorLights[i]->transform;
    // Remembered before it is zeroed, as it is the size the light grows back to.
    Vector3 scale = light.LocalScale();
    light.SetLocalScale({0, 0, 0});
    light.object.SetActive(true);
    ScaleTo(light, scale, 0.5f).Ease(generatorLightEase);
    if (i == 0) SoundsManager::PlayLoop(generatorsSound, object.Id());
  }
  co_await Seconds(delayToPlayParticleWave);
  if (isDestroyed) co_return;
  eyeWave->Play();
  SoundsManager::PlaySound(revealingSound);
  co_await Seconds(0.5f);
  if (!isDestroyed) OnWaveWorked();
}

void EnemyBossSandFortress::OnWaveWorked() {
  for (size_t cannon = 0; cannon < frontCannons.size(); cannon++) {
    // Held back until OnCannonRespawned has slid the cannon out and enables the module again.
    listOfWeapons[cannon]->SetEnabled(false);
    OnCannonRespawned(cannon);
  }
  for (const auto& module : basicWeapons) module->StartWeaponShooting(module->isFastShoot);
  // A generator may have fallen while it slept.
  for (int stage = 0; stage < std::ssize(stageWeapons); stage++) {
    stageWeapons[stage]->StartWeaponShooting(stageWeapons[stage]->isFastShoot);
    // With one generator already down, modules 0 and 1 are enabled and the rest stay off.
    stageWeapons[stage]->SetEnabled(stage <= amountDestroyedGenerators);
  }
  SendBirdsSoon();
}

void EnemyBossSandFortress::SendBirdsSoon() {
  CallAfter(delayToSpawnBird, Clock::Real, this, [this] {
    if (!isDestroyed && object.IsActive() && WeaponController()->CurrentLevelLogic) StartRoutine(BirdSpawn());
  });
}

Routine EnemyBossSandFortress::BirdSpawn() {
  for (;;) {
    co_await Seconds(spawnBirdInterval);
    if (isDestroyed) co_return;
    int side = Random::Shared().Range(0, 2);
    Ref<SceneObject> crow = Copy(loadedBirdTemplate);
    // The viewport runs from 0 to 1, so 1.03 and -0.03 lie just past the right and left edges and
    // the crow starts out of view. Vector2 drops the depth of the converted point.
    crow->transform.SetPosition(Vector2(Camera::Main()->ViewportToWorld({side == 1 ? 1.03f : -0.03f, 0.7f})));
    crow->Get<Additional::BaseBonus>()->Initialize(side);
  }
}

// The motor setting is stored even when the gate is frozen, and OnPartUnFrozen applies it later: a
// gate told to open while frozen starts at -5 once it thaws.
void EnemyBossSandFortress::ChangeCannonGateState(size_t index, bool isClosed) {
  lastGateMotor[index] = {isClosed ? 5.0f : -5.0f, 10000};
  if (!cannonGateParts[index]->IsFrozen()) cannonGates[index]->motor = lastGateMotor[index];
}

void EnemyBossSandFortress::OnCannonDestroyed(size_t index) {
  if (Ref<MaskController> ice = listOfWeapons[index]->GetBelow<MaskController>();
      ice && cannonGateParts[index]->IsFrozen())
    ice->transform.SetParent(cannonGateParts[index]->transform);
  listOfWeapons[index]->SetEnabled(false);
  ChangeCannonGateState(index, true);
  // PartDestroyed reads this handle to see that the cannon is already being dealt with, so it must
  // be kept.
  spawnCannonRoutines[index] = StartRoutine(RespawningCannonRoutine(index));
}

Routine EnemyBossSandFortress::RespawningCannonRoutine(size_t index) {
  Ref<WeaponPart> gate = cannonGateParts[index];
  co_await While([gate] { return gate->IsFrozen(); });
  co_await Seconds(cannonRespawnTime);
  // The gate may freeze again during the respawn time, and ChangeCannonGateState would then only
  // store the opening, leaving the cannon to slide out against a shut gate.
  co_await While([gate] { return gate->IsFrozen(); });
  if (!isDestroyed) OnCannonRespawned(index);
}

void EnemyBossSandFortress::OnCannonRespawned(size_t index) {
  Ref<WeaponPart> cannon = frontCannons[index];
  ChangeCannonGateState(index, false);
  cannon->ResetPart(true);
  // The joint is off while the tween moves the cannon, or it would pull against the slide.
  cannon->Get<HingeJoint>()->SetEnabled(false);
  MoveLocalXTo(cannon->transform, -0.5f, 1).Owner(this).OnEnd([this, cannon, index] {
    if (cannon->IsDestroyed()) return;  // its module would notice, and be lost for good
    cannon->Get<HingeJoint>()->SetEnabled(true);
    listOfWeapons[index]->SetEnabled(true);
  });
}

void EnemyBossSandFortress::OnProjectileSpawnedAtLauncher(UniversalWeaponBase&,
                                                          Ref<Projectile::BaseProjectile> projectile,
                                                          ProjectileType type) {
  if (!projectile || type != ProjectileType::FireStream) return;
  OverrideFirestreamData(*projectile);
  projectile->transform.SetAngle(projectile->transform.Angle() - 180);
}

void EnemyBossSandFortress::OverrideFirestreamData(Projectile::BaseProjectile& projectile) {
  for (const auto& change : overrideFirestreamData) projectile.ContactsDetector->damagesData->OverrideData(change);
}

void EnemyBossSandFortress::OnProjectileShooted(UniversalWeaponBase&, Ref<Projectile::BaseProjectile> projectile,
                                                ProjectileType type) {
  if (!projectile || type != ProjectileType::FireStream) return;
  StopFireStream();  // the cobra may breathe again before the last flame is out
  SoundsManager::PlayLoop(fireStreamSound, object.Id());
  fireStream = projectile->Get<Projectile::FireStream>();
  // Forces a negative sign whatever it was before; a plain negation would turn a stream that is
  // already negative back again. It goes with the half turn given at the launcher.
  fireStream->minFanForce = -std::abs(fireStream->minFanForce);
  fireStream->maxFanForce = -std::abs(fireStream->maxFanForce);
  // Ends only the stream it was set for: if one starts at 0 seconds and another at 1, the first
  // timer fires at 1.5, finds the newer stream and leaves it until 2.5.
  CallAfter(1.5f, Clock::Game, this, [this, stream = fireStream] {
    if (fireStream == stream) StopFireStream();
  });
}

void EnemyBossSandFortress::StopFireStream() {
  // The field is cleared first, so a second call does nothing. The stream itself goes back to the
  // pool 1.5 seconds after its effects are switched off.
  Ref<Projectile::FireStream> stream = std::exchange(fireStream, nullptr);
  if (!stream) return;
  SoundsManager::StopSound(fireStreamSound, object.Id());
  stream->DisableVisualEffects();
  CallAfter(1.5f, Clock::Game, stream, [stream] { stream->ReturnToPool(); });
}

// It is not told which part fell, so it scans the cannons and generators at each call and must
// pass over those already dealt with.
void EnemyBossSandFortress::PartDestroyed(bool isCritical) {
  if (isFallingApart) return;
  for (size_t i = 0; i < frontCannons.size(); i++)
    if (frontCannons[i] && frontCannons[i]->IsDestroyed() && !spawnCannonRoutines[i]) OnCannonDestroyed(i);
  for (size_t i = 0; i < std::min(generators.size(), overlapParts.size()); i++)
    if (generators[i]->IsDestroyed() && overlapParts[i] && !overlapParts[i]->IsDestroyed()) OnGeneratorDestroyed(i);
  if (std::ranges::all_of(generators, [](const auto& one) { return !one || one->IsDestroyed(); }))
    SoundsManager::StopSound(generatorsSound, object.Id());
  if (boer->IsDestroyed())
    for (const Ref<SceneObject>& pit : GroundPitsMask) pit->transform.SetParent(nullptr);
  GroundWeaponGeneric::PartDestroyed(isCritical);
  if (fireStreamLauncher->IsDestroyed()) StopFireStream();
}

// Losing generator 0 enables stage module 1 and makes generator 1 vulnerable, so the generators
// open up in order. The last one has no successor, hence the bounds checks.
void EnemyBossSandFortress::OnGeneratorDestroyed(size_t index) {
  amountDestroyedGenerators++;
  boerMovingTween.TimeScale(BoerSpeedFactor());
  // The destroyed overlap part marks this generator as dealt with, so the next scan in
  // PartDestroyed does not count it twice.
  overlapParts[index]->PartDestroyed(false);
  size_t next = index + 1;
  if (next < stageWeapons.size()) {
    stageWeapons[next]->SetEnabled(true);
    if (auto* cannon = dynamic_cast<UniversalWeaponCannon*>(stageWeapons[next].Get()))
      cannon->launcher->Get<WeaponPart>()->isInvulnerability = false;
  }
  if (next < generators.size()) generators[next]->isInvulnerability = false;
}

void EnemyBossSandFortress::OnPartFrozen(WeaponPart& part) {
  // A gate's joint and its part are matched by the object they share. lastGateMotor is left alone,
  // so that thawing can bring the movement back.
  for (const Ref<SliderJoint>& gate : cannonGates)
    if (&gate->object == &part.object) gate->motor.speed = 0;
  GroundWeaponGeneric::OnPartFrozen(part);
  if (fireStreamLauncher->IsFrozen()) StopFireStream();
}

void EnemyBossSandFortress::OnPartUnFrozen(WeaponPart& part) {
  for (size_t i = 0; i < lastGateMotor.size(); i++)
    if (&cannonGates[i]->object == &part.object) cannonGates[i]->motor = lastGateMotor[i];
  GroundWeaponGeneric::OnPartUnFrozen(part);
}

void EnemyBossSandFortress::WeaponDestroyed() {
  // Set before the parts are destroyed below, so that PartDestroyed returns early and starts no
  // respawn or next stage. It also lets only the first call through.
  if (std::exchange(isFallingApart, true)) return;
  boerMovingTween.Kill();
  StopFireStream();
  boerExplosive->Explode(false, 0, -1);
  for (const Ref<WeaponPart>& part : weaponParts) part->PartDestroyed(false);
  for (const Ref<SceneObject>& pit : GroundPitsMask) pit->transform.SetParent(nullptr);
  GroundWeaponGeneric::WeaponDestroyed();
  SoundsManager::StopSound(generatorsSound, object.Id());
  BossEnd::CountKill(*this, AchievementType::BossSandFortressKill);
  BossMusic::Stop();
}

void EnemyBossSandFortress::OnDisabled() {
  GroundWeaponGeneric::OnDisabled();
  // A boss switched off alive has not passed through WeaponDestroyed, so the loop is stopped here
  // as well.
  SoundsManager::StopSound(generatorsSound, object.Id());
}

void EnemyBossSandFortress::OnDestroyed() {
  // Pits may have been detached from the boss, and the path is a separate copy, so neither can be
  // left to go with it. A pit that is already gone is skipped.
  for (const Ref<SceneObject>& pit : GroundPitsMask)
    if (pit) Destroy(pit);
  if (boerPath) Destroy(Ref<SceneObject>(boerPath->object));
}

}  // namespace Logic::Weapon
