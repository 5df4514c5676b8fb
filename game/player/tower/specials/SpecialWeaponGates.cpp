/*
 * Works a hinged door by swapping the motor on its joint. ResetGatesState has to run first: it
 * finds the joint and derives an opening and a closing motor from the joint's own. OpenGate and
 * CloseGate then apply one of them, after making the door ignore enemy limbs and bosses. IsOpen
 * keeps the last order, while CheckGateOpened reads the hinge itself.
 */
#include "game/player/tower/specials/SpecialWeaponGates.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/player/tower/weapons/TowerGunnery.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Towers {
namespace {

// Only his clips move a stickman's limbs: the door could not push aside who strikes at it, and would never open.
void LetPassPeople(const TowerPart& door) {
  Ref<Collider> own = door.Get<Collider>();
  for (const Ref<Character::CharacterBase>& man : InfoGameplayController::instance->aliveEnemyCharacters)
    for (const Ref<Character::CharacterPart>& limb : man->PartList())
      if (Ref<Collider> met = limb->Get<Collider>()) own->Ignore(*met);
}

// A boss that halts before the tower is too heavy for the door.
void LetPassBosses(const TowerPart& door) {
  for (const Ref<EnemyWeaponController>& enemy : InfoGameplayController::instance->enemys)
    if (enemy->CheckAbilityPresence(WeaponSpecialAbilities::IsBoss)) Gunnery::LetPass(door.object, enemy->object);
}

}  // namespace

void SpecialWeaponGates::ResetGatesState() {
  IsOpen = false;
  if (!mainPart) return;
  gateJoint = mainPart->Get<HingeJoint>();
  // Both copies keep the joint's other motor settings and differ in speed alone. The negative
  // speed drives towards the lower limit, which is the open end.
  openMotor = closeMotor = gateJoint->motor;
  openMotor.speed = -250;
  closeMotor.speed = 250;
}

void SpecialWeaponGates::OpenGate() {
  IsOpen = true;
  if (!gateJoint) return;
  Gunnery::LetPassDefences(mainPart->object);
  // The enemy lists are read anew at each order, so those who came after the last one are let pass
  // too.
  LetPassPeople(*mainPart);
  LetPassBosses(*mainPart);
  gateJoint->motor = openMotor;
  SoundsManager::PlaySound("SpecialWeapon_GateOpen");
}

void SpecialWeaponGates::CloseGate() {
  IsOpen = false;
  if (!gateJoint) return;
  LetPassPeople(*mainPart);
  LetPassBosses(*mainPart);
  gateJoint->motor = closeMotor;
  // A door that is already shut, or only partly open, closes without a sound.
  if (CheckGateOpened()) SoundsManager::PlaySound("SpecialWeapon_GateOpen");
}

bool SpecialWeaponGates::CheckGateOpened() const {
  // A slot without a joint, or whose main part is destroyed, counts as open. The joint is tested
  // first because the other two tests need it and mainPart.
  return !gateJoint || mainPart->IsDestroyed || gateJoint->AtLimit() == LimitState::Lower;
}

bool SpecialWeaponGates::DamageCanBypassGates() const {
  // One destroyed part is enough. With no gateParts the door alone decides.
  return CheckGateOpened() || std::ranges::any_of(gateParts, [](const auto& part) { return part->IsDestroyed; });
}

}  // namespace Logic::Towers
