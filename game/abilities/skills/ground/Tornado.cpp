/*
 * Answers touches of the whirlwind's collider by the tag of what it met: a shield goes down, an
 * enemy part is hurt, an enemy character is hit. Enter and stay events both lead to
 * TornadoCollision, so the harm repeats while the touch lasts. A part that is hurt also brings up
 * debris, chosen by its height.
 */
#include "game/abilities/skills/ground/Tornado.h"

#include "game/abilities/shields/ShieldBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/damage/DamageType.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/graphics/Camera.h"
#include "runtime/physics/colliders/Collider.h"

namespace {

// A missing unit counts as no boss, so a character without a weapon is still hit.
bool IsTooMightyToWhirl(Ref<Logic::Weapon::WeaponGeneric> unit) {
  return unit && unit->CheckAbilities(WeaponSpecialAbilities::IsBoss);
}

}  // namespace

void Tornado::OnCreated() {
  colliderEffect = Get<Collider>();
  colliderEffect->SetEnabled(true);
  DisableDebrisEffect();
}

void Tornado::TornadoCollision(Collider& collider) {
  // The whirlwind's own place counts, not that of what it touches.
  if (transform.Position().x > InfoGameplayController::instance->HorizontalExtendRight()) return;
  if (collider.object.HasTag(Tags::Shield)) {
    auto shield = collider.Get<Logic::Shield::ShieldBase>();
    if (shield && !IsTooMightyToWhirl(shield->protectingWeapon)) shield->Deactivate();
  } else if (collider.object.HasTag(Tags::CatapultPart)) {
    if (auto part = collider.Get<WeaponPart>()) Grind(*part);
  } else if (collider.object.HasTag(Tags::CharacterPart)) {
    auto limb = collider.Get<Logic::Character::CharacterPart>();
    if (!limb || !limb->CharacterController() || limb->GetCharacterSide() == GameSide::Player1) return;
    if (IsTooMightyToWhirl(limb->CharacterController()->ParentWeapon())) return;
    limb->CharacterHitOutside(999, DamageType::Unknown, nullptr, false, false, this);
  }
}

void Tornado::Grind(WeaponPart& part) {
  Ref<Logic::Weapon::WeaponGeneric> unit = part.WeaponBase();
  if (!unit || part.GetWeaponSide() == GameSide::Player1 || IsTooMightyToWhirl(unit)) return;
  // Cleared before the hit, so that an invulnerable unit takes it too; it isn't set again here.
  unit->IsInvulnerability = false;
  part.PartHit(this, damage, false, false);
  CheckAndSelectDebrisEffect(part.transform.Position());
}

void Tornado::CheckAndSelectDebrisEffect(Vector2 position) {
  // With a view from y -5 to 5 the border is at -1: a part at -2 shows piece 0, one at 3 shows
  // piece 1.
  SetStateDebrisEffect(position.y <= Camera::Main()->ViewportToWorld({0, 0.4f}).y ? 0 : 1, true);
}

void Tornado::SetStateDebrisEffect(int index, bool state) {
  // Content may list fewer than two pieces; an index without one is ignored.
  if (index < 0 || index >= std::ssize(debrisEffects)) return;
  if (!debrisEffects[index]->IsActive()) debrisEffects[index]->SetActive(state);
}

void Tornado::DisableDebrisEffect() {
  for (const Ref<SceneObject>& debris : debrisEffects) debris->SetActive(false);
}
