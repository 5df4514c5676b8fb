/*
 * Drives a single runner by what his child sensors touch. Leaving a jump place or a platform sends
 * him into the air, touching a floor with his feet lets him run on, and meeting a tower, pet,
 * defence or obstacle sets off his charge. isJumped links these steps: it is set by each leap,
 * cleared by RunToTower, and decides what ice or the end of the game does to him. A forced
 * animation cut short by a fall is remembered and begun again on landing.
 */
#include "game/enemies/units/ground/EnemyKamikaze.h"

#include "game/abilities/defences/GroundDefenceBase.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/controller/WeaponController.h"
#include "game/core/Tags.h"
#include "game/core/events/EventManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/enemies/units/soldiers/Detectors.h"
#include "game/level/objects/Explosive.h"
#include "game/level/props/ChildToParentCollision.h"
#include "game/player/tower/Tower.h"
#include "runtime/animation/Animator.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/time/Tween.h"

// Needs at least one character; front() of an empty list is undefined.
Logic::Character::CharacterBase& EnemyKamikaze::Runner() const { return *weaponCharacters.front(); }

void EnemyKamikaze::InitializeWeapon(Ref<Logic::Global::LevelProjectileControll> projectileControl,
                                     ::WeaponController& controller) {
  EnemyGiant::InitializeWeapon(projectileControl, controller);
  Detectors::Bind(this, childToParentCollision);
  Detectors::BindLimbs(this, Runner());
  explosive->InitExplosive(this, ::GameSide::AI);
  // Removed before it is added, so a second initialization does not subscribe him twice.
  Runner().ForceAnimatonEndRequested.Remove(this, &Self::ForgetForcedAnimation);
  Runner().ForceAnimatonEndRequested.Add(this, &Self::ForgetForcedAnimation);
}

void EnemyKamikaze::SpawnWeapon() {
  transform.SetParent(WeaponController()->transform);  // his corpse lay elsewhere
  EnemyGiant::SpawnWeapon();
  isJumped = isAlreadyStayInPlatform = isGameEnded = CanTakeEarthquakeDamage = false;
  forcedAnimationType.reset();
  explosive->ResetExplosion();
  Runner().ResetCharacter();
  lastJumpTime = 0;
  isFirstJump = isDefaultParent = IsCanDamge = true;
}

// Has to come after SpawnWeapon, which puts him under the controller and sets isDefaultParent back
// to true.
void EnemyKamikaze::OnSpawnedAsChild(Ref<Transform> parent) {
  transform.SetParent(parent);
  isDefaultParent = false;
}

void EnemyKamikaze::ReturnUnderController() {
  // The exchange makes repeated calls harmless: after the first, he is already under the
  // controller and nothing is moved.
  if (!std::exchange(isDefaultParent, true)) transform.SetParent(WeaponController()->transform);
}

void EnemyKamikaze::OnEnabled() {
  WeaponGeneric::OnEnabled();
  EventManager::gameEnded.Add(this, &Self::GameEnded);
  EventManager::continueLevel.Add(this, &Self::GameContinued);
}

void EnemyKamikaze::OnDisabled() {
  WeaponGeneric::OnDisabled();
  EventManager::gameEnded.Remove(this, &Self::GameEnded);
  EventManager::continueLevel.Remove(this, &Self::GameContinued);
}

void EnemyKamikaze::Moving() {
  if (WeaponController() && IsWeaponActive()) MoveToPos(speedWalking);
}

void EnemyKamikaze::Jump() { JumpWithClip(Random::Shared().Range(1, 3)); }

// A number of 2 plays "Jump2". The time and the flag are set even if the runner is inactive and no
// clip plays, since the landing logic depends on them.
void EnemyKamikaze::JumpWithClip(int number) {
  lastJumpTime = static_cast<float>(Time::real);
  if (Runner().object.IsActive()) Runner().AnimatorController()->Play("Jump" + std::to_string(number));
  isJumped = true;
}

void EnemyKamikaze::OnStayChildTrigger2D(SceneObject& child, Collider& other) {
  if (isFirstJump && Detectors::IsAtFeet(child) && other.object.HasTag(Tags::Platform)) isAlreadyStayInPlatform = true;
}

void EnemyKamikaze::OnExitChildTrigger2D(SceneObject& child, Collider& other) {
  if (isDestroyed || !Detectors::IsAtFeet(child) || WeaponController()->isImprisonedInBubble) return;
  // A runner already in the air, or held by a forced animation, does not leap here; the latter
  // falls when he leaves the platform.
  if (other.Name() == "JumpPlace" && !isJumped && !Runner().IsPlayingForcedAnim()) {
    Jump();
    // For the first 0.3 seconds of the leap he still moves with his carrier.
    CallAfter(0.3f, Clock::Real, this, [this] { ReturnUnderController(); });
  }
  if (other.object.HasTag(Tags::Platform)) LeavePlatform();
}

void EnemyKamikaze::LeavePlatform() {
  isAlreadyStayInPlatform = false;
  if (Runner().IsPlayingForcedAnim()) {
    CharacterAnimType type = Runner().AnimType();
    // Both type and name are read before the stop, while the animation is still the current one.
    forcedAnimationName = Runner().CurrentForceAnimationName();
    Runner().StopCharacterForcedAnim(type);
    forcedAnimationType = type;  // only now: that stop would have made him forget it
    Fall();
  } else if (!isFirstJump) {
    Jump();
  }
}

void EnemyKamikaze::Land() {
  // The exchange empties the record, so the animation is begun again once and not at each later
  // touch of a floor.
  if (std::optional<CharacterAnimType> type = std::exchange(forcedAnimationType, std::nullopt)) {
    RunToTower();
    Runner().BeginCharacterForcedAnim(*type, forcedAnimationName);
    CanTakeEarthquakeDamage = true;
  } else if (isJumped && !Runner().IsFrozen()) {
    // If he is still on the platform he started from, this touch only uses up the first jump.
    // isJumped stays true, so the next floor is the one that makes him run.
    if (std::exchange(isFirstJump, false) && isAlreadyStayInPlatform) return;
    Runner().AnimatorController()->Play("Run");
    CanTakeEarthquakeDamage = true;
    RunToTower();
  }
}

void EnemyKamikaze::RunToTower() {
  isJumped = false;
  // GameEnded passes over a runner in mid-air, so his victory animation is made up for here.
  if (isGameEnded) Runner().VictoryAnim();
}

void EnemyKamikaze::OnDetectChildTrigger2D(SceneObject& child, Collider& other) {
  if (isDestroyed) return;
  if (child.Name() == "DetectTower") return RunInto(other.object);
  if (!Detectors::IsAtFeet(child)) return;
  if (Detectors::IsFloor(other.object)) Land();
  if (other.object.HasTag(Tags::GroundDefence)) BlastDefence(other.object);
}

// Its deck counts as well: who is dropped there would run off at its back, and take the arm of a catapult along.
void EnemyKamikaze::RunInto(const SceneObject& met) {
  bool isDeck = met.HasTag(Tags::Platform) && met.GetAbove<Logic::Towers::Tower>();
  if (isDeck || met.HasTag(Tags::TowerPart) || met.HasTag(Tags::PlayerPetPart)) {
    Explode(true);
    Runner().CharacteKilled();
  } else if (met.HasTag(Tags::GroundDefence)) {
    BlastDefence(met);
    Runner().CharacteKilled();
  } else if (met.HasTag(Tags::ObstaclePart)) {
    Explode(false);
  }
}

void EnemyKamikaze::BlastDefence(const SceneObject& met) {
  if (auto defence = met.GetAbove<Logic::Defence::GroundDefenceBase>())
    defence->DefenceHitted(MaxDamage * damageMultipliers.Multiplier());
  Explode(false);
}

void EnemyKamikaze::Explode(bool isTowerTouched) {
  float strength = WeaponDataLoader::instance->GetRamDamage(CatapultName(), CatapultUpgrade());
  explosive->Explode(isTowerTouched, strength * damageMultipliers.Multiplier(), -1);
}

void EnemyKamikaze::OnCharacterFrozen() {
  // On the ground ice does not make him collapse; in the air he drops as a ragdoll, and the
  // collision below ends him.
  if (isJumped) Runner().ActivateRagdoll();
}

void EnemyKamikaze::OnDetectChildCollision2D(SceneObject&, const Contact& contact) {
  if (!isJumped || !Runner().IsFrozen() || !contact.other) return;
  const SceneObject& met = contact.other->object;
  if (Detectors::IsFloor(met) || met.HasTag(Tags::GroundDefence)) WeaponDestroyed();
}

// His own blast may kill him, and so come here first.
void EnemyKamikaze::WeaponDestroyed() {
  if (isDestroyed) return;
  Explode(false);
  // Detached from him, so that it no longer moves or goes inactive along with his object.
  explosive->transform.SetParent(nullptr);
  ReturnUnderController();
  EnemyGiant::WeaponDestroyed();
}

void EnemyKamikaze::GameEnded(bool) {
  isGameEnded = true;
  if (!isJumped && !isDestroyed) Runner().VictoryAnim();
}
