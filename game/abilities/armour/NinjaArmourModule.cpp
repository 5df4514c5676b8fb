/*
 * Runs an endless loop of attacks for as long as the armour is enabled. Attacking waits for a
 * standing enemy, draws one at random and hands it to Attack, which moves a ninja across it and
 * strikes at the end of the way. The recharge starts only when that ninja is gone. Units can
 * vanish during each wait, so they are checked again before they are hit.
 */
#include "game/abilities/armour/NinjaArmourModule.h"

#include "game/abilities/shields/EnemyProtectingShield.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/content/Content.h"
#include "runtime/physics/colliders/CapsuleCollider.h"
#include "runtime/time/Path.h"
#include "runtime/time/Tween.h"

namespace {

bool HasNinjaTarget() {
  Ref<InfoGameplayController> level = InfoGameplayController::instance;
  return level && std::ranges::any_of(level->enemys, [](const Ref<EnemyWeaponController>& unit) {
           return unit && unit->IsWeaponStatic && !unit->isImprisonedInBubble;
         });
}

// A reference alone isn't enough: a unit that has left the level's list no longer counts, even if
// its object still exists.
bool IsInPlay(Ref<EnemyWeaponController> unit) {
  return unit && std::ranges::count(InfoGameplayController::instance->enemys, unit) > 0;
}

}  // namespace

void NinjaArmourModule::OnDisabled() {
  attacks.Stop();
  // The stopped routine never gets to its own Destroy, so a ninja on his way would stay behind.
  if (ninja) Destroy(ninja);
}

Routine NinjaArmourModule::Attacking() {
  co_await NextFrame();  // its figures are set after it was added
  while (true) {
    co_await Until([] { return HasNinjaTarget(); });
    const auto& units = InfoGameplayController::instance->enemys;
    Ref<EnemyWeaponController> unit = units[Random::Shared().Range(0, static_cast<int>(units.size()))];
    // The draw is among all units, not just the standing ones, so it may hit one that moves or is
    // gone; then the loop waits and draws again.
    if (!unit || !unit->IsWeaponStatic) continue;
    co_await Attack(unit);
    co_await Seconds(recharge);
  }
}

Routine NinjaArmourModule::Attack(Ref<EnemyWeaponController> unit) {
  ninja = Copy(Content::LoadTemplate("Player/Ninja/Ninja"), transform.Position(), {});
  MoveAlong(ninja->transform, PathShape::Straight, PathAcross(*unit), durationHitEffect).Ease(Ease::Linear);
  SoundsManager::PlaySound("PlayerNinjaSet_attack");
  Ref<Animator> animator = ninja->Get<Animator>();

  // The way takes 0.65 seconds: the attack animation starts in the middle, after 0.325, and the
  // damage falls at the end.
  co_await Seconds(durationHitEffect / 2);
  if (animator) {
    animator->Play("Attack");
    animator->Set("Speed", 4);
  }

  co_await Seconds(durationHitEffect / 2);
  if (IsInPlay(unit) && !unit->isImprisonedInBubble) Strike(unit);
  if (animator) {
    animator->Set("Speed", 2);
    animator->Set("IsHide", true);
  }

  co_await Seconds(2);
  if (ninja) Destroy(ninja);
}

// Uses the unit's own two points if it has both. Otherwise the path runs level through the unit
// and sticks out by offsetX on each side: for a unit at x = 5 with a centred collider 2 wide, the
// reach is 1 + 1, so it goes from x = 3 to x = 7.
std::vector<Vector3> NinjaArmourModule::PathAcross(const EnemyWeaponController& unit) const {
  const PositionsContainer& places = unit.positionsContainer;
  if (places.firstPosNinja && places.secondPosNinja)
    return {places.firstPosNinja->Position(), places.secondPosNinja->Position()};
  Vector3 middle = unit.transform.Position() + Vector3(0, offsetY);
  Vector3 reach(offsetX, 0);
  if (Ref<CapsuleCollider> room = unit.Get<CapsuleCollider>()) {
    middle.x += room->Offset().x;
    reach.x += room->Size().x / 2;
  }
  return {middle - reach, middle + reach};
}

// There is a slash for each part, and each slash cuts them all.
void NinjaArmourModule::Strike(Ref<EnemyWeaponController> unit) {
  // A copy, so that the number of slashes stays fixed even if hits change the weapon's own list.
  // With three parts, each can take up to three times the damage.
  std::vector<Ref<WeaponPart>> parts = unit->weapon->weaponParts;
  // Asked before each slash, as the one before may have finished the unit.
  for (size_t slash = 0; slash < parts.size() && IsInPlay(unit); slash++)
    for (const Ref<WeaponPart>& part : parts)
      if (part) part->PartHit(this, damage, false, false);

  // Crew and shields are hit once, not once for each slash, and a stickman behind a shield part is
  // spared.
  for (const auto& stickman : unit->GetAllBelow<Logic::Character::CharacterBase>())
    if (!stickman->IsShieldPartExists()) stickman->CharacterHit(damage);
  for (const auto& shield : unit->GetAllBelow<Logic::Shield::ShieldBase>()) {
    shield->ShieldHit(damage);
    shield->ShieldReact();
    if (auto* own = dynamic_cast<Logic::Shield::EnemyProtectingShield*>(shield.Get())) own->ForceDeactivate();
  }
}
