/*
 * Runs a mortar's operator and its fire. Firing is a loop: StartShooting waits until input is
 * active, ScheduleShot draws a delay and sets one timer for the operator's clip and one for the
 * shot, and Shoot starts the loop again before it launches a shell. StopShooting breaks the loop,
 * and StartShooting can be called at any time to resume it, as its guards let one round run at a
 * time. The operator may leave the mortar as a ragdoll or a runner, so his first state is cached
 * for Restore.
 */
#include "game/abilities/defences/GroundDefenceMortar.h"

#include "game/characters/looks/CharacterFrozenEffect.h"
#include "game/characters/motion/CharacterRunner.h"
#include "game/characters/ragdoll/CharacterRagdoll.h"
#include "game/combat/effects/FrozenLook.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/IInitializator.h"
#include "game/core/events/EventManager.h"
#include "game/core/math/Kinematics.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InputManager.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/data/inventory/ProjectileController.h"
#include "game/level/LevelLogic.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "game/monetisation/GameMessages.h"
#include "game/player/tower/weapons/TowerGunnery.h"
#include "runtime/animation/AnimationClip.h"
#include "runtime/animation/Animator.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Physics.h"

namespace Logic::Part {

namespace {
constexpr const char* operatorIdleState = "AmbushDefence_idle";

// Both effects of a shot are optional: type None or a missing place shows nothing. Without a
// parent the effect stays where it was fired.
void ShowMortarEffect(EffectManager::EffectsType type, Ref<Transform> place) {
  if (type == EffectManager::EffectsType::None || !place) return;
  Ref<SceneObject> effect = EffectManager::GetEffectWithInit(type)
                                .WithParent(nullptr)
                                .WithPosition(place->Position())
                                .WithRotation(place->Rotation())
                                .WithAutoReturn(3, false)
                                .GetOrCreate();
  if (auto control = effect->Get<ParticleEmitControl>()) control->InitializeParticle(GameSide::Player1);
}
}  // namespace

void GroundDefenceMortar::OnCreated() {
  // With clips of 1.5 and 1 and a shift of 0.2 the floor is 2.7 seconds. The first clip starts 1.3
  // before a shot, so both, played back to back, are over 1.2 after it, and the next round's clip
  // starts 1.4 after it at the earliest.
  float shortest = mortarOperatorShootPreparing->length + mortarOperatorShootrecharging->length + shootRechargeShift;
  shootRate.Clamp(shortest, INFINITY);
}

void GroundDefenceMortar::OnEnabled() {
  GroundDefenceBase::OnEnabled();
  EventManager::gameEnded.Add(this, &Self::OnGameEnded);
  InputManager::Instance().InputActivationChanged.Add(this, &Self::OnInputActivationChanged);
}

void GroundDefenceMortar::OnDisabled() {
  GroundDefenceBase::OnDisabled();
  EventManager::gameEnded.Remove(this, &Self::OnGameEnded);
  if (auto input = InputManager::instance) input->InputActivationChanged.Remove(this, &Self::OnInputActivationChanged);
}

void GroundDefenceMortar::OnDestroyed() {
  GroundDefenceBase::OnDestroyed();
  operatorCache.reset();
}

void GroundDefenceMortar::SpawnDefence(int index) {
  GroundDefenceBase::SpawnDefence(index);
  mortarOperatorRagdoll->Init();
  mortarOperatorRagdoll->DeactivatePhysics();
  mortarOperator->keepsState = true;
  projectileInitializators = GetAll<IInitializator>();
  mortarOperatorRunner->Init();
  mortarOperatorRunner->SetIsIgnoringSlowmotion(true);
  StartShooting();
  // Cached at the first spawn only, so that a later one cannot record a fled or fallen operator as
  // his proper state.
  if (!operatorCache) RememberOperator();
}

void GroundDefenceMortar::RememberOperator() {
  CachedValues& kept = operatorCache.emplace();
  Ref<Character::CharacterRunner> man = mortarOperatorRunner;
  kept.CacheValue(man->Enabled(), [man](bool enabled) { man->SetEnabled(enabled); });
  kept.CacheValue(man->object.ActiveSelf(), [man](bool active) { man->object.SetActive(active); });
  kept.CacheValue(man->transform.Parent(), [man](Ref<Transform> parent) { man->transform.SetParent(parent); });
  kept.CacheValue(man->transform.LocalPosition(), [man](Vector3 place) { man->transform.SetLocalPosition(place); });
  kept.CacheValue(man->transform.LocalScale(), [man](Vector3 scale) { man->transform.SetLocalScale(scale); });
  // From here on the cached value is just the object to act on, and the setter is a step to run at
  // Restore.
  kept.CacheValue(mortarOperatorRagdoll, [](auto ragdoll) { ragdoll->Restore(); });
  kept.CacheValue(mortarOperatorRagdoll, [](auto ragdoll) { ragdoll->DeactivatePhysics(); });
  kept.CacheValue(man, [](auto runner) { runner->Stop(); });
  kept.CacheValue(mortarOperator, [](Ref<::Animator> motion) {
    motion->SetEnabled(true);
    motion->Rebind();  // or one who fled would run on at his post
  });
}

void GroundDefenceMortar::Restore() {
  GroundDefenceBase::Restore();
  // A timer left from his last death would switch the revived operator's object off.
  StopAndNullify(operatorDisabler);
  isStickmanRetreated = wasCanceled = isFrozen = false;
  // Has to come before DefenceUnfrozen, whose StartShooting does nothing while an old handle still
  // runs.
  StopShooting();
  DefenceUnfrozen();
  if (operatorCache) operatorCache->Restore();
}

void GroundDefenceMortar::StartShooting() {
  if (!isCanWork || isFrozen || shootPreparer.IsRunning() || shootDelayer.IsRunning()) return;
  shootPreparer = InvokeWaitUntil(
      this, [] { return InputManager::Instance().IsInputActive(); }, [this] { ScheduleShot(); });
}

void GroundDefenceMortar::ScheduleShot() {
  constexpr float timeToRecover = 0.25f;
  float delay = shootRate.Random();
  // The flag is read and cleared in one go, so the floor of 0.25 holds for a single shot after a
  // cancel.
  if (std::exchange(wasCanceled, false)) delay = std::max(delay, timeToRecover);
  // At a delay of 4.5, a clip of 1.5 and a shift of 0.2 the lead is 1.3: the clip starts at 3.2,
  // the shot goes at 4.5 and the clip ends at 4.7. Both timers share one scaler, which keeps them
  // in step.
  float lead = mortarOperatorShootPreparing->length - shootRechargeShift;
  animationDelayer =
      InvokeDelayedScaled(this, delay - lead, &PauseStack::SlowmoInverceScaler, [this] { AnimateShot(); });
  shootDelayer = InvokeDelayedScaled(this, delay, &PauseStack::SlowmoInverceScaler, [this] { Shoot(); });
}

void GroundDefenceMortar::AnimateShot() {
  mortarRocket->SetActive(true);
  mortarOperator->Trigger(mortarOperatorShootTrigger);
}

void GroundDefenceMortar::Shoot() {
  // Cleared before StartShooting, which would otherwise take this shot's own timer for a pending
  // one and let the loop die. The next round is set up before the shell is made, so a missing
  // template costs a shell but not the loop.
  shootPreparer = shootDelayer = {};
  StartShooting();
  Ref<SceneObject> prefab = Global::ProjectileController::instance->GetPrefabByType(projectile);
  if (!prefab) return GameMessages::Report("Ambush mortar: no template of the shell " + ToText(projectile));
  Ref<SceneObject> shell =
      ObjectPools::WithInit(prefab, projectilePosition, projectilePosition->Position()).GetOrCreate();
  Launch(*shell->Get<Projectile::BaseProjectile>());
  ShowMortarEffect(shotEffect, projectilePosition);
  ShowMortarEffect(shotAdditionalEffect, additionalEffectPosition);
  SoundsManager::PlaySound(shotSound);
}

void GroundDefenceMortar::Launch(Projectile::BaseProjectile& shell) {
  InfoGameplayController& level = *InfoGameplayController::instance;
  shell.InitProjectileInPool(level.levelLogic->projectileControl);
  shell.SpawnProjectileAtCatapult(GameSide::Player1, projectilePosition, projectileScale);
  shell.SetAsAdditional();
  Towers::Gunnery::LetPassDefences(shell.object);
  Body& body = *shell.GetBody();
  // The flight time is drawn first and the velocity follows from it: for the same landing point a
  // longer time gives a slower and higher arc. Gravity is scaled as the body scales it, or the
  // shell would miss the point.
  Vector2 velocity =
      Utils::Physics::GetVelocity(projectilePosition->Position(), DrawLandingPoint(), projectileFlyingDuration.Random(),
                                  Physics::gravity * body.GravityScale());
  // Must be the mass that multiplies the velocity in the call of Shoot below: (6, 9) at mass 10 is
  // passed as (60, 90).
  body.SetMass(projectileMass);
  for (const Ref<IInitializator>& step : projectileInitializators)
    if (step) step->Init(shell.object);
  shell.SetStatisticsShotToken(Global::PlayerShotsStatisticUpdater::DummyShotToken());
  shell.Shoot(velocity * projectileMass, false);
  level.playerProjectiles.push_back(shell);  // it leaves the list by itself
}

Vector2 GroundDefenceMortar::DrawLandingPoint() const {
  InfoGameplayController& level = *InfoGameplayController::instance;
  Vector2 tower = level.towerPosition->Position();
  // With the tower at x 2, the edge of the view at 22 and a share of 0.7 the shell is aimed at 2 +
  // 0.7 * 20 = 16, at the tower's height.
  return {tower.x + targetGroundRange.Random() * (level.HorizontalExtendRight() - tower.x), tower.y};
}

void GroundDefenceMortar::StopShooting() {
  for (RoutineHandle* pending : {&shootPreparer, &shootDelayer, &animationDelayer}) StopAndNullify(*pending);
  // An idle operator has no clip to break off, so he gets no trigger and the next delay gets no
  // floor.
  if (mortarOperator->State() == operatorIdleState) return;
  mortarOperator->Trigger(mortarOperatorCancelShotTrigger);
  wasCanceled = true;
}

void GroundDefenceMortar::StopWorking() {
  GroundDefenceBase::StopWorking();
  if (!isStickmanRetreated) mortarOperator->SetEnabled(false);  // one who flees needs his legs
  StopShooting();
}

void GroundDefenceMortar::DefenceFrozen() {
  isFrozen = true;
  GroundDefenceBase::DefenceFrozen();
  if (!isStickmanRetreated) mortarOperator->SetEnabled(false);
  StopShooting();
  // An enabled runner means that he is on the move, and then the frost leaves him alone.
  if (!mortarOperatorRunner->Enabled()) mortarOperatorFreezable->Freeze();
  FrozenLook::AddTo(*mortarBarrel);
  mortarRocket->SetActive(false);
}

void GroundDefenceMortar::DefenceUnfrozen() {
  isFrozen = false;
  GroundDefenceBase::DefenceUnfrozen();
  mortarOperatorFreezable->Unfreeze();
  FrozenLook::RemoveFrom(*mortarBarrel);
  // Beyond this point a dead operator would get his animator back, to work against his ragdoll.
  if (isDestoyed) return;
  mortarOperator->SetEnabled(true);
  StartShooting();
}

void GroundDefenceMortar::DefenceDestroyed() {
  if (isDestoyed) return;
  if (!isStickmanRetreated) KillOperator();
  GroundDefenceBase::DefenceDestroyed();
}

// His body counts its own time, for the mortar is about to go.
void GroundDefenceMortar::KillOperator() {
  // Off first, since a running animator would go on posing the bones that physics now has to move.
  mortarOperator->SetEnabled(false);
  mortarOperatorRagdoll->transform.SetParent(nullptr);
  mortarOperatorRagdoll->ActivateRagdoll();
  operatorDisabler = InvokeDelayed(mortarOperatorRagdoll, deadOperatorLifetime.Random(),
                                   [body = mortarOperatorRagdoll] { body->object.SetActive(false); });
}

void GroundDefenceMortar::MarkUnavailable() {
  if (isDestoyed) return;
  StopWorking();
  // StopWorking has just switched the animator off, because isStickmanRetreated was still false
  // there.
  mortarOperator->SetEnabled(true);
  mortarRocket->SetActive(false);
  isStickmanRetreated = true;
  // Only the man thaws here: isFrozen and the look of the barrel last until DefenceUnfrozen.
  if (isFrozen) mortarOperatorFreezable->Unfreeze();
  mortarOperatorRunner->transform.SetParent(nullptr);
  mortarOperatorRunner->DisableOnOutOfScreen = true;
  mortarOperatorRunner->Run(Character::CharacterRunner::Direction::Left);
}

}  // namespace Logic::Part
