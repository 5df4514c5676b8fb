/*
 * Runs a trap through one cycle: ActivateTrap arms it, a delay passes, OnStartAttack gathers
 * whoever stands in the zone, holds and wounds them, and Recharge lowers the spikes and makes the
 * trap ready again. caughtParts is filled once per attack and shared by the holding and the
 * wounding. isActivated and isRecharged together keep a second attack from starting before the
 * first has ended and its pause is over.
 */
#include "game/abilities/defences/GroundDefenceSpikes.h"

#include <set>

#include "game/abilities/defences/GroundDefenceSpikesPart.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/damage/DamageType.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "runtime/animation/Animator.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/BoxCollider.h"

namespace Logic::Defence {

namespace {
// Vehicle parts and limbs lead to their unit by different ways. The result is null for a limb
// without a controller or a parent weapon.
Weapon::WeaponGeneric* UnitOfCaught(Ref<IUniversalPart> caught) {
  if (auto* part = dynamic_cast<WeaponPart*>(caught.Get())) return part->WeaponBase().Get();
  auto* limb = dynamic_cast<Character::CharacterPart*>(caught.Get());
  return limb && limb->CharacterController() ? limb->CharacterController()->ParentWeapon().Get() : nullptr;
}

bool IsOfLostUnit(Ref<IUniversalPart> caught) {
  Weapon::WeaponGeneric* unit = UnitOfCaught(caught);
  return unit && unit->IsDestroyed();
}

// Freezing the caught parts alone would let a cart roll on, so its wheels are frozen too, caught
// or not. Bodies that are not dynamic are left as they are.
void Immobilise(Weapon::WeaponGeneric& unit, float duration) {
  if (auto* cart = dynamic_cast<Weapon::GroundWeaponGeneric*>(&unit))
    for (const Ref<WeaponPart>& wheel : cart->PartOfWheels())
      if (wheel) wheel->SetFrozen(duration, true, false, false);
  for (const Ref<WeaponPart>& part : unit.weaponParts)
    if (Ref<Body> body = part ? part->GetRigidbody() : nullptr; body && body->Kind() == BodyKind::Dynamic) body->Stop();
}
}  // namespace

// The first defence part has to be a GroundDefenceSpikesPart with a zone collider; nothing is
// tested here, and OnCreated already relies on it.
BoxCollider& GroundDefenceSpikes::Zone() const {
  return *defenceParts.front()->Get<Part::GroundDefenceSpikesPart>()->damageZoneCollider;
}

void GroundDefenceSpikes::OnCreated() { xOffsetDefeault = Zone().Offset().x; }

void GroundDefenceSpikes::SpawnDefence(int index) {
  GroundDefenceDamaging::SpawnDefence(index);
  // The container's collider is on only after StopWorking, so both spawning and restoring switch
  // it off.
  containerBoxCollider->SetEnabled(false);
  OnRecharged();
}

void GroundDefenceSpikes::Restore() {
  GroundDefenceDamaging::Restore();
  StopRoutines();  // a continue may come in the middle of an attack
  containerBoxCollider->SetEnabled(false);
  isActivated = isFrozen = false;
  OnRecharged();
}

void GroundDefenceSpikes::Show(const char* state, float zoneOffset) {
  if (animator) animator->Play(state);
  // Only the height of the zone changes with the state; x keeps the value read in OnCreated.
  Zone().SetOffset({xOffsetDefeault, zoneOffset});
}

void GroundDefenceSpikes::OnRecharged() {
  isRecharged = true;
  Show("ReadyToAttack", yOffsetDeactivated);
}

void GroundDefenceSpikes::ActivateTrap() {
  if (isFrozen || isActivated || !isRecharged) return;
  caughtParts.clear();
  isActivated = true;
  if (object.IsActive()) StartRoutine(AttackAfterDelay());
}

Routine GroundDefenceSpikes::AttackAfterDelay() {
  co_await Seconds(delayBeforeActivate);
  OnStartAttack();
}

void GroundDefenceSpikes::OnStartAttack() {
  // The work may have ended during the delay before the attack.
  if (!isCanWork) return;
  Catch();
  // With nobody caught the trap stays charged and can be triggered again at once, without a pause.
  if (caughtParts.empty()) {
    isActivated = false;
    return;
  }
  SoundsManager::PlaySound("GroundDefenceSpike_activate");
  isRecharged = false;
  Show("Attack", yOffsetActivated);
  HoldCatch();
  if (!object.IsActive()) return;
  // This routine ends the attack: after timeOfAction it stops damageRoutine.
  rechargeRoutine = StartRoutine(Recharge(timeOfAction));
  damageRoutine = StartRoutine(DealDamage());
}

void GroundDefenceSpikes::Catch() {
  PhysicsFilter enemies{.layers = Layers::Mask({"EnemyWeaponLayer"})};
  // The box is centred on the part itself and takes only its size from the zone, whose offset
  // still has the deactivated height, since Show raises it after the catch.
  for (const auto& found : Physics::OverlapBox(defenceParts.front()->transform.Position(), Zone().Size(), 0, enemies)) {
    if (!found->object.HasTag(::Tags::CatapultPart) && !found->object.HasTag(::Tags::CharacterPart)) continue;
    Ref<IUniversalPart> part = found->Get<IUniversalPart>();
    // One part may be found through several colliders, and a duplicate would be wounded twice at
    // each pass.
    if (part && !std::ranges::count(caughtParts, part)) caughtParts.push_back(part);
  }
}

// It is frost that holds them, without its look.
void GroundDefenceSpikes::HoldCatch() {
  // A unit with five caught parts is immobilised once.
  std::set<Weapon::WeaponGeneric*> held;
  for (const Ref<IUniversalPart>& caught : caughtParts) {
    if (auto* part = dynamic_cast<WeaponPart*>(caught.Get())) part->SetFrozen(timeOfAction, true, false, false);
    if (auto* limb = dynamic_cast<Character::CharacterPart*>(caught.Get())) limb->SetFrozen(timeOfAction, false);
    if (auto* unit = UnitOfCaught(caught); unit && held.insert(unit).second) Immobilise(*unit, timeOfAction);
  }
}

// A pass comes every 0.1 seconds plus damageFrequency: at 0.4 the wounds fall at 0, 0.5, 1 and so
// on. The short wait after each pass is there to see whether a unit was lost, which ends the
// attack early.
Routine GroundDefenceSpikes::DealDamage() {
  constexpr float moment = 0.1f;
  while (true) {
    WoundCatch();
    co_await Seconds(moment);
    if (std::ranges::any_of(caughtParts, IsOfLostUnit)) break;
    co_await Seconds(damageFrequency);
  }
  if (!rechargeRoutine.IsRunning()) co_return;
  // The long wait is replaced by one of 0.1 seconds; left running, it would reset the trap a
  // second time.
  rechargeRoutine.Stop();
  rechargeRoutine = StartRoutine(Recharge(moment));
}

void GroundDefenceSpikes::WoundCatch() {
  std::set<Weapon::WeaponGeneric*> woundedCrews;
  // Loops over a copy, so that a hit whose consequences change caughtParts cannot upset the loop.
  for (const Ref<IUniversalPart>& caught : std::vector(caughtParts)) {
    if (auto* part = dynamic_cast<WeaponPart*>(caught.Get()))
      part->PartHit(this, catapultPartDamagePerInverval, true, false);
    auto* limb = dynamic_cast<Character::CharacterPart*>(caught.Get());
    // A crew is wounded once a pass however many limbs are caught: three limbs of one unit take
    // one hit, on the first of them.
    if (limb && woundedCrews.insert(UnitOfCaught(caught)).second)
      limb->CharacterHitOutside(characterPartDamagePerInverval, DamageType::Unknown, nullptr, true, false, this);
  }
}

Routine GroundDefenceSpikes::Recharge(float delay) {
  co_await Seconds(delay);
  // isRecharged is still false, so ActivateTrap keeps refusing until OnRecharged.
  isActivated = false;
  damageRoutine.Stop();
  caughtParts.clear();
  Show("StartRecharge", yOffsetDeactivated);
  co_await Seconds(rechargeDuration);
  OnRecharged();
}

void GroundDefenceSpikes::StopWorking() {
  GroundDefenceDamaging::StopWorking();
  containerBoxCollider->SetEnabled(true);
}

void GroundDefenceSpikes::DefenceFrozen() {
  GroundDefenceDamaging::DefenceFrozen();
  // Only ActivateTrap reads this flag: it blocks a new attack but does not break off one that has
  // begun.
  isFrozen = true;
}

void GroundDefenceSpikes::DefenceUnfrozen() {
  GroundDefenceDamaging::DefenceUnfrozen();
  isFrozen = false;
}

void GroundDefenceSpikes::DefenceDestroyed() {
  if (isDestoyed) return;
  GroundDefenceDamaging::DefenceDestroyed();
  // Pending recharge and damage would otherwise go on working for a destroyed trap.
  StopRoutines();
  Scatter();
}

// The trap is inactive by now, so its effector steps outside for as long as it pushes.
void GroundDefenceSpikes::Scatter() {
  Ref<PointEffector> push = pointEffector;
  push->transform.SetParent(nullptr);
  push->SetEnabled(true);
  // The timer belongs to the effector and holds copies, so it can outlive the trap; if the trap is
  // gone by then, the effector destroys itself. The place is a difference of world positions, here
  // (0, 1) for a trap at (10, 0) and an effector at (10, 1), and fits as a local position while
  // the trap is neither turned nor scaled.
  CallAfter(1.5f, Clock::Game, push,
            [push, home = Ref<Transform>(transform), place = push->transform.Position() - transform.Position()] {
              if (!home) return Destroy(Ref<SceneObject>(push->object));
              push->SetEnabled(false);
              push->transform.SetParent(home);
              push->transform.SetLocalPosition(place);
            });
}

}  // namespace Logic::Defence
