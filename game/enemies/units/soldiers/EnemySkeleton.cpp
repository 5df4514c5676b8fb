/*
 * Drives a melee walker by contacts and clips. While he is moving, each late frame feeds his
 * walking speed to the animator; a touch of a defence or the tower changes his state and starts
 * the attack clip. The clip's events deal the damage and end the blow, after which he either walks
 * on or recharges for the next one. A leap lasts from Jump to Land, and frost breaks off the
 * recharge until he thaws.
 */
#include "game/enemies/units/soldiers/EnemySkeleton.h"

#include "game/abilities/defences/GroundDefenceBase.h"
#include "game/abilities/defences/GroundDefencePart.h"
#include "game/abilities/defences/IActiveDefence.h"
#include "game/abilities/pets/PetPart.h"
#include "game/abilities/pets/PetWeaponController.h"
#include "game/abilities/pets/PetWeaponGeneric.h"
#include "game/abilities/shields/EnergeticTowerShield.h"
#include "game/characters/CharacterBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/records/abilities/GroundDefenceType.h"
#include "game/enemies/units/soldiers/Detectors.h"
#include "game/level/LevelLogic.h"
#include "game/level/controllers/LevelPetControl.h"
#include "game/level/props/ChildToParentCollision.h"
#include "game/player/tower/Tower.h"
#include "runtime/animation/Animator.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/time/Tween.h"

using Logic::Part::GroundDefencePart;

// The unit is built round its first character, so weaponCharacters must not be empty when this is
// called.
Logic::Character::CharacterBase& EnemySkeleton::Warrior() const { return *weaponCharacters.front(); }

Animator& EnemySkeleton::Clips() const { return *Warrior().AnimatorController(); }

void EnemySkeleton::InitializeWeapon(Ref<Logic::Global::LevelProjectileControll> projectileControl,
                                     ::WeaponController& controller) {
  SimpleWeaponGeneric::InitializeWeapon(projectileControl, controller);
  Detectors::Bind(this, childToParentCollision);
  Detectors::BindLimbs(this, Warrior());
}

void EnemySkeleton::SetCatapultUpgrade(int level) {
  SimpleWeaponGeneric::SetCatapultUpgrade(level);
  // The factor multiplies the pause in Recharge, so a larger value makes him strike less often.
  shootSpeedMultiplier = WeaponDataLoader::instance->GetShootSpeedMultiplier(CatapultName(), CatapultUpgrade());
}

// Clears what an earlier life may have left, so the same object can be spawned again. It also
// marks the parent as the default one, so OnSpawnedAsChild has to come after it; otherwise
// ReturnUnderController would find nothing to undo.
void EnemySkeleton::SpawnWeapon() {
  SimpleWeaponGeneric::SpawnWeapon();
  isJumped = CanTakeEarthquakeDamage = false;
  lastJumpTime = 0;
  state = State::Moving;
  Warrior().ResetCharacter();
  isDefaultParent = true;
  detectedGroundDefence = nullptr;
  energeticTowerShield = nullptr;
  recharge.Stop();
  Clips().speed = 1;
  Clips().Set("IsRun", false);
  Clips().Set("IsAttack", false);
  weaponCollider->SetEnabled(false);
  // He cannot be hurt for the first 0.3 seconds of game time.
  Warrior().IsInvulnerability = true;
  CallAfter(0.3f, Clock::Game, this, [this] { Warrior().IsInvulnerability = false; });
}

void EnemySkeleton::OnSpawnedAsChild(Ref<Transform> parent) {
  transform.SetParent(parent);
  isDefaultParent = false;
}

void EnemySkeleton::ReturnUnderController() {
  // The exchange makes a second call harmless: both the timer in Jump and WeaponDestroyed come
  // here, and only the first of them moves him.
  if (!std::exchange(isDefaultParent, true)) transform.SetParent(WeaponController()->transform);
}

void EnemySkeleton::Jump() {
  lastJumpTime = static_cast<float>(Time::real);
  if (Warrior().object.IsActive()) {
    Clips().Set("IsJumping", true);
    Clips().Play("Jump1");
  }
  // Set even when the stickman is inactive and no clip can play, since landing and frost both
  // depend on it.
  isJumped = true;
  CallAfter(0.3f, Clock::Real, this, [this] { ReturnUnderController(); });
}

void EnemySkeleton::Land() {
  // The feet may report the floor many times; only the first report after a jump counts. A frozen
  // jumper does not land, for his contact with the ground destroys him instead.
  if (!isJumped || Warrior().IsFrozen()) return;
  Detectors::PlayAndRemember(Warrior(), "Run");
  CanTakeEarthquakeDamage = true;
  RunToTower();
}

void EnemySkeleton::RunToTower() {
  isJumped = false;
  if (isGameEnded) Warrior().VictoryAnim();
}

void EnemySkeleton::Moving() {
  if (IsWalking()) SetMovingSpeed(speedWalking);
}

void EnemySkeleton::SetMovingSpeed(float speed) { Clips().Set("Speed", speed); }

void EnemySkeleton::OnDetectChildTrigger2D(SceneObject& child, Collider& other) {
  if (isDestroyed) return;
  SceneObject& met = other.object;
  // The detector at his feet looks for floor and nothing else; the other detectors find what he
  // should fight.
  if (Detectors::IsAtFeet(child)) {
    if (Detectors::IsFloor(met)) Land();
  } else if (met.HasTag(Tags::GroundDefence)) {
    // The first touch only goes to OnStayGroundDefence, which is empty here. His attack on a
    // defence starts from the stay and collision events.
    if (auto part = met.Get<GroundDefencePart>()) OnStayGroundDefence(*part);
  } else if (met.HasTag(Tags::TowerPart) || met.HasTag(Tags::TowerWeapon)) {
    Clips().Set("IsJumping", false);
    StandAndAttack(State::AttackTower);
  } else if (met.HasTag(Tags::TowerShieldSkill)) {
    energeticTowerShield = met.Get<Logic::Shield::EnergeticTowerShield>();
  }
}

void EnemySkeleton::OnStayChildTrigger2D(SceneObject&, Collider& other) {
  if (isDestroyed || !other.object.HasTag(Tags::GroundDefence)) return;
  // The stay event gives him another chance at a defence he met during a recharge, when
  // OnDetectGroundDefence turned it down.
  if (auto part = other.Get<GroundDefencePart>()) OnDetectGroundDefence(*part);
}

void EnemySkeleton::OnExitChildTrigger2D(SceneObject& child, Collider& other) {
  if (!Detectors::IsAtFeet(child) && other.object.HasTag(Tags::TowerShieldSkill)) energeticTowerShield = nullptr;
}

void EnemySkeleton::OnDetectChildCollision2D(SceneObject&, const Contact& contact) {
  if (isDestroyed || !contact.other) return;
  SceneObject& met = contact.other->object;
  if (met.HasTag(Tags::Ground) && isJumped && Warrior().IsFrozen()) return WeaponDestroyed();
  if (auto part = met.Get<GroundDefencePart>()) OnDetectGroundDefence(*part);
}

bool EnemySkeleton::IsWalkedOver(const GroundDefencePart& part) {
  return !part.defence || part.defence->type == GroundDefenceType::Mine ||
         part.defence->type == GroundDefenceType::SpikesFence;
}

void EnemySkeleton::OnDetectGroundDefence(GroundDefencePart& part) {
  // Without the recharge test the repeated contacts would start a new blow at once and cut the
  // pause short.
  if (recharge.IsRunning() || IsWalkedOver(part)) return;
  Land();  // he may have jumped onto it, and no one strikes in mid-jump
  detectedGroundDefence = part;
  StandAndAttack(State::AttackGroundDefence);
}

void EnemySkeleton::StandAndAttack(State attack) {
  Clips().Set("IsIdle", true);
  Clips().Set("IsRun", false);
  state = attack;
  StartAttack();
}

void EnemySkeleton::StartAttack() {
  if (!Clips().HasState(attackAnimationName)) return;  // he dances
  Clips().Play(attackAnimationName);
  Clips().Set("IsAttack", true);
}

void EnemySkeleton::OnAttackGiveDamage() {
  if (state == State::AttackGroundDefence && detectedGroundDefence) StrikeDefence();
  if (state == State::AttackTower) StrikeTower();
}

void EnemySkeleton::StrikeDefence() {
  GroundDefencePart& part = *detectedGroundDefence;
  part.DefenceHit(maxTowerDamage);
  auto* active = dynamic_cast<Logic::Defence::IActiveDefence*>(part.defence.Get());
  if (!active) return;
  // Only the first limb that has a collider is reported; the return ends the search there.
  for (const auto& limb : Warrior().PartList())
    if (Ref<Collider> collider = limb->Get<Collider>()) return active->ContactWith(part, collider);
}

// The tower's radius damage, the shield and the pet are each given the full maxTowerDamage: with
// 200 the shield's hit takes nothing off the tower's.
void EnemySkeleton::StrikeTower() {
  Ref<PlayerWeaponController> player = InfoGameplayController::instance->playerWeaponController;
  if (player && player->GetTower())
    player->GetTower()->RadiusDamage(Warrior().transform.Position(), maxTowerDamage, effectiveRadius, maxDamageRadius,
                                     false);
  if (energeticTowerShield) {
    energeticTowerShield->ShieldHit(maxTowerDamage);
    energeticTowerShield->ShieldReact();
  }
  StrikePet();
}

// One that stands behind him is always within reach.
void EnemySkeleton::StrikePet() {
  auto level = InfoGameplayController::instance->levelLogic;
  auto keeper = level && level->levelPetControl ? level->levelPetControl->SpawnedPet() : nullptr;
  auto pet = keeper ? keeper->weaponGeneric : nullptr;
  if (!pet || pet->petParts.empty()) return;
  // The difference is signed. With a reach of 3 and the warrior at x = 5, a pet at 1 is 4 away and
  // spared, while a pet at 9 gives -4 and is hit.
  if (Warrior().transform.Position().x - pet->petParts.front()->transform.Position().x <= damagePetsDistance)
    pet->TakeDamage(maxTowerDamage);
}

void EnemySkeleton::OnAttackFinished() {
  recharge.Stop();
  Clips().Set("IsAttack", false);
  // The way is free only when the defence he was striking is gone or has no health left. Against
  // the tower this is always false, so he goes on recharging and striking.
  bool isWayFree = state == State::AttackGroundDefence &&
                   (!detectedGroundDefence || detectedGroundDefence->defence->DefenceHP() <= 0);
  weaponCollider->SetEnabled(!isWayFree);
  if (!isWayFree) return StartRecharge();
  Clips().Set("IsIdle", false);
  Clips().Set("IsRun", true);
  state = State::Moving;
}

void EnemySkeleton::StartRecharge() {
  recharge.Stop();
  // The old routine has been stopped by now, so two recharges never run together; an inactive or
  // destroyed unit gets none.
  if (object.IsActive() && !isDestroyed) recharge = StartRoutine(Recharge());
}

// It outlasts the end of the game, for that may be continued.
Routine EnemySkeleton::Recharge() {
  auto isBusy = [this] { return isJumped || Warrior().IsFrozen() || Warrior().IsPlayingForcedAnim() || isGameEnded; };
  // He must be free both before and after the pause, since frost, a dance or the game's end may
  // come during it. A range of 2 to 3 with a multiplier of 0.8 gives 1.6 to 2.4 seconds.
  co_await While(isBusy);
  co_await Seconds(Random::Shared().Range(rechargeTime.front(), rechargeTime.back()) * shootSpeedMultiplier);
  co_await While(isBusy);
  StartAttack();
}

// Frost in mid-jump kills him. His unit is lost with him though he may thaw on the way down, or fall onto a fence.
void EnemySkeleton::OnCharacterFrozen() {
  constexpr float longestFall = 2;
  weaponCollider->SetEnabled(false);
  recharge.Stop();
  if (!isJumped) return;
  Warrior().ActivateRagdoll();
  // Touching the ground while frozen may end the unit sooner. This later check catches a killed
  // warrior whose fall did not end that way.
  CallAfter(longestFall, Clock::Game, this, [this] {
    if (Warrior().IsKilled()) WeaponDestroyed();
  });
}

void EnemySkeleton::OnCharacterUnFrozen() {
  // He starts a whole new pause instead of striking at once. If he was walking there is nothing to
  // restart, as Moving resumes by itself.
  if (state == State::AttackGroundDefence || state == State::AttackTower) StartRecharge();
}

void EnemySkeleton::WeaponDestroyed() {
  // The recharge ends first so that no blow follows his death, and he goes back under his
  // controller before the base destroys the unit.
  recharge.Stop();
  ReturnUnderController();
  SimpleWeaponGeneric::WeaponDestroyed();
}
