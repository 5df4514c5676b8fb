/*
 * Freezes weapon parts, shots, stickmen and explosives that the wave touches, and gives some
 * debris a frosted look. Parts and stickmen are also handed to the base class for damage, unless
 * their unit is held in a bubble. After a part is frozen, the mask is taken off its frost sprites
 * and those of its dependent objects. The base class also freezes shots by position while the
 * circle grows, so a shot may already be frozen when its contact arrives here.
 */
#include "game/abilities/skills/waves/WaveSkill.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/debris/ProjectileDebrisParticle.h"
#include "game/combat/effects/FrozenLook.h"
#include "game/combat/part/FlyingPart.h"
#include "game/combat/part/dependency/PartFrozenDependency.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/special/ProjectileInGrid.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/objects/Explosive.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Logic::Skills {

// A wave that freezes all of the enemy's that is not in a bubble.
class FrozenWaveSkill : public WaveSkill {
  FIELDS(FrozenWaveSkill, WaveSkill)

 public:
  // Its frost has no burst of ice whose mask it could show in.
  static void DisableMaskInteractionForFrozenParts(SceneObject& frozen);

 protected:
  void OnDetectWeaponPart(ContactSource, WeaponPart& part, float) override;
  void OnDetectProjectile(ContactSource, Projectile::BaseProjectile& projectile, float) override;
  void OnDetectCharacterPart(ContactSource, Character::CharacterPart& part, float) override;
  void OnDetectDestroyedProjectilePart(ContactSource, Projectile::ProjectileDebrisParticle& debris, float) override;
  void OnDetectExplosive(ContactSource, Additional::Explosive& explosive, float) override;

 private:
  void Freeze(WeaponPart& part) const;
};

namespace {

// A missing unit, or one without a controller, counts as not held, so a part that belongs to none
// can still be frozen.
bool IsHeldInBubble(Ref<Weapon::WeaponGeneric> unit) {
  return unit && unit->WeaponController() && unit->WeaponController()->isImprisonedInBubble;
}

void UnmaskFrozenLooks(SceneObject& frozen) {
  for (const Ref<FrozenLook>& look : frozen.GetAllBelow<FrozenLook>())
    if (Ref<SpriteRenderer> sprite = look->Get<SpriteRenderer>()) sprite->mask = MaskInteraction::None;
}

}  // namespace

void FrozenWaveSkill::OnDetectWeaponPart(ContactSource, WeaponPart& part, float) {
  if (!IsOnScreen(part.transform) || IsHeldInBubble(part.WeaponBase())) return;
  // The list can be empty, and then nothing freezes, yet the touched part still takes the damage.
  for (const Ref<WeaponPart>& meant : PartsMeantBy(part)) Freeze(*meant);
  GiveDamageToWeaponPart(part);
}

void FrozenWaveSkill::Freeze(WeaponPart& part) const {
  // A flying part leaves the freezing to its own method, which gets no duration from here, and
  // skips the mask step below.
  if (auto* flying = dynamic_cast<FlyingPart*>(&part)) return flying->FrozeAllPartsAtWeapon();
  part.SetFrozen(duration, true, false, true);
  // Comes after SetFrozen, so that looks added by the freezing are found as well.
  DisableMaskInteractionForFrozenParts(part.object);
}

void FrozenWaveSkill::DisableMaskInteractionForFrozenParts(SceneObject& frozen) {
  UnmaskFrozenLooks(frozen);
  // The dependents are searched one by one, as a search below the part need not reach them.
  if (Ref<PartFrozenDependency> dependency = frozen.Get<PartFrozenDependency>())
    for (const Ref<SceneObject>& dependent : dependency->depedencies)
      if (dependent) UnmaskFrozenLooks(*dependent);
}

void FrozenWaveSkill::OnDetectProjectile(ContactSource, Projectile::BaseProjectile& projectile, float) {
  // A shot lying on the ground is left alone unless it is stuck or is a walking bomb.
  if (projectile.IsOnGround && !projectile.IsStuck && !IsWalkingBomb(projectile)) return;
  // A stuck shot freezes whichever side it is on, a loose one only if it is the AI's. The push
  // afterwards leaves stuck shots where they are.
  if (projectile.IsStuck || projectile.Side() == GameSide::AI) projectile.SetFrozen(duration);
  PushAwayProjectile(projectile, false);
}

void FrozenWaveSkill::OnDetectCharacterPart(ContactSource, Character::CharacterPart& part, float) {
  Ref<Character::CharacterBase> stickman = EnemyOnScreen(part);
  if (!stickman || IsHeldInBubble(stickman->ParentWeapon())) return;
  // A stickman who is already frozen gets no new frost time here. The damage is passed on either
  // way, but for a frozen wave GiveDamageToCharacter drops it unless the unit has the ability that
  // allows it.
  if (!stickman->IsFrozen()) part.SetFrozen(duration, true);
  GiveDamageToCharacter(stickman);
}

void FrozenWaveSkill::OnDetectDestroyedProjectilePart(ContactSource, Projectile::ProjectileDebrisParticle& debris,
                                                      float) {
  // Debris without a ProjectileInGrid is left as it is. The look is added with no duration passed.
  if (debris.Get<ProjectileInGrid>()) FrozenLook::AddTo(debris.object);
}

void FrozenWaveSkill::OnDetectExplosive(ContactSource, Additional::Explosive& explosive, float) {
  // Tests the right edge alone, so explosives above or left of the view freeze too.
  if (explosive.transform.Position().x < InfoGameplayController::instance->HorizontalExtendRight())
    explosive.Freeze(duration);
}

}  // namespace Logic::Skills
